#include "game/records/QuestCounts.h"

#include "tables/quests/TextData_QuestInfo.h"

int CountOf(const QuestData_Main& quest, int goal) {
    const auto counters = CountersOf(quest);
    return goal >= 0 && goal < std::ssize(counters) ? *counters[static_cast<size_t>(goal)] : 0;
}
int SumOfCounts(const QuestData_Main& quest) {
    int sum = 0;
    for (const int* count : CountersOf(quest)) sum += *count;
    return sum;
}
int CountWanted(const _TextData_QuestInfo_New& row, int goal) {
    return row.List_QuestTarget.Has(goal) ? row.List_QuestTarget[goal].iQuest_Goal_Var : 0;
}
bool AreCountsReached(const QuestData_Main& quest, const _TextData_QuestInfo_New& row) {
    for (int goal = 0; goal < row.List_QuestTarget.Count(); ++goal)
        if (CountOf(quest, goal) < CountWanted(row, goal)) return false;
    return true;
}
