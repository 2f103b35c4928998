#include "ui/older/events/EventUIContainer.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/News.h"
#include "game/records/Events.h"
#include "game/texts/Words.h"
#include "protocol/EventValues.h"
#include "protocol/enums/EventActions.h"
#include "protocol/enums/Interface.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/shops/PackageTables.h"
#include "ui/events/EventDots.h"
#include "ui/events/LevelAttainCon.h"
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

static constexpr OlderTab PackageTabs[] = {OlderTab::WelcomePackage, OlderTab::GrowPackage2};
// The dots on these tabs only say that there is something new.
static constexpr OlderTab AnnouncedTabs[] = {OlderTab::FirstPayment, OlderTab::DiscountSales, OlderTab::TodaysBuff};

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
    const PackageEvent package{*event};
    package.IsBought = 1; // sets the value in the event itself
    const auto goToEvent = [bought](bool yes) {
        const Ref<PlayUIManager>& older = Game().PlayUIManager_;
        if (!yes || !older || !older->EventUIContainer_) return;
        UIManager::instance->UIClose(enum_UICon::UICon_CashShop);
        older->EventUIOpen();
        if (IsShown(older->EventUIContainer_)) older->EventUIContainer_->OpenPackage(bought);
    };
    UIManager::instance->ConfirmWin_Type1(enum_BtnType::TwoBtn, goToEvent, Words("UI.CASHSHOP.SUCCESS.MSG.2"));
}

// --- Opening

void EventUIContainer::Open() {
    goPackage = 0;
    LendTopBar(TitleContainer);
    EventExplainClose();
    TabInit();
    Game().networkMain->GetEventList();
    Game().networkMain->GetCashShopInfo(ShopRequests::SalesFor::OlderEvents);
}
void EventUIContainer::OpenPackage(uint32_t _PackageIndex) {
    Open();
    goPackage = _PackageIndex;
}
void EventUIContainer::Close() {
    EventBadgeCheck();
    CallUIAllOff();
}
void EventUIContainer::CallUIAllOff() {
    LendTopBar(nullptr);
    Object().SetActive(false);
}

Ref<::EventTab> EventUIContainer::TabOf(enum_EventTab kind) const {
    for (const auto& tab : Button_Tab)
        if (tab->TabIndex == ToInt(kind)) return tab;
    return nullptr;
}

// Whether the tab is shown. ShowPackages then shows those of packages.
static bool IsOffered(OlderTab tab) {
    const GameMain& game = Game();
    const auto runs = [&game](EventKind kind) { return game.dic_Event.Contains(kind); };
    const bool isBack = game.EventAttendType == AttendType::Return;
    switch (tab) {
    case OlderTab::AccessTime: return runs(EventKind::AccessTime);
    case OlderTab::NewMemberAttend: return runs(EventKind::NewOrReturnMemberAttend) && !isBack;
    case OlderTab::ComebackMemberAttend: return runs(EventKind::NewOrReturnMemberAttend) && isBack;
    case OlderTab::LevelUp: return runs(EventKind::LevelUp);
    case OlderTab::Exchange: return runs(EventKind::Exchange);
    case OlderTab::Draw: return runs(EventKind::Draw);
    case OlderTab::FirstPayment: return game.firstPayment == 0;
    case OlderTab::DiscountSales: return !game.list_Event_DiscountSales.Empty();
    case OlderTab::TodaysBuff: return !game.list_Event_Buff.Empty();
    case OlderTab::Auction: return game.AuctionData != nullptr;
    default: return false;
    }
}

static const bool olderEventsHaveCome = News::Hears(Refresh::Events, OlderEventAnswers::ShowEvents);
void EventUIContainer::GetEventListResult() {
    for (const auto& tab : Button_Tab) ShowPart(tab, IsOffered(static_cast<OlderTab>(tab->TabIndex)));
    ShowPackages();
    for (const OlderTab tab : AnnouncedTabs)
        if (IsOffered(tab)) Announce(tab);
    CheckTabBadge();
    ChooseTab();
}

void EventUIContainer::ShowAnswer(int type) {
    if (type == EventClaim::Package) WelcomePackageCon->RewardResult();
    if (type == EventClaim::Level) LevelAttainCon->RewardResult();
    if (type == EventAnswer::Return) m_CAContainer->RewardResult();
    CheckTabBadge();
}

void EventUIContainer::ChooseTab() {
    for (const auto& tab : Button_Tab) // ShowPackages has just given the packages their tabs
        if (goPackage != 0 && tab->PackageIndex == goPackage) {
            goPackage = 0;
            return GoTab(tab->TabIndex, true);
        }
    if (const auto tab = TabOf(EventTab); IsShown(tab) && IsShown(tab->Image_Active))
        return GoTab(tab->TabIndex, false);
    // a message has told the player to come for the auction
    if (AuctionEventCon::CanTakePart()) return GoTab(ToInt(OlderTab::Auction), false);
    FirstTabClick();
}
void EventUIContainer::ShowPackages() {
    const auto& packages = Game().dic_EventGrowPackage;
    const List<uint32_t> goods = packages.Keys();
    int place = 0;
    for (const OlderTab kind : PackageTabs) {
        const Ref<::EventTab> tab = TabOf(kind);
        tab->PackageIndex = goods.Has(place) ? goods[place] : 0;
        ++place;
        const auto* steps =
            TextDataHolder::GetTextData_GrowPackage().m_mapping_GrowPackage.Find(static_cast<int>(tab->PackageIndex));
        ShowPart(tab, steps != nullptr);
        if (steps) tab->NameText->SetText(steps->First()->iGrowPackage_TabName);
    }
}

// --- Tabs

void EventUIContainer::TabInit() {
    for (const auto& tab : Button_Tab) {
        ShowPart(tab->Image_Active, false);
        if (const Ref<SceneObject> page = PageOf(static_cast<OlderTab>(tab->TabIndex))) page->SetActive(false);
    }
}

// Null when only the newer window has the page. All packages share one page.
Ref<SceneObject> EventUIContainer::PageOf(OlderTab tab) const {
    switch (tab) {
    case OlderTab::LevelUp: return &LevelAttainCon->Object();
    case OlderTab::WelcomePackage:
    case OlderTab::GrowPackage2: return &WelcomePackageCon->Object();
    case OlderTab::Auction: return &auctionEventCon->Object();
    case OlderTab::ComebackMemberAttend: return &m_CAContainer->Object();
    case OlderTab::FirstPayment: return &FirstPaymentCon->Object();
    case OlderTab::DiscountSales: return &DiscountSalesCon->Object();
    default: return nullptr;
    }
}
void EventUIContainer::FillPage(bool bClick) {
    switch (EventTab) {
    case OlderTab::LevelUp: return LevelAttainCon->SetLevelUp(bClick);
    case OlderTab::WelcomePackage:
    case OlderTab::GrowPackage2:
        return WelcomePackageCon->SetWelcomePackage(Game().dic_EventGrowPackage.Get(TabOf(EventTab)->PackageIndex));
    case OlderTab::ComebackMemberAttend: return m_CAContainer->SetComebackeMemberAttend();
    case OlderTab::FirstPayment: return FirstPaymentCon->SetFirstPayment();
    case OlderTab::DiscountSales: return DiscountSalesCon->SetDiscountSales();
    default: return; // the auction fills its page itself
    }
}
// Whether the tab's dot goes out once the tab is seen. Other dots stay until the player has taken his reward. The page
// for players who have come back has a large button for what waits, so it needs no dot while it is open.
static bool IsDoneWhenSeen(OlderTab tab) {
    return tab == OlderTab::ComebackMemberAttend || std::ranges::count(AnnouncedTabs, tab) > 0;
}
void EventUIContainer::GoTab(int tab, bool bClick) {
    EventTab = static_cast<OlderTab>(tab);
    TabInit();
    const Ref<::EventTab> chosen = TabOf(EventTab);
    if (!chosen) return;
    ShowPart(chosen->Image_Active, true);
    if (IsDoneWhenSeen(EventTab)) LightTab(EventTab, false);
    if (const Ref<SceneObject> page = PageOf(EventTab)) {
        page->SetActive(true);
        FillPage(bClick);
    } else if (bClick) {
        GoNewerWindow();
    }
}
void EventUIContainer::GoNewerWindow() {
    Close();
    UIManager::instance->UIOpen(enum_UICon::UICon_Event);
}
// Chooses the first tab that has a page here, since the others lead to the newer window.
void EventUIContainer::FirstTabClick() {
    Ref<::EventTab> first, firstWithPage;
    for (const auto& tab : Button_Tab) {
        if (!IsShown(tab)) continue;
        if (!first) first = tab;
        if (!firstWithPage && PageOf(static_cast<OlderTab>(tab->TabIndex))) firstWithPage = tab;
    }
    if (firstWithPage) return GoTab(firstWithPage->TabIndex, false);
    if (first) return GoTab(first->TabIndex, false);
    TabInit();
}

void EventUIContainer::LeavePackage() {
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

bool EventUIContainer::IsPackageWaiting(uint32_t package) const {
    const auto event = Game().dic_EventGrowPackage.Get(package);
    const auto* steps = TextDataHolder::GetTextData_GrowPackage().m_mapping_GrowPackage.Find(static_cast<int>(package));
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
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
    const int64_t played =
        int64_t{game.accessTime} + game.GetTImestampNowRealTime() - int64_t{game.accessTimeGetTimeStamp};
    return std::ranges::any_of(game.list_Event_AccessTime_Reward, [played](const auto& reward) {
        return reward->m_byType != 0 && reward->Needs() <= played && !reward->bReward;
    });
}
void EventUIContainer::Announce(OlderTab tab) {
    if (announced.Contains(tab)) return;
    announced.Add(tab);
    LightTab(tab, true);
}
void EventUIContainer::CheckTabBadge() {
    LightTab(OlderTab::AccessTime, IsTimeRewardWaiting());
    const bool isDayWaiting = EventDots::NeedEvent_Badge(EventKind::NewOrReturnMemberAttend);
    LightTab(OlderTab::NewMemberAttend, isDayWaiting);
    LightTab(OlderTab::ComebackMemberAttend, isDayWaiting);
    LightTab(OlderTab::LevelUp, EventDots::NeedEvent_Badge(EventKind::LevelUp));
    LightTab(OlderTab::Exchange, EventDots::NeedEvent_Badge(EventKind::Exchange));
    for (const OlderTab kind : PackageTabs) LightTab(kind, IsPackageWaiting(TabOf(kind)->PackageIndex));
}
