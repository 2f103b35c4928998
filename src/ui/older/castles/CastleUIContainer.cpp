/*
 * Draws the castle window from Game().dic_Castle and passes news from the server on to the page
 * that is open. Open and CastleInfoResult_New fill the castle tabs through DrawCastles; then
 * ShowMainTab hides the pages, filters the tabs for the chosen main tab and hands one castle to
 * ClickCastleTab, which opens the page. CastleUIType and shownCastle hold the choice, and the
 * handlers of news use them to find the page to refresh. While no castle is known, GetData asks
 * for them, and drawing goes on when the answer arrives. bUISet has to be cleared when the drawn
 * tabs are outdated, otherwise Open keeps them.
 */
#include "ui/older/castles/CastleUIContainer.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/records/OlderSiegeRecords.h"
#include "game/rules/SiegeRules.h"
#include "game/state/ArmyNews.h"
#include "game/state/SiegeChange.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/CastleActions.h"
#include "protocol/enums/CastleNumbers.h"
#include "requests/CastleOrders.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/castles/TextData_CastleInfo.h"
#include "ui/castles/CastleOwner.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UICon.h"
#include "ui/framework/UIManager.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/castles/InfinitScroll_Mercenary.h"
#include "ui/older/castles/MercenaryRecruitAcceptCon.h"
#include "ui/older/castles/OlderSieges.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(ListItem_CastleTab, Component,
          FIELDS(Image_Castle_Tab, Text_CastleName, Text_MunpaName_Tab, Image_MunpaMark_Tab, Text_TaxRate_Tab,
                 Text_TaxRate_TributeT, Text_TaxRate_Tribute_Tab),
          ACTIONS(ClickListitem))
COMPONENT(CastleRuleInfo, Component, FIELDS(InfoCon_Tab, InfoContainer), ACTIONS(InfoTab, Close))
COMPONENT(CastleUIContainer, Component,
          FIELDS(TitleContainer, Image_Selected, Button_MainTab, TabCheckmark, CastleCon_Tax, CastleInfoContainer,
                 CastleManageContainer, MercenaryRecruitContainer, MercenaryVolunteerContainer, CastleRuleInfo,
                 Button_Type1_CastleTab, InfinitScroll_Mercenary),
          ACTIONS(Open, ClickMainTab, OpenRuleInfo, OpenBuildings, Close))

using CastleTab = enum_CastleUIType;
using Type = enum_CastleType;

namespace {
// The castle's armies take volunteers, or the player is in one of them already.
bool HasArmies(const class_CastleInfo& castle, int castleID) {
    return castle.iMyMercenary != ArmySide::Nobody || IsRecruiting(KindOfCastle(castleID));
}

// Whether the player's part in the sieges gives him this main tab.
bool HasTab(CastleTab tab) {
    const auto isAny = [](auto fits) { return std::ranges::any_of(Game().dic_Castle.Values(), fits); };
    // These tests mirror the ones that IsOffered makes castle by castle. If a test is loosened
    // only here, the main tab appears without a castle to choose.
    switch (tab) {
    case CastleTab::CastleInfo: return true;
    case CastleTab::CastleManage:
    case CastleTab::CastleUpgrade: return isAny([](const auto& castle) { return IsOwnCastle(*castle); });
    case CastleTab::MercenaryRecruit: return isAny([](const auto& castle) { return TakesPart(*castle); });
    case CastleTab::MercenaryVolunteer:
        return IsRecruiting(Type::MainCastle) || IsRecruiting(Type::WorldCastle) || IsRecruiting(Type::StrongPoint) ||
               isAny([](const auto& castle) { return castle->iMyMercenary != ArmySide::Nobody; });
    }
    return false;
}
} // namespace

// --- Its life

Ref<CastleUIContainer> OlderCastles() {
    // The manager of windows may be null itself, so both steps are checked. The handlers below are
    // registered before any window exists, which is why they look the window up when their news
    // comes.
    const Ref<PlayUIManager>& windows = Game().PlayUIManager_;
    return windows ? windows->CastleUIContainer_ : nullptr;
}
void CastleUIContainer::Open() {
    Object().SetActive(true);
    LendTopBar(TitleContainer);
    CastleRuleInfo->Close();
    CastleCon_Tax->Close();
    if (Game().dic_Castle.Empty()) return GetData();
    if (!AreAllCastlesTold()) Game().networkMain->GetCastleInfo(); // asks for the castles that aren't known yet
    AskForTaxes();
    // The tabs must carry their castle numbers before ShowMainTab runs, as it chooses among them
    // by iCastleID.
    if (!bUISet) DrawCastles();
    ShowMainTab(CastleTab::CastleInfo, 0);
}
static const int castlesFollowSieges = SiegeChange::Told.Add([](const SiegeChange& siege) {
    const Ref<CastleUIContainer> window = OlderCastles();
    if (!window) return;
    // The next siege makes the drawn tabs outdated. Open goes back to the first main tab, so
    // FollowSieges below then finds neither army page chosen and does nothing more.
    if (siege.IsNextSiege()) {
        window->bUISet = false;
        if (IsShown(window)) window->Open(); // asks for the castles anew
    }
    if (siege.Now != siege.Before) window->FollowSieges(siege.Type);
});
// A phase matters here only if the chosen castle is of that type. The army page is refreshed in
// place, so the player keeps his main tab and his castle.
void CastleUIContainer::FollowSieges(Type type) {
    if (!IsShown(&Object()) || KindOfCastle(shownCastle) != type) return;
    if (CastleUIType == CastleTab::MercenaryVolunteer) MercenaryVolunteerContainer->Open(shownCastle, true);
    if (CastleUIType == CastleTab::MercenaryRecruit) MercenaryRecruitContainer->FollowSiege();
}
// The bar that Open lent to TitleContainer is given back before the window goes out of view.
void CastleUIContainer::Close() {
    LendTopBar(nullptr);
    CallUIAllOff();
}
void CastleUIContainer::CallUIAllOff() {
    UICon::GoOutOfView(Object());
}
void CastleUIContainer::OpenRuleInfo() {
    ShowPart(CastleRuleInfo, true);
    CastleRuleInfo->InfoTab(0);
}

void CastleUIContainer::OpenBuildings() {
    CastleCon_Tax->Open();
}

void CastleRuleInfo::InfoTab(int tab) {
    PaintTabs(InfoCon_Tab, tab);
    // Only the page whose index equals tab stays visible, so InfoContainer needs the same order as
    // InfoCon_Tab.
    for (int i = 0; i < InfoContainer.Count(); ++i) ShowPart(InfoContainer[i], i == tab);
}
void CastleRuleInfo::Close() {
    ShowPart(&Object(), false);
}

// --- The castles

std::string CastleUIContainer::GetCastleName(int castleID) {
    // A world castle takes its name from the siege rules, whatever its row says. For the others, a
    // missing row gives an empty name.
    if (KindOfCastle(castleID) == Type::WorldCastle) return SiegeRules::GetGroupCastleName();
    const _TextData_CastleInfo* row = CastleRowOf(castleID);
    return row ? row->strCastle_Name : "";
}

void CastleUIContainer::GetData() {
    // Once they have come, the player sees the first tab and its first castle.
    CastleUIType = CastleTab::CastleInfo;
    shownCastle = 0;
    // The other main tabs depend on the castles, and none is known yet, so only the first stays.
    // CastleInfoResult_New works them out again through ShowMainTab.
    for (int i = 0; i < Button_MainTab.Count(); ++i) ShowPart(Button_MainTab[i], i == 0);
    for (const Ref<ListItem_CastleTab>& tab : Button_Type1_CastleTab) ShowPart(tab, false);
    Game().networkMain->GetCastleInfo();
}

void CastleUIContainer::AskForTaxes() {
    // Without sieges the answer would only be shown as a message about the first one.
    if (!TextDataHolder::GetTextData_Define().HasSieges()) return;
    Game().networkMain->Castle_Tax_UI();
    // Tells the taxes and everything else of the castle that all servers fight for.
    Game().networkMain->SendMunpaWorldCastleInfo();
}
void CastleUIContainer::ChallengersTold() {
    MainTabEnableUpdate(); // the attacker's clan can now raise an army
    CastleInfoContainer->ChallengeMunpaDataResult();
}
static const int castlesFollowOrders = CastleOrders::Done.Add([](int action, int castle) {
    if (const Ref<CastleUIContainer> window = OlderCastles(); IsShown(window)) window->OrderDone(action, castle);
});
void CastleUIContainer::OrderDone(int action, int castle) {
    // Orders that change a castle ask for the castles anew, while payments only need the taxes. If
    // the castle isn't known there is nothing to reset, but the request still goes out.
    switch (action) {
    case CastleAction::Declare:
    case CastleAction::Withdraw:
    case CastleAction::SetTaxes:
        if (const auto known = Game().dic_Castle.Get(castle)) known->fChallengeDataCheckTime = 0;
        return Game().networkMain->GetCastleInfo();
    case CastleAction::PayToOne:
    case CastleAction::PayToMembers: return AskForTaxes();
    default: return;
    }
}
// This also runs for a hidden window, since the handler below only checks that it exists. The page
// of management is drawn again only while its object is shown.
void CastleUIContainer::ShowTaxes() {
    CastleInfoContainer->ShowTaxes();
    if (IsShown(CastleManageContainer->CastleManageObj)) CastleManageContainer->SetManageUI();
}
static const bool castlesShowTaxes = News::Hears(Refresh::Tax, [] {
    if (const Ref<CastleUIContainer> window = OlderCastles()) window->ShowTaxes();
});

static const bool castlesAreDrawnAnew = News::Hears(Refresh::Castles, [] {
    const Ref<CastleUIContainer> window = OlderCastles();
    if (IsShown(window))
        window->CastleInfoResult_New();
    else if (window)
        window->bUISet = false; // it will be drawn anew when it opens
});
void CastleUIContainer::CastleInfoResult_New() {
    if (Game().dic_Castle.Empty()) {
        Log::Error("CastleInfoResultError : 점령전 데이터가 없음");
        return Close();
    }
    DrawCastles();
    if (IsShown(CastleCon_Tax)) CastleCon_Tax->CastleInfoResult();
    // The answer may have changed the player's rights. If he was on main tab 1 and no castle is
    // his any more, HasTab gives false and he lands on main tab 0. He keeps his castle there, as
    // that tab offers each castle that is drawn.
    ShowMainTab(HasTab(CastleUIType) ? CastleUIType : CastleTab::CastleInfo, shownCastle);
}
void CastleUIContainer::DrawCastles() {
    // made before one of them is chosen, as its frame would be copied, too
    const int castles = TextDataHolder::GetTextData_CastleInfo().m_dicTextData_CastleInfo.Count();
    UIManager::CheckAndCreateTab(Button_Type1_CastleTab, castles - 1);
    int next = 0;
    // A castle without a row is skipped and uses up no tab, so the filled tabs follow each other
    // without gaps. The number of tabs comes from the rows, which keeps next within them.
    for (const auto& [index, castle] : Game().dic_Castle) {
        const _TextData_CastleInfo* row = CastleRowOf(index);
        if (row) Button_Type1_CastleTab[next++]->Set(*row, *castle);
    }
    // The tabs left over get 0, so that SetCastleTabActive finds no castle for them and hides
    // them. Otherwise they would keep a castle from an earlier drawing, which could then appear
    // twice.
    for (; Button_Type1_CastleTab.Has(next); ++next) Button_Type1_CastleTab[next]->iCastleID = 0;
    bUISet = true;
}

static std::string TributeName(Type type, bool isHeld) {
    if (type == Type::WorldCastle)
        return Words(isHeld ? "CastleUIContainer.CastleInfoResult_New.361.82"
                            : "CastleUIContainer.CastleInfoResult_New.326.82");
    return Words(isHeld ? "CastleUIContainer.CastleInfoResult_New.365.82"
                        : "CastleUIContainer.CastleInfoResult_New.331.82");
}
void ListItem_CastleTab::Set(const _TextData_CastleInfo& row, const class_CastleInfo& castle) {
    const bool isHeld = HasOwner(castle);
    const Type type{row.iCastle_Type};
    iCastleID = row.iCastle_Index;
    Text_CastleName->SetText(CastleUIContainer::GetCastleName(iCastleID));
    ShowCastlePicture(Image_Castle_Tab, row);
    ShowCastleOwner(castle, Text_MunpaName_Tab, Image_MunpaMark_Tab);
    Text_TaxRate_Tab->SetText(TaxText(castle.iTaxRate));

    const bool hasTribute = type == Type::WorldCastle || type == Type::MainCastle;
    ShowPart(Text_TaxRate_TributeT, hasTribute);
    ShowPart(Text_TaxRate_Tribute_Tab, hasTribute);
    if (!hasTribute) return;
    Text_TaxRate_TributeT->SetText(TributeName(type, isHeld));
    // A main castle that nobody holds shows "-%" instead of a rate, while a world castle shows its
    // rate even then. The other types have left already, with both texts of the tribute hidden.
    const bool isKnown = isHeld || type == Type::WorldCastle;
    Text_TaxRate_Tribute_Tab->SetText(isKnown ? TaxText(castle.iTaxRate_Tribute) : "-%");
}
void ListItem_CastleTab::ClickListitem() {
    OlderCastles()->ClickCastleTab(this);
}

// --- What a player sees depends on his clan's part in the sieges

void CastleUIContainer::MainTabEnableUpdate() {
    // The index of a button is read as a CastleTab, so the buttons must stand in the order of the
    // enum, from 0 for CastleInfo to 4 for MercenaryVolunteer. A button beyond that would be
    // hidden, since HasTab ends in false.
    for (int i = 0; i < Button_MainTab.Count(); ++i) ShowPart(Button_MainTab[i], HasTab(CastleTab{i}));
}

// The order of the steps matters: ObjInit clears the old page, and CastleUIType must be set before
// SetCastleTabActive, because IsOffered reads it.
void CastleUIContainer::ShowMainTab(CastleTab tab, int castle) {
    if (Game().dic_Castle.Empty()) return GetData();
    ObjInit(tab);
    CastleUIType = tab;
    SetCastleTabActive();
    Ref<ListItem_CastleTab> chosen;
    // The first visible tab is taken, then replaced if a later one has the wanted number. With
    // castles 1, 2 and 3 visible and castle = 2, chosen goes from 1 to 2 and stays there; with
    // castle = 0 it remains 1. If no tab is visible, no page opens and everything stays hidden as
    // ObjInit left it.
    for (const Ref<ListItem_CastleTab>& each : Button_Type1_CastleTab)
        if (IsShown(each) && (!chosen || each->iCastleID == castle)) chosen = each;
    if (chosen) ClickCastleTab(chosen);
}

// CastleManage and CastleUpgrade share a container, so four calls hide the pages of all five main
// tabs. The mark stays hidden until ClickCastleTab puts it on a castle.
void CastleUIContainer::ObjInit(CastleTab tab) {
    ShowPart(Image_Selected, false);
    CastleInfoContainer->Hide();
    CastleManageContainer->Hide();
    MercenaryRecruitContainer->Hide();
    MercenaryVolunteerContainer->Hide();
    MainTabEnableUpdate();
    PaintTabs(TabCheckmark, ToInt(tab));
}

void CastleUIContainer::SetCastleTabActive() {
    for (const Ref<ListItem_CastleTab>& tab : Button_Type1_CastleTab) {
        const auto castle = Game().dic_Castle.Get(tab->iCastleID);
        ShowPart(tab, castle && IsOffered(*castle, tab->iCastleID));
    }
}
bool CastleUIContainer::IsOffered(const class_CastleInfo& castle, int castleID) const {
    switch (CastleUIType) {
    case CastleTab::CastleInfo: return true;
    case CastleTab::CastleManage:
    case CastleTab::CastleUpgrade: return IsOwnCastle(castle);
    case CastleTab::MercenaryRecruit: return TakesPart(castle);
    case CastleTab::MercenaryVolunteer: // strong points with a higher number take no volunteers
        return castleID <= OlderCastle::OfServers && HasArmies(castle, castleID);
    }
    return false;
}

void CastleUIContainer::ClickCastleTab(const Ref<ListItem_CastleTab>& listItem) {
    const int castle = listItem->iCastleID;
    // For a castle that isn't known, the present page and shownCastle stay as they are.
    if (!Game().dic_Castle.Contains(castle)) return;
    shownCastle = castle;
    MoveMark(Image_Selected, &listItem->Object(), &Object());
    switch (CastleUIType) {
    case CastleTab::CastleInfo: return CastleInfoContainer->Open(castle);
    case CastleTab::CastleManage: return CastleManageContainer->Open(castle);
    case CastleTab::CastleUpgrade: return CastleManageContainer->Open_MainTab(castle);
    case CastleTab::MercenaryRecruit: return MercenaryRecruitContainer->Open(castle);
    case CastleTab::MercenaryVolunteer: return MercenaryVolunteerContainer->Open(castle, false);
    }
}

// --- Armies

static const int castlesShowSoldiers = ArmyNews::SoldiersTold.Add([](int castle) {
    if (const Ref<CastleUIContainer> window = OlderCastles()) window->ArmyListed(castle);
});
static const int castlesMissArmies = ArmyNews::IsMissing.Add([](int castle) {
    if (const Ref<CastleUIContainer> window = OlderCastles()) window->ArmyMissing(castle);
});
static const int castlesListArmies = ArmyNews::ArmiesTold.Add([] {
    if (const Ref<CastleUIContainer> window = OlderCastles()) window->ArmiesListed();
});
// CastleUIType keeps its value after Close, so the answer can also reach a page that is out of
// view. The page of volunteers takes it only for the castle it looks at, while the other one is
// handed the castle's number.
void CastleUIContainer::ArmyListed(int castle) {
    if (CastleUIType == CastleTab::MercenaryRecruit)
        MercenaryRecruitContainer->GetListResult(castle);
    else if (CastleUIType == CastleTab::MercenaryVolunteer && MercenaryVolunteerContainer->LooksAt(castle))
        MercenaryVolunteerContainer->GetMercenaryListResult();
}
void CastleUIContainer::ArmyMissing(int castle) {
    const bool isUnnamed = castle == 0; // a refusal may leave the castle out
    // An answer without a castle counts for the recruiting page, whichever castle that shows. The
    // page of volunteers makes no such exception: there, 0 goes through LooksAt like any other
    // number.
    if (CastleUIType == CastleTab::MercenaryRecruit && (isUnnamed || MercenaryRecruitContainer->LooksAt(castle)))
        MercenaryRecruitContainer->SetRecruitBtn();
    else if (CastleUIType == CastleTab::MercenaryVolunteer && MercenaryVolunteerContainer->LooksAt(castle))
        MercenaryVolunteerContainer->Open(castle, true);
}
// HasTab asks whether armies are recruiting, so on the other pages the main tabs are worked out
// again. The page of volunteers draws the list itself, and only while the window is shown.
void CastleUIContainer::ArmiesListed() {
    if (CastleUIType != CastleTab::MercenaryVolunteer)
        MainTabEnableUpdate();
    else if (IsShown(&Object()))
        MercenaryVolunteerContainer->GetRecruitMunpaDataResult();
}
bool CastleUIContainer::MayListArmies(int castle) const {
    // The other pages can't be disturbed by the list, as ArmiesListed then touches only the main
    // tabs.
    return CastleUIType != CastleTab::MercenaryVolunteer || MercenaryVolunteerContainer->LooksAt(castle);
}
