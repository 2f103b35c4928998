/*
 * Leads a volunteer through a siege: choosing an army, being in it, and taking the reward. Open
 * picks the view from the siege's phase and from iMyMercenary, then draws stored data or asks the
 * server. Answers end in the Set methods, which draw either the two rows of armies or the list
 * shared with the recruiting panel. Presses ask the player and send an order, after which
 * OrderDone requests or redraws what has changed. Open sets _CastleData and _CastleInfo together,
 * and the methods that draw rely on both.
 */
#include "ui/older/castles/MercenaryVolunteerContainer.h"

#include "engine/Clock.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/records/OlderSiegeRecords.h"
#include "game/rules/ClanStanding.h"
#include "game/state/ArmyNews.h"
#include "game/texts/ClanText.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/Castles.h"
#include "protocol/Limits.h"
#include "protocol/enums/CastleActions.h"
#include "protocol/enums/CastleBattles.h"
#include "protocol/enums/CastleNumbers.h"
#include "protocol/enums/Castles.h"
#include "protocol/enums/Hud.h"
#include "requests/CastleOrders.h"
#include "requests/NetworkMain.h"
#include "tables/castles/TextData_CastleInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/castles/CastleUIContainer.h"
#include "ui/older/castles/InfinitScroll_Mercenary.h"
#include "ui/older/castles/OlderSieges.h"
#include "ui/social/PlayerLists.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(ListItem_RecruitMunpa, Component,
          FIELDS(Image_MunpaMark, Button_Type1_Join, Text_MunpaName, Text_Camp, Text_RecruitCnt, Text_Bounty_Dia,
                 Text_Bounty_Coin, Text_Join),
          ACTIONS(ClickListItem))
COMPONENT(MercenaryVolunteerContainer, Component,
          FIELDS(MercenaryVolunteerObj_RecruitMunpa, ListItem_RecruitMunpa1, ListItem_RecruitMunpa2, Text_None),
          ACTIONS())

using Shows = enum_MercenaryListType;
using ArmyList = class_MercenaryRecruitList;

void MercenaryVolunteerContainer::Hide() {
    ShowPart(MercenaryVolunteerObj_RecruitMunpa, false);
    // The list belongs to the window and not to this panel, so hiding the panel's own object would
    // leave it on screen.
    OlderCastles()->InfinitScroll_Mercenary->Object().SetActive(false);
}
void MercenaryVolunteerContainer::Open(int castleID, bool asksAnew) {
    Hide();
    const auto castle = Game().dic_Castle.Get(castleID);
    const auto* row = CastleRowOf(castleID);
    if (!castle || !row) return;
    // Forgetting the time makes the stored lists count as old, so the views below ask the server
    // even if the last answer is seconds old.
    if (asksAnew) fDataCheckTime.Remove(castleID);
    _CastleData = castle;
    _CastleInfo = row;

    const enum_CastleState siege = SiegeOf(enum_CastleType{row->iCastle_Type});
    const bool isInArmy = castle->iMyMercenary != ArmySide::Nobody;
    // Compares by the order of enum_CastleState: up to and including ChallengeSelect, the battle
    // of the army that he joined is behind him, and the reward is what matters.
    const bool isBattleOver = siege <= enum_CastleState::ChallengeSelect;
    // Being in an army goes before the phase. Even while armies are recruited, a member sees his
    // own army and not the choice of armies.
    if (isInArmy) return isBattleOver ? OpenReward() : OpenOwnArmy();
    if (siege == enum_CastleState::MercenaryRecruit)
        OpenArmies();
    else
        RecruitMunpaListInit();
}
void MercenaryVolunteerContainer::OpenReward() {
    const int castle = _CastleData->iCastleID;
    const auto* rewards = Game().dic_MercenaryReward.Find(castle);
    // An empty list of rewards counts as not yet received, so it is asked for again instead of
    // being drawn.
    if (rewards && !rewards->Empty())
        SetRewardList();
    else
        Game().networkMain->GetMercenaryRewardList(castle);
}
void MercenaryVolunteerContainer::OpenOwnArmy() {
    if (IsFresh() && IsIn(Game().dic_Mercenary)) // a list without him is that of an earlier army
        SetMercenaryList();
    else
        Game().networkMain->GetMercenaryList(_CastleData->iCastleID);
}
void MercenaryVolunteerContainer::OpenArmies() {
    if (IsFresh() && KnowsArmies())
        SetRecruitMunpaList();
    else
        AskForArmies(_CastleData->iCastleID);
}

// The server lists four armies at a time. Those of a strong point are among them only after somebody has asked for its
// challengers; the handler of that answer then asks for the list.
void MercenaryVolunteerContainer::AskForArmies(int castle) {
    if (KindOfCastle(castle) == enum_CastleType::StrongPoint)
        Game().networkMain->GetCastleChallengeInfo(castle);
    else
        Game().networkMain->GetMercenaryRecruitList();
}
bool MercenaryVolunteerContainer::LooksAt(int castle) const {
    return _CastleData && _CastleData->iCastleID == castle;
}
bool MercenaryVolunteerContainer::KnowsArmies() const {
    const auto knows = [this](int side) {
        // The key joins castle and side, so a castle can have two entries. One of them is enough
        // to draw the rows.
        return Game().dic_MercenaryRecruit.Contains(ArmyList::KeyOf(_CastleData->iCastleID, side));
    };
    return knows(ArmySide::Owner) || knows(ArmySide::Challenger);
}
bool MercenaryVolunteerContainer::IsFresh() const {
    // There is one time for each castle, shared by the list of armies and by that of the player's
    // own army. That is why OpenArmies and OpenOwnArmy also check that their own data is there:
    // the time may come from the other list.
    return Clock::RealTime() <= fDataCheckTime.Get(_CastleData->iCastleID);
}
void MercenaryVolunteerContainer::KeepFresh() {
    constexpr float Seconds = 10;
    // An answer at second 200 stays fresh through second 210; opening the castle at 205 draws what
    // is stored, and at 211 asks again.
    fDataCheckTime.Set(_CastleData->iCastleID, Clock::RealTime() + Seconds);
}
const class_MunpaSimpleInfo& MercenaryVolunteerContainer::ClanOf(int select) const {
    // Any value but Owner yields the challenger, Nobody included, so a caller with iMyMercenary
    // must rule out Nobody first.
    return select == ArmySide::Owner ? _CastleData->m_MunpaSimpleInfo : _CastleData->m_MunpaSimpleInfo_Challenge;
}

// The recruiting panel listens to the same signal. Each panel's switch picks out its own actions
// and ignores the rest.
static const int joiningFollowsOrders = CastleOrders::ArmyDone.Add([](int action, int castle, int) {
    if (const auto window = OlderCastles()) window->MercenaryVolunteerContainer->OrderDone(action, castle);
});
void MercenaryVolunteerContainer::OrderDone(int action, int castle) {
    switch (action) {
    case CastleAction::ApplyToArmy:
    // Applying and withdrawing change whether an army counts as applied to, which the rows read
    // from the stored list; hence the list is fetched anew.
    case CastleAction::WithdrawFromArmy: return AskForArmies(castle);
    // Asks anew because the time of freshness may stem from the army that he has just left.
    case CastleAction::LeaveArmy: return Open(castle, true);
    case CastleAction::TakeReward: return GetRewardResult(castle);
    default: return;
    }
}

// --- Armies that can be joined

void MercenaryVolunteerContainer::RecruitMunpaListInit() {
    // The starting state is "no armies"; SetRecruitMunpa then shows a row and hides the words for
    // each army it finds. If it finds none, this state simply remains.
    ShowPart(MercenaryVolunteerObj_RecruitMunpa, true);
    ShowPart(ListItem_RecruitMunpa1, false);
    ShowPart(ListItem_RecruitMunpa2, false);
    ShowPart(Text_None, true);
}
void MercenaryVolunteerContainer::GetRecruitMunpaDataResult() {
    // The answer names no castle and can arrive before one was opened.
    if (!_CastleData) return;
    // Meanwhile an army may have admitted the player.
    if (_CastleData->iMyMercenary != ArmySide::Nobody) return Open(_CastleData->iCastleID, false);
    // Recruiting may have ended while the answer was on its way; the stored armies can then no
    // longer be joined.
    if (!IsRecruiting(KindOfCastle(_CastleData->iCastleID))) return RecruitMunpaListInit();
    // The list was asked for because of another castle. What is shown of this one still holds.
    if (!KnowsArmies() && IsShown(MercenaryVolunteerObj_RecruitMunpa)) return;
    // Also reached without armies for this castle if the rows are not on screen yet. Drawing them
    // then shows the words that there are none.
    KeepFresh();
    SetRecruitMunpaList();
}
void MercenaryVolunteerContainer::SetRecruitMunpaList() {
    RecruitMunpaListInit();
    SetRecruitMunpa(*ListItem_RecruitMunpa1, ArmySide::Owner);
    SetRecruitMunpa(*ListItem_RecruitMunpa2, ArmySide::Challenger);
}
void MercenaryVolunteerContainer::SetRecruitMunpa(ListItem_RecruitMunpa& row, int select) {
    const uint32_t own = OwnClanUnique();
    const auto listed = Game().dic_MercenaryRecruit.Get(ArmyList::KeyOf(_CastleData->iCastleID, select));
    // The player's own clan is not offered to him. The test for 0 matters: without a clan his id
    // is 0, and so may be that of a side without a clan, which would wrongly count as his own and
    // hide the army.
    if (!listed || (own != 0 && own == ClanOf(select).uMUnique)) return;
    const class_MercenaryRecruitList& army = *listed;
    const bool hasApplied = ArmyPart{army.iRequestMercenary} != ArmyPart::None;
    // One button serves both ways: red to take back an application, golden to join.
    SetUsable(row.Button_Type1_Join, true, hasApplied ? ButtonPicture::Red : ButtonPicture::Golden);
    row.Text_Join->SetText(hasApplied ? Words("MercenaryVolunteerContainer.SetRecruitMunpa.148.39")
                                      : Words("MercenaryVolunteerContainer.SetRecruitMunpa.153.39"));
    row.Object().SetActive(true);
    ShowPart(Text_None, false);
    // The row keeps side and application for the press, because ClickListItem decides by them
    // whether to join or to withdraw.
    row.select = select;
    row.iRequestMercenary = army.iRequestMercenary;
    const class_MunpaSimpleInfo& clan = ClanOf(select);
    PlayerLists::ShowClanMark(row.Image_MunpaMark, clan.iMarkIDX);
    row.Text_MunpaName->SetText(ClanText(clan.strName));
    row.Text_RecruitCnt->SetText(PlacesText(army.iMercenaryCnt, MostInArmy(*_CastleData, select)));
    row.Text_Bounty_Dia->SetText(MoneyText(army.iBounty_Dia, enum_CostType::Gold));
    row.Text_Bounty_Coin->SetText(MoneyText(army.iBounty_Coin, enum_CostType::Coin));
    // Three cases: the challenger, the owner of the castle, and the first side of a castle that
    // nobody owns yet.
    row.Text_Camp->SetText(select != ArmySide::Owner ? Words("MercenaryVolunteerContainer.SetRecruitMunpa.195.39")
                           : HasOwner(*_CastleData)  ? Words("MercenaryVolunteerContainer.SetRecruitMunpa.192.43")
                                                     : Words("MercenaryVolunteerContainer.SetRecruitMunpa.190.43"));
}
void ListItem_RecruitMunpa::ClickListItem() {
    MercenaryVolunteerContainer& panel = *OlderCastles()->MercenaryVolunteerContainer;
    if (ArmyPart{iRequestMercenary} != ArmyPart::None)
        panel.ClickVolunteerCancel(select);
    else
        panel.ClickVolunteer(select);
}

const char* MercenaryVolunteerContainer::WhyNotVolunteer(int select) const {
    // The rules are tried in turn, and the first one broken gives the key of the message; nullptr
    // means that he may volunteer.
    if (OwnCharacter()->level < Limits::LevelOfVolunteers) return "MercenaryVolunteerContainer.ClickVolunteer.201.73";
    if (_CastleData->iMyMercenary != ArmySide::Nobody) return "MercenaryVolunteerContainer.ClickVolunteer.206.73";

    const uint32_t own = OwnClanUnique();
    if (own == 0) return nullptr; // the rules below are for members of clans
    const uint32_t owner = ClanOf(ArmySide::Owner).uMUnique, challenger = ClanOf(ArmySide::Challenger).uMUnique;
    // Enmity counts only towards the clan whose army he picked; being at war with the other side
    // does not keep him out.
    if (StandingOfClan(ClanOf(select).uMUnique) == ClanStanding::Enemy)
        return select == ArmySide::Owner ? "MercenaryVolunteerContainer.ClickVolunteer.213.77"
                                         : "MercenaryVolunteerContainer.ClickVolunteer.218.77";
    const auto isAlly = [](uint32_t clan) { return StandingOfClan(clan) == ClanStanding::Ally; };
    // At the main castle an alliance with either side bars him from both armies, not just from the
    // one against his ally.
    if (_CastleData->iCastleID == OlderCastle::Main && (isAlly(owner) || isAlly(challenger)))
        return "MercenaryVolunteerContainer.ClickVolunteer.229.81";
    // A member of either side can join neither army. With own clan 7 and owner 7, picking the
    // challenger is refused as well.
    return own == owner || own == challenger ? "MercenaryVolunteerContainer.ClickVolunteer.237.73" : nullptr;
}
void MercenaryVolunteerContainer::ClickVolunteer(int select) {
    if (const char* whyNot = WhyNotVolunteer(select)) return OlderToast(whyNot);
    OlderDialog().SetConfirm_Check(
        ClanText(ClanOf(select).strName) + Words(select == ArmySide::Owner
                                                     ? "MercenaryVolunteerContainer.ClickVolunteer.244.118"
                                                     : "MercenaryVolunteerContainer.ClickVolunteer.246.130"),
        [castle = _CastleData->iCastleID, army = ClanOf(select).uMUnique](bool check) {
            // The army is named by its clan's id, copied when the question was put, so a later
            // change of the view cannot redirect the order. Without a clan on that side nothing is
            // sent.
            if (army != 0) CastleOrders::ApplyToArmy(castle, army, check);
        },
        UsualWords);
}
void MercenaryVolunteerContainer::ClickVolunteerCancel(int select) {
    OlderQuestion(Words("MercenaryVolunteerContainer.ClickVolunteerCancel.283.70"),
                  [castle = _CastleData->iCastleID, army = ClanOf(select).uMUnique](bool confirm) {
                      if (confirm && army != 0) CastleOrders::WithdrawFromArmy(castle, army);
                  });
}

// --- The army that the player is in

void MercenaryVolunteerContainer::ShowList(Shows type) {
    // Switched on first, since ScrollListSet switches the list off again if it has nothing stored
    // for this castle.
    OlderCastles()->InfinitScroll_Mercenary->Object().SetActive(true);
    OlderCastles()->InfinitScroll_Mercenary->ScrollListSet(_CastleData->iCastleID, type);
}
void MercenaryVolunteerContainer::GetMercenaryListResult() {
    // Takes no castle and uses _CastleData at once, so the caller must make sure that the answer
    // belongs to the castle shown here.
    KeepFresh();
    SetMercenaryList();
}
void MercenaryVolunteerContainer::SetMercenaryList() {
    ShowList(Shows::Volunteer);
    const int army = _CastleData->iMyMercenary;
    // Clan, limit and button text depend on the side, so without one the bar is left alone.
    if (army != ArmySide::Owner && army != ArmySide::Challenger) return;
    const auto* people = Game().dic_Mercenary.Find(_CastleData->iCastleID);
    const std::string count = Words("MercenaryVolunteerContainer.SetMercenaryList.91.25") +
                              PlacesText(people ? people->Count() : 0, MostInArmy(*_CastleData, army));
    const bool canLeave = IsRecruiting(enum_CastleType{_CastleInfo->iCastle_Type});
    const class_MunpaSimpleInfo& clan = ClanOf(army);
    const ArmyPay pay = Game().payOfArmy.Get(_CastleData->iCastleID);
    OlderCastles()->InfinitScroll_Mercenary->SetBotUI(
        {.BountyDia = pay.Bounty_Dia,
         .BountyCoin = pay.Bounty_Coin,
         .Count = count,
         .Button = Words(army == ArmySide::Owner ? "MercenaryVolunteerContainer.SetMercenaryList.102.129"
                                                 : "MercenaryVolunteerContainer.SetMercenaryList.104.129"),
         .CanPress = canLeave,
         .Look = ButtonPicture::Red,
         .Clan = clan.strName,
         .ClanMark = clan.iMarkIDX});
}
bool MercenaryVolunteerContainer::IsIn(
    const Dictionary<int, Dictionary<int, std::shared_ptr<class_MercenaryList>>>& lists) const {
    const auto* people = lists.Find(_CastleData->iCastleID);
    // Find gives a pointer to the match, or nullptr if the player's character is not among the
    // people.
    return people && people->Values().Find([own = Game()._PlayData->CharUnique](const auto& who) {
        return who->uUnique == own;
    }) != nullptr;
}
void MercenaryVolunteerContainer::ClickWithdraw() {
    // Both the castle's record and the stored list must say that he is in the army. They arrive
    // separately, so one can be behind the other.
    if (!_CastleData || _CastleData->iMyMercenary == ArmySide::Nobody || !IsIn(Game().dic_Mercenary)) return;
    const class_MunpaSimpleInfo& clan = ClanOf(_CastleData->iMyMercenary);
    OlderQuestion(ClanText(clan.strName) + Words("MercenaryVolunteerContainer.ClickWithdraw.358.88"),
                  [castle = _CastleData->iCastleID, army = clan.uMUnique](bool confirm) {
                      if (confirm) CastleOrders::LeaveArmy(castle, army);
                  });
}

// --- After the battle

static const int joiningShowsPay = ArmyNews::PayTold.Add([](int castle) {
    if (const auto window = OlderCastles()) window->MercenaryVolunteerContainer->GetRewardDataResult(castle);
});
void MercenaryVolunteerContainer::GetRewardDataResult(int castle) {
    // News of another castle's pay is not drawn; it is read from the stored data when that castle
    // is opened.
    if (LooksAt(castle)) SetRewardList();
}
void MercenaryVolunteerContainer::GetRewardResult(int castle) {
    if (LooksAt(castle)) SetRewardList();
}
void MercenaryVolunteerContainer::SetRewardList() {
    ShowList(Shows::Reward);
    const auto* people = Game().dic_MercenaryReward.Find(_CastleData->iCastleID);
    const class_MunpaSimpleInfo& clan = ClanOf(ArmySide::Owner);
    // The pay after the battle is stored apart from what the army was promised, which
    // SetMercenaryList reads from payOfArmy.
    const ArmyPay pay = Game().payOfBattle.Get(_CastleData->iCastleID);
    OlderCastles()->InfinitScroll_Mercenary->SetBotUI(
        {.BountyDia = pay.Bounty_Dia,
         .BountyCoin = pay.Bounty_Coin,
         .Count = Words("MercenaryVolunteerContainer.SetRewardList.326.25") + PeopleText(people ? people->Count() : 0),
         .Button = Words("MercenaryVolunteerContainer.SetRewardList.334.125"),
         .CanPress = pay.Reward != 0,
         .Clan = clan.strName,
         .ClanMark = clan.iMarkIDX});
}
void MercenaryVolunteerContainer::ClickReward() {
    if (!_CastleData || _CastleData->iMyMercenary == ArmySide::Nobody) return;
    const int myReward = Game().payOfBattle.Get(_CastleData->iCastleID).Reward;
    // Tested at the press too, because the reward may have been taken since the bar was drawn. He
    // must also be listed among those rewarded.
    if (myReward == 0 || !IsIn(Game().dic_MercenaryReward)) return;
    OlderQuestion(Words("MercenaryVolunteerContainer.ClickReward.380.78"),
                  [castle = _CastleData->iCastleID](bool confirm) {
                      if (confirm) CastleOrders::TakeReward(castle);
                  });
}
