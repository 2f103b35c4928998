// How often the player has done what a story or side quest asks: one count for each goal.
#pragma once

#include "game/records/QuestRecords.h"

class _TextData_QuestInfo_New;

// The counts as a list: of a quest that changes, and of one that is only read.
template <typename Quest>
auto CountersOf(Quest& quest) {
    return std::array{&quest.iGoalCnt1, &quest.iGoalCnt2, &quest.iGoalCnt3, &quest.iGoalCnt4, &quest.iGoalCnt5};
}
int CountOf(const QuestData_Main& quest, int goal); // goal: its place, from 0; returns 0 if there is no such goal
int CountWanted(const _TextData_QuestInfo_New& row, int goal); // the count that reaches a goal; also of clan missions
// Whether the quest begins with something that nobody drops: it is gathered where it grows.
bool BeginsWithHarvest(const _TextData_QuestInfo_New& row);
// Compares only the counts. TextData_QuestInfo::IsClear also knows goals that are reached in another way.
bool AreCountsReached(const QuestData_Main& quest, const _TextData_QuestInfo_New& row);
