/*
 * Asks for the rewards of missions and handles the answers, for a single mission or for a round
 * through all of them. A round is a chain of callbacks: ClaimNext asks, On_Mission_Reward notes
 * whether the reward was paid, and the end of the request decides whether to go on at once, go on
 * after the reward dialog, or stop. They share the optional round, which lives from
 * OnClick_All_Reward to EndRound. A single claim takes the same path for its answer, but leaves no
 * trace in a round.
 */
#include "ui/quests/MissionClaims.h"

#include "engine/Log.h"
#include "engine/ui/ShowPart.h"
#include "game/records/QuestRecords.h"
#include "game/texts/Words.h"
#include "net/CPacket.h"
#include "net/Requests.h"
#include "protocol/Quests.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_Mission.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/quests/MissionWindows.h"
#include "ui/rewards/AfterReward.h"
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

// Fills icons from the front without gaps; rewards that find no icon left are neither shown nor
// counted. An item, Coin and one other money with withCoins false take 2 icons. Icons past the
// returned number keep their old content, so the caller has to deal with them.
int MissionClaims::FillIcons(const _TextData_Mission& mission, const List<Ref<ItemIcon_New>>& icons, bool withCoins) {
    int filled = 0;
    const Ref<PC> own = OwnCharacter();
    // The item depends on the character's job. Without an own character the item stays 0, and the
    // money starts at the first icon.
    const auto [item, count] = own ? mission.Dic_Reward_Item.Get(own->_Job) : std::pair(0, 0);
    if (item != 0 && icons.Has(filled)) icons[filled++]->SetItemIcon(item, mission.Dic_Reward_ItemBoundType, count);
    for (const auto& [money, amount] : mission._Dic_Reward_Coin)
        if (amount != 0 && (withCoins || money != enum_CostType::Coin) && icons.Has(filled))
            icons[filled++]->SetDirectly_Goods(money, amount);
    return filled;
}

// Builds the answer a server would send and feeds it to the normal receiving path, so that testing
// runs through the same handling.
static void AnswerForServer(int mission) {
    SP_Quest_Process packet;
    packet.iType = ToInt(QUEST_MSG_TYPE::Mission_Reward);
    packet.iQIDX = mission;
    Game().networkMain->on_recv({reinterpret_cast<const uint8_t*>(&packet), sizeof packet});
}
void MissionClaims::Click_Reward(int iMissionIndex) {
    if (!IsClaimable(iMissionIndex)) return;
    const MissionClaims* const window = MissionWindows::OpenClaims();
    if (window && window->TestsWithoutServer()) return AnswerForServer(iMissionIndex);
    Game().networkMain->QuestProcess(ToInt(QUEST_MSG_TYPE::Mission_Reward), iMissionIndex);
}

// --- Taking all rewards, one after the other

void MissionClaims::OnClick_All_Reward() {
    // A second press during a round is ignored; starting over would forget which missions were
    // already tried.
    if (round) return;
    round.emplace();
    ShowPart(Cover(), true);
    ClaimNext();
}

// Whatever tab lists the mission. Each is tried only once, so that a refused one doesn't stop the others.
std::optional<int> MissionClaims::NextToClaim() const {
    if (!HasClaim()) return std::nullopt;
    for (const auto& [mission, record] : Game().dicQuest_Achieve)
        if (record->IsClaimable() && !round->Dic_RewardAll_Check.contains(mission)) return mission;
    return std::nullopt;
}

void MissionClaims::ClaimNext() {
    const std::optional<int> next = NextToClaim();
    // A window that is no longer visible also ends the round, even if rewards still wait.
    if (!next || !Window().Object().ActiveInHierarchy()) return EndRound();
    // Noted before the answer is known, so that each pass uses up one mission. If 3 and 5 are both
    // refused, the set grows to 3 and 5, nothing is left to ask for, and the round ends.
    round->Dic_RewardAll_Check.insert(*next);
    round->Asked = *next;
    // The previous mission's answer must be cleared, or a missing answer would look like that one.
    round->IsPaid.reset();
    Requests::Ask(
        Window(), [&] { Click_Reward(*next); },
        [this](RequestEnd) {
            if (!round->IsPaid) return EndRound(); // no answer has come
            // A refused reward opens no dialog, so there is nothing to wait for.
            if (!*round->IsPaid) return ClaimNext();
            AfterReward({&Window(), [this] { ClaimNext(); }});
        });
}
void MissionClaims::EndRound() {
    // The round is gone before AllTaken runs, so a new one can be started from there.
    round.reset();
    ShowPart(Cover(), false);
    AllTaken();
}

// --- The server's answer

void MissionClaims::On_Mission_Reward(bool bResult, int iMissionIndex) {
    const bool isKnown = TextDataHolder::GetTextData_Mission().Find(iMissionIndex) != nullptr;
    if (!isKnown) Log::Error("On_Mission_Reward - {}", iMissionIndex);
    // ShowPaid uses the mission's table row and the own character without checking them, so both
    // must exist here.
    const bool isPaid = bResult && isKnown && OwnCharacter();
    // An answer for another mission must not steer the round: while 5 is asked for, one for 7
    // still updates the window but leaves IsPaid alone.
    if (round && round->Asked == iMissionIndex) round->IsPaid = isPaid;
    if (isPaid) {
        Drop(iMissionIndex);
        ShowPaid(iMissionIndex);
    }
    // Runs after a refusal too, so the lists and the button are redrawn whatever the answer was.
    Renew();
    RenewButton();
}

void MissionClaims::ShowPaid(int mission) {
    const _TextData_Mission& row = *TextDataHolder::GetTextData_Mission().Find(mission);
    const auto [item, count] = row.Dic_Reward_Item.Get(OwnCharacter()->_Job);
    UIManager::instance->ConfirmWin_Reward_AfterDraw({._strMainTitle = Words("UI.REWARD.MISSION_TITLE"),
                                                      ._strSubTitle = NameOf(row._Str_Name),
                                                      .Things = {item, count, row.Dic_Reward_ItemBoundType},
                                                      ._Dic_Cost = row._Dic_Reward_Coin});
}
