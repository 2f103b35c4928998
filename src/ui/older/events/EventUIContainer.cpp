#include "ui/older/events/EventUIContainer.h"

#include "engine/ClassInfo.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/Events.h"
#include "protocol/enums/OlderWindows.h"
#include "requests/NetworkMain.h"
#include "tables/shops/PackageTables.h"
#include "ui/events/LevelAttainCon.h"
#include "ui/framework/UIManager.h"
#include "ui/older/BadgeManager.h"
#include "ui/older/PlayUIManager.h"
#include "ui/older/events/EventPanels.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(EventTab, Component, FIELDS(Button_Type1_Tab, Image_Active, Image_Badge_EventTab, TabIndex),
          ACTIONS(EventTabClick))
COMPONENT(EventUIContainer, Component, FIELDS(LevelAttainCon, DiscountSalesCon, FirstPaymentCon, Button_Tab),
          ACTIONS(Open, Close, CallUIAllOff, GoNewerWindow))

using EventKind = enum_EventData;
using OlderTab = enum_EventTab;

void EventTab::EventTabClick() {
    Game().PlayUIManager_->EventUIContainer_->GoTab(TabIndex, true);
}

// --- Opening

void EventUIContainer::Open(enum_EventTab) {
    TabInit();
    Game().networkMain->GetEventList();
}
void EventUIContainer::Close() {
    EventBadgeCheck();
    Object().SetActive(false);
}
void EventUIContainer::CallUIAllOff() {
    Object().SetActive(false);
}

Ref<::EventTab> EventUIContainer::TabOf(enum_EventTab kind) const {
    for (const auto& tab : Button_Tab)
        if (tab->TabIndex == ToInt(kind)) return tab;
    return nullptr;
}
void EventUIContainer::ShowTab(enum_EventTab tab, bool on) {
    ShowPart(TabOf(tab), on);
}

void EventUIContainer::GetEventListResult() {
    const GameMain& game = Game();
    const auto runs = [&game](EventKind kind) { return game.dic_Event.Contains(kind); };
    ShowTab(OlderTab::AccessTime, runs(EventKind::AccessTime));
    ShowTab(OlderTab::NewMemberAttend, runs(EventKind::NewOrReturnMemberAttend));
    ShowTab(OlderTab::LevelUp, runs(EventKind::LevelUp));
    ShowTab(OlderTab::Exchange, runs(EventKind::Exchange));
    ShowTab(OlderTab::Draw, runs(EventKind::Draw));
    ShowTab(OlderTab::FirstPayment, game.firstPayment == 0);
    ShowTab(OlderTab::DiscountSales, !game.list_Event_DiscountSales.Empty());
    ShowTab(OlderTab::TodaysBuff, !game.list_Event_Buff.Empty());
    CheckTabBadge(true);
    FirstTabClick();
}

// --- Tabs

void EventUIContainer::TabInit() {
    for (const auto& tab : Button_Tab) ShowPart(tab->Image_Active, false);
    ShowPart(LevelAttainCon, false);
    ShowPart(DiscountSalesCon, false);
    ShowPart(FirstPaymentCon, false);
}

void EventUIContainer::GoTab(int tab, bool bClick) {
    EventTab = static_cast<OlderTab>(tab);
    TabInit();
    const Ref<::EventTab> chosen = TabOf(EventTab);
    if (!chosen) return;
    ShowPart(chosen->Image_Active, true);
    switch (EventTab) {
    case OlderTab::LevelUp:
        ShowPart(LevelAttainCon, true);
        LevelAttainCon->SetLevelUp(bClick);
        break;
    case OlderTab::FirstPayment:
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
    default: break;
    }
}
void EventUIContainer::GoNewerWindow() {
    Close();
    UIManager::instance->UIOpen(enum_UICon::UICon_Event);
}
void EventUIContainer::FirstTabClick() {
    for (const auto& tab : Button_Tab)
        if (IsShown(tab)) return GoTab(tab->TabIndex, false);
    TabInit();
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

void EventUIContainer::CheckTabBadge(bool bGetData) {
    const GameMain& game = Game();
    if (bGetData && !std::exchange(bOneTime, true)) {
        if (game.firstPayment == 0) LightTab(OlderTab::FirstPayment, true);
        if (!game.list_Event_DiscountSales.Empty()) LightTab(OlderTab::DiscountSales, true);
        if (!game.list_Event_Buff.Empty()) LightTab(OlderTab::TodaysBuff, true);
    }
    const Ref<PC> own = game._FieldObjectManage->GetMyPC();
    const int level = own ? own->level : 0;
    bool isLit = false;
    if (game.dic_Event.Contains(EventKind::AccessTime)) {
        const int64_t played =
            int64_t{game.accessTime} + Game().GetTImestampNowRealTime() - int64_t{game.accessTimeGetTimeStamp};
        for (const auto& reward : game.list_Event_AccessTime_Reward)
            isLit = isLit || (reward->m_byType != 0 && reward->iVar3 <= played && !reward->bReward);
    }
    LightTab(OlderTab::AccessTime, isLit);

    const auto attendance = game.dic_Event.Get(EventKind::NewOrReturnMemberAttend);
    constexpr uint32_t Week = 0x7F;
    LightTab(OlderTab::NewMemberAttend,
             attendance && (attendance->dwProgressInfo & ~attendance->dwRewardInfo & Week) != 0);

    isLit = false;
    constexpr int AllTaken = 2;
    if (const auto levels = game.dic_Event.Get(EventKind::LevelUp); levels && levels->iVar1 != AllTaken)
        for (const auto& [step, reward] : game.dic_Event_Level)
            isLit = isLit || (reward->uEUnique != 0 && reward->iVar3 <= level && !reward->bReward);
    LightTab(OlderTab::LevelUp, isLit);

    isLit = false;
    if (const auto exchange = game.dic_Event.Get(EventKind::Exchange))
        for (const auto& [key, goods] : game.dic_Event_Exchange)
            isLit = isLit || (goods->iVar3 <= exchange->iVar2 && goods->iRewardVar1 < goods->iRewardVar2);
    LightTab(OlderTab::Exchange, isLit);
}
