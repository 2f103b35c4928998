// Between two chapters of the story levels are earned, at the ground that fits the player's.
#pragma once

#include "engine/Containers.h"

class _TextData_QuestInfo_New;

int LevelLackedFor(const _TextData_QuestInfo_New& quest); // that the player hasn't reached yet; 0 for none
// What the first one says who speaks in a quest, up to the end of his sentence: it makes curious of what is to come.
std::string FirstWordsOf(const _TextData_QuestInfo_New& quest);
// What to tell of the break before a quest; empty when no level is lacking.
List<std::string> WhereLevelsAreEarned(int quest);
void GoWhereLevelsAreEarned();
