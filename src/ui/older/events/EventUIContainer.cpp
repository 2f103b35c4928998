/*
 * Runs the older window of events: which tabs it offers, which page is open and which dots are
 * lit. Opening it only sends requests; GetEventListResult settles the tabs once the list has come,
 * and runs again on news that arrives while the window is shown. What sets one tab apart from
 * another comes from KindOf, which works it out from the game's data at each call. Between calls
 * the window keeps the chosen tab, the package to go to and the tabs already announced. Marks and
 * dots serve as state, too: other methods read whether they are shown.
 */
#include "ui/older/events/EventUIContainer.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/records/EventRecords.h"
#include "game/texts/Words.h"
#include "protocol/EventValues.h"
#include "protocol/enums/EventActions.h"
#include "protocol/enums/Interface.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/shops/PackageTables.h"
#include "ui/events/EventDots.h"
#include "ui/events/LevelAttainCon.h"
#include "ui/framework/UICon.h"
#include "ui/framework/UIManager.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/OlderWindows.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/events/OlderEventAnswers.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(EventTab, Component, FIELDS(Button_Type1_Tab, Image_Active, Image_Badge_EventTab, NameText, TabIndex),
          ACTIONS(EventTabClick))
COMPONENT(EventUIContainer, Component,
          FIELDS(TitleContainer, LevelAttainCon, DiscountSalesCon, FirstPaymentCon, WelcomePackageCon, auctionEventCon,
                 m_CAContainer, EventExplainCon, Text_EventExplain, Button_Tab),
          ACTIONS(Open, Close, CallUIAllOff, GoNewerWindow, EventExplainClose))

using EventKind = enum_EventData;
using OlderTab = enum_EventTab;

EventUIContainer& OlderEvents() {
    return *Game().PlayUIManager_->EventUIContainer_;
}
void EventTab::EventTabClick() {
    OlderEvents().GoTab(TabIndex, true);
}

void PackageBought(int goods) {
    const auto bought = static_cast<uint32_t>(goods);
    const auto event = Game().dic_EventGrowPackage.Get(bought);
    if (!event) return;
    PackageEvent package{*event};
    package.IsBought = 1; // sets the value in the event itself
    // Only the number is captured. The windows are looked up again when the player answers, as
    // they may be gone by then.
    const auto goToEvent = [bought](bool yes) {
        const Ref<PlayUIManager>& older = Game().PlayUIManager_;
        if (!yes || !older || !older->EventUIContainer_) return;
        UIManager::instance->UIClose(enum_UICon::UICon_CashShop);
        older->EventUIOpen();
        // EventUIOpen may leave the window hidden, and then there is no page to go to.
        if (IsShown(older->EventUIContainer_)) older->EventUIContainer_->OpenPackage(bought);
    };
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn, goToEvent, Words("UI.CASHSHOP.SUCCESS.MSG.2"));
}

// --- Opening

void EventUIContainer::Open() {
    // Forgets an earlier wish, so that a plain opening doesn't jump to a package. This is why
    // OpenPackage sets goPackage after Open and not before.
    goPackage = 0;
    LendTopBar(TitleContainer);
    EventExplainClose();
    // Hides the mark of the tab that was chosen last time as well. ChooseTab then finds no open
    // tab, and the window starts again from the first one.
    TabInit();
    Game().networkMain->GetEventList();
    Game().networkMain->GetCashShopInfo();
}
void EventUIContainer::OpenPackage(uint32_t _PackageIndex) {
    Open();
    goPackage = _PackageIndex;
}
// Adds the check of the menu's dot to what CallUIAllOff does.
void EventUIContainer::Close() {
    EventBadgeCheck();
    CallUIAllOff();
}
void EventUIContainer::CallUIAllOff() {
    LendTopBar(nullptr);
    UICon::GoOutOfView(Object());
}

// Null if no tab has this number. GivePackagesTabs counts on both tabs for packages being in the
// list.
Ref<::EventTab> EventUIContainer::TabOf(enum_EventTab kind) const {
    for (const auto& tab : Button_Tab)
        if (tab->TabIndex == ToInt(kind)) return tab;
    return nullptr;
}

// The rewards of a package, one for each of its levels; null if there is no such package.
static const List<_TextData_GrowPackage*>* StepsOfPackage(uint32_t package) {
    return TextDataHolder::GetTextData_GrowPackage().m_mapping_GrowPackage.Find(static_cast<int>(package));
}

// Whether the player can take the reward of a goal.
static bool IsGoalReached(const std::shared_ptr<EventData_3>& goal) {
    // With iVar3 = 10, the reward can be taken at iVar4 = 10 but not at 9, and no longer once
    // bReward is set.
    return goal && goal->iVar4 >= goal->iVar3 && !goal->bReward;
}
static bool IsAnyReached(const Dictionary<uint32_t, std::shared_ptr<EventData_3>>& goals) {
    for (const auto& [number, goal] : goals)
        if (IsGoalReached(goal)) return true;
    return false;
}

// Fields that a case leaves out keep the defaults of TabKind: no page, no dot. The named fields
// must stay in the order in which TabKind declares them, as C++ demands.
EventUIContainer::TabKind EventUIContainer::KindOf(OlderTab tab) const {
    const GameMain& game = Game();
    const auto runs = [&game](EventKind kind) { return game.dic_Event.Contains(kind); };
    const auto waits = EventDots::NeedEvent_Badge;
    const bool isBack = game.EventAttendType == AttendType::Return;
    switch (tab) {
    case OlderTab::AccessTime: return {.IsOffered = runs(EventKind::AccessTime), .IsWaiting = IsTimeRewardWaiting()};
    case OlderTab::NewMemberAttend:
        // Both attendance tabs stand for the same event, and EventAttendType decides between them:
        // with Return this tab is hidden and ComebackMemberAttend is offered.
        return {.IsOffered = runs(EventKind::NewOrReturnMemberAttend) && !isBack,
                .IsWaiting = waits(EventKind::NewOrReturnMemberAttend)};
    case OlderTab::ComebackMemberAttend:
        return {.IsOffered = runs(EventKind::NewOrReturnMemberAttend) && isBack,
                .Page = &m_CAContainer->Object(),
                .Fill = [this](bool) { m_CAContainer->SetComebackeMemberAttend(); },
                .IsWaiting = waits(EventKind::NewOrReturnMemberAttend),
                .HasLargeButton = true};
    case OlderTab::LevelUp:
        return {.IsOffered = runs(EventKind::LevelUp),
                .Page = &LevelAttainCon->Object(),
                .Fill = [this](bool bClick) { LevelAttainCon->SetLevelUp(bClick); },
                .IsWaiting = waits(EventKind::LevelUp)};
    case OlderTab::WelcomePackage:
    case OlderTab::GrowPackage2: {
        // The two tabs share a page and differ only by PackageIndex, so GivePackagesTabs has to
        // run before this is asked.
        const uint32_t package = TabOf(tab)->PackageIndex;
        const auto event = game.dic_EventGrowPackage.Get(package);
        return {.IsOffered = StepsOfPackage(package) != nullptr,
                .Page = &WelcomePackageCon->Object(),
                .Fill = [this, event](bool) { WelcomePackageCon->SetWelcomePackage(event); },
                .IsWaiting = IsPackageWaiting(package)};
    }
    case OlderTab::Exchange: return {.IsOffered = runs(EventKind::Exchange), .IsWaiting = waits(EventKind::Exchange)};
    case OlderTab::Draw: return {.IsOffered = runs(EventKind::Draw)};
    case OlderTab::Auction: return {.IsOffered = game.AuctionData != nullptr, .Page = &auctionEventCon->Object()};
    case OlderTab::FirstPayment:
        return {.IsOffered = game.firstPayment == 0,
                .Page = &FirstPaymentCon->Object(),
                .Fill = [this](bool) { FirstPaymentCon->SetFirstPayment(); },
                .IsNews = true};
    case OlderTab::DiscountSales:
        return {.IsOffered = !game.list_Event_DiscountSales.Empty(),
                .Page = &DiscountSalesCon->Object(),
                .Fill = [this](bool) { DiscountSalesCon->SetDiscountSales(); },
                .IsNews = true};
    case OlderTab::TodaysBuff: return {.IsOffered = !game.list_Event_Buff.Empty(), .IsNews = true};
    // The server's list has none of these events.
    case OlderTab::ChargeReward:
        return {.IsOffered = !game.dic_Event_Charge.Empty(), .IsWaiting = IsAnyReached(game.dic_Event_Charge)};
    case OlderTab::Mileage: {
        // Hides the runs above, which looks in the server's list. Here a start time of 0 means
        // that the event doesn't run.
        const auto runs = [](const auto& event) { return event && event->uStartTime != 0; };
        const bool isReached = IsGoalReached(game.event_GoalMileage), hasBonus = runs(game.event_BonusMileage);
        // A reached goal goes before the news of a bonus. With IsNews set, GoTab would put the dot
        // out although the reward still waits.
        return {.IsOffered = hasBonus || runs(game.event_GoalMileage),
                .IsWaiting = isReached,
                .IsNews = hasBonus && !isReached};
    }
    case OlderTab::TodaysSpecialMission:
        return {.IsOffered = !game.dic_Event_Mission.Empty(), .IsWaiting = IsAnyReached(game.dic_Event_Mission)};
    }
    // A number without a case gives a tab that isn't offered.
    return {};
}

// The array exists for the calls that fill it: they sign up for the news when the program starts.
// ShowEvents then passes over a window that is closed.
static const bool olderEventsHaveCome[] = {
    News::Hears(Refresh::Events, OlderEventAnswers::ShowEvents),
    News::Hears(Refresh::Level, OlderEventAnswers::ShowEvents),     // packages reward it
    News::Hears(Refresh::CashGoods, OlderEventAnswers::ShowEvents), // sales that end are among the events
};
// This can run many times while the player looks at a page, so it must not disturb him: ChooseTab
// keeps the open tab, and Announce doesn't light a dot twice.
void EventUIContainer::GetEventListResult() {
    // Comes first, because KindOf reads the PackageIndex that is given here.
    GivePackagesTabs();
    for (const auto& tab : Button_Tab) {
        const TabKind kind = KindOf(OlderTab{tab->TabIndex});
        ShowPart(tab, kind.IsOffered);
        // A tab that isn't offered must not be announced, or its one announcement would be used up
        // before the event begins.
        if (kind.IsOffered && kind.IsNews) Announce(OlderTab{tab->TabIndex});
    }
    // The dots come before the choice of a tab. The other way round, the dot that GoTab puts out
    // for the comeback tab would be lit again at once.
    CheckTabBadge();
    ChooseTab();
}

// The page takes in the answer before the dots are worked out again. For other types only the dots
// are brought up to date.
void EventUIContainer::ShowAnswer(int type) {
    if (type == EventAnswer::Package) WelcomePackageCon->RewardResult();
    if (type == EventAnswer::Level) LevelAttainCon->RewardResult();
    if (type == EventAnswer::Return) m_CAContainer->RewardResult();
    CheckTabBadge();
}

void EventUIContainer::ChooseTab() {
    // Tabs without a package have the number 0, hence the test of goPackage. It is cleared before
    // GoTab, so that later news doesn't pull the player back to this page.
    for (const auto& tab : Button_Tab)
        if (goPackage != 0 && tab->PackageIndex == goPackage) {
            goPackage = 0;
            return GoTab(tab->TabIndex, true);
        }
    // EventTab is the member here, and the class is written ::EventTab. The member outlives a
    // closing of the window, so the mark tells whether the tab is really open. GoTab then fills
    // its page afresh.
    if (const auto tab = TabOf(EventTab); IsShown(tab) && IsShown(tab->Image_Active))
        return GoTab(tab->TabIndex, false);
    FirstTabClick();
}
void EventUIContainer::GivePackagesTabs() {
    const List<uint32_t> packages = Game().dic_EventGrowPackage.Keys();
    int place = 0;
    for (const OlderTab kind : {OlderTab::WelcomePackage, OlderTab::GrowPackage2}) {
        const Ref<::EventTab> tab = TabOf(kind);
        // With the packages 40 and 55 on sale the tabs get 40 and 55; with 40 alone the second
        // gets 0, and a third package would get no tab. The table must have no steps for 0, since
        // KindOf offers a tab whose package has steps.
        tab->PackageIndex = packages.Has(place) ? packages[place] : 0;
        ++place;
        if (const auto* steps = StepsOfPackage(tab->PackageIndex))
            tab->NameText->SetText(steps->First()->iGrowPackage_TabName);
    }
}

// --- Tabs

void EventUIContainer::TabInit() {
    for (const auto& tab : Button_Tab) {
        ShowPart(tab->Image_Active, false);
        ShowPart(KindOf(OlderTab{tab->TabIndex}).Page, false);
    }
}

void EventUIContainer::GoTab(int tab, bool bClick) {
    EventTab = static_cast<OlderTab>(tab);
    TabInit();
    const Ref<::EventTab> chosen = TabOf(EventTab);
    if (!chosen) return;
    ShowPart(chosen->Image_Active, true);
    const TabKind kind = KindOf(EventTab);
    // The player sees the page now, so the news is told. The other tabs keep their dots until the
    // reward is taken.
    if (kind.IsNews || kind.HasLargeButton) LightTab(EventTab, false);
    ShowPart(kind.Page, true);
    if (kind.Fill) kind.Fill(bClick);
    // Only a press may lead away. When a tab without a page is chosen by the code, just its mark
    // is lit; otherwise a list from the server could close the window by itself.
    if (!kind.Page && bClick) GoNewerWindow();
}
void EventUIContainer::GoNewerWindow() {
    Close();
    UIManager::instance->UIOpen(enum_UICon::UICon_Event);
}
// Chooses the first tab that has a page here, since the others lead to the newer window.
void EventUIContainer::FirstTabClick() {
    // The order of Button_Tab counts, not the tab's number. If AccessTime and LevelUp are shown,
    // LevelUp is chosen, as AccessTime has no page; if AccessTime is alone, it is only marked.
    Ref<::EventTab> first, firstWithPage;
    for (const auto& tab : Button_Tab) {
        if (!IsShown(tab)) continue;
        if (!first) first = tab;
        if (!firstWithPage && KindOf(OlderTab{tab->TabIndex}).Page) firstWithPage = tab;
    }
    if (firstWithPage) return GoTab(firstWithPage->TabIndex, false);
    if (first) return GoTab(first->TabIndex, false);
    TabInit();
}

void EventUIContainer::LeavePackage() {
    // Must be hidden first, since FirstTabClick passes over hidden tabs and could otherwise choose
    // this one again.
    ShowPart(TabOf(EventTab), false);
    FirstTabClick();
}
void EventUIContainer::EventExplainOpen(const std::string& explain) {
    ShowPart(EventExplainCon, true);
    Text_EventExplain->SetText(ReplaceAll(explain, "|", "\n"));
}
void EventUIContainer::EventExplainClose() {
    ShowPart(EventExplainCon, false);
}

// --- Badges

void EventUIContainer::LightTab(enum_EventTab tab, bool on) {
    if (const Ref<::EventTab> lit = TabOf(tab)) ShowPart(lit->Image_Badge_EventTab, on);
}
void EventUIContainer::EventBadgeCheck() {
    for (const auto& tab : Button_Tab)
        if (IsShown(tab->Image_Badge_EventTab)) return;
    const Ref<BadgeManager>& badges = Game().PlayUIManager_->BadgeManager_;
    if (badges) badges->EventBadgeAllOff();
}

// For steps at the levels 10, 20 and 40 and a character of level 30, a reward waits until the
// first two are taken. Before the package is bought the answer is false at whatever level.
bool EventUIContainer::IsPackageWaiting(uint32_t package) const {
    const auto event = Game().dic_EventGrowPackage.Get(package);
    const auto* steps = StepsOfPackage(package);
    const Ref<PC> own = OwnCharacter();
    if (!event || !steps || !own) return false;
    const PackageEvent bought{*event};
    if (!bought.IsBought) return false;
    for (int i = 0; i < steps->Count(); ++i)
        if (own->level >= (*steps)[i]->iGrowPackage_CheckLv && !bought.IsTaken(i)) return true;
    return false;
}
bool EventUIContainer::IsTimeRewardWaiting() {
    GameMain& game = Game();
    if (!game.dic_Event.Contains(EventKind::AccessTime)) return false;
    // The time that the server counted, plus what has passed since it was told: 600 counted at
    // 1000 makes 900 at 1300, enough for a reward that needs 900. The values are widened first, so
    // that the sum is worked out in 64 bits.
    const int64_t played =
        int64_t{game.accessTime} + game.GetTImestampNowRealTime() - int64_t{game.accessTimeGetTimeStamp};
    return std::ranges::any_of(game.list_Event_AccessTime_Reward, [played](const auto& reward) {
        return reward->m_byType != 0 && reward->Needs() <= played && !reward->bReward;
    });
}
void EventUIContainer::Announce(OlderTab tab) {
    // The list isn't cleared when the window closes, so opening it again doesn't bring back a dot
    // that the player has already put out.
    if (announced.Contains(tab)) return;
    announced.Add(tab);
    LightTab(tab, true);
}
void EventUIContainer::CheckTabBadge() {
    for (const auto& tab : Button_Tab) {
        const TabKind kind = KindOf(OlderTab{tab->TabIndex});
        // The dots of news belong to Announce and GoTab. Their IsWaiting is false, so setting them
        // here would put them out right after they were announced.
        if (!kind.IsNews) ShowPart(tab->Image_Badge_EventTab, kind.IsWaiting);
    }
}
