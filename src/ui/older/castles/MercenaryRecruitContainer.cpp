/*
 * Lets a clan's master raise, pay and disband the clan's army for one castle, and shows its
 * soldiers. Open remembers the castle and either draws the stored army or asks the server for it.
 * Answers come back through GetListResult and through two handlers that are registered when the
 * program starts. The list of soldiers is shared with the volunteers' panel, so it is shown,
 * filled and hidden through Army(). A press only sends an order; the display changes once
 * OrderDone or a new list arrives. Several methods read _CastleData unchecked and rely on an
 * earlier Open that found its castle.
 */
#include "ui/older/castles/MercenaryRecruitContainer.h"

#include "engine/Clock.h"
#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/records/OlderSiegeRecords.h"
#include "game/rules/ClanStanding.h"
#include "game/state/ArmyNews.h"
#include "game/texts/CountTexts.h"
#include "game/texts/PlayerText.h"
#include "game/texts/Words.h"
#include "protocol/Castles.h"
#include "protocol/ClanMarks.h"
#include "protocol/enums/CastleActions.h"
#include "requests/CastleOrders.h"
#include "requests/NetworkMain.h"
#include "tables/castles/TextData_CastleInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/hud/dialogs/ConfirmManager.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/castles/CastleUIContainer.h"
#include "ui/older/castles/InfinitScroll_Mercenary.h"
#include "ui/older/castles/MercenaryRecruitAcceptCon.h"
#include "ui/older/castles/OlderSieges.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(MercenaryRecruitContainer, Component,
          FIELDS(RecruitCon, Button_Type1_Recruit, Button_Type1_Mercenary_RequestList,
                 Image_Badge_Mercenary_RequestList_Btn, MercenaryRecruitAcceptCon),
          ACTIONS(ClickMercenaryRecruit, ClickRequestList, ResetListItem))
OPTIONAL(MercenaryRecruitContainer, ResetListItem) // for layouts that let the player refresh the list

namespace {
constexpr float ArmyIsFresh = 20; // seconds until the army's list is asked for again

InfinitScroll_Mercenary& Army() {
    return *OlderCastles()->InfinitScroll_Mercenary;
}
} // namespace

bool MercenaryRecruitContainer::LooksAt(int castle) const {
    return _CastleData && _CastleData->iCastleID == castle;
}
bool MercenaryRecruitContainer::Leads() const {
    return _CastleData && CommandsArmy(_CastleData->iCastleID);
}
bool MercenaryRecruitContainer::IsRecruiting() const {
    // The leading :: picks the free function; without it the name would find this method, which
    // takes no argument. _CastleInfo must be set, which callers ensure by testing Leads() or
    // _CastleInfo first.
    return ::IsRecruiting(enum_CastleType{_CastleInfo->iCastle_Type});
}

void MercenaryRecruitContainer::Hide() {
    ShowPart(RecruitCon, false);
    MercenaryRecruitAcceptCon->Close();
    ShowList(false);
}
void MercenaryRecruitContainer::Open(int castleID) {
    // Comes before the checks, so that a castle in which the clan has no part leaves the panel
    // empty instead of showing the last one.
    Hide();
    const auto castle = Game().dic_Castle.Get(castleID);
    const auto* row = CastleRowOf(castleID);
    if (!castle || !row || !TakesPart(*castle)) return;
    _CastleData = castle;
    _CastleInfo = row;
    // With no army stored the server is asked at once; a stored one is drawn or asked for anew
    // depending on its age.
    if (!Game().dic_Mercenary.Contains(castleID))
        Game().networkMain->GetMercenaryList(castleID);
    else
        MercenaryListTimeCheck();
    Mercenary_RequestList_BadgeCheck();
}
void MercenaryRecruitContainer::FollowSiege() {
    if (!_CastleData) return;
    // SetRecruitBtn also shows RecruitCon, so it may run only if that is already visible.
    // Otherwise a change of phase would offer to raise an army next to the existing one.
    if (IsShown(RecruitCon)) SetRecruitBtn();
    if (IsShown(&Army().Object())) {
        ResetListItem();
        ShowPay();
    }
    MercenaryRecruitAcceptCon->LetAnswer(Leads() && IsRecruiting());
}
void MercenaryRecruitContainer::ShowList(bool on) {
    Army().Object().SetActive(on);
    ShowPart(Button_Type1_Mercenary_RequestList, on);
}

// The static value exists only to register the handler at program start. While there is no castle
// window, the news is dropped.
static const int raisingFollowsOrders = CastleOrders::ArmyDone.Add([](int action, int castle, int value) {
    if (const auto window = OlderCastles()) window->MercenaryRecruitContainer->OrderDone(action, castle, value);
});
void MercenaryRecruitContainer::OrderDone(int action, int castle, int value) {
    switch (action) {
    // The empty army with the offered pay is drawn first, so that the player sees a result before
    // the server's list comes.
    case CastleAction::RaiseArmy: MercenaryRecruitResult(); return Game().networkMain->GetMercenaryList(castle);
    case CastleAction::DismissSoldier: return Game().networkMain->GetMercenaryList(castle);
    case CastleAction::DisbandArmy: return BreakUpResult();
    case CastleAction::AdmitVolunteer:
    case CastleAction::RefuseVolunteer:
        // An answer to a volunteer can change both lists: who still asks, and who is in the army.
        Game().networkMain->GetMercenaryRequestList(castle);
        return Game().networkMain->GetMercenaryList(castle);
    case CastleAction::AskForVolunteers: return Mercenary_RequestList_BadgeCheck_Result(value == 1);
    default: return;
    }
}

// --- Who asks to join the army

void MercenaryRecruitContainer::Mercenary_RequestList_BadgeCheck() {
    // Switched off before asking, because the answer only ever switches the badge on.
    ShowPart(Image_Badge_Mercenary_RequestList_Btn, false);
    CastleOrders::AskForVolunteers(_CastleData->iCastleID);
}
void MercenaryRecruitContainer::Mercenary_RequestList_BadgeCheck_Result(bool isAny) {
    if (isAny) ShowPart(Image_Badge_Mercenary_RequestList_Btn, true);
}
void MercenaryRecruitContainer::ClickRequestList() {
    MercenaryRecruitAcceptCon->Open(_CastleData->iCastleID);
}
static const int raisingShowsVolunteers = ArmyNews::VolunteersTold.Add([](const SP_Mercenary_RequestList& told) {
    if (const auto window = OlderCastles())
        window->MercenaryRecruitContainer->MercenaryRequestListResult(told.iCastleID, told.m_MercenaryRequestList);
});
void MercenaryRecruitContainer::MercenaryRequestListResult(int castle, std::span<const MercenaryRequest> people) {
    if (!LooksAt(castle)) return;
    // Looks at the ids and not at the length, as a list can consist of empty places with id 0.
    const bool isAny = std::ranges::any_of(people, [](const MercenaryRequest& who) { return who.charUnique != 0; });
    ShowPart(Image_Badge_Mercenary_RequestList_Btn, isAny);
    MercenaryRecruitAcceptCon->RequestListResult(castle, people, Leads() && IsRecruiting());
}

// --- The army

void MercenaryRecruitContainer::MercenaryListTimeCheck() {
    // The field holds the time until which the list counts as fresh. An answer at second 100 sets
    // it to 120: at 110 the stored army is drawn, at 121 the server is asked again.
    if (_CastleData->fMercenaryDataCheckTime < Clock::RealTime())
        Game().networkMain->GetMercenaryList(_CastleData->iCastleID);
    else
        SetMercenaryList();
}
void MercenaryRecruitContainer::GetListResult(int castle) {
    if (!LooksAt(castle)) return;
    _CastleData->fMercenaryDataCheckTime = Clock::RealTime() + ArmyIsFresh;
    SetMercenaryList();
}
void MercenaryRecruitContainer::SetMercenaryList() {
    ShowPart(RecruitCon, false);
    // Must come before ScrollListSet, which hides the list again if no army is stored for the
    // castle. The other way round, the list would reappear without its data.
    ShowList(true);
    Army().ScrollListSet(_CastleData->iCastleID, enum_MercenaryListType::Recruit);
    ShowPay();
}
void MercenaryRecruitContainer::ShowPay() {
    const int castle = _CastleData->iCastleID;
    const ArmyPay pay = Game().payOfArmy.Get(castle);
    const auto* army = Game().dic_Mercenary.Find(castle);
    SetBotUI(pay.Bounty_Dia, pay.Bounty_Coin, army ? army->Count() : 0);
}
void MercenaryRecruitContainer::SetRecruitBtn() {
    // The news that there is no army can arrive before a castle was opened here.
    if (!_CastleInfo) return;
    ShowPart(RecruitCon, true);
    const bool canRecruit = IsClanMaster() && IsRecruiting();
    SetUsable(Button_Type1_Recruit, canRecruit);
}

// The key of the words before the count. Each case has its own, so that it can be translated on its own.
static const char* CountLabel(const class_CastleInfo& castle, enum_CastleType type, bool defends) {
    constexpr const char *Attackers = "MercenaryRecruitContainer.SetBotUI.153.26",
                         *Rivals = "MercenaryRecruitContainer.SetBotUI.157.26",
                         *Others = "MercenaryRecruitContainer.SetBotUI.161.26";
    // Only the main castle tells the cases apart. With an owner, the challenger gets Attackers and
    // the owner Others; without an owner, both sides get Rivals.
    if (type != enum_CastleType::MainCastle) return Others;
    if (!HasOwner(castle)) return Rivals;
    return defends ? Others : Attackers;
}
// How many soldiers the army has, and once recruiting has begun, how many it can have.
static std::string SizeOfArmy(const class_CastleInfo& castle, enum_CastleType type, int count) {
    // Up to ChallengeWait only the head count is shown, such as 12. In later phases the limit
    // joins it, and that depends on the side on which the clan fights.
    if (SiegeOf(type) <= enum_CastleState::ChallengeWait)
        return Words("MercenaryRecruitContainer.SetBotUI.166.22") + PeopleText(count);
    const bool defends = OwnClanUnique() == castle.m_MunpaSimpleInfo.uMUnique;
    return Words(CountLabel(castle, type, defends)) +
           PlacesText(count, MostInArmy(castle, defends ? ArmySide::Owner : ArmySide::Challenger));
}
void MercenaryRecruitContainer::SetBotUI(int bountyDia, int bountyCoin, int cnt) {
    // The player may have left his clan meanwhile; the bar then gets an empty name and mark 0.
    const auto& clan = OwnCharacter()->munpaInfo;
    Army().SetBotUI({.BountyDia = bountyDia,
                     .BountyCoin = bountyCoin,
                     .Count = SizeOfArmy(*_CastleData, enum_CastleType{_CastleInfo->iCastle_Type}, cnt),
                     .Button = Words("MercenaryRecruitContainer.SetBotUI.182.123"),
                     .CanPress = Leads() && IsRecruiting(),
                     .Look = ButtonPicture::Red,
                     .Clan = clan ? clan->MunpaName : "",
                     .ClanMark = clan ? NumberOfMark(clan->MunpaSymbolInfo) : 0});
}

// --- Raising an army

void MercenaryRecruitContainer::ClickMercenaryRecruit() {
    if (!Leads()) return ShowPart(RecruitCon, false);
    // An army may have been stored since the button was drawn. It is then shown, and no second one
    // is raised.
    if (Game().dic_Mercenary.Contains(_CastleData->iCastleID)) {
        ShowPart(RecruitCon, false);
        return MercenaryListTimeCheck();
    }
    const auto answer = [this](int dia, int coin) {
        // Kept because the news of success brings no pay with it; MercenaryRecruitResult shows
        // these numbers until the server's list arrives.
        offeredDia = dia;
        offeredCoin = coin;
        // RaiseArmy takes coin before dia, the reverse of the dialog's answer. Both are int, so
        // the compiler would not notice a swap.
        CastleOrders::RaiseArmy(_CastleData->iCastleID, coin, dia);
    };
    OlderDialog().SetConfirm_CostInput({this, answer},
                                       Words("MercenaryRecruitContainer.ClickMercenaryRecruit.118.108") + " " +
                                           Words("UI.CASTLE.BOUNTY.FOR_ALL"));
}
void MercenaryRecruitContainer::MercenaryRecruitResult() {
    ShowPart(RecruitCon, false);
    ShowList(true);
    Army().ListItmeInit(enum_MercenaryListType::Recruit);
    SetBotUI(offeredDia, offeredCoin, 0);
}

// --- Dismissing

void MercenaryRecruitContainer::ClickListItem(uint32_t unique) {
    // Tested again at the press, as the phase or the player's rank can change while the button is
    // on screen.
    if (!Leads() || !IsRecruiting()) return;
    const int castle = _CastleData->iCastleID;
    const auto* army = Game().dic_Mercenary.Find(castle);
    if (!army) return;
    // The army is searched for the soldier's name, which the question needs. If he is no longer in
    // it, nothing is asked.
    for (const auto& [place, who] : *army) {
        if (who->uUnique != unique) continue;
        return OlderQuestion(PlayerText(who->strName) + " " + Words("MercenaryRecruitContainer.ClickListItem.221.107"),
                             [castle, unique](bool confirm) {
                                 if (confirm) CastleOrders::DismissSoldier(castle, unique);
                             });
    }
}
void MercenaryRecruitContainer::ClickBreakUp() {
    if (!Leads() || !IsRecruiting()) return;
    OlderQuestion(Words("MercenaryRecruitContainer.ClickBreakUp.248.78"),
                  [castle = _CastleData->iCastleID](bool confirm) {
                      if (confirm) CastleOrders::DisbandArmy(castle);
                  });
}
void MercenaryRecruitContainer::BreakUpResult() {
    // Empties the shared list before hiding it; otherwise the next ShowList(true) would bring back
    // the dismissed soldiers for a moment. The bar is set to zero below for the same reason.
    Army().ListItmeInit(enum_MercenaryListType::Recruit);
    ShowList(false);
    SetRecruitBtn();
    SetBotUI(0, 0, 0);
}
void MercenaryRecruitContainer::ResetListItem() {
    Army().ResetListItem();
}
