// The armories of the clan: their state from the server, and the rows with their levels. `armory` is a number from 0.
#pragma once

#include "engine/Containers.h"
#include "protocol/Limits.h"

class _TextData_GuildArmory;
struct stGuildArmory;

namespace Armories {
constexpr int HighestLevel = Limits::ArmoryLevels;

// In the states the `_ui32Point` count from the present level on, unlike those that the server sends.
const List<stGuildArmory>& Known(); // empty until the server has sent them
stGuildArmory StateOf(int armory);
bool IsOpened(int armory);
std::string NameOf(int armory);

const List<_TextData_GuildArmory*>* LevelsOf(int armory); // null if there is no such armory
const _TextData_GuildArmory* RowOf(int armory);           // the row of its present level
// How far it is on the way to its next level, in percent. chosen: further points that are counted with its own
float Progress(int armory, float chosen = 0);

// End times are seconds since 1970, as tables have them. Milliseconds are understood as well.
int64_t ToSeconds(int64_t stamp);
bool HasPassed(int64_t stamp);

// The sum of the stats from all open armories. An armory gives nothing after its time is over.
Dictionary<int, int> SumUp();
} // namespace Armories
