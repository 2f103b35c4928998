/*
 * Shows the clan's missions of the week and turns a press on a row into the request that fits the
 * mission's state. Opening the page only asks the server for the list; the answer comes to
 * MissionInfo_Receive, which writes the counters and fills the rows from the loaded tables. A row
 * hands its press through the clan window to ClickReward, which opens the info window, asks before
 * giving up, or requests the reward. Once the reward has been shown, the list is requested again,
 * so the rows follow the server's state.
 */
#include "ui/clans/MunpaMissionCon.h"

#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/QuestRecords.h"
#include "game/rules/QuestOrder.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/Clans.h"
#include "protocol/KnownNumbers.h"
#include "protocol/Limits.h"
#include "protocol/enums/ClanActions.h"
#include "protocol/enums/Hud.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/clans/TextData_MunpaMission.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/GoalBar.h"
#include "ui/hud/dialogs/DialogParts.h"
#include "ui/rewards/AfterReward.h"

COMPONENT(ListItem_Munpa_Mission, ListItem,
          FIELDS(Text_Title, Text_Expain, Image_CurTarget, Text_CurTarget_Value, Image_ButtonState, Image_Badge,
                 Text_ButtonState, Go_Proof, Go_Exp, Go_Contribution, Text_Coin, Text_Exp_Value, Text_MunpaCoin,
                 _Tstr_Title, _Tstr_Expain, _TState, _Ti32_CurValue, _Ti32_TargetValue, _Ti32_ProofValue,
                 _Ti32_ExpValue, _Ti32_ContributionValue),
          ACTIONS(ClickQuestAccept))
COMPONENT(Control_MissionInfo, UICon,
          FIELDS(Text_Title, Text_Explain, Text_MunpaCoinValue, Text_CoinValue, Text_ExpValue),
          ACTIONS(ClickAccept, Close))
COMPONENT(MunpaMissionCon, UICon,
          FIELDS(list_MunpaMission, Text_MissionCount, Text_RefreshCount, Img_MissionResetBtn, missionInfoCon),
          ACTIONS(ClickRefresh))

namespace {
const _TextData_QuestInfo_New* QuestOf(int mission) {
    return TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New.Get(mission);
}
// Reads only the first reward item and takes its amount. A quest without an entry for this class,
// or with an empty list, gives 0, which ShowRewards takes as a reason to hide the plaques.
int ClanCoinOf(const _TextData_QuestInfo_New& quest) {
    const auto* items = quest.dicQuest_RewardItem.Find(JOB_TYPE::SWORDMAN); // all classes get the same
    return items && !items->Empty() ? items->First().ItemValue : 0;
}
} // namespace

// --- The page

void MunpaMissionCon::Open() {
    UICon::Open();
    Game().networkMain->BangPa_MissionList_Request();
}
void MunpaMissionCon::Close() {
    // The info window is a separate UICon with its own Close, so the page closes it along with
    // itself.
    missionInfoCon->Close();
    UICon::Close();
}

void MunpaMissionCon::MissionInfo_Receive(const SP_MUNPA_MISSION_LIST& missions) {
    // Accepted missions already use up a part of what can be cleared, so each one is taken off the
    // server's count. With a clear count of 5 and two accepted missions, the text shows 3 left.
    int left = missions._i32ClearCount;
    for (const MunpaMissionInfo& mission : missions._MunpaMissionList) left -= mission._bAccept;
    const auto ofToday = [](const char* key, int count) { // the text behind the key ends with an opening bracket
        // The closing bracket added here completes the one in the translated text. OutOf::Tight
        // and the limit are the same for both counters, so they differ only in key and count.
        return GameMain::GetAutoTranslate(key) + TimesLeftText(count, Limits::ClanMissions, OutOf::Tight) + ")";
    };
    Text_MissionCount->SetText(ofToday("MunpaMissionCon.MissionInfo_Receive.48.34", left));
    Text_RefreshCount->SetText(ofToday("MunpaMissionCon.MissionInfo_Receive.50.34", missions._i32ResetCount));
    Setting(missions._i32ResetCount);
}

void MunpaMissionCon::Setting(int refreshes) {
    // With 0 refreshes left the button can't be used; ClickRefresh itself doesn't check the count
    // again.
    SetUsable(Img_MissionResetBtn, refreshes > 0);
    ListMissions();
}
void MunpaMissionCon::ListMissions() {
    const TextData_MunpaMission& missions = TextDataHolder::GetTextData_MunpaMission();
    // Hides every row first, because the loop below shows only those it fills. Without this, a
    // shorter list would leave old missions standing at its end.
    for (const auto& row : list_MunpaMission) ShowPart(row, false);
    int next = 0;
    for (const int key : ClanMissionsInOrder(QuestList::ClanMissions)) {
        const _TextData_QuestInfo_New* quest = QuestOf(key);
        // A mission missing from the quest table is skipped without using up a row, so no gap
        // appears. If the keys are 11, 12 and 13 and 12 is unknown, 13 goes into the second row.
        // Missions beyond the last row of the layout aren't shown.
        if (!quest || !list_MunpaMission.Has(next)) continue;
        list_MunpaMission[next++]->Setting(key, missions.Get_MissionState(key), *quest,
                                           *missions.dic_Week_MissionData[key]);
    }
}

void MunpaMissionCon::ClickReward(const ListItem_Munpa_Mission& row) {
    // The key is copied out of the row because the answer to the question below comes later. By
    // then a new list may have filled the same row with another mission.
    const int key = row.i32MissionKey;
    switch (row._MissionState) {
    case MissionState::UnAccepted: return missionInfoCon->Open(key);
    case MissionState::UnSuccess:
        return UIManager::instance->ConfirmWin_Type1(
            enum_BtnType::TwoBtn,
            [key](bool confirm) {
                if (!confirm) return;
                Game().networkMain->Munpa_QuestTask(key, ClanMission::GiveUp);
                Game().dicQuest_Munpa_New.Remove(key); // the server then sends all missions anew
            },
            GameMain::GetAutoTranslate("MunpaMissionCon.ClickReward.160.108"));
    case MissionState::Success_Wait: return Game().networkMain->BangPa_MissionReward_Request(key);
    // Nothing is left to do for a finished or a locked mission. MissionState_Update also gives the
    // buttons of these two states a look that takes no touches.
    case MissionState::Success:
    case MissionState::Lock: break;
    }
}
void MunpaMissionCon::ClickRefresh() {
    Game().networkMain->Munpa_QuestReset();
}

void MunpaMissionCon::ClickReward_Receive(int _i32Index) {
    const _TextData_QuestInfo_New* quest = QuestOf(_i32Index);
    // Static, because the reward may have been taken elsewhere than on this page. For an unknown
    // quest neither the reward window nor the new request for the list follows.
    if (!quest) return;
    // Stays empty for a mission without experience; the window then shows just the experience and
    // the coins passed below.
    RewardThings things;
    if (quest->iQuest_RewardExp > 0) // only missions that give experience reward clan plaques
        things.Add(KnownItem::ClanPlaque, ClanCoinOf(*quest));
    UIManager::instance->ConfirmWin_Reward_Munpa({._strMainTitle = Words("UI.MUNPA_MISSION.REWARD_TITLE"),
                                                  ._strSubTitle = "◈ " + quest->GetName(),
                                                  .Things = things,
                                                  ._lExp = quest->iQuest_RewardExp,
                                                  ._Dic_Cost = {{enum_CostType::Coin, quest->iQuest_RewardCoin}}});
    // Reward_Receive is handed over as a callback and not called here, so the list isn't requested
    // before the reward has been seen.
    AfterReward(Reward_Receive);
}
void MunpaMissionCon::Reward_Receive() {
    Game().networkMain->BangPa_MissionList_Request();
}

// --- A row

void ListItem_Munpa_Mission::Setting(int key, MissionState state, const _TextData_QuestInfo_New& quest,
                                     const MunpaMission_Data& mission) {
    // Progress is measured against the first target alone, so the quest must have at least one.
    // The same first target supplies the name of the foe further down.
    const int goal = quest.List_QuestTarget.First().iQuest_Goal_Var, reached = mission._i32CurValue;
    i32MissionKey = key;
    // ListMissions has hidden the row before, so filling it must also show it.
    Object().SetActive(true);
    Text_Title->SetText(quest.GetName());
    Text_Expain->SetText(quest.strQuest_Explain);
    ShowGoalBar(Image_CurTarget, reached, goal);
    const List<int>& targets = quest.List_QuestTarget.First().iQuest_Goal_Target; // all classes have the same target
    // Without a target, or with one that the NPC table doesn't know, foe is null and the text is
    // the bare count of reached and goal.
    const auto* foe = targets.Empty() ? nullptr : TextDataHolder::GetTextData_NPCInfo().Find(targets.First());
    Text_CurTarget_Value->SetText(foe ? CountText(foe->GetNPCName(), reached, goal) : CountText(reached, goal));
    ShowRewards(quest.iQuest_RewardCoin, quest.iQuest_RewardExp, ClanCoinOf(quest));
    // Also stores the state in the row, where ClickReward reads it to choose the action.
    MissionState_Update(state);
}
void ListItem_Munpa_Mission::TSetting() {
    Object().SetActive(true);
    Text_Title->SetText(_Tstr_Title);
    // The explanation is looked up by a key put together from a fixed start and _Tstr_Expain. Its
    // placeholder is then replaced by the goal: with a target value of 30, "<VALUE>" becomes "30".
    Text_Expain->SetText(
        ReplaceAll(Words("UI.Bangpa.Mission.Type." + _Tstr_Expain), "<VALUE>", ToText(_Ti32_TargetValue)));
    ShowGoalBar(Image_CurTarget, _Ti32_CurValue, _Ti32_TargetValue);
    Text_CurTarget_Value->SetText(CountText(_Ti32_CurValue, _Ti32_TargetValue));
    // The names differ from those of the parameters: the proof value is shown as coins and the
    // contribution value as plaques.
    ShowRewards(_Ti32_ProofValue, _Ti32_ExpValue, _Ti32_ContributionValue);
    MissionState_Update(_TState);
}
void ListItem_Munpa_Mission::ShowRewards(int coins, int exp, int plaques) {
    ShowPaidSums(coins, exp, {Go_Proof, Text_Coin, Go_Exp, Text_Exp_Value});
    // Plaques have their own part, which is hidden at 0. Coins and experience are passed above
    // together with the part and the text that belong to each.
    ShowPart(Go_Contribution, plaques > 0);
    Text_MunpaCoin->SetText(PiecesInText(plaques));
}

void ListItem_Munpa_Mission::MissionState_Update(MissionState state) {
    // Sets picture, touchability and label together, so that no state can change one of them and
    // keep another from the state before.
    const auto show = [this](const char* look, bool takesTouches, const std::string& label) {
        SetPicture(Image_ButtonState, look, takesTouches);
        Text_ButtonState->SetText(label);
    };
    // Stored before the switch, since every case returns from it.
    _MissionState = state;
    // The badge marks a reward that waits to be taken, and disappears in every other state.
    ShowPart(Image_Badge, state == MissionState::Success_Wait);
    switch (state) {
    case MissionState::Success: return show(ButtonPicture::Plain, false, Words("UI.Sujib.List.Completion"));
    case MissionState::Success_Wait: return show(ButtonPicture::Golden, true, Words("UI.Achievement.Rewarded"));
    case MissionState::UnSuccess:
        return show(ButtonPicture::Red, true,
                    GameMain::GetAutoTranslate("ListItem_Munpa_Mission.MissionState_Update.180.45"));
    case MissionState::UnAccepted:
        return show(ButtonPicture::Golden, true,
                    GameMain::GetAutoTranslate("ListItem_Munpa_Mission.MissionState_Update.188.45"));
    case MissionState::Lock: return show(ButtonPicture::Red, false, Words("UI.Bangpa.Mission.Button.Lock"));
    }
}
void ListItem_Munpa_Mission::ClickQuestAccept() {
    UICon_Munpa::Window().MunpaMissionCon->ClickReward(*this);
}

// --- The window before a mission is accepted

void Control_MissionInfo::Open(int mission) {
    const _TextData_QuestInfo_New* quest = QuestOf(mission);
    // An unknown mission leaves the window as it is, including the mission chosen before.
    if (!quest) return;
    // Remembered for ClickAccept, which has no parameter and sends this number.
    missionIdx = mission;
    Text_Title->SetText(quest->GetName());
    Text_Explain->SetText(quest->strQuest_Explain);
    Text_MunpaCoinValue->SetText(PiecesInText(ClanCoinOf(*quest)));
    Text_CoinValue->SetText(MoneyText(quest->iQuest_RewardCoin, enum_CostType::Coin));
    Text_ExpValue->SetText(ExpText(quest->iQuest_RewardExp));
    Object().SetActive(true);
}
void Control_MissionInfo::ClickAccept() {
    // Only sends the request; neither the rows nor the stored mission change here.
    Game().networkMain->Munpa_QuestTask(missionIdx, ClanMission::Accept);
}
