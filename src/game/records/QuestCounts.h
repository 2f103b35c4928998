// The counts of a story or side quest, one for each of its goals.
#pragma once

#include "game/records/Quests.h"

class _TextData_QuestInfo_New;

inline std::array<int*, 5> CountersOf(QuestData_Main& quest) {
    return {&quest.iGoalCnt1, &quest.iGoalCnt2, &quest.iGoalCnt3, &quest.iGoalCnt4, &quest.iGoalCnt5};
}
int CountOf(const QuestData_Main& quest, int goal); // by its place; 0 for one that can't be
int SumOfCounts(const QuestData_Main& quest);       // rises with whatever is done for the quest
// By the counts alone; TextData_QuestInfo::IsClear knows of goals that are reached in another way.
bool AreCountsReached(const QuestData_Main& quest, const _TextData_QuestInfo_New& row);
