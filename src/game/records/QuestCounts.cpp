#include "game/records/QuestCounts.h"

#include "tables/quests/TextData_QuestInfo.h"

int CountOf(const QuestData_Main& quest, int goal) {
    const int counts[] = {quest.iGoalCnt1, quest.iGoalCnt2, quest.iGoalCnt3, quest.iGoalCnt4, quest.iGoalCnt5};
    return goal >= 0 && goal < static_cast<int>(std::size(counts)) ? counts[goal] : 0;
}
int SumOfCounts(const QuestData_Main& quest) {
    return quest.iGoalCnt1 + quest.iGoalCnt2 + quest.iGoalCnt3 + quest.iGoalCnt4 + quest.iGoalCnt5;
}
bool AreCountsReached(const QuestData_Main& quest, const _TextData_QuestInfo_New& row) {
    for (int goal = 0; goal < row.List_QuestTarget.Count(); ++goal)
        if (CountOf(quest, goal) < row.List_QuestTarget[goal].iQuest_Goal_Var) return false;
    return true;
}
