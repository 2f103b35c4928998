/*
 * Shows the missions of one day at a time, and rewards for points that don't depend on the day.
 * Open checks the data and stores the running event, on which the tabs and the points rely; Renew
 * fetches it again and keeps the chosen day. A press on a row finds the page through the open
 * window, sends a claim and remembers the row. The handlers of the server's answer do nothing
 * unless a row was remembered. Missions and rewards stay in GameMain and are read anew whenever a
 * row is filled.
 */
#include "ui/events/SevenDayMissionCon.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/EventActions.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_Mission.h"
#include "ui/events/EventPages.h"
#include "ui/events/UICon_Event.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/looks/GoalBar.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(ListItem_SevenDayMission, Component,
          FIELDS(ItemIcon_New, Text_Goal, Text_Achieve, Image_Progress, Button_Type1_Reward, Text_Complete),
          ACTIONS(ClickReward))
COMPONENT(ListItem_SevenDayMissionAchieve, Component,
          FIELDS(Button_Achieve, ItemIcon_New, EFF_Stamp_Loop, EFF_Stamp, Image_Filter), ACTIONS(ClickReward))
COMPONENT(SevenDayMissionCon, Component,
          FIELDS(Text_EventPeriod, Text_Achievement, MainTab_0, Text_DayTab, ObjArr_SevenDayMissionBadge,
                 ListItem_SevenDayMission, Image_Achievement, ListItem_SevenDayMissionAchieve),
          ACTIONS(ClickDayTab))

using Kind = enum_EventData;

// Null while the event window isn't open; a press on a row then does nothing.
static Ref<SevenDayMissionCon> SevenDayPage() {
    const auto window = Opened<UICon_Event>(enum_UICon::UICon_Event);
    return window ? window->sevenDayMissionCon() : nullptr;
}
void ListItem_SevenDayMission::ClickReward() {
    if (const auto page = SevenDayPage()) page->ClickReward(this);
}
void ListItem_SevenDayMissionAchieve::ClickReward() {
    if (const auto page = SevenDayPage()) page->ClickAchieveReward(this);
}

void SevenDayMissionCon::Open() {
    const GameMain& game = Game();
    const auto running = EventPages::Running<SevenDaysEvent>(Kind::SevenDayMission);
    // The page opens only with complete data: a goal above 0, MissionsOfDay missions for each day,
    // which makes 35 for seven days of five, and one reward for points per day. Otherwise it hides
    // itself.
    const bool isWhole = running && running->Goal > 0 &&
                         game.dic_Event_SevenDayMission.Count() == Days * MissionsOfDay &&
                         game.dic_Event_SevenDayMissionAchieve.Count() == Days;
    if (!isWhole) return Object().SetActive(false);
    SevenDayMission_EventData = EventPages::Start(*this, Kind::SevenDayMission);
    if (!SevenDayMission_EventData) return;
    Text_EventPeriod->SetText("(" + EventPages::Period(*SevenDayMission_EventData) + ")");
    for (int i = 0; i < Text_DayTab.Count(); ++i) Text_DayTab[i]->SetText(EventPages::DayText(i + 1));
    UpdateBadge();
    // This and SetSevenDayAchieve dereference SevenDayMission_EventData, so they must come after
    // the null check above.
    ClickDayTab(0);
    SetSevenDayAchieve();
}
void SevenDayMissionCon::Renew() {
    SevenDayMission_EventData = EventPages::Running(Kind::SevenDayMission);
    if (!SevenDayMission_EventData) return Object().SetActive(false);
    // SetListItem writes the day into each row before it can return early, so the first row tells
    // which tab is chosen. The list must have at least one row.
    const int day = ListItem_SevenDayMission.First()->iTab; // of all rows
    for (int i = 0; i < ListItem_SevenDayMission.Count(); ++i) SetListItem(i, day);
    UpdateBadge();
    SetSevenDayAchieve();
}
void SevenDayMissionCon::Disabled() {
    // Gives up the selection that ClickDayTab made.
    if (UIManager::instance) UIManager::instance->Select_Tab(nullptr);
}

// --- The missions of a day

void SevenDayMissionCon::ClickDayTab(int tab) {
    const SevenDaysEvent event{*SevenDayMission_EventData};
    for (int i = 0; i < MainTab_0.Count(); ++i) {
        // LastDay counts from 0, like the tabs: with 2, tabs 0 to 2 can be pressed, and the later
        // ones are painted as closed and take no touches.
        const bool isOpen = i <= static_cast<int64_t>(event.LastDay);
        PaintTab(Text_DayTab[i], i == tab, ChosenTab, isOpen ? enum_TextColor::White : OtherTab);
        MainTab_0[i]->TakesTouches = isOpen;
    }
    UIManager::instance->Select_Tab(&MainTab_0[tab]->Object());
    for (int i = 0; i < ListItem_SevenDayMission.Count(); ++i) SetListItem(i, tab);
}

// As EventPages::ShowReward does it for other events. type: a WeekReward.
static bool ShowRewardOfWeek(const Ref<ItemIcon_New>& icon, int type, int item, bool isBound, int count) {
    // A reward is either a currency, which needs only its count, or an item, which must be in the
    // item table. For an unknown item nothing is drawn and false tells the caller to hide the row.
    if (const std::optional<enum_CostType> currency = EventPages::CurrencyOf(WeekReward::KindOf(type))) {
        icon->SetDirectly_Goods(*currency, static_cast<uint32_t>(count));
        return true;
    }
    if (!TextDataHolder::GetTextData_ItemInfo().Find(item)) return false;
    icon->SetItemIcon(item, isBound, count);
    return true;
}

void SevenDayMissionCon::SetListItem(int arr, int tab) {
    ::ListItem_SevenDayMission& row = *ListItem_SevenDayMission[arr];
    // Comes before the early returns, because Renew reads the day from here even if the row gets
    // no mission.
    row.iTab = tab;
    // Missions are numbered through all days: with five a day, row 3 of tab 2 has key 13. A claim
    // sends this number to the server.
    const int key = arr + tab * MissionsOfDay;
    const auto event = Game().dic_Event_SevenDayMission.Get(key);
    if (!event) return;
    const DayMission mission{*event};
    if (mission.Goal < 1) return;
    row.iKey = key;
    row.Text_Goal->SetText(
        TextData_Mission::GetMissionGoalTypeStr(enum_Achievement_Goal{mission.Kind}, mission.Target));
    row.Text_Achieve->SetText(CountText(mission.Reached, mission.Goal));
    ShowGoalBar(row.Image_Progress, mission.Reached, mission.Goal);
    const bool isKnown =
        ShowRewardOfWeek(row.ItemIcon_New, mission.RewardKind, mission.Item, event->IsRewardBound(), mission.Count);
    row.Object().SetActive(isKnown);
    if (!isKnown) return;
    EventPages::ShowClaim(row.Button_Type1_Reward, row.Text_Complete,
                          EventPages::StateOf(mission.IsWaiting(), mission.IsTaken));
}

void SevenDayMissionCon::UpdateBadge() {
    if (ObjArr_SevenDayMissionBadge.Empty()) return Log::Error("이벤트 탭의 7일미션 내부 뱃지가 할당되어있지 않습니다");
    for (int day = 0; day < ObjArr_SevenDayMissionBadge.Count(); ++day) UpdateBadge(day);
}
void SevenDayMissionCon::UpdateBadge(int tab) {
    // The layout may have fewer badges than there are days, or an empty place among them; both are
    // logged and leave the other days alone.
    if (!ObjArr_SevenDayMissionBadge.Has(tab) || !ObjArr_SevenDayMissionBadge[tab])
        return Log::Error("이벤트 탭의 7일미션 내부 뱃지가 할당되어있지 않습니다 탭번호 : {}", tab);
    bool isWaiting = false;
    for (int i = 0; i < MissionsOfDay; ++i) {
        // One waiting mission is enough for the dot. With five a day, tab 2 looks at keys 10 to
        // 14, and a key without a mission counts as not waiting.
        const auto mission = Game().dic_Event_SevenDayMission.Get(tab * MissionsOfDay + i);
        isWaiting = isWaiting || (mission && DayMission{*mission}.IsWaiting());
    }
    ShowPart(ObjArr_SevenDayMissionBadge[tab], isWaiting);
}

void SevenDayMissionCon::ClickReward(const Ref<::ListItem_SevenDayMission>& listItem) {
    const bool isSent = EventPages::Claim(EventClaim::Mission, listItem->iKey, Kind::SevenDayMission);
    // Remembered only if the claim was sent, so that an answer without one changes nothing. The
    // row isn't cleared after the answer.
    if (isSent) tempListItem = listItem;
}
void SevenDayMissionCon::RewardResult() {
    if (!tempListItem) return;
    // A mission also brings points, so the whole page is updated and not just the pressed row.
    Renew();
}

// --- Rewards for points

void SevenDayMissionCon::SetSevenDayAchieve() {
    const SevenDaysEvent event{*SevenDayMission_EventData};
    ShowGoalBar(Image_Achievement, event.Points, event.Goal);
    Text_Achievement->SetText(GoalCountText(event.Points, event.Goal, OutOf::Tight));
    for (int i = 0; i < ListItem_SevenDayMissionAchieve.Count(); ++i) SetListItem_Achieve(i);
}
void SevenDayMissionCon::SetListItem_Achieve(int arr) {
    const auto reward = Game().dic_Event_SevenDayMissionAchieve.Get(arr);
    if (!reward) return;
    ::ListItem_SevenDayMissionAchieve& row = *ListItem_SevenDayMissionAchieve[arr];
    row.iArr = arr;
    const bool isKnown =
        ShowRewardOfWeek(row.ItemIcon_New, reward->m_byType, reward->Item(), reward->IsBound(), reward->Count());
    row.Object().SetActive(isKnown);
    if (!isKnown) return;
    // Reward arr needs (arr + 1) * PointsOfReward points. If PointsOfReward were 10, then 20
    // points would give 2, which reaches rewards 0 and 1, while reward 2 would need 30.
    const bool isReached = arr < SevenDaysEvent{*SevenDayMission_EventData}.Points / PointsOfReward;
    ShowPart(row.EFF_Stamp, false);
    ShowPart(row.Image_Filter, !isReached);
    // Stays on for a reward that has been taken; one that is reached but not taken has neither
    // this nor the filter, and its button takes touches.
    ShowPart(row.EFF_Stamp_Loop, isReached && reward->bReward);
    row.Button_Achieve->TakesTouches = isReached && !reward->bReward;
    SetWhyDead(row.Button_Achieve, Words(reward->bReward ? "MonsterCollectInfoCon.Taken" : "UI.WHY.NOT_REACHED"));
}
void SevenDayMissionCon::ClickAchieveReward(const Ref<::ListItem_SevenDayMissionAchieve>& listItem) {
    // Here the claim carries the reward's place, not a mission's key; EventClaim tells the two
    // apart.
    const bool isSent = EventPages::Claim(EventClaim::MissionPoints, listItem->iArr, Kind::SevenDayMission);
    if (isSent) tempListItemAchieve = listItem;
}
void SevenDayMissionCon::AchieveRewardResult() {
    if (!tempListItemAchieve) return;
    ShowPart(tempListItemAchieve->EFF_Stamp, true);
    SetListItem_Achieve(tempListItemAchieve->iArr);
    UpdateBadge();
}
