// From a mission of the guide to the window, and the tab in it, where it is done.
#include "ui/tutorial/ListItem_GuideQuestMission.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/ui/Button.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_MonsterDogamInfo.h"
#include "ui/dungeons/UICon_Dungeon.h"
#include "ui/framework/MainTabs.h"
#include "ui/framework/OpenWindows.h"
#include "ui/maps/worldmap/UICon_WorldMap.h"
#include "ui/quests/MissionCon_Mission.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
using Kind = enum_UICon;
constexpr int Any = -1, None = -1;

// The kinds of missions go on beyond those that have a name.
struct Way {
    Kind Window;
    int Mission, Target, MainTab, SubTab = None;
};
constexpr Way Ways[] = {
    {Kind::UICon_Quest, 2, Any, 3, 1},      {Kind::UICon_Quest, 3, Any, 3, 2},
    {Kind::UICon_Quest, 58, Any, 1},        {Kind::UICon_Quest, 59, Any, 2},
    {Kind::UICon_Upgrade, 18, Any, 0},      {Kind::UICon_Upgrade, 19, Any, 0},
    {Kind::UICon_Upgrade, 52, Any, 0},      {Kind::UICon_Upgrade, 67, Any, 0},
    {Kind::UICon_Book_NPC, 6, Any, 1, 0},   {Kind::UICon_Make, 20, Any, 0},
    {Kind::UICon_Munpa, 32, Any, 0},        {Kind::UICon_Munpa, 33, Any, 0},
    {Kind::UICon_Munpa, 37, Any, 3},        {Kind::UICon_Transform, 23, Any, 0, 0},
    {Kind::UICon_Transform, 65, Any, 0, 0}, {Kind::UICon_Transform, 28, Any, 1, 1},
    {Kind::UICon_Suho, 25, Any, 0, 0},      {Kind::UICon_Suho, 66, Any, 0, 0},
    {Kind::UICon_Suho, 29, Any, 5, 5},      {Kind::UICon_Dungeon, 7, 3501, 5},
    {Kind::UICon_Dungeon, 46, 1, 1},        {Kind::UICon_Dungeon, 46, 12, 1},
    {Kind::UICon_Dungeon, 46, 14, 1},       {Kind::UICon_Dungeon, 46, 2, 0},
    {Kind::UICon_Dungeon, 46, 3, 0},        {Kind::UICon_Dungeon, 46, 4, 0},
    {Kind::UICon_Dungeon, 46, 11, 0},       {Kind::UICon_Dungeon, 46, 19, 4, 0},
    {Kind::UICon_Dungeon, 46, 20, 4, 1},    {Kind::UICon_Dungeon, 54, Any, 6},
    {Kind::UICon_Dungeon, 75, Any, 2, 2},   {Kind::UICon_SoulFire, 62, Any, 0},
    {Kind::UICon_Relics, 61, Any, 0},       {Kind::UICon_ZodiacStone, 27, Any, 0},
    {Kind::UICon_ZodiacStone, 30, Any, 1},  {Kind::UICon_ZodiacStone, 71, Any, 2},
    {Kind::UICon_Fortune, 63, Any, 0},      {Kind::UICon_Book_Record, 74, Any, 1},
    {Kind::UICon_Gem, 68, Any, 0},          {Kind::UICon_Gem, 69, Any, 1},
    {Kind::UICon_Gem, 70, Any, 1},          {Kind::UICon_Emblem, 72, Any, 0},
    {Kind::UICon_Emblem, 73, Any, 0},
};

// What a monster asks for stands in the book under tabs of its own.
std::optional<Way> WayToMonster(int target) {
    constexpr int FirstOfBosses = 50;
    const auto* row = TextDataHolder::GetTextData_MonsterDogamInfo().m_dicTextData_MonsterInfo.Get(target);
    if (!row || row->iMainTab == -1) return {};
    Way way{Kind::UICon_Book_NPC, 60, target, row->iMainTab};
    if (row->iMainTab == 1) way.SubTab = row->iSubTab - FirstOfBosses;
    if (row->iMainTab == 0) way.SubTab = row->iSubTab;
    return way;
}

std::optional<Way> FindWay(Kind window, int mission, int target) {
    constexpr int DungeonTime = 56, DungeonEntry = 46, Monsters = 60;
    if (window == Kind::UICon_Book_NPC && mission == Monsters) return WayToMonster(target);
    if (window == Kind::UICon_Dungeon && mission == DungeonTime) mission = DungeonEntry; // the same places
    for (const Way& way : Ways)
        if (way.Window == window && way.Mission == mission && (way.Target == Any || way.Target == target)) return way;
    return {};
}

bool HasClan() {
    return OwnClanUnique() != 0;
}

void ChooseSubTab(UICon& window, int tab) {
    if (window._enum_UICon == Kind::UICon_Quest) {
        if (const auto missions = window.Object().GetComponentInChildren<MissionCon_Mission>(true))
            missions->ClickMainTab(tab);
        return;
    }
    for (const char* action : {"ButtonClickSubTab", "ClickSubTab", "CheckButton"})
        if (window.RunAction(action, tab)) return;
    Log::Error("{} has no sub tabs", EnumName(window._enum_UICon));
}
// The last tabs of the dungeons lie beyond the edge of their row.
void ScrollToTab(const UICon& window, int tab) {
    constexpr int FirstBeyond = 5;
    const auto* dungeons = dynamic_cast<const UICon_Dungeon*>(&window);
    if (!dungeons || dungeons->_MainTab.Empty()) return;
    if (const auto scroll = dungeons->_MainTab[0]->Object().GetComponentInParent<ScrollView>())
        scroll->SetHorizontalPosition(tab >= FirstBeyond ? 1 : 0);
}
} // namespace

void ListItem_GuideQuestMission::SetGoToMissionUIWidth(bool bIsWidthSmall) {
    constexpr float Small = 140, Wide = 230;
    RectTransform& box = *_RectTransform_GuideMissionState_ButtonCon;
    box.SetSize({bIsWidthSmall ? Small : Wide, box.Size().Y});
    ShowPart(_SceneObject_GoToGuideMission_ButtonCon, bIsWidthSmall);
    if (const auto button = _SceneObject_GoToGuideMission_ButtonCon->GetComponent<Button>())
        button->SetEnabled(bIsWidthSmall);
}

void ListItem_GuideQuestMission::Click_GoToMission() {
    if (const auto button = _SceneObject_GoToGuideMission_ButtonCon->GetComponent<Button>()) button->SetEnabled(false);
    OpenUICon_Goto_GuideMission();
}
void ListItem_GuideQuestMission::OpenUICon_Goto_GuideMission() {
    UIManager::instance->UIOpen(static_cast<enum_UICon>(iUICon_Open_Index),
                                {this, [this](enum_UICon) { GuideMission_OpenUIConSetting(); }});
}

void ListItem_GuideQuestMission::GuideMission_OpenUIConSetting() {
    constexpr int AddFriend = 22, Donation = 33, ClanMission = 37;
    const Kind kind = static_cast<Kind>(iUICon_Open_Index);
    const int mission = iGuideMission_QuestInfoIndex;
    if (kind == Kind::UICon_Friend) {
        if (mission != AddFriend) return;
        if (const auto guide = Visible<UICon>(Kind::UICon_GuideQuest)) guide->Close();
        return;
    }
    if (kind == Kind::UICon_WorldMap) {
        if (const auto map = Visible<UICon_WorldMap>(kind)) map->ChooseHuntingGround();
        return;
    }
    std::optional<Way> way = FindWay(kind, mission, iGuideMission_QuestTargetIndex);
    if (!way) {
        const auto isThere = [&](const Way& known) { return known.Window == kind; };
        if (std::any_of(std::begin(Ways), std::end(Ways), isThere))
            Log::Error("[GuideMission_OpenUIConSetting] {} : iMainTabIndex = {} / iGuideMission_QuestInfoIndex = {}, "
                       "iSubTabIndex = {}",
                       EnumName(kind), None, mission, None);
        return;
    }
    if (kind == Kind::UICon_Munpa && (mission == Donation || mission == ClanMission) && !HasClan()) {
        ToastWords("UI.Mail.System.NotJoinBangPa");
        way->MainTab = 0;
    }
    const Ref<UICon> window = Visible<UICon>(kind);
    if (!window) return;
    ChooseMainTab(*window, way->MainTab);
    ScrollToTab(*window, way->MainTab);
    if (way->SubTab != None) ChooseSubTab(*window, way->SubTab);
}
