/*
 * Compares the counters of a quest with the counts that its table row asks for, goal by goal.
 */
#include "game/records/QuestCounts.h"

#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "protocol/Limits.h"
#include "protocol/enums/Quests.h"
#include "tables/quests/TextData_QuestInfo.h"

int CountOf(const QuestData_Main& quest, int goal) {
    const auto counters = CountersOf(quest);
    // A quest has five counters; a goal beyond them counts as 0.
    return goal >= 0 && goal < std::ssize(counters) ? *counters[static_cast<size_t>(goal)] : 0;
}
int CountWanted(const _TextData_QuestInfo_New& row, int goal) {
    if (!row.List_QuestTarget.Has(goal)) return 0;
    const QuestTargetInfo& wanted = row.List_QuestTarget[goal];
    switch (static_cast<GoalType>(wanted.iQuest_Goal_Type)) {
    case GoalType::Nothing: return 0;
    case GoalType::Move: return 1;
    // This count depends on the player's exConvictCnt, so it can change while the quest's row
    // stays the same.
    case GoalType::Exile: return Limits::LitterOfExile(Game()._PlayData->exConvictCnt);
    default: return wanted.iQuest_Goal_Var;
    }
}
bool BeginsWithHarvest(const _TextData_QuestInfo_New& row) {
    return row.BeginsWith(GoalType::Get) && row.List_QuestTarget.First().iQuest_InnerGoal_Target == 0;
}
bool AreCountsReached(const QuestData_Main& quest, const _TextData_QuestInfo_New& row) {
    // A row without goals counts as reached. A goal of the type Nothing wants 0, so a counter at 0
    // is enough for it.
    for (int goal = 0; goal < row.List_QuestTarget.Count(); ++goal)
        if (CountOf(quest, goal) < CountWanted(row, goal)) return false;
    return true;
}
