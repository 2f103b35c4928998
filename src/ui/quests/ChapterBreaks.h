// Between two chapters of the story the player has to gain levels. This tells him in which dungeon he can do that at
// his level.
#pragma once

#include "engine/Containers.h"

class _TextData_QuestInfo_New;

// the level that the quest needs and the player hasn't reached yet; 0 when he has
int LevelLackedFor(const _TextData_QuestInfo_New& quest);
// The first sentence of the quest's conversations, which makes the player curious about what comes next.
std::string FirstWordsOf(const _TextData_QuestInfo_New& quest);
// The line with the dungeon where the player can gain the missing levels; empty when no level is missing.
std::string GroundForLevels(int quest);
// The same as the last of several lines: before it stand how the story goes on, the level that it needs, and the next
// mark of the road there.
List<std::string> WhereLevelsAreEarned(int quest);
void GoWhereLevelsAreEarned();
