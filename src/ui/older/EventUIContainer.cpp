/*
 * Builds the tabs of the event window from the events held in Game, shows the page of the chosen
 * tab and keeps the tabs' dots. Open only hides the pages, notes the wanted tab and requests the
 * list. GetEventListResult then shows the tabs that apply, has CheckTabBadge set their dots and
 * picks a tab. Closing through Close puts out the menu's dot too, provided that no tab is still
 * lit.
 */
#include "ui/older/EventUIContainer.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/enums/OlderWindows.h"
#include "game/records/Events.h"
#include "net/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/shops/PackageTables.h"
#include "ui/events/LevelAttainCon.h"
#include "ui/framework/ShowPart.h"
#include "ui/framework/UIManager.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/EventPanels.h"
#include "ui/older/PlayUIManager.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(EventTab, Component, FIELDS(Button_Type1_Tab, Image_Active, Image_Badge_EventTab, NameText, TabIndex),
          ACTIONS(EventTabClick))
COMPONENT(EventUIContainer, Component,
          FIELDS(LevelAttainCon, WelcomePackageCon, FirstPaymentCon, DiscountSalesCon, auctionEventCon, m_CAContainer,
                 EventExplainCon, Text_EventExplain, Button_Tab),
          ACTIONS(Open, Close, CallUIAllOff, ClickTab, GoNewerWindow, EventExplainClose))

using EventKind = enum_EventData;
using OlderTab = enum_EventTab;
// Growing packages take these tabs in the order of dic_EventGrowPackage. A third package gets no
// tab.
constexpr OlderTab PackageTabs[] = {OlderTab::WelcomePackage, OlderTab::GrowPackage2};

void EventTab::EventTabClick() {
    Game().PlayUIManager_->EventUIContainer_->GoTab(TabIndex, true);
}

// --- Opening

void EventUIContainer::Open(enum_EventTab _goTab) {
    EventExplainClose();
    TabInit();
    goTab = _goTab;
    Game().networkMain->GetEventList();
}
void EventUIContainer::Close() {
    EventBadgeCheck();
    Object().SetActive(false);
}
// Unlike Close, this leaves the menu's dot as it is.
void EventUIContainer::CallUIAllOff() {
    Object().SetActive(false);
}

void EventUIContainer::ShowTab(enum_EventTab tab, bool on) {
    if (Button_Tab.Has(ToInt(tab))) ShowPart(Button_Tab[ToInt(tab)], on);
}
void EventUIContainer::GetEventListResult() {
    const GameMain& game = Game();
    // PackageIndex has to go back to 0, or a tab would keep the key of a package that is no longer
    // in the list.
    for (const auto& tab : Button_Tab) {
        ShowPart(tab, false);
        tab->PackageIndex = 0;
    }
    const auto runs = [&game](EventKind kind) { return game.dic_Event.Contains(kind); };
    ShowTab(OlderTab::AccessTime, runs(EventKind::AccessTime));
    ShowTab(OlderTab::NewMemberAttend, runs(EventKind::NewOrReturnMemberAttend));
    ShowTab(OlderTab::LevelUp, runs(EventKind::LevelUp));
    int package = 0;
    for (const auto& [key, event] : game.dic_EventGrowPackage) {
        if (package >= static_cast<int>(std::size(PackageTabs))) break;
        ::EventTab& tab = *Button_Tab[ToInt(PackageTabs[package++])];
        tab.Object().SetActive(true);
        tab.PackageIndex = key;
        const auto* rows = TextDataHolder::GetTextData_GrowPackage().m_mapping_GrowPackage.Find(static_cast<int>(key));
        if (rows && !rows->Empty()) tab.NameText->SetText(rows->First()->iGrowPackage_TabName);
    }
    ShowTab(OlderTab::Exchange, runs(EventKind::Exchange));
    ShowTab(OlderTab::Draw, runs(EventKind::Draw));
    ShowTab(OlderTab::Auction, game.AuctionData != nullptr);
    ShowTab(OlderTab::FirstPayment, game.firstPayment == 0);
    ShowTab(OlderTab::ChargeReward, !game.dic_Event_Charge.Empty());
    ShowTab(OlderTab::DiscountSales, !game.list_Event_DiscountSales.Empty());
    ShowTab(OlderTab::Mileage, (game.event_BonusMileage && game.event_BonusMileage->uStartTime != 0) ||
                                   (game.event_GoalMileage && game.event_GoalMileage->uStartTime != 0));
    ShowTab(OlderTab::TodaysBuff, !game.list_Event_Buff.Empty());
    ShowTab(OlderTab::TodaysSpecialMission, !game.dic_Event_Mission.Empty());
    // Must come after the package keys are set, because it reads them, and before a tab is chosen,
    // because GoTab puts some dots out again.
    CheckTabBadge(true);

    // goTab is followed only for the packages and ChargeReward, and only while they run: a tab
    // without a package has key 0, which isn't looked for under any other name. Otherwise the
    // first visible tab opens, except that a shown m_CAContainer stays if goTab is some other tab.
    const bool isPackage = goTab == OlderTab::WelcomePackage || goTab == OlderTab::GrowPackage2;
    if (isPackage && game.dic_EventGrowPackage.Contains(Button_Tab[ToInt(goTab)]->PackageIndex))
        GoTab(ToInt(goTab), true);
    else if (goTab == OlderTab::ChargeReward && !game.dic_Event_Charge.Empty())
        GoTab(ToInt(goTab), true);
    else if (isPackage || goTab == OlderTab::ChargeReward || !IsShown(m_CAContainer))
        FirstTabClick();
}

// --- Tabs

void EventUIContainer::TabInit() {
    for (const auto& tab : Button_Tab) ShowPart(tab->Image_Active, false);
    ShowPart(LevelAttainCon, false);
    ShowPart(WelcomePackageCon, false);
    ShowPart(FirstPaymentCon, false);
    ShowPart(DiscountSalesCon, false);
    ShowPart(auctionEventCon, false);
    ShowPart(m_CAContainer, false);
}
// TabInit runs before the check, so a number without a button leaves every page hidden. Tabs
// without a case of their own, such as Exchange, are marked as active but get no page here.
void EventUIContainer::GoTab(int tab, bool bClick) {
    EventTab = static_cast<OlderTab>(tab);
    TabInit();
    if (!Button_Tab.Has(tab)) return;
    ShowPart(Button_Tab[tab]->Image_Active, true);
    switch (EventTab) {
    case OlderTab::LevelUp:
        ShowPart(LevelAttainCon, true);
        LevelAttainCon->SetLevelUp(bClick);
        break;
    case OlderTab::WelcomePackage:
    case OlderTab::GrowPackage2:
        ShowPart(WelcomePackageCon, true);
        // The key was stored by GetEventListResult, so that has to run before a package tab is
        // opened.
        WelcomePackageCon->SetWelcomePackage(Game().dic_EventGrowPackage.Get(Button_Tab[tab]->PackageIndex), EventTab);
        break;
    case OlderTab::Auction: ShowPart(auctionEventCon, true); break;
    case OlderTab::FirstPayment:
        // Here a look at the page is enough to put the dot out. LevelUp's dot is left alone, since
        // CheckTabBadge works it out from the rewards that remain.
        LightTab(EventTab, false);
        ShowPart(FirstPaymentCon, true);
        FirstPaymentCon->SetFirstPayment();
        break;
    case OlderTab::TodaysBuff: LightTab(EventTab, false); break;
    case OlderTab::DiscountSales:
        LightTab(EventTab, false);
        ShowPart(DiscountSalesCon, true);
        DiscountSalesCon->SetDiscountSales();
        break;
    case OlderTab::ComebackMemberAttend:
        LightTab(EventTab, false);
        ShowPart(m_CAContainer, true);
        break;
    default: break;
    }
}
// Goes through Close and not CallUIAllOff, so the menu's dot is checked on the way.
void EventUIContainer::GoNewerWindow() {
    Close();
    UIManager::instance->UIOpen(enum_UICon::UICon_Event);
}
// Passes false for bClick because the player didn't press the tab himself. If no tab is visible,
// all pages are hidden.
void EventUIContainer::FirstTabClick() {
    for (int i = 0; i < Button_Tab.Count(); ++i)
        if (IsShown(Button_Tab[i])) return GoTab(i, false);
    TabInit();
}

// A bar in the text stands for a line break: "a|b" is shown on two lines.
void EventUIContainer::EventExplainOpen(const std::string& explain) {
    ShowPart(EventExplainCon, true);
    Text_EventExplain->SetText(ReplaceAll(explain, "|", "\n"));
}
void EventUIContainer::EventExplainClose() {
    ShowPart(EventExplainCon, false);
}

// --- Badges

void EventUIContainer::LightTab(enum_EventTab tab, bool on) {
    if (Button_Tab.Has(ToInt(tab))) ShowPart(Button_Tab[ToInt(tab)]->Image_Badge_EventTab, on);
}
// A single lit tab keeps the menu's dot.
void EventUIContainer::EventBadgeCheck() {
    for (const auto& tab : Button_Tab)
        if (IsShown(tab->Image_Badge_EventTab)) return;
    const Ref<BadgeManager>& badges = Game().PlayUIManager_->BadgeManager_;
    if (badges) badges->EventBadgeAllOff();
}

// A goal counts from the moment iVar4 equals iVar3 until bReward is set: 30 of 50 isn't enough, 50
// of 50 is.
template <typename Goals>
static bool IsAnyReached(const Goals& goals) {
    for (const auto& [key, goal] : goals)
        if (goal->iVar4 >= goal->iVar3 && !goal->bReward) return true;
    return false;
}

// Most dots are worked out anew from the game's state and go on or off with it. Those in the first
// block are hints that something is on offer and are lit once. bGetData tells that the list of
// events has just arrived.
void EventUIContainer::CheckTabBadge(bool bGetData) {
    const GameMain& game = Game();
    // Without bOneTime each new list would light again what GoTab has put out. exchange isn't
    // reached when bGetData is false, so such a call doesn't use up the one time.
    if (bGetData && !std::exchange(bOneTime, true)) {
        if (game.firstPayment == 0) LightTab(OlderTab::FirstPayment, true);
        if (game.event_BonusMileage && game.event_BonusMileage->uStartTime != 0) LightTab(OlderTab::Mileage, true);
        if (!game.list_Event_DiscountSales.Empty()) LightTab(OlderTab::DiscountSales, true);
        if (!game.list_Event_Buff.Empty()) LightTab(OlderTab::TodaysBuff, true);
    }
    // Without a character of his own the level is 0, and rewards that need level 1 or more stay
    // dark.
    const Ref<PC> own = game._FieldObjectManage->GetMyPC();
    const int level = own ? own->level : 0;

    bool isLit = false;
    if (game.dic_Event.Contains(EventKind::AccessTime)) {
        // accessTime was taken at accessTimeGetTimeStamp, so the time since then is added: 600
        // taken at 1000 makes 700 at 1100, which reaches a reward whose iVar3 is 700.
        const int64_t played =
            int64_t{game.accessTime} + Game().GetTImestampNowRealTime() - int64_t{game.accessTimeGetTimeStamp};
        for (const auto& reward : game.list_Event_AccessTime_Reward)
            isLit = isLit || (reward->m_byType != 0 && reward->iVar3 <= played && !reward->bReward);
    }
    LightTab(OlderTab::AccessTime, isLit);

    const auto attendance = game.dic_Event.Get(EventKind::NewOrReturnMemberAttend);
    // One bit for each of seven days; a day waits if it is set in dwProgressInfo but not in
    // dwRewardInfo. With 0b0111 and 0b0011, 0b0100 is left and the dot is lit. Higher bits are
    // ignored.
    constexpr uint32_t Week = 0x7F;
    LightTab(OlderTab::NewMemberAttend,
             attendance && (attendance->dwProgressInfo & ~attendance->dwRewardInfo & Week) != 0);

    for (OlderTab tab : PackageTabs) {
        if (!Button_Tab.Has(ToInt(tab))) continue;
        // Key 0 means that the tab has no package, so nothing is looked up in dic_EventGrowPackage
        // and the dot goes out.
        const uint32_t key = Button_Tab[ToInt(tab)]->PackageIndex;
        const auto package = key != 0 ? game.dic_EventGrowPackage.Get(key) : nullptr;
        const auto* rows = TextDataHolder::GetTextData_GrowPackage().m_mapping_GrowPackage.Find(static_cast<int>(key));
        isLit = false;
        // Row i belongs to bit i of dwRewardInfo. At level 25, with rows for levels 10, 20 and 30
        // and dwRewardInfo 1, row 0 is taken and row 2 too high, but row 1 lights the tab.
        if (package && package->dwProgressInfo != 0 && rows)
            for (int i = 0; i < rows->Count(); ++i)
                isLit = isLit || (level >= (*rows)[i]->iGrowPackage_CheckLv && (package->dwRewardInfo >> i & 1) == 0);
        LightTab(tab, isLit);
    }
    LightTab(OlderTab::ChargeReward, IsAnyReached(game.dic_Event_Charge));
    const auto& goal = game.event_GoalMileage;
    // Only lights the dot: putting it out here would wipe the hint that the first block may just
    // have lit on the same tab.
    if (goal && goal->iVar4 >= goal->iVar3 && !goal->bReward) LightTab(OlderTab::Mileage, true);
    if (IsAnyReached(game.dic_Event_Mission)) LightTab(OlderTab::TodaysSpecialMission, true);

    isLit = false;
    constexpr int AllTaken = 2;
    // AllTaken spares the search through the steps. Entries whose uEUnique is 0 don't count.
    if (const auto levels = game.dic_Event.Get(EventKind::LevelUp); levels && levels->iVar1 != AllTaken)
        for (const auto& [step, reward] : game.dic_Event_Level)
            isLit = isLit || (reward->uEUnique != 0 && reward->iVar3 <= level && !reward->bReward);
    LightTab(OlderTab::LevelUp, isLit);

    isLit = false;
    // Goods count if iVar2 covers their iVar3 and iRewardVar1 is below iRewardVar2. With iVar2 at
    // 50, goods at 40 used 1 of 3 times light the tab; goods at 60 don't.
    if (const auto exchange = game.dic_Event.Get(EventKind::Exchange))
        for (const auto& [key, goods] : game.dic_Event_Exchange)
            isLit = isLit || (goods->iVar3 <= exchange->iVar2 && goods->iRewardVar1 < goods->iRewardVar2);
    LightTab(OlderTab::Exchange, isLit);
}
