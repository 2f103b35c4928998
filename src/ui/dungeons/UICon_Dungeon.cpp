/*
 * Leads the player from a main tab through a sub tab to one dungeon panel. ClickMainTab collects
 * the sub tabs from the dungeon table and then chooses the first, and ClickSubTab hides all panels
 * and opens the one that belongs to it. _MainTabType, _List_SubTabType and huntingGrounds carry
 * the choice between the two, so ClickMainTab has to run first. Later news about items, levels,
 * times or raids goes to the panels that are visible at that moment.
 */
#include "ui/dungeons/UICon_Dungeon.h"

#include "engine/TextTools.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/CastleBattles.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/TextData_SpecialDungeonInfo.h"
#include "ui/clans/MunpaDungeonCon.h"
#include "ui/dungeons/Control_Dungeon_Daily.h"
#include "ui/dungeons/Control_Dungeon_InfinityTower.h"
#include "ui/dungeons/Control_Dungeon_Party.h"
#include "ui/dungeons/DungeonEntry.h"
#include "ui/dungeons/DungeonPanels.h"
#include "ui/dungeons/WorldHuntingDungeonCon.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/WindowKinds.h"
#include "ui/framework/WindowRules.h"

COMPONENT(DungeonTab, Component, FIELDS(_TabNameText, _SelectedObejct), ACTIONS())
COMPONENT(UICon_Dungeon, UICon,
          FIELDS(Control_Dungeon_Special, _Control_Dungeon_Boss, _Control_Dungeon_Party, _Control_Dungeon_Daily,
                 _Control_Dungeon_Event, _Control_Dungeon_Cooperate, _Control_Dungeon_Lawnessless,
                 _Control_Dungeon_BossRaid, _Control_Dungeon_DPS, _Control_Dungeon_Wave,
                 _Control_Dungeon_TransformSujib, MunpaDungeonCon, WorldMunpaDungeonCon, WorldHuntingDungeonCon,
                 Control_Dungeon_InfinityTower, _MainTab, _SubTabCon, _SubTab, _SubTabActive, _Text_SubTab,
                 _Text_Explanation),
          ACTIONS(ClickMainTab, ClickSubTab))

using MainTab = enum_DungeonMainTab;
using TabKind = DungeonUITab;

// The array exists for the calls that fill it: they register the window's refreshes once, when the
// program's static values are set up. Items and coins redraw the panels that show what the player
// holds, while a new level redraws the shown panel whatever its kind.
static const bool refreshes[] = {
    WindowKinds::RefreshesWith<UICon_Dungeon>({Refresh::Items, Refresh::Coins}, enum_UICon::UICon_Dungeon,
                                              [](UICon_Dungeon& window) { window.ShowWhatIsHeld(); }),
    WindowKinds::RefreshesWith<UICon_Dungeon>(Refresh::Level, enum_UICon::UICon_Dungeon,
                                              [](UICon_Dungeon& window) { window.UpdateUI(); }),
};

void DungeonTab::SetActive(bool IsActive) {
    PaintTab(_TabNameText, IsActive);
    ShowPart(_SelectedObejct, IsActive);
}

void UICon_Dungeon::Created() {
    UICon::Created();
    // Both castle panels are of the same class, and this index makes this one stand for the castle
    // of the servers.
    if (WorldMunpaDungeonCon) WorldMunpaDungeonCon->_iCastleIndex = CastleOfServers;
    // The timer is started once and goes on while the window is hidden, so each run first checks
    // that the window is visible.
    Repeat("LookAgain", UntilNextLook, UntilNextLook, [this] {
        if (Object().ActiveInHierarchy()) UpdateUI();
    });
}
void UICon_Dungeon::Open() {
    // Leaves before the base class opens anything, so a window that the server has hidden doesn't
    // appear at all.
    if (IsHiddenByServer(enum_UICon::UICon_Dungeon)) return;
    UICon::Open();
    const int worldHunt = ToInt(MainTab::WorldHunt);
    // Without a hunting ground in the table the tab would lead to an empty page. The check with
    // Has allows for a window that has fewer main tabs.
    if (_MainTab.Has(worldHunt) &&
        !TextDataHolder::GetTextData_SpecialDungeonInfo().GetDungeonInfo(ToInt(TabKind::WorldHunt)))
        ShowPart(_MainTab[worldHunt], false);
    ClickMainTab(0);
    WriteText(_Text_Explanation,
              GameMain::GetTranslationFile("UI.DUNGEON_RESET_TIME", "<RESET_TIME>", DayBeginsText()));
}

// --- Tabs

// The tab for event dungeons has no name, and so is hidden, while there is no event.
static std::string NameOfTab(TabKind kind) {
    if (kind == TabKind::Event && !TextDataHolder::GetTextData_SpecialDungeonInfo().CheckEvent()) return "";
    return Words("UI.DUNGEON_TYPE." + EnumName(kind));
}

// A main tab has sub tabs for kinds of dungeons or for hunting grounds, or one panel without sub tabs (OnlyKindOf).
void UICon_Dungeon::ClickMainTab(int tab) {
    _MainTabType = MainTab{tab};
    for (int i = 0; i < _MainTab.Count(); ++i) _MainTab[i]->SetActive(i == tab);
    // Both lists still describe the previous main tab. ClickSubTab reads them by place, so they
    // have to be rebuilt before it is called at the end.
    _List_SubTabType.Clear();
    huntingGrounds.Clear();
    for (const auto& [dungeon, row] : TextDataHolder::GetTextData_SpecialDungeonInfo().m_dic_SpecialDungeon_LastFloor) {
        // The table decides under which main tab a dungeon appears. Each hunting ground gets a sub
        // tab of its own, while other dungeons of the same kind share one: rows of the kinds 3, 3
        // and 5 give two sub tabs.
        if (row->iDungeon_UIType != tab) continue;
        if (_MainTabType == MainTab::WorldHunt)
            huntingGrounds.Add(dungeon);
        else if (!_List_SubTabType.Contains(row->iDungeon_Type))
            _List_SubTabType.Add(row->iDungeon_Type);
    }
    // These two kinds are added by hand, after those from the table, and so take the last sub tab.
    if (_MainTabType == MainTab::Special) _List_SubTabType.Add(ToInt(TabKind::Daily));
    if (_MainTabType == MainTab::Boss) _List_SubTabType.Add(ToInt(TabKind::Party));

    for (int i = 0; i < _SubTab.Count() && i < _Text_SubTab.Count(); ++i) {
        // At most one of the two lists is filled, so their order here decides nothing. A sub tab
        // beyond the end of both gets an empty name and is hidden: with two kinds, sub tabs from
        // index 2 on disappear.
        const std::string name = huntingGrounds.Has(i)     ? Words("UI.DUNGEON_INDEX." + ToText(huntingGrounds[i]))
                                 : _List_SubTabType.Has(i) ? NameOfTab(TabKind{_List_SubTabType[i]})
                                                           : "";
        ShowPart(_SubTab[i], !name.empty());
        _Text_SubTab[i]->SetText(name);
    }
    ClickSubTab(0);
}

// Main tabs with a single kind of dungeon, which need no sub tabs.
static std::optional<TabKind> OnlyKindOf(MainTab tab) {
    // A kind returned here is opened whatever the table holds for that main tab, and the row of
    // sub tabs is hidden.
    switch (tab) {
    case MainTab::Training: return TabKind::Training;
    case MainTab::BossRaid: return TabKind::BossRaid;
    default: return std::nullopt;
    }
}

void UICon_Dungeon::ClickSubTab(int tab) {
    const std::optional<TabKind> only = OnlyKindOf(_MainTabType);
    ShowPart(_SubTabCon, !only);
    PaintTabs(_Text_SubTab, _SubTabActive, tab);
    // Everything is hidden before a panel opens, so two are never left on top of each other. A
    // place without an entry in either list leaves the page empty.
    AllOff();
    if (only) return ShowPanel(*only);
    // This panel has to know which ground to show, so it is opened here with the dungeon's index
    // and not through ShowPanel, whose call of Open passes nothing.
    if (huntingGrounds.Has(tab) && WorldHuntingDungeonCon) WorldHuntingDungeonCon->Open(huntingGrounds[tab]);
    if (_List_SubTabType.Has(tab)) ShowPanel(TabKind{_List_SubTabType[tab]});
}

// --- Panels

std::vector<UICon_Dungeon::PanelOfKind> UICon_Dungeon::Panels() const {
    // The one table behind ShowPanel, AllOff and ShownLists. A panel left out of it would not be
    // opened by its kind, and would stay visible when the player changes tabs. The third value is
    // false where it isn't given.
    return {{TabKind::Special, Control_Dungeon_Special, true},
            {TabKind::Boss, _Control_Dungeon_Boss, true},
            {TabKind::Event, _Control_Dungeon_Event, true},
            {TabKind::Training, Control_Dungeon_InfinityTower},
            {TabKind::Cooperate, _Control_Dungeon_Cooperate},
            {TabKind::Lawnessless, _Control_Dungeon_Lawnessless},
            {TabKind::BossRaid, _Control_Dungeon_BossRaid},
            {TabKind::DPS, _Control_Dungeon_DPS},
            {TabKind::Wave, _Control_Dungeon_Wave},
            {TabKind::TransformSujib, _Control_Dungeon_TransformSujib, true},
            {TabKind::Daily, _Control_Dungeon_Daily, true},
            {TabKind::Party, _Control_Dungeon_Party},
            {TabKind::Castle, MunpaDungeonCon},
            {TabKind::WorldCastle, WorldMunpaDungeonCon},
            {TabKind::WorldHunt, WorldHuntingDungeonCon}};
}
void UICon_Dungeon::ShowPanel(TabKind kind) {
    for (const PanelOfKind& each : Panels()) {
        if (each.Kind != kind) continue;
        if (each.Panel) each.Panel->Open();
        ShowPart(_Text_Explanation, each.TellsReset);
    }
}
void UICon_Dungeon::AllOff() {
    for (const PanelOfKind& each : Panels()) ShowPart(each.Panel, false);
    ShowPart(_Text_Explanation, false);
}
std::vector<Ref<DungeonPanel>> UICon_Dungeon::ShownLists() const {
    std::vector<Ref<DungeonPanel>> lists;
    // The cast gives nothing for a panel that is no DungeonPanel, and so leaves it out. That is
    // why UpdateUI also asks for the tower's panel by name.
    for (const PanelOfKind& each : Panels())
        if (const auto list = each.Panel.As<DungeonPanel>(); IsShown(list)) lists.push_back(list);
    return lists;
}
void UICon_Dungeon::UpdateUI() {
    for (const auto& list : ShownLists()) list->UpdateUI();
    if (IsShown(Control_Dungeon_InfinityTower)) Control_Dungeon_InfinityTower->UpdateUI();
    // UpdateUI includes this smaller refresh, but not the other way round: a change of items or
    // coins doesn't redraw the lists.
    ShowWhatIsHeld();
}
void UICon_Dungeon::ShowWhatIsHeld() {
    if (IsShown(WorldHuntingDungeonCon)) WorldHuntingDungeonCon->UpdateUI();
    if (IsShown(_Control_Dungeon_Party)) _Control_Dungeon_Party->UpdateUI();
}
// These three are called even while save mode hides the window.
static const bool timesHaveCome = News::Hears(Refresh::DungeonTimes, [] {
    if (const auto window = Opened<UICon_Dungeon>(enum_UICon::UICon_Dungeon)) window->GetDataResult();
});
static const bool raidsHaveCome = News::Hears(Refresh::Raids, [] {
    const auto window = Opened<UICon_Dungeon>(enum_UICon::UICon_Dungeon);
    // News of raids concerns a single panel. If another one is shown, nothing is redrawn.
    if (window && IsShown(window->_Control_Dungeon_BossRaid)) window->_Control_Dungeon_BossRaid->GetDataResult();
});
static const bool moreTimeHasCome = News::Hears(Refresh::ChargedTime, [] {
    if (const auto window = Opened<UICon_Dungeon>(enum_UICon::UICon_Dungeon)) window->UpdateUI();
});
void UICon_Dungeon::GetDataResult() {
    for (const auto& list : ShownLists()) list->GetDataResult();
    if (IsShown(WorldHuntingDungeonCon)) WorldHuntingDungeonCon->UpdateUI();
}
