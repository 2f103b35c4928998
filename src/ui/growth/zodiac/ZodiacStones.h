// What the parts of the zodiac-stone window ask of the tables and of the player's stones.
#pragma once

#include "engine/Containers.h"
#include "protocol/Limits.h"
#include "tables/growth/TextData_ZodiacStoneInfo.h"

class SceneObject;
class UICon_ZodiacStone;

namespace Zodiac {
constexpr int Slots = 12, Crest = 12; // the crest's place comes after the slots
constexpr int BestGrade = Limits::BestZodiacStone;

Ref<UICon_ZodiacStone> Window(); // none while it has never been opened

const _TextData_ZodiacStoneInfo* FindStone(int index); // null for none
int HeldCount(int index);
bool IsEquipped(int index);
int Registered(int place);                                 // 0 for none
void RequestEquip(const _TextData_ZodiacStoneInfo& stone); // or takes it off; only stones that are held

int SlotLevel(int slot);
const _TextData_ZodiacStoneSlotInfo* SlotRow(int slot, int level); // null for none
std::string StatLines(const Dictionary<int, int>& stats);
std::string StatsOrNone(const Dictionary<int, int>& stats); // says so when there are none
} // namespace Zodiac
