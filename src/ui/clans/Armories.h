// The clan's armories as the server has told of them, and the rows of their levels.
#pragma once

#include "engine/Containers.h"
#include "protocol/Limits.h"

class _TextData_GuildArmory;
struct stGuildArmory;

namespace Armories {
constexpr int HighestLevel = Limits::ArmoryLevels;

const List<stGuildArmory>& Known(); // empty until the server has told
stGuildArmory StateOf(int armory);
bool IsOpened(int armory);
std::string NameOf(int armory);

const List<_TextData_GuildArmory*>* LevelsOf(int armory); // none for an armory that doesn't exist
const _TextData_GuildArmory* RowOf(int armory);           // of the level that it has reached
// Ends are told in seconds since 1970, some in milliseconds.
int64_t ToSeconds(int64_t stamp);
bool HasPassed(int64_t stamp);

// What all open armories give together, by stat. An armory gives nothing once its time is over.
Dictionary<int, int>& SumUp();
} // namespace Armories
