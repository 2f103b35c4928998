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
#include "protocol/enums/Dungeons.h"
#include "protocol/enums/Enhancement.h"
#include "protocol/enums/Growth.h"
#include "protocol/enums/QuestActions.h"
#include "protocol/enums/Quests.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_MonsterDogamInfo.h"
#include "tables/books/TextData_RecordBook.h"
#include "ui/clans/UICon_Munpa.h"
#include "ui/dungeons/UICon_Dungeon.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/UIConBase_Tab.h"
#include "ui/growth/guardians/SpiritWindow.h"
#include "ui/quests/MissionCon_Mission.h"
#include "ui/quests/UICon_Quest.h"
#include "ui/stones/UICon_Emblem.h"
#include "ui/stones/UICon_Gem.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

namespace {
using Kind = enum_UICon;
using Goal = enum_Achievement_Goal;
using Period = MissionCon_Mission_enum_MainTab;
using Dungeons = enum_DungeonMainTab;
constexpr int First = 0, Second = 1, Third = 2; // tabs, counted from 0
constexpr int CommonFoes = 0, Bosses = 1;       // main tabs of the book of monsters

// Window and Mission together are the key of a row in Ways. The target isn't part of it, so
// missions whose tab depends on the target are worked out in FindWay and its helpers. An empty
// SubTab means that no sub tab is chosen.
struct Way {
    Kind Window;
    Goal Mission;
    int MainTab;
    std::optional<int> SubTab;
};
using enum enum_Achievement_Goal;
using namespace GuideGoal;
// The window and the tab for each kind of mission. Monsters of the book and special dungeons follow below.
constexpr Way Ways[] = {
    {Kind::UICon_Quest, Day_MissionClear, UICon_Quest::MissionTab, ToInt(Period::DayMission)},
    {Kind::UICon_Quest, Week_MissionClear, UICon_Quest::MissionTab, ToInt(Period::WeekMission)},
    {Kind::UICon_Quest, Month_MissionClear, UICon_Quest::MissionTab, ToInt(Period::MonthMission)},
    {Kind::UICon_Quest, SideQuestDone, UICon_Quest::SideTab},
    {Kind::UICon_Quest, StoryQuestDone, UICon_Quest::StoryTab},
    {Kind::UICon_Upgrade, Item_Enchant_Try, ToInt(UICon_Upgrade_MainTab::Upgrade)},
    {Kind::UICon_Upgrade, Item_Enchant_Success, ToInt(UICon_Upgrade_MainTab::Upgrade)},
    {Kind::UICon_Upgrade, Fail_equipment_Enhancement, ToInt(UICon_Upgrade_MainTab::Upgrade)},
    {Kind::UICon_Upgrade, Enhancing, ToInt(UICon_Upgrade_MainTab::Upgrade)},
    {Kind::UICon_Book_NPC, Kill_Boss, Bosses, First},
    {Kind::UICon_Make, Item_Craft, First},
    {Kind::UICon_Munpa, Banpa_Join, UICon_Munpa::Information},
    {Kind::UICon_Munpa, Banpa_Donation, UICon_Munpa::Information},
    {Kind::UICon_Munpa, Banpa_MissionClear, UICon_Munpa::Missions},
    {Kind::UICon_Transform, Illusion_Summon, ToInt(TransformUITab::Info)},
    {Kind::UICon_Transform, Transforms, ToInt(TransformUITab::Info)},
    {Kind::UICon_Transform, Illusion_Synthesis, ToInt(TransformUITab::Synthesis)},
    {Kind::UICon_Suho, Guardian_Summon, ToInt(SuhoUITab::Info)},
    {Kind::UICon_Suho, Guardians, ToInt(SuhoUITab::Info)},
    {Kind::UICon_Suho, Guardian_Synthesis, ToInt(SuhoUITab::Synthesis)},
    {Kind::UICon_Dungeon, Try_TrainingCave, ToInt(Dungeons::Training)},
    {Kind::UICon_Dungeon, MartialArts, ToInt(Dungeons::MartialArts), Third},
    {Kind::UICon_SoulFire, SoulFireRaised, First},
    {Kind::UICon_Relics, RelicRaised, ToInt(RelicMainTab::Regist)},
    {Kind::UICon_ZodiacStone, TwelveStone_Summon, ToInt(Enum_Zodiac::Change)},
    {Kind::UICon_ZodiacStone, TwelveStone_Synthesis, ToInt(Enum_Zodiac::Synthesis)},
    {Kind::UICon_ZodiacStone, ZodiacStones, ToInt(Enum_Zodiac::Enforce)},
    {Kind::UICon_Fortune, FortuneDrawn, First},
    {Kind::UICon_Book_Record, Records, _TextData_RecordBook::Tale},
    {Kind::UICon_Gem, GemMounted, UICon_Gem::Mounting},
    {Kind::UICon_Gem, GemJoined, UICon_Gem::Joining},
    {Kind::UICon_Gem, GemJoinedToo, UICon_Gem::Joining},
    {Kind::UICon_Emblem, EmblemEngraved, UICon_Emblem::Engraving},
    {Kind::UICon_Emblem, EmblemEngravedToo, UICon_Emblem::Engraving},
};

// The tab of the book of monsters that lists this monster.
std::optional<Way> WayToMonster(int target) {
    constexpr int FirstOfBosses = 50; // the table numbers the sub tabs of bosses from 50 on
    const auto* row = TextDataHolder::GetTextData_MonsterDogamInfo().m_dicTextData_MonsterInfo.Get(target);
    constexpr int NotInBook = -1;
    // A monster without a row, or with main tab -1, has no way, and no tab is chosen for it.
    if (!row || row->iMainTab == NotInBook) return {};
    Way way{Kind::UICon_Book_NPC, MonsterOfBook, row->iMainTab};
    // The window counts sub tabs from 0, so 50 in the table becomes 0 and 53 becomes 3. Common
    // foes need no such shift, and other main tabs get no sub tab.
    if (row->iMainTab == Bosses) way.SubTab = row->iSubTab - FirstOfBosses;
    if (row->iMainTab == CommonFoes) way.SubTab = row->iSubTab;
    return way;
}

// The tab that lists each special dungeon. Missions have numbers of their own for these dungeons, in the target of
// their rows. The tables of this project have no such mission yet.
struct TabOfDungeon {
    int Number;
    Dungeons Tab;
    std::optional<int> SubTab;
};
// Number 19 leads to WorldHunt with sub tab 0, and 20 to the same main tab with sub tab 1. Numbers
// 2, 3, 4 and 11 share Special and choose no sub tab. A number that isn't listed, such as 5, gives
// no way.
constexpr TabOfDungeon TabsOfDungeons[] = {
    {1, Dungeons::Boss},    {2, Dungeons::Special},           {3, Dungeons::Special},
    {4, Dungeons::Special}, {11, Dungeons::Special},          {12, Dungeons::Boss},
    {14, Dungeons::Boss},   {19, Dungeons::WorldHunt, First}, {20, Dungeons::WorldHunt, Second},
};
std::optional<Way> WayToDungeon(int number) {
    const auto* found = std::ranges::find(TabsOfDungeons, number, &TabOfDungeon::Number);
    if (found == std::end(TabsOfDungeons)) return {};
    // SpecialDungeon_Entry merely fills the field, for Use_SpecialDungeonTime too: the caller
    // reads only the tabs.
    return Way{Kind::UICon_Dungeon, SpecialDungeon_Entry, ToInt(found->Tab), found->SubTab};
}

// Ways that depend on the target are tried first. The table is searched only for what they don't
// decide, and its first row with the same window and mission wins.
std::optional<Way> FindWay(Kind window, Goal mission, int target) {
    constexpr int RaidBoss = 3501;
    if (window == Kind::UICon_Book_NPC && mission == MonsterOfBook) return WayToMonster(target);
    if (window == Kind::UICon_Dungeon) {
        if (mission == SpecialDungeon_Entry || mission == Use_SpecialDungeonTime) return WayToDungeon(target);
        // Only target 3501 leads to the raid tab; other targets of this mission go on to the
        // table.
        if (mission == Kill_Monster_Specific && target == RaidBoss)
            return Way{window, mission, ToInt(Dungeons::BossRaid)};
    }
    for (const Way& way : Ways)
        if (way.Window == window && way.Mission == mission) return way;
    return {};
}

bool HasClan() {
    return OwnClanUnique() != 0;
}

// The last tabs of the dungeons lie beyond the edge of their row.
void ScrollToTab(const UICon& window, int tab) {
    // Tabs from BossRaid on count as beyond the edge, so the values of enum_DungeonMainTab have to
    // follow the order of the tabs on the screen.
    constexpr int FirstBeyond = ToInt(Dungeons::BossRaid);
    const auto* dungeons = dynamic_cast<const UICon_Dungeon*>(&window);
    if (!dungeons || dungeons->_MainTab.Empty()) return;
    // 1 shows the far end of the row, 0 its start. The start is set as well, in case the row was
    // scrolled before.
    if (const auto scroll = dungeons->_MainTab[0]->Object().GetComponentInParent<ScrollView>())
        scroll->SetHorizontalPosition(tab >= FirstBeyond ? 1 : 0);
}
} // namespace

// ShowState calls this whenever a row is filled. With true it also makes the button pressable
// again after Click_GoToMission has switched it off.
void ListItem_GuideQuestMission::SetGoToMissionUIWidth(bool bIsWidthSmall) {
    constexpr float Small = 140, Wide = 230;
    RectTransform& box = *_RectTransform_GuideMissionState_ButtonCon;
    box.SetWidth(bIsWidthSmall ? Small : Wide);
    ShowPart(_SceneObject_GoToGuideMission_ButtonCon, bIsWidthSmall);
    if (const auto button = _SceneObject_GoToGuideMission_ButtonCon->GetComponent<Button>())
        button->SetEnabled(bIsWidthSmall);
}

void ListItem_GuideQuestMission::Click_GoToMission() {
    // Switched off before the window opens, so that a second press can't ask for it again. It
    // stays off until SetGoToMissionUIWidth(true).
    if (const auto button = _SceneObject_GoToGuideMission_ButtonCon->GetComponent<Button>()) button->SetEnabled(false);
    OpenUICon_Goto_GuideMission();
}
void ListItem_GuideQuestMission::OpenUICon_Goto_GuideMission() {
    // The tab is chosen in the callback, because GuideMission_OpenUIConSetting needs the window on
    // the screen and gives up if Visible finds none.
    UIManager::instance->UIOpen(static_cast<enum_UICon>(iUICon_Open_Index),
                                {this, [this](enum_UICon) { GuideMission_OpenUIConSetting(); }});
}

void ListItem_GuideQuestMission::GuideMission_OpenUIConSetting() {
    const Kind kind = static_cast<Kind>(iUICon_Open_Index);
    const Goal mission{iGuideMission_QuestInfoIndex};
    // No tab is chosen for the friends window. For Reach_Add_Friend the guide is closed instead;
    // other missions leave it open.
    if (kind == Kind::UICon_Friend) {
        if (mission != Reach_Add_Friend) return;
        if (const auto guide = Visible<UICon>(Kind::UICon_GuideQuest)) guide->Close();
        return;
    }
    // This is a copy, so the clan rule below can change the main tab without touching the table.
    std::optional<Way> way = FindWay(kind, mission, iGuideMission_QuestTargetIndex);
    if (!way) {
        // A window that no row of Ways mentions simply stays on the tab it opened with. If Ways
        // does mention it, a mission or target without a way is logged: special dungeon 5, for
        // example, since UICon_Dungeon has rows there.
        const auto isThere = [&](const Way& known) { return known.Window == kind; };
        if (std::any_of(std::begin(Ways), std::end(Ways), isThere))
            Log::Error("[GuideMission_OpenUIConSetting] {} : iMainTabIndex = -1 / iGuideMission_QuestInfoIndex = {}, "
                       "iSubTabIndex = -1",
                       EnumName(kind), ToInt(mission));
        return;
    }
    // Without a clan the player gets a message and the Information tab. That changes the tab only
    // for Banpa_MissionClear, as Banpa_Donation leads there anyway. Banpa_Join gets no message,
    // since it is meant for players without a clan.
    if (kind == Kind::UICon_Munpa && (mission == Banpa_Donation || mission == Banpa_MissionClear) && !HasClan()) {
        ToastWords("UI.Mail.System.NotJoinBangPa");
        way->MainTab = UICon_Munpa::Information;
    }
    const Ref<UICon> window = Visible<UICon>(kind);
    if (!window) return;
    // The main tab goes first, because the sub tab number counts within it.
    ChooseMainTab(*window, way->MainTab);
    ScrollToTab(*window, way->MainTab);
    if (way->SubTab) ChooseSubTab(*window, *way->SubTab);
    if (const auto spirits = window.As<SpiritWindow>()) spirits->CheckButton(way->MainTab);
}
