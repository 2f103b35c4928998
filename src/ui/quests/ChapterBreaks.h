// Between two chapters of the story the player earns levels, in the dungeon that fits his own.
#pragma once

#include "engine/Containers.h"

class _TextData_QuestInfo_New;

int LevelLackedFor(const _TextData_QuestInfo_New& quest); // that the player hasn't reached yet; 0 for none
// The first sentence that anybody says in the quest: it makes curious of what is to come.
std::string FirstWordsOf(const _TextData_QuestInfo_New& quest);
// What to tell of the break before a quest; empty when no level is lacking.
List<std::string> WhereLevelsAreEarned(int quest);
void GoWhereLevelsAreEarned();
