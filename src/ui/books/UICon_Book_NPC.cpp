/*
 * Runs the monster book: main tabs on top, sub tabs for their groups, a list of monsters, and a
 * panel for either the group or one monster. ClickMainTab always goes on to ClickSubTab, which
 * fills the list and opens the panel of the group; a click on a row then leads to ShowMonster.
 * Tabs from _seasonMaintabIdx on belong to seasons, and there most steps are passed on to
 * _SeasonDogam. ShowTabs sets that border, so it has to run before a tab is chosen.
 */
#include "ui/books/UICon_Book_NPC.h"

#include "engine/ClassInfo.h"
#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/rules/WarpRules.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/EnumNames.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_MonsterDogamInfo.h"
#include "tables/books/TextData_SeasonMonsterDogam.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "ui/books/Control_SeasonMonsterDogam.h"
#include "ui/books/ListItem_MonsterCon.h"
#include "ui/books/MonsterCollectInfoCon.h"
#include "ui/books/MonsterGroupInfoCon.h"
#include "ui/books/NpcBookCon.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/framework/WindowRules.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/quests/QuestTapCon.h"

COMPONENT(UICon_Book_NPC, UICon,
          FIELDS(Text_MainTab, Image_MainTabSelected, MainTab_Badge, MainTab, SubTab_Badge, Image_SubTabSelected,
                 Text_Area, Text_AreaProgress, InfinitScroll, Text_Power, Go_InfoCon, Go_StatCon, _CollectEff,
                 _SeasonDogam, KillBook, Badge_KillBook),
          ACTIONS(ClickMainTab, ButtonClickSubTab, ClickKillBook))

static const bool monsterBookHasDots =
    WindowKinds::RefreshesWith<UICon_Book_NPC>({Refresh::Badges, Refresh::Items}, enum_UICon::UICon_Book_NPC,
                                               [](UICon_Book_NPC& window) { window.ShowWhatIsDue(); });

// --- Opening and closing

void UICon_Book_NPC::Open() {
    if (IsHiddenByServer(enum_UICon::UICon_Book_NPC)) return;
    UICon::Open();
    // Must come before ClickMainTab: until _seasonMaintabIdx is set, it is 0 and each tab would
    // pass for a season.
    ShowTabs();
    ShowPart(_SeasonDogam, false);
    ShowPart(KillBook, false);
    ShowPower();
    ClickMainTab(0);
    // Has to follow ClickMainTab, which opens this panel by way of ClickSubTab.
    ShowPart(Go_StatCon->_BgEffect, false); // no glow while the window is just opening
}
// Ordinary tabs keep their numbers from the table, and the seasons follow in ascending order. If
// the last ordinary tab is 4, seasons 1, 2 and 3 get the tabs 5, 6 and 7.
void UICon_Book_NPC::ShowTabs() {
    const auto show = [this](int tab, const std::string& name) {
        Image_MainTabSelected[tab]->Parent()->SetActive(true);
        Text_MainTab[tab]->SetText(name);
    };
    // Hides all buttons first, so that those without a page stay hidden.
    for (const Ref<SceneObject>& mark : Image_MainTabSelected) mark->Parent()->SetActive(false);
    int last = 0;
    for (const auto& [tab, groups] : TextDataHolder::GetTextData_MonsterDogamInfo().m_dicTextData_MonsterDogamTabInfo)
        if (Text_MainTab.Has(tab)) {
            show(tab, Words("UI.MonsterDogamList.MainTab." + std::to_string(tab)));
            last = std::max(last, tab);
        }
    _seasonMaintabIdx = last + 1;

    List<int> seasons;
    for (const SeasonInfo& season : TextDataHolder::GetTextData_SeasonMonsterDogam().m_List_seasonInfo)
        seasons.Add(season.seasonNum);
    seasons.Sort();
    // Needs the same order as the tabs, because ClickMainTab passes on the place of a season and
    // not its number.
    _SeasonDogam->_SeasonList = seasons;
    // Stays -1 if no season is running or if its tab doesn't exist.
    _CurSeasonMaintabIdx = -1;
    for (int i = 0; i < seasons.Count(); ++i) {
        const int tab = _seasonMaintabIdx + i;
        // The seasons that are left over get no tab; those before them are already shown.
        if (!Text_MainTab.Has(tab)) return Log::Error("충분한 MainTab이 없습니다!");
        if (Game()._curSeason && Game()._curSeason->seasonNum == seasons[i]) _CurSeasonMaintabIdx = tab;
        show(tab, Control_SeasonMonsterDogam::NameOf(seasons[i]));
    }
}
void UICon_Book_NPC::Close() {
    UIManager::instance->Select_DogamItem(nullptr);
    UICon::Close();
    ShowPart(_CollectEff, false);
    Game().AllBuffCheck(); // updates the list of buffs with the stats that were gained here
    const auto& screen = UIManager::instance->BaseScreenUI_;
    // Updates the main screen, since the player may have chosen other monsters for automatic hunting.
    if (screen && screen->questTapCon && IsShown(screen->questTapCon->ReserchCon))
        screen->questTapCon->SetTargetHuntView();
}
// A warp closes the book if it is open.
static const int monsterBookClosesForWarps = WarpRules::WarpBegins.Add([] {
    if (const auto book = Opened<UICon_Book_NPC>(enum_UICon::UICon_Book_NPC)) book->Close();
});

// --- Tabs

const List<int>& UICon_Book_NPC::Groups() const {
    // Lives on after the call, so a reference to it can be returned for a main tab that has no
    // groups.
    static const List<int> none;
    const List<int>* groups =
        TextDataHolder::GetTextData_MonsterDogamInfo().m_dicTextData_MonsterDogamTabInfo.Find(iMainTab);
    return groups ? *groups : none;
}

void UICon_Book_NPC::ClickMainTab(int tab) {
    constexpr float SeasonHeading = 65;
    PaintTabs(Text_MainTab, Image_MainTabSelected, tab);
    UIManager::instance->Complete_DogamItem(nullptr);
    // ShowsSeason depends on this, so it must be set before the layout below is chosen.
    iMainTab = tab;
    RectTransform& list = *InfinitScroll->Object().Rectangle();
    // Lowers the top of the list in a season, to leave room for the heading, and puts it back for
    // ordinary tabs.
    list.SetOffsetMax({list.OffsetMax().X, ShowsSeason() ? -SeasonHeading : 0});
    Go_InfoCon->Object().Parent()->SetActive(!ShowsSeason());
    if (ShowsSeason()) {
        // Comes before SubtabNameSet, which asks _SeasonDogam for the season and its sub tabs.
        // With the first season at tab 5, tab 6 becomes place 1.
        _SeasonDogam->ClickMainTab(tab - _seasonMaintabIdx);
        SubtabNameSet();
    } else {
        ShowPart(_SeasonDogam, false);
        TabNameSet();
    }
    ClickSubTab(0);
}

// The progress is the share of monsters whose reward is taken: 3 of 12 give 0.25. Sub tabs without
// a group are hidden.
void UICon_Book_NPC::TabNameSet() {
    for (int i = 0; i < MainTab.Count(); ++i) {
        ShowPart(MainTab[i], Groups().Has(i));
        if (!Groups().Has(i)) continue;
        const auto monsters = TextDataHolder::GetTextData_MonsterDogamInfo().GetEachMonstersFromSubTab(Groups()[i]);
        const auto done =
            std::count_if(monsters.begin(), monsters.end(), [](auto* one) { return one->Progress().bReceive; });
        Text_AreaProgress[i]->SetText(ProgressText(static_cast<double>(done) / monsters.Count(), {}));
        Text_Area[i]->SetText(TextData_MonsterDogamInfo::NameOfPage(iMainTab, Groups()[i]));
    }
}
void UICon_Book_NPC::SubtabNameSet() {
    SeasonTabNameSet(_SeasonDogam->Season(), _SeasonDogam->SubTabs(), _SeasonDogam->ProgressOfSubTabs());
}
// subtabList and progressList belong together by position. If there are more sub tabs than
// buttons, nothing is changed.
void UICon_Book_NPC::SeasonTabNameSet(int season, const List<int>& subtabList, const List<float>& progressList) {
    if (subtabList.Count() > MainTab.Count()) return Log::Error("서브탭 모자람");
    for (int i = 0; i < MainTab.Count(); ++i) {
        ShowPart(MainTab[i], subtabList.Has(i));
        if (!subtabList.Has(i)) continue;
        // These values are percentages, while ProgressText gets a share in TabNameSet, so 50
        // becomes 0.5.
        Text_AreaProgress[i]->SetText(ProgressText(progressList[i] / 100.0, {}));
        Text_Area[i]->SetText(Words(fmt::format("UI.SeasonMonsterDogamList.SubTab.{}.{}", season, subtabList[i])));
    }
}

void UICon_Book_NPC::ClickSubTab(int tab) {
    currentSubTab = tab;
    PaintTabs(Text_Area, Image_SubTabSelected, tab);
    // Runs before the list is filled, because the rows take their red dots while they are filled.
    MonsterBook_BadgeCheck();
    // _SeasonDogam returns the number of rows. iSubTab and CurrentTabMonsters aren't touched and
    // still belong to the last ordinary group.
    if (ShowsSeason()) return InfinitScroll->ScrollListSet(_SeasonDogam->ClickSubTab(tab));
    if (!Groups().Has(tab)) return;
    // The panel and the list below both read iSubTab, so it is set first.
    iSubTab = Groups()[tab];
    // A click on a sub tab doesn't pass through ClickMainTab, so the progress is worked out again
    // here.
    TabNameSet();
    InfoConActive(true);
    SetListOption();
}
// Just one of the two panels is shown. Going back to the group also takes the mark off the chosen
// monster; for a monster, the caller has to fill Go_InfoCon itself, as ShowMonster does.
void UICon_Book_NPC::InfoConActive(bool bActive) {
    ShowPart(Go_StatCon, bActive);
    ShowPart(Go_InfoCon, !bActive);
    if (!bActive) return;
    UIManager::instance->Select_DogamItem(nullptr);
    Go_StatCon->Open(iSubTab);
}

// --- The list

void UICon_Book_NPC::SetListOption() {
    const auto all = TextDataHolder::GetTextData_MonsterDogamInfo().GetEachMonstersFromSubTab(iSubTab);
    auto List_CollectingMonsters = all;
    // Only a taken reward counts as done. A monster whose reward still waits stays in the list, so
    // that the player can find it.
    List_CollectingMonsters.RemoveAll([](const auto* monster) { return monster->Progress().bReceive; });
    CurrentTabMonsters = Go_StatCon->bDontShowCompleted ? List_CollectingMonsters : all;
    InfinitScroll->ScrollListSet(CurrentTabMonsters.Count());
}
// Fills the row at position listArr. In a season, _SeasonDogam does that and returns the NPC
// number, which is needed here for the hunting mark.
void UICon_Book_NPC::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto row = listItem.As<ListItem_MonsterCon>();
    if (!row) return;
    if (ShowsSeason()) {
        const int npc = _SeasonDogam->SetListItem(listArr, row);
        return row->ShowHuntTarget(IsHuntTarget(npc));
    }
    if (!CurrentTabMonsters.Has(listArr)) return;
    row->ListArr = listArr;
    const _TextData_MonsterDogamInfo& monster = *CurrentTabMonsters[listArr];
    row->DataKey = monster.iMonster_BookIndex;
    const auto* npc = TextDataHolder::GetTextData_NPCInfo().Find(monster.iMonster_npcIndex);
    if (!npc)
        Log::Error("NPC 문서에 없는 몬스터 인덱스가 목록에 포함되어 있습니다. 인덱스:  {}", monster.iMonster_npcIndex);
    // Set in both cases, so that a row that was hidden for a missing NPC shows up again when it
    // gets another monster.
    ShowPart(row, npc != nullptr);
    if (!npc) return;
    row->SetMonster(npc->strIdle_Image, monster.strMonster_Name, monster);
    row->ShowHuntTarget(IsHuntTarget(monster.iMonster_npcIndex));
    // CurrentMonster keeps its value when the panel of the group returns, so it marks a row only
    // while Go_InfoCon is shown.
    row->ShowChosen(IsShown(Go_InfoCon) && &monster == CurrentMonster);
}
// Automatic hunting can only prefer monsters of the first tabs, up to the bosses. The others are met in dungeons and at
// events, where it takes whoever is there.
bool UICon_Book_NPC::HasHuntTargets(int mainTab) {
    // Relies on main tabs being numbered like AreaType, with the areas for hunting up to Boss.
    return mainTab <= ToInt(AreaType::Boss);
}
bool UICon_Book_NPC::IsHuntTarget(int npc) const {
    const auto& screen = UIManager::instance->BaseScreenUI_;
    // The tab is checked first, so no marks appear on later tabs even if the monster is a target.
    // Without a main screen the answer is false.
    return HasHuntTargets(iMainTab) && screen && screen->IsTargetHuntVaild(npc);
}

// In a season, _SeasonDogam handles the whole click, and neither CurrentMonster nor the two panels
// are changed here.
void UICon_Book_NPC::ClickMonsterIcon(const Ref<ListItem_MonsterCon>& monster) {
    if (ShowsSeason()) return _SeasonDogam->ClickMonsterIcon(monster);
    UIManager::instance->Select_DogamItem(&monster->Object());
    ShowMonster(monster->iDogamIndex);
}
void UICon_Book_NPC::ShowMonster(int monster) {
    CurrentMonster = TextDataHolder::GetTextData_MonsterDogamInfo().m_dicTextData_MonsterInfo[monster];
    InfoConActive(false);
    Go_InfoCon->SetListItem_MonsterCon(monster);
    // Otherwise an effect that began for one monster could still be seen with the next one.
    ShowPart(_CollectEff, false);
}
void UICon_Book_NPC::ClickKillBook() {
    KillBook->Open();
}
bool UICon_Book_NPC::CheckCollectionAble(int itemIdx) {
    return Game().CountToSpend(itemIdx) > 0;
}
