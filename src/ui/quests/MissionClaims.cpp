#include "ui/quests/MissionClaims.h"

#include "engine/Log.h"
#include "engine/ui/ShowPart.h"
#include "game/records/Quests.h"
#include "net/Requests.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_Mission.h"
#include "ui/framework/UIManager.h"
#include "ui/rewards/AfterReward.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

static bool IsClaimable(const QuestData& record) {
    return record.IsClear && !record.bReward;
}
bool MissionClaims::IsClaimable(int mission) {
    const auto record = Game().dicQuest_Achieve.Get(mission);
    return record && ::IsClaimable(*record);
}
bool MissionClaims::IsAnyClaimable() {
    for (const auto& [mission, record] : Game().dicQuest_Achieve)
        if (::IsClaimable(*record)) return true;
    return false;
}

void MissionClaims::Click_Reward(int iMissionIndex) {
    if (IsClaimable(iMissionIndex))
        Game().networkMain->QuestProcess(ToInt(QUEST_MSG_TYPE::Mission_Reward), iMissionIndex, 0, 0, true);
}

// --- One after the other

void MissionClaims::OnClick_All_Reward() {
    Dic_RewardAll_Check.Clear();
    ClaimNext();
}

// Whatever its tab, and each only once, so that a refused one doesn't hold up the others. False when none is left.
bool MissionClaims::ClaimNext() {
    if (HasClaim())
        for (const auto& [mission, record] : Game().dicQuest_Achieve) {
            if (!::IsClaimable(*record) || Dic_RewardAll_Check.Contains(mission)) continue;
            Dic_RewardAll_Check.Add(mission, false);
            ShowPart(Cover(), true);
            Requests::Ask(
                Window(), [&] { Click_Reward(mission); },
                [this, mission = mission](RequestEnd how) {
                    const bool isAnswered = how == RequestEnd::Answered || Dic_RewardAll_Check.Get(mission);
                    if (!isAnswered) ShowPart(Cover(), false);
                });
            return true;
        }
    ShowPart(Cover(), false);
    return false;
}

void MissionClaims::On_Mission_Reward(bool bResult, int iMissionIndex, int) {
    const _TextData_Mission* mission = TextDataHolder::GetTextData_Mission().Find(iMissionIndex);
    if (!mission) Log::Error("On_Mission_Reward - {}", iMissionIndex);
    const bool isChain = IsShown(Cover());
    if (bool* isAnswered = Dic_RewardAll_Check.Find(iMissionIndex)) *isAnswered = true;
    if (!bResult || !mission) {
        if (!isChain || !ClaimNext()) Renew();
        return RenewButton();
    }
    Drop(iMissionIndex);
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    const JOB_TYPE job = own ? own->_Job : JOB_TYPE{};
    const auto item = mission->Dic_Reward_Item.Get(job);
    UIManager::instance->ConfirmWin_Reward(
        GameMain::GetTranslationFile("UI.REWARD.MISSION_TITLE"), NameOf(mission->_Str_Name), nullptr, {item.first},
        {mission->Dic_Reward_ItemBoundType.Get(job)}, {item.second}, mission->Money(), 0, false);
    const auto goOn = [this] {
        if (IsShown(Cover()) && !ClaimNext()) Renew();
    };
    if (isChain) AfterReward({&Window(), goOn});
    Renew();
    RenewButton();
}
