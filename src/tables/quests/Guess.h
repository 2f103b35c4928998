// A goal that nobody leads to: several people have told what they know, and the player presses the one whom he doubts.
#pragma once

#include "protocol/enums/Quests.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"

namespace Guess {

inline bool Is(const QuestTargetInfo& goal) {
    return goal.iQuest_Goal_Type == static_cast<int>(GoalType::Talk) && goal.iQuest_InnerGoal_Target != 0;
}
// The others haven't told everything yet.
inline bool WaitsForClues(const _TextData_QuestInfo_New& quest, int goal) {
    if (!Is(quest.List_QuestTarget[goal])) return false;
    const TextData_QuestInfo& quests = TextDataHolder::GetTextData_QuestInfo();
    for (int i = 0; i < goal; ++i)
        if (!quests.IsReachedAhead(quest.iQuest_Index, i)) return true;
    return false;
}

} // namespace Guess
