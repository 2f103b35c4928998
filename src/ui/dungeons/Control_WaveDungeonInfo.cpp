/*
 * Shows a wave dungeon with a tab for each floor of the wanted difficulty and one more tab for the
 * rewards of the ranking. Open collects the floors, fills the tabs and clicks the first one;
 * ClickFloor then fills the rest of the window from the table row of that floor. It stores the
 * floor in ClickedFloor, which ShowWaves reads to find the waves and the player's progress. The
 * same ClickFloor runs again whenever the base class renews the window.
 */
#include "ui/dungeons/Control_WaveDungeonInfo.h"

#include "engine/template/Optional.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/rules/PlaceRules.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/TextData_SpecialDungeonInfo.h"
#include "tables/dungeons/WaveTables.h"
#include "ui/dungeons/Control_WaveDungeonRankingReward.h"
#include "ui/dungeons/DungeonEntry.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(Control_WaveDungeonInfo, DungeonDetail,
          FIELDS(Drop_ItemIcon_New, Img_Complete, Text_RewardProgressT, Text_RewardProgress, RankingCon),
          ACTIONS(Click_RankingReward))
// This window has no lines for levels, as the dungeon is open for all levels, and no button for rewards, as they stand
// beside the waves.
OPTIONAL(Control_WaveDungeonInfo, Text_NeedMyongHoTitle, Text_NeedMyongHo, Text_NowMyongHoTitle, Text_NowMyongHo,
         Text_ChargeTimeT, _Obj_DropList)

using Row = _TextData_SpecialDungeonInfo;

// The player sees the floors of this dungeon as difficulties. These names count from 0.
static std::string FloorName(int floor) {
    // The first floor therefore takes the text with number 0, and the floor after it the text with
    // number 1.
    return DifficultyText(floor - FirstFloor);
}

void Control_WaveDungeonInfo::Open(int id, int iType, int iDifficulty) {
    const auto* all = FloorsOf(iType, id);
    // A dungeon that is unknown or lacks its first floor closes the window before any field has
    // changed.
    if (!all || !all->Contains(FirstFloor)) return Close();
    // ClickFloor looks up its row by this type, so it must be set before the first tab is clicked
    // below.
    iDungeonType = iType;
    List<int> floors;
    std::string title;
    for (const auto& [number, row] : *all) {
        if (row->iDungeon_Difficulty != iDifficulty) continue;
        // The title comes from the first floor that matches, so this test has to stand before the
        // floor is added.
        if (floors.Empty()) title = row->strDungeon_MapName;
        floors.Add(number);
    }
    OpenWith(id, title);
    // With 3 matching floors there are 4 tabs: 0 to 2 take the floors, and 3 finds no floor and
    // becomes the tab for the ranking. Without a matching floor, that tab is the only one.
    ShowTabs(floors.Count() + 1, [&](int i, ::DungeonSubTab& tab) {
        if (floors.Has(i)) {
            tab.iFloor = floors[i];
            return tab.Text_SubTab->SetText(FloorName(floors[i]));
        }
        tab.Text_SubTab->SetText(Words("Control_WaveDungeonInfo.Open.91.47")); // the rewards of the ranking
        // Replaces the handler that ShowTabs has just set, so this tab never reaches ClickFloor:
        // the marked tab and the chosen floor stay as they are. ShowTabs sets the usual handler
        // again at the next opening, when this tab may stand for a floor.
        tab.OnClick = [this](auto&&) { Click_RankingReward(); };
    });
    ChooseFirstTab();
}
void Control_WaveDungeonInfo::Disabled() {
    DungeonDetail::Disabled();
    // Otherwise the ranking's rewards would still be open when the window is shown the next time.
    ShowPart(RankingCon, false);
}

void Control_WaveDungeonInfo::ClickFloor(const Ref<::DungeonSubTab>& tab) {
    const Row* row = FloorOf(iDungeonType, OpenDID, tab->iFloor);
    if (!row) return;
    if (NeverOpens(*row)) return Close();
    MarkTab(tab);
    // Must be set before the title and ShowWaves, which read it. The base class also sends it to
    // the server on entering.
    ClickedFloor = tab->iFloor;
    DropListID = row->iDungeon_DropListID;
    Text_DungeonTitle_Floor->SetText(NameWithStage(row->strDungeon_MapName, FloorName(ClickedFloor)));
    ShowWaves();
    ShowDrops(row->iDungeon_MainDropListID, row->iDungeon_DropListID, Drop_ItemIcon_New);
    ShowCost(row->iDungeon_CostType, CostNow(*row));
    ShowEntries(*row);
    ShowBoughtEntries(*row);
}
void Control_WaveDungeonInfo::ClickRewardList() {
    UIManager::instance->Confirm_WaveDungeonRankingList();
}
void Control_WaveDungeonInfo::Click_RankingReward() {
    RankingCon->Open();
}

void Control_WaveDungeonInfo::ShowWaves() {
    waveDataList = TextDataHolder::GetTextData_WaveDungeonInfo().WavesOf(OpenDID, ClickedFloor);
    const int reached = Game().dic_rankingDungeonRewardProgress.Get(ClickedFloor);
    WriteText(Text_RewardProgressT, Words("Control_WaveDungeonInfo.ClickFloor.145.41"));
    Text_RewardProgress->SetText(GoalCountText(reached, waveDataList.Count(), OutOf::Wide));
    // The loop runs over the icons and not the waves: spare icons are hidden, and waves beyond the
    // last icon aren't shown.
    for (int i = 0; i < ItemIcon_New.Count(); ++i) {
        const bool isShown = waveDataList.Has(i);
        ShowPart(ItemIcon_New[i], isShown);
        // The icons count from 0, while reached is a number of waves. With 3 waves reached, icons
        // 0, 1 and 2 get the mark. There may be fewer marks than icons.
        if (Img_Complete.Has(i)) ShowPart(Img_Complete[i], isShown && i < reached);
        if (isShown)
            ItemIcon_New[i]->SetItemIcon(waveDataList[i]->iReward_Index, false, waveDataList[i]->iReward_Value);
    }
}

// Shows how many entries are left today. If the dungeon has opening hours, red means that it is closed now.
void Control_WaveDungeonInfo::ShowEntries(const Row& row) {
    const auto [left, ofAll] = EntriesInto(DungeonUITab::Wave);
    const std::string entries = TimesLeftText(left, ofAll);
    // With opening hours the colour depends on the hours alone, so the count can be 0 without
    // changing it.
    if (!row.OpenHours().AreAllDay()) {
        Text_BaseTime->SetText(entries);
        PaintByHours(Text_BaseTime, row);
        return;
    }
    // If no item gives more entries, the remaining time decides, as for dungeons that have no entries.
    const bool canEnter = SellsTime(row) ? left >= 1 : Game().dic_SD_BasicRemainT_Sec.Get(row.iDungeon_Index) > 0;
    ShowOrDash(Text_BaseTime, entries, canEnter);
}
void Control_WaveDungeonInfo::ShowBoughtEntries(const Row& row) {
    // Where no time is sold, the line says so and the number of bought entries isn't looked up.
    if (!SellsTime(row)) return Text_ChargeTime->SetText(NoneText);
    const uint32_t bought = Game().dic_SD_ChargeEnterance_Count.Get(row.iDungeon_Index);
    ShowOrDash(Text_ChargeTime, TimesLeftText(bought) + Words("Control_WaveDungeonInfo.ClickFloor.312.126"),
               bought != 0);
}
