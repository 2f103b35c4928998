// Functions that the parts of the zodiac-stone window use to look things up in the tables and among the player's
// stones.
#pragma once

#include "engine/Containers.h"
#include "protocol/Limits.h"
#include "protocol/enums/GrowthLimits.h"
#include "tables/growth/TextData_ZodiacStoneInfo.h"

class SceneObject;
class UICon_ZodiacStone;

namespace Zodiac {
constexpr int Slots = Limits::ZodiacSlots, Crest = Slots; // the crest has the place behind the slots
constexpr int BestGrade = Limits::BestZodiacStone;

Ref<UICon_ZodiacStone> Window(); // null while the window has never been opened

const _TextData_ZodiacStoneInfo* FindStone(int index); // null if the table doesn't have the stone
bool IsEquipped(int index);
int Registered(int place); // the stone in this slot; 0: none
// Equips the stone or takes it off; tells the player if he doesn't have it.
void RequestEquip(const _TextData_ZodiacStoneInfo& stone);

int SlotLevel(int slot);
int slotMinLevel();                                                // the lowest of all; it decides about their set
Dictionary<int, int> StoneStats();                                 // the sum of each stat that the worn stones give
Dictionary<int, int> SlotStats();                                  // the sum of each stat that the slots give
const _TextData_ZodiacStoneSlotInfo* SlotRow(int slot, int level); // null if the table doesn't have this level
std::string StatLines(const Dictionary<int, int>& stats);
std::string StatsOrNone(const Dictionary<int, int>& stats); // a text saying that there are none if the list is empty
} // namespace Zodiac
