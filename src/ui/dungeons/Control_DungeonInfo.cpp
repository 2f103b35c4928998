/*
 * Fills the details window of a dungeon and adapts it to boss dungeons and castle dungeons.
 * Opening it collects the floors of one difficulty and gives each a tab; a click on a tab looks up
 * the row of that floor and rewrites title, needs, drops, times and conditions from it. The two
 * derived windows use the same path and replace single steps, such as the title or the needs.
 * iDungeonType has to be set before a tab is chosen, because the row is looked up with it.
 */
#include "ui/dungeons/Control_DungeonInfo.h"

#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/player/PlayData.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/CastleBattles.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/OpeningHours.h"
#include "tables/dungeons/TextData_SpecialDungeonInfo.h"
#include "ui/dungeons/Control_BossDungeonInfo.h"
#include "ui/dungeons/Control_CastleDungeonInfo.h"
#include "ui/dungeons/DungeonEntry.h"
#include "ui/framework/UIManager.h"

COMPONENT(Control_DungeonInfo, DungeonDetail, FIELDS(), ACTIONS())
COMPONENT(Control_BossDungeonInfo, Control_DungeonInfo, FIELDS(), ACTIONS())
COMPONENT(Control_CastleDungeonInfo, Control_DungeonInfo, FIELDS(), ACTIONS())

// --- Floors

void Control_DungeonInfo::Open(int id, int iType, int iDifficulty) {
    // The check asks for the first floor whatever its difficulty, so an unknown dungeon closes the
    // window before any text is written.
    if (!FloorOf(iType, id, FirstFloor)) return Close();
    ShowFloors(id, iType, iDifficulty);
}
void Control_DungeonInfo::ShowFloors(int id, int iType, int iDifficulty) {
    iDungeonType = iType;
    const Row* first = FloorWith(iType, id, iDifficulty);
    // Without a row of this difficulty the name is empty, and the loop below finds no floors to
    // make tabs for.
    OpenWith(id, first ? first->strDungeon_MapName : "");
    List<int> floors;
    if (const auto* all = FloorsOf(iType, id))
        for (const auto& [number, row] : *all)
            if (row->iDungeon_Difficulty == iDifficulty) floors.Add(number);
    // A tab keeps the floor's own number, not its position. If floors 1 to 3 have difficulty 0 and
    // 4 to 6 have difficulty 1, opening with 1 gives the first tab floor 4, and ClickFloor finds
    // the right row.
    ShowTabs(floors.Count(), [&](int i, ::DungeonSubTab& tab) {
        tab.iFloor = floors[i];
        tab.Text_SubTab->SetText(FloorText(floors[i]));
    });
    ChooseFirstTab();
}
void Control_DungeonInfo::ClickFloor(const Ref<::DungeonSubTab>& tab) {
    const Row* row = FloorOf(iDungeonType, OpenDID, tab->iFloor);
    if (!row) return;
    // This comes before the tab is marked and the fields change, so a floor that never opens
    // leaves no half-changed window.
    if (NeverOpens(*row)) return Close();
    MarkTab(tab);
    ClickedFloor = tab->iFloor;
    DropListID = row->iDungeon_DropListID;
    Text_DungeonTitle_Floor->SetText(FloorTitle(*row));
    ShowNeeds(*row);
    ShowDrops(row->iDungeon_MainDropListID, row->iDungeon_DropListID, ItemIcon_New);
    ShowTimes(*row);
    ShowConditions({.Level = row->iDungeon_LimitLevel,
                    .CostType = row->iDungeon_CostType,
                    .Cost = CostNow(*row),
                    .IsOpen = IsOpenFor(*row)});
}
std::string Control_DungeonInfo::FloorTitle(const Row& row) const {
    return NameWithStage(row.strDungeon_MapName, FloorText(row.iDungeon_Floor));
}
void Control_DungeonInfo::ShowNeeds(const Row& row) {
    // Lawless dungeons have an upper limit too, so they get another heading and a range; the
    // others show just the least level.
    const bool isRange = row.iDungeon_Type == ToInt(DungeonUITab::Lawnessless);
    Text_NeedMyongHoTitle->SetText(isRange ? Words("Control_DungeonInfo.ClickFloor.145.42")
                                           : Words("Control_DungeonInfo.ClickFloor.150.42"));
    const std::string least = LevelOfPlaceText(row.iDungeon_LimitLevel);
    Text_NeedMyongHo->SetText(isRange ? FromToText(least, LevelOfPlaceText(row.iDungeon_LimitLevelMax)) : least);
}

// The cooperative and lawless dungeons of all servers have these numbers. They pay each player by what he has done, so
// a text describes their rewards, here and on their cards. Its keys, UI.COOPERATE_DUNGEON.REWARD_TITLE_ and
// REWARD_CONTENT_, end with the number.
static constexpr std::array ToldInWords{5, 7, 13};
void Control_DungeonInfo::ClickRewardList() {
    // The comparison uses the number alone: 7 leads to the text, 8 to the ordinary list of the
    // base class. A number told in words that the tables don't contain does nothing.
    if (std::ranges::find(ToldInWords, OpenDID) == ToldInWords.end()) return DungeonDetail::ClickRewardList();
    if (TextDataHolder::GetTextData_SpecialDungeonInfo().m_dic_SpecialDungeon_LastFloor.Contains(OpenDID))
        UIManager::instance->Confirm_DropItemCooperate(OpenDID);
}

// --- Times

void Control_DungeonInfo::ShowTimes(const Row& row) {
    // One pair of labels serves both cases: the time left for a dungeon that is open all day, the
    // hours for one that isn't. Both branches write heading and value, so nothing stays from the
    // floor shown before.
    if (row.OpenHours().AreAllDay()) {
        WriteText(Text_BaseTimeT, Words("UI.SPECIAL_DUNGEON.BASE_TIME"));
        ShowTimeLeft(Text_BaseTime, Game().dic_SD_BasicRemainT_Sec, row.iDungeon_Index);
    } else {
        ShowHours(row);
    }
    ShowChargedTime(row);
}
void Control_DungeonInfo::ShowHours(const Row& row) {
    WriteText(Text_BaseTimeT, Words("UI.SPECIAL_DUNGEON.PLAY_TIME"));
    Text_BaseTime->SetText(OpeningHours::GetStr_LocalDungeonTime(row.OpenHours()));
    PaintByHours(Text_BaseTime, row);
}
void Control_DungeonInfo::ShowChargedTime(const Row& row) {
    // A dungeon that sells no time gets a fixed text, which also replaces the amount of a floor
    // chosen earlier.
    if (SellsTime(row))
        ShowTimeLeft(Text_ChargeTime, Game().dic_SD_ChargeRemainT_Sec, row.iDungeon_Index);
    else
        Text_ChargeTime->SetText(Words("UI.SPECIAL_DUNGEON.CHARGE_TIME_NO"));
}

// --- Boss dungeons

void Control_BossDungeonInfo::Open(int id, int iDifficulty) {
    // The type is fixed here, so ClickFloor later searches among the boss dungeons.
    Control_DungeonInfo::Open(id, ToInt(DungeonUITab::Boss), iDifficulty);
}
void Control_BossDungeonInfo::ClickGO() {
    EnterIfPossible();
}
std::string Control_BossDungeonInfo::FloorTitle(const Row& row) const {
    return row.strDungeon_MapName;
}
void Control_BossDungeonInfo::ShowNeeds(const Row& row) {
    Text_NeedMyongHo->SetText(LevelOfPlaceText(row.iDungeon_LimitLevel));
}
// The order of the tests matters. Charged time opens the dungeon even outside its hours; without
// it, an all-day dungeon needs basic time. With hours from 20 to 22, at 15 and no charged time
// left, a dungeon that sells time still counts as open, and one that doesn't is closed.
bool Control_BossDungeonInfo::IsOpenFor(const Row& row) const {
    const GameMain& game = Game();
    if (SellsTime(row) && game.dic_SD_ChargeRemainT_Sec.Get(row.iDungeon_Index) != 0) return true;
    if (row.OpenHours().AreAllDay()) return game.dic_SD_BasicRemainT_Sec.Get(row.iDungeon_Index) != 0;
    return SellsTime(row) || IsOpenNow(row); // where an item gives time, only the server keeps to the hours
}

// --- Dungeons of castles

void Control_CastleDungeonInfo::Open(int iDungeonID, int iType, int iDifficulty, int iCastleIndex) {
    if (!TextDataHolder::GetTextData_SpecialDungeonInfo().m_dic_SpecialDungeon_LastFloor.Contains(iDungeonID))
        return Close();
    // ClickRewardList reads this, so it must change with each opening.
    _iCastleIndex = iCastleIndex;
    ShowFloors(iDungeonID, iType, iDifficulty);
}
std::string Control_CastleDungeonInfo::FloorTitle(const Row& row) const {
    return row.strDungeon_MapName;
}
void Control_CastleDungeonInfo::ShowNeeds(const Row& row) {
    // Both headings are replaced here, while the base class writes just the one for the need.
    Text_NeedMyongHoTitle->SetText(Words("UI.Dungeon.NecessityGrade"));
    Text_NowMyongHoTitle->SetText(Words("UI.Dungeon.PresentGrade"));
    Text_NeedMyongHo->SetText(LevelOfPlaceText(row.iDungeon_LimitLevel));
}
void Control_CastleDungeonInfo::ClickRewardList() {
    // For other castles a click does nothing. The call goes past Control_DungeonInfo, so the
    // numbers told in words get the ordinary list here.
    if (_iCastleIndex == HomeCastle || _iCastleIndex == CastleOfServers) DungeonDetail::ClickRewardList();
}
