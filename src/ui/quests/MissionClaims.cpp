#include "ui/quests/MissionClaims.h"

#include "engine/Log.h"
#include "engine/ui/ShowPart.h"
#include "game/records/Quests.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "net/Requests.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_Mission.h"
#include "ui/framework/UIManager.h"
#include "ui/inventory/UICon_Confirm_Result.h"
#include "ui/items/ItemIcon_New.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

bool MissionClaims::IsClaimable(int mission) {
    const auto record = Game().dicQuest_Achieve.Get(mission);
    return record && record->IsClaimable();
}
bool MissionClaims::IsAnyClaimable() {
    for (const auto& [mission, record] : Game().dicQuest_Achieve)
        if (record->IsClaimable()) return true;
    return false;
}

int MissionClaims::FillIcons(const _TextData_Mission& mission, const List<Ref<ItemIcon_New>>& icons, bool withCoins) {
    int filled = 0;
    const Ref<PC> own = OwnCharacter();
    const auto [item, count] = own ? mission.Dic_Reward_Item.Get(own->_Job) : std::pair(0, 0);
    if (item != 0 && icons.Has(filled)) icons[filled++]->SetItemIcon(item, mission.Dic_Reward_ItemBoundType, count);
    for (const auto& [money, amount] : mission._Dic_Reward_Coin)
        if (amount != 0 && (withCoins || money != enum_CostType::Coin) && icons.Has(filled))
            icons[filled++]->SetDirectly_Goods(money, amount);
    return filled;
}

void MissionClaims::Click_Reward(int iMissionIndex) {
    if (IsClaimable(iMissionIndex))
        Game().networkMain->QuestProcess(ToInt(QUEST_MSG_TYPE::Mission_Reward), iMissionIndex);
}

// --- Taking all rewards, one after the other

void MissionClaims::OnClick_All_Reward() {
    if (round) return;
    round.emplace();
    ShowPart(Cover(), true);
    ClaimNext();
}

// Whatever tab lists the mission. Each is tried only once, so that a refused one doesn't stop the others.
std::optional<int> MissionClaims::NextToClaim() const {
    for (const auto& [mission, record] : Game().dicQuest_Achieve)
        if (record->IsClaimable() && !round->Dic_RewardAll_Check.contains(mission)) return mission;
    return std::nullopt;
}

void MissionClaims::ClaimNext() {
    const std::optional<int> next = HasClaim() ? NextToClaim() : std::nullopt;
    if (!next) return EndRound(RequestEnd::Answered);
    round->Dic_RewardAll_Check.insert(*next);
    round->Awaited = *next;
    Requests::Ask(
        Window(), [&] { Click_Reward(*next); },
        [this](RequestEnd how) {
            if (round->Awaited == 0)
                ClaimNext();
            else
                EndRound(how);
        });
}
void MissionClaims::EndRound(RequestEnd how) {
    round.reset();
    ShowPart(Cover(), false);
    const bool canLook = how != RequestEnd::Lost && how != RequestEnd::OwnerGone;
    if (canLook) ShowPaid();
}

// --- The server's answer

void MissionClaims::On_Mission_Reward(bool bResult, int iMissionIndex) {
    const bool isKnown = TextDataHolder::GetTextData_Mission().Find(iMissionIndex) != nullptr;
    if (!isKnown) Log::Error("On_Mission_Reward - {}", iMissionIndex);
    if (bResult && isKnown) {
        Drop(iMissionIndex);
        paid.Add(iMissionIndex);
    }
    if (!round)
        ShowPaid(); // otherwise the end of the round does that
    else if (round->Awaited == iMissionIndex)
        round->Awaited = 0;
    Renew();
    RenewButton();
}

static std::string Title() {
    return Words("UI.REWARD.MISSION_TITLE");
}
void MissionClaims::ShowPaid() {
    if (!OwnCharacter()) return;
    const List<int> missions = std::exchange(paid, {});
    if (missions.Count() > 1) return ShowMany(missions);
    if (missions.Empty()) return;
    const _TextData_Mission& mission = *TextDataHolder::GetTextData_Mission().Find(missions[0]);
    ShowReward(Title(), mission, NameOf(mission._Str_Name));
}
void MissionClaims::ShowMany(const List<int>& missions) {
    MissionRewards sum;
    for (const int index : missions) sum.Add(*TextDataHolder::GetTextData_Mission().Find(index), OwnCharacter()->_Job);
    sum.Show(Title());
}
void MissionClaims::ShowReward(int mission, int place, int all) {
    const _TextData_Mission* row = TextDataHolder::GetTextData_Mission().Find(mission);
    if (row && OwnCharacter()) ShowReward(CountText(Title(), place, all), *row, "◈ " + row->_Str_Name);
}
void MissionClaims::ShowReward(const std::string& title, const _TextData_Mission& mission, const std::string& name) {
    const JOB_TYPE job = OwnCharacter()->_Job;
    const auto [item, count] = mission.Dic_Reward_Item.Get(job);
    UIManager::instance->ConfirmWin_Reward_AfterDraw({._strMainTitle = title,
                                                      ._strSubTitle = name,
                                                      .Things = {item, count, mission.Dic_Reward_ItemBoundType},
                                                      ._Dic_Cost = mission._Dic_Reward_Coin});
}

// --- The sum of several rewards

void MissionRewards::Add(const _TextData_Mission& mission, JOB_TYPE job) {
    for (const auto& [coin, amount] : mission._Dic_Reward_Coin)
        if (amount != 0) Coins.Ensure(coin) += amount;
    const auto [item, count] = mission.Dic_Reward_Item.Get(job);
    if (TextDataHolder::GetTextData_ItemInfo().Find(item)) Things.AddUp(item, count, mission.Dic_Reward_ItemBoundType);
}

void MissionRewards::Show(const std::string& title) const {
    UICon_Confirm_Result::Show(Things, title, Coins);
}
