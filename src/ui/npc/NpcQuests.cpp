#include "ui/npc/NpcQuests.h"

#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

bool NpcQuests::WantsTalk(const _TextData_QuestInfo_New& quest, int npcID, int goals) {
    const int job = ToInt(Game()._FieldObjectManage->GetMyPC()->job) - 1;
    for (int i = 0; i < goals && quest.List_QuestTarget.Has(i); ++i) {
        const QuestTargetInfo& goal = quest.List_QuestTarget[i];
        if (goal.iQuest_Goal_Type == ToInt(GoalType::Talk) && goal.iQuest_Goal_Target.Has(job) &&
            goal.iQuest_Goal_Target[job] == npcID)
            return true;
    }
    return false;
}

bool NpcQuests::IsGroupTaken(const _TextData_QuestInfo_New& quest) {
    if (quest.iQuest_Group == 0) return false;
    for (const auto& [index, held] : Game().dic_RegistSubQuestData)
        if (const auto* other = TextDataHolder::GetTextData_QuestInfo().Find(index);
            other && other->iQuest_Group == quest.iQuest_Group)
            return true;
    return false;
}

bool NpcQuests::ChoosesFaction(int quest) {
    const auto& choices = TextDataHolder::GetTextData_QuestInfo().m_dicTextData_SpecificQuestInfo;
    const auto* choice = choices.Get(enum_SpecificQuest::Select_Partisan);
    return choice && choice->iQuest_Index == quest;
}
