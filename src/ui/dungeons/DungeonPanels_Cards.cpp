// The content of the cards, for each kind of dungeon.
#include "ui/dungeons/DungeonPanels.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/rules/PlaceRules.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/OpeningHours.h"
#include "tables/dungeons/TextData_BossRaidInfo.h"
#include "tables/dungeons/TextData_SpecialDungeonInfo.h"
#include "ui/dungeons/DungeonCard.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"

namespace {
using Row = _TextData_SpecialDungeonInfo;
using Raid = _TextData_BossRaidInfo;

// --- Functions for all kinds

void Begin(DungeonCard& card, int dungeon, const std::string& name, const std::string& picture, int drops) {
    card.Object().SetActive(true);
    card.Clear();
    card.SDID = dungeon;
    WriteText(card.Text_Title, name);
    card.Image_UIBg->SetSprite(UIManager::instance->GetSprite(picture, AtlasType::BundleUIAtlas));
    ShowPart(card._Obj_NoDrops, drops == 0);
}
// A description of the dungeon, with its level and its price.
std::string AboutText(const Row& row) {
    List<std::string> lines;
    bool bHasData = false;
    const std::string about =
        GameMain::GetTranslationFile(fmt::format("UI.DUNGEON.ABOUT.{}", row.iDungeon_Index), bHasData);
    if (bHasData) lines.Add(about + "\n");
    lines.Add(ReplaceAll(Words("SYSTEM.BASE.LEVEL_LIMIT"), "#", LevelOfPlaceText(row.iDungeon_LimitLevel)));
    if (const int cost = CostNow(row); cost != 0)
        lines.Add(
            GameMain::GetTranslationFile("UI.DUNGEON.ENTRY_COST", List<std::string>{"<MONEY>", "<COST>"},
                                         List<std::string>{UIManager::instance->GetName_Goods(row.iDungeon_CostType),
                                                           PriceLook::CostText(cost, row.iDungeon_CostType)}));
    return Join(lines, "\n");
}
// AnyRow: the row of a dungeon or of a boss raid, here and in the next functions.
template <typename AnyRow>
void LockOnOtherDays(DungeonCard& card, const AnyRow& row) {
    if (!OpensToday(row.listDungeon_dow)) card.Lock(Words("UI.DUNGEON.DOW_LOCK_MESAGE"));
}
template <typename AnyRow>
void ShowDays(DungeonCard& card, const AnyRow& row) {
    if (!OpeningHours::IsEveryDay(row.listDungeon_dow)) card.ShowDays(row.DungeonUseDow());
}
template <typename AnyRow>
void LockByLevel(DungeonCard& card, const AnyRow& row, const char* why) {
    const int level = row.iDungeon_LimitLevel;
    if (!IsGrownForPlace(level)) card.Lock(Words(why) + LevelOfPlaceText(level));
}

// --- The lines of a card that tell its times

struct Captions { // given by their keys
    const char *UseTime, *BasicTime;
    const char* LastLine; // of the time that was bought; where none is sold, some cards say so there
    const char* TooLow;   // why the card is locked for players of a lower level
};
// Each kind of dungeon has keys of its own, and others where an item gives more time, so that translations can differ
// where the Korean texts are the same.
Captions CaptionsOf(const Row& row) {
    const DungeonUITab kind{row.iDungeon_Type};
    switch (kind) {
    case DungeonUITab::Event:
        return SellsTime(row)
                   ? Captions{"Control_Dungeon_Event.SetListItem.210.47", "Control_Dungeon_Event.SetListItem.236.49",
                              "Control_Dungeon_Event.SetListItem.262.50", "Control_Dungeon_Event.SetListItem.314.39"}
                   : Captions{"Control_Dungeon_Event.SetListItem.154.47", "Control_Dungeon_Event.SetListItem.180.49",
                              "Control_Dungeon_Event.SetListItem.196.46", "Control_Dungeon_Event.SetListItem.314.39"};
    case DungeonUITab::Boss:
        return SellsTime(row)
                   ? Captions{"Control_Dungeon_Boss.SetListItem.198.47", "Control_Dungeon_Boss.SetListItem.224.49",
                              "Control_Dungeon_Boss.SetListItem.250.50", "Control_Dungeon_Boss.SetListItem.302.39"}
                   : Captions{"Control_Dungeon_Boss.SetListItem.142.47", "Control_Dungeon_Boss.SetListItem.168.49",
                              "Control_Dungeon_Boss.SetListItem.184.46", "Control_Dungeon_Boss.SetListItem.302.39"};
    case DungeonUITab::Cooperate:
        return {"Control_Dungeon_Cooperate.SetListItem.86.47", "Control_Dungeon_Cooperate.SetListItem.109.45", "",
                "Control_Dungeon_Cooperate.SetListItem.213.39"};
    case DungeonUITab::Lawnessless:
        return {"Control_Dungeon_Lawnessless.SetListItem.82.47", "Control_Dungeon_Lawnessless.SetListItem.100.45", "",
                "Control_Dungeon_Lawnessless.SetListItem.204.39"};
    case DungeonUITab::DPS: return {"", "", "", "Control_Dungeon_DPSDungeon.SetListItem.80.39"};
    default: break;
    }
    const bool isOfCastle = kind == DungeonUITab::Castle || kind == DungeonUITab::WorldCastle;
    return {"UI.SPECIAL_DUNGEON.PLAY_TIME", "UI.SPECIAL_DUNGEON.BASE_TIME", "UI.MAIN.DUNGEON.PLUS.TIME",
            isOfCastle ? "Control_Dungeon_Boss.SetListItem.302.39" : "Control_Dungeon_Special.SetListItem.324.39"};
}

std::string HoursText(const Row& row) {
    return OpeningHours::GetStr_LocalDungeonTime(row.OpenHours(), true);
}
void ShowHours(DungeonCard& card, const Row& row) {
    card.ShowLine(card.UpperLine(), Words(CaptionsOf(row).UseTime), HoursText(row));
    if (row.OpenHours().AreAllDay() || IsOpenNow(row)) return;
    TextColours::PaintNeed(card.Text_UseTime, false);
    SetLit(card.Button_Enter, false); // the button is dark, but still opens the details
}
void ShowBasicTime(DungeonCard& card, const Row& row, bool saysLeft = true) {
    card.ShowLine(card.MiddleLine(), Words(CaptionsOf(row).BasicTime));
    ShowTimeLeft(card.Text_BasicTime, Game().dic_SD_BasicRemainT_Sec, row.iDungeon_Index, saysLeft);
}
void ShowCharge(DungeonCard& card, const Row& row) {
    card.ShowLine(card.LowerLine(), Words(CaptionsOf(row).LastLine));
    ShowPart(card.Button_ChargeTime, true);
    ShowTimeLeft(card.Text_ChargeTime, Game().dic_SD_ChargeRemainT_Sec, row.iDungeon_Index);
    card.Charge = {.iChargeItemID = row.iDungeon_Charging_Item};
}
// more: how many others the player has bought
void ShowEntries(DungeonCard& card, const Row& row, uint32_t more = 0) {
    const auto [left, ofAll] = EntriesInto(DungeonUITab{row.iDungeon_Type}, row.iDungeon_Index);
    card.ShowLine(card.UpperLine(), Words("UI.Dungeon.RemainCount"));
    ShowEntriesLeft(card.UpperLine().Value, TimesLeftText(left, ofAll), left > 0 || more > 0, card.Block);
}

// --- Cards that several kinds of dungeons share. The others are filled in their Fill below

// The days say nothing to a player whose level is too low.
void LockByLevelAndHideDays(DungeonCard& card, const Row& row) {
    LockByLevel(card, row, CaptionsOf(row).TooLow);
    if (!IsGrownForPlace(row.iDungeon_LimitLevel)) card.ShowDays("");
}
// The days and the level, after the card has been filled.
void ShowWhoMayEnter(DungeonCard& card, const Row& row) {
    LockOnOtherDays(card, row);
    // A closed dungeon whose time is sold doesn't name its days.
    if (OpensToday(row.listDungeon_dow) || !SellsTime(row)) ShowDays(card, row);
    LockByLevelAndHideDays(card, row);
}

// Outside of the opening hours the card is locked, and they stand in place of the time that is left.
void FillLockedByHours(DungeonCard& card, const Row& row) {
    if (NeverOpens(row)) return card.Object().SetActive(false);
    if (row.OpenHours().AreAllDay()) {
        ShowBasicTime(card, row);
    } else {
        card.ShowLine(card.MiddleLine(), Words(CaptionsOf(row).UseTime), HoursText(row));
        if (!IsOpenNow(row)) card.Lock(HoursText(row));
    }
    if (SellsTime(row)) ShowCharge(card, row);
    ShowWhoMayEnter(card, row);
}

// The opening hours have a line of their own. The last line also says that no time is sold.
void FillWithAllTimes(DungeonCard& card, const Row& row) {
    if (NeverOpens(row)) return card.Object().SetActive(false);
    if (!row.OpenHours().AreAllDay()) ShowHours(card, row);
    ShowBasicTime(card, row);
    if (SellsTime(row))
        ShowCharge(card, row);
    else
        card.ShowLine(card.LowerLine(), Words(CaptionsOf(row).LastLine));
    ShowWhoMayEnter(card, row);
}

// These cards have no line for the time that an item gives. Where one does, they tell no times at all, and only the
// level locks them: with the item a player can go there on any day.
void FillUnlessSold(DungeonCard& card, const Row& row, bool tellsHours) {
    if (NeverOpens(row)) return card.Object().SetActive(false);
    if (!SellsTime(row)) {
        if (tellsHours) ShowHours(card, row);
        ShowBasicTime(card, row, false);
        LockOnOtherDays(card, row);
        ShowDays(card, row);
    }
    LockByLevelAndHideDays(card, row);
}

void ShowEventEnd(DungeonCard& card, uint32_t end) {
    if (end == 0) return;
    ShowPart(card._EventDate, true);
    WriteText(card._EventDateText,
              Words("UI.DUNGEON.EVENT_PERIOD") + (IsFarOff(end, Game().GetTImestampNowRealTime())
                                                      ? Words("UI.PERIOD.ALWAYS")
                                                      : DateTimeText(end) + Words("SYSTEM.TIME.UNTIL")));
}

// --- Boss raids

// The floor that the player can enter, as the last announcement has told it. That names one raid only.
void ShowEnterableFloor(DungeonCard& card, const Raid& raid) {
    const auto* announced = Game().dic_bossRaidEnterableFloor.Find(raid.iindex);
    const int* floor = announced ? announced->Find(raid.iType) : nullptr;
    card.ShowLine(card.UpperLine(), Words("UI.DUNGEON.RAID_HIGHEST"),
                  floor ? FloorText(*floor, "Control_Dungeon_BossRaid.SetListItem.83.101") : NoneText);
}
} // namespace

void DungeonPanel::SetListItem(DungeonCard& card, int dungeon) {
    const Floor* floor = FloorToTell(dungeon);
    if (!floor) return card.Object().SetActive(false);
    Begin(card, dungeon, floor->strDungeon_MapName, floor->strDungeon_UIBg, floor->iDungeon_DropListID);
    card.ShowDifficulty(Difficulty(dungeon), HasDifficulties(dungeon));
    WriteText(card.Text_About, AboutText(*floor));
    Fill(card, *floor);
}
const DungeonPanel::Floor* DungeonPanel::FloorToTell(int dungeon) const {
    return FloorOf(ToInt(kind), dungeon, FirstFloor);
}
const DungeonPanel::Floor* Control_Dungeon_Special::FloorToTell(int dungeon) const {
    const Floor* first = DungeonPanel::FloorToTell(dungeon);
    const Floor* chosen = first ? FloorWith(ToInt(kind), dungeon, Difficulty(dungeon)) : nullptr;
    return chosen ? chosen : first;
}

void DungeonPanel::Fill(DungeonCard& card, const Floor& floor) const {
    FillLockedByHours(card, floor);
}
void Control_Dungeon_Event::Fill(DungeonCard& card, const Floor& floor) const {
    ShowEventEnd(card, floor.uEventEndTimestamp);
    FillWithAllTimes(card, floor);
}
void Control_Dungeon_Boss::Fill(DungeonCard& card, const Floor& floor) const {
    FillWithAllTimes(card, floor);
}
void Control_Dungeon_Cooperate::Fill(DungeonCard& card, const Floor& floor) const {
    FillUnlessSold(card, floor, !floor.OpenHours().AreAllDay());
}
void Control_Dungeon_Lawnessless::Fill(DungeonCard& card, const Floor& floor) const {
    FillUnlessSold(card, floor, true);
}
// Where an item gives more, the entries of the day alone would be too few, so none are shown.
void Control_Dungeon_DPSDungeon::Fill(DungeonCard& card, const Floor& row) const {
    if (!SellsTime(row)) ShowEntries(card, row);
    LockOnOtherDays(card, row);
    ShowDays(card, row);
    LockByLevelAndHideDays(card, row);
}
// Open for all levels. The item that gives time elsewhere gives entries here.
void Control_Dungeon_WaveDungeon::Fill(DungeonCard& card, const Floor& row) const {
    const uint32_t more = SellsTime(row) ? Game().dic_SD_ChargeEnterance_Count.Get(card.SDID) : 0;
    ShowEntries(card, row, more);
    if (SellsTime(row)) {
        card.ShowLine(card.LowerLine(), Words("UI.DUNGEON.MORE_ENTRIES"),
                      TimesLeftText(more) + Words("Control_WaveDungeonInfo.ClickFloor.312.126"));
        ShowPart(card.Button_ChargeTime, true);
        card.Charge = {.iChargeItemID = row.iDungeon_Charging_Item, .GivesEntry = true};
    }
    LockOnOtherDays(card, row);
    ShowDays(card, row);
}

void Control_Dungeon_BossRaid::SetListItem(DungeonCard& card, int dungeon) {
    const Raid* raid = TextDataHolder::GetTextData_BossRaidInfo().FirstFloorOf(dungeon);
    if (!raid) return card.Object().SetActive(false);
    Begin(card, dungeon, raid->strBoss_Name, raid->strBoss_Image, raid->iDungeon_DropListID);
    card.ShowDifficulty(Difficulty(dungeon), HasDifficulties(dungeon));
    LockByLevel(card, *raid, "Control_Dungeon_BossRaid.SetListItem.231.39");
    LockOnOtherDays(card, *raid);
    ShowDays(card, *raid);
    ShowEnterableFloor(card, *raid);
}
