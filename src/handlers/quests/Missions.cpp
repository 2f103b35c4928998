// Missions and achievements: their progress, and the rewards that the player takes one by one.
#include "handlers/quests/Missions.h"

#include "engine/Log.h"
#include "game/News.h"
#include "game/records/QuestRecords.h"
#include "game/rules/QuestFlow.h"
#include "handlers/items/Shared.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_Mission.h"
#include "ui/quests/MissionWindows.h"
#include "world/NPC.h"
#include "world/field/FieldObjectManage.h"

static void TellUnknown(QUEST_MSG_TYPE type, int mission, int value, const char* note = "") {
    Log::Error("Sp_QuestProcess _ Error : type :{} / {} / {}{}", EnumName(type), mission, value, note);
}

static void On_Mission_Value_Change() {
    News::Tell(Refresh::Badges, enum_UICon::UICon_Quest);
    News::Tell(Refresh::Today);
}

void MissionAnswers::Take(QUEST_MSG_TYPE type, int mission, int value) {
    const bool isClear = type == QUEST_MSG_TYPE::Miision_Clear;
    if (const auto record = Game().dicQuest_Achieve.Get(mission)) {
        record->iGoalCnt = value;
        if (isClear) {
            record->IsClear = true;
            record->bReward = false;
        }
    } else {
        TellUnknown(type, mission, value);
    }
    if (isClear) On_Mission_Value_Change(); // also updates the button that takes all rewards
    QuestFlow::MissionGoesOn.Fire(mission);
    if (isClear) Game()._FieldObjectManage->SetNpcQuestIcon();
}

// The reward was paid: the mission is replaced by the next one of its chain. The last one stays in the list, as done.
static void GoOnInChain(int mission, int value) {
    auto& missions = Game().dicQuest_Achieve;
    const auto record = missions.Get(mission);
    if (!record)
        return TellUnknown(QUEST_MSG_TYPE::Mission_Reward, mission, value, " / 현제 등록되있지 않은 업적 인덱스 받음");
    record->bReward = true;
    const _TextData_Mission* next = TextDataHolder::GetTextData_Mission().GetTextData_NextQuest(mission);
    if (!next) return;
    if (missions.Contains(next->_iIndex))
        return Log::Info("다음 퀘스트 인덱스 겹치는 상황 발생 ! , 다음퀘스트 인덱스 : {} / 완료 인덱스 : {}",
                         next->_iIndex, mission);
    missions.Remove(mission);
    record->QuestStart(next->_iIndex, value);
    record->IsClear = value >= next->_iTargetValue; // the player may have reached this goal already, such as a level
    missions.Add(next->_iIndex, record);
}

void MissionAnswers::ClaimAnswered(bool isPaid, int mission, int value) {
    if (isPaid) {
        GoOnInChain(mission, value);
        On_Mission_Value_Change();
    }
    MissionWindows::ShowClaim(isPaid, mission);
}
