#include "ui/events/SevenDayMissionCon.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/enums/EventActions.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_Mission.h"
#include "ui/events/EventPages.h"
#include "ui/events/UICon_Event.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/OpenWindows.h"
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
    const auto running = EventPages::Running(Kind::SevenDayMission);
    const bool isWhole = running && running->iVar1 > 0 &&
                         game.dic_Event_SevenDayMission.Count() == Days * MissionsOfDay &&
                         game.dic_Event_SevenDayMissionAchieve.Count() == Days;
    if (!isWhole) return Object().SetActive(false);
    SevenDayMission_EventData = EventPages::Start(*this, Kind::SevenDayMission);
    if (!SevenDayMission_EventData) return;
    Text_EventPeriod->SetText("(" + EventPages::Period(*SevenDayMission_EventData) + ")");
    UpdateBadge();
    ClickDayTab(0);
    SetSevenDayAchieve();
}
void SevenDayMissionCon::Disabled() {
    if (UIManager::instance) UIManager::instance->Select_Tab(nullptr);
}

// --- The missions of a day

void SevenDayMissionCon::ClickDayTab(int tab) {
    for (int i = 0; i < MainTab_0.Count(); ++i) {
        const bool isOpen = i <= static_cast<int64_t>(SevenDayMission_EventData->dwProgressInfo);
        TextColours::SetTextColor(isOpen ? enum_TextColor::White : enum_TextColor::Gray, Text_DayTab[i]);
        MainTab_0[i]->TakesTouches = isOpen;
    }
    UIManager::instance->Select_Tab(&MainTab_0[tab]->Object());
    TextColours::SetTextColor(enum_TextColor::Yellow, Text_DayTab[tab]);
    for (int i = 0; i < ListItem_SevenDayMission.Count(); ++i) SetListItem(i, tab);
}

// Currencies go by another number here than in other events.
static bool ShowReward(const Ref<ItemIcon_New>& icon, int type, int item, bool isBound, int count) {
    constexpr int Coins = 2, Gold = 3, Silver = 4;
    if (type >= Coins && type <= Silver) {
        const enum_CostType goods = type == Coins  ? enum_CostType::Coin
                                    : type == Gold ? enum_CostType::Gold
                                                   : enum_CostType::Silver;
        icon->SetDirectly_Goods(goods, static_cast<uint32_t>(count));
        return true;
    }
    if (!TextDataHolder::GetTextData_ItemInfo().Find(item)) return false;
    icon->SetItemIcon(item, isBound, count);
    return true;
}

void SevenDayMissionCon::SetListItem(int arr, int tab) {
    const int key = arr + tab * MissionsOfDay;
    const auto mission = Game().dic_Event_SevenDayMission.Get(key);
    if (!mission || mission->iVar3 < 1) return;
    ::ListItem_SevenDayMission& row = *ListItem_SevenDayMission[arr];
    row.iKey = key;
    row.iArr = arr;
    row.iTab = tab;
    row.Text_Goal->SetText(
        TextData_Mission::GetMissionGoalTypeStr(enum_Achievement_Goal{mission->iVar1}, mission->iVar2));
    row.Text_Achieve->SetText(fmt::format("({}/{})", Amount(mission->iVar4), Amount(mission->iVar3)));
    row.Image_Progress->SetFillAmount(static_cast<float>(mission->iVar4) / static_cast<float>(mission->iVar3));
    const bool isKnown = ShowReward(row.ItemIcon_New, mission->m_byRewardType, mission->iRewardVar1,
                                    mission->bBoundType, mission->iRewardVar2);
    row.Object().SetActive(isKnown);
    if (!isKnown) return;
    ShowPart(row.Button_Type1_Reward, !mission->bReward);
    ShowPart(row.Text_Complete, mission->bReward);
    if (!mission->bReward) SetUsable(row.Button_Type1_Reward, mission->iVar4 >= mission->iVar3);
}

void SevenDayMissionCon::UpdateBadge() {
    if (ObjArr_SevenDayMissionBadge.Empty()) return Log::Error("이벤트 탭의 7일미션 내부 뱃지가 할당되어있지 않습니다");
    for (int day = 0; day < ObjArr_SevenDayMissionBadge.Count(); ++day) UpdateBadge(day);
}
void SevenDayMissionCon::UpdateBadge(int tab) {
    if (!ObjArr_SevenDayMissionBadge.Has(tab) || !ObjArr_SevenDayMissionBadge[tab])
        return Log::Error("이벤트 탭의 7일미션 내부 뱃지가 할당되어있지 않습니다 탭번호 : {}", tab);
    bool isWaiting = false;
    for (int i = 0; i < MissionsOfDay; ++i) {
        const auto mission = Game().dic_Event_SevenDayMission.Get(tab * MissionsOfDay + i);
        isWaiting =
            isWaiting || (mission && mission->iVar3 > 0 && mission->iVar4 >= mission->iVar3 && !mission->bReward);
    }
    ShowPart(ObjArr_SevenDayMissionBadge[tab], isWaiting);
}

void SevenDayMissionCon::ClickReward(const Ref<::ListItem_SevenDayMission>& listItem) {
    if (EventPages::Claim(EventAnswer::Mission, listItem->iKey, Kind::SevenDayMission)) tempListItem = listItem;
}
void SevenDayMissionCon::RewardResult() {
    if (!tempListItem) return;
    const int claimed = Game().networkMain->iEventRewardOrder; // its row may show another day by now
    if (const auto mission = Game().dic_Event_SevenDayMission.Get(claimed)) mission->bReward = true;
    SetListItem(tempListItem->iArr, tempListItem->iTab);
    UpdateBadge();
}

// --- Points

void SevenDayMissionCon::SetSevenDayAchieve() {
    SevenDayMission_EventData = EventPages::Running(Kind::SevenDayMission);
    const int points = SevenDayMission_EventData->iVar2, goal = SevenDayMission_EventData->iVar1;
    Image_Achievement->SetFillAmount(static_cast<float>(points) / static_cast<float>(goal));
    Text_Achievement->SetText(fmt::format("{}/{}", points, goal));
    for (int i = 0; i < ListItem_SevenDayMissionAchieve.Count(); ++i) SetListItem_Achieve(i);
}
void SevenDayMissionCon::SetListItem_Achieve(int arr) {
    const auto reward = Game().dic_Event_SevenDayMissionAchieve.Get(arr);
    if (!reward) return;
    ::ListItem_SevenDayMissionAchieve& row = *ListItem_SevenDayMissionAchieve[arr];
    row.iArr = arr;
    const bool isKnown = ShowReward(row.ItemIcon_New, reward->m_byType, reward->iVar1, reward->bVar4, reward->iVar2);
    row.Object().SetActive(isKnown);
    if (!isKnown) return;
    const bool isReached = arr < SevenDayMission_EventData->iVar2 / PointsOfReward;
    ShowPart(row.EFF_Stamp, false);
    ShowPart(row.Image_Filter, !isReached);
    ShowPart(row.EFF_Stamp_Loop, isReached && reward->bReward);
    row.Button_Achieve->TakesTouches = isReached && !reward->bReward;
    SetWhyDead(row.Button_Achieve, Words(reward->bReward ? "MonsterCollectInfoCon.Taken" : "UI.WHY.NOT_REACHED"));
}
void SevenDayMissionCon::ClickAchieveReward(const Ref<::ListItem_SevenDayMissionAchieve>& listItem) {
    if (EventPages::Claim(EventAnswer::MissionPoints, listItem->iArr, Kind::SevenDayMission))
        tempListItemAchieve = listItem;
}
void SevenDayMissionCon::AchieveRewardResult() {
    if (!tempListItemAchieve) return;
    if (const auto reward = Game().dic_Event_SevenDayMissionAchieve.Get(tempListItemAchieve->iArr))
        reward->bReward = true;
    ShowPart(tempListItemAchieve->EFF_Stamp, true);
    SetListItem_Achieve(tempListItemAchieve->iArr);
    UpdateBadge();
}
