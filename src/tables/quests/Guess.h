// A quest goal that no way leads to: several people tell the player what they know, then he must press the one whom he
// suspects.
#pragma once

#include "protocol/enums/Quests.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"

namespace Guess {

inline bool Is(const QuestTargetInfo& goal) {
    return goal.iQuest_Goal_Type == static_cast<int>(GoalType::Talk) && goal.iQuest_InnerGoal_Target != 0;
}
// Some of the people haven't told what they know yet.
inline bool WaitsForClues(const _TextData_QuestInfo_New& quest, int goal) {
    if (!Is(quest.List_QuestTarget[goal])) return false;
    const TextData_QuestInfo& quests = TextDataHolder::GetTextData_QuestInfo();
    for (int i = 0; i < goal; ++i)
        if (!quests.IsReachedAhead(quest.iQuest_Index, i)) return true;
    return false;
}

} // namespace Guess
