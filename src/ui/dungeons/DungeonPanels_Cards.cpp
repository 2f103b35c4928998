// The content of the cards, for each kind of dungeon.
#include "ui/dungeons/DungeonPanels.h"

#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/state/OwnState.h"
#include "game/state/RaidRules.h"
#include "game/state/RaidSteps.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "protocol/EntryLevel.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/TextData_BossRaidInfo.h"
#include "tables/dungeons/TextData_SpecialDungeonInfo.h"
#include "tables/dungeons/WaveTables.h"
#include "ui/dungeons/DungeonCard.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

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
    lines.Add(ReplaceAll(Words("SYSTEM.BASE.LEVEL_LIMIT"), "#", std::to_string(row.iDungeon_LimitLevel)));
    if (const int cost = CostNow(row); cost != 0)
        lines.Add(GameMain::GetTranslationFile(
            "UI.DUNGEON.ENTRY_COST", List<std::string>{"<MONEY>", "<COST>"},
            List<std::string>{UIManager::instance->GetName_Goods(row.iDungeon_CostType), PriceLook::SumText(cost)}));
    return Join(lines, "\n");
}
// AnyRow: the row of a dungeon or of a boss raid, here and in the next functions.
template <typename AnyRow>
bool IsOpenToday(const AnyRow& row) {
    return row.listDungeon_dow.Contains(DungeonClock::Now().Day);
}
template <typename AnyRow>
void LockOnOtherDays(DungeonCard& card, const AnyRow& row) {
    if (!IsOpenToday(row)) card.Lock(Words("UI.DUNGEON.DOW_LOCK_MESAGE"));
}
template <typename AnyRow>
void ShowDays(DungeonCard& card, const AnyRow& row) {
    if (!IsEveryDay(row.listDungeon_dow)) card.ShowDays(row.DungeonUseDow());
}
template <typename AnyRow>
bool IsAboveOwnLevel(const AnyRow& row) {
    const Ref<PC> me = OwnCharacter();
    return me && !IsGrownForPlace(row.iDungeon_LimitLevel, me->level);
}
template <typename AnyRow>
void LockByLevel(DungeonCard& card, const AnyRow& row, const char* why) {
    if (IsAboveOwnLevel(row)) card.Lock(Words(why) + std::to_string(row.iDungeon_LimitLevel));
}
// The days say nothing to a player whose level is too low.
void LockByLevelAndHideDays(DungeonCard& card, const Row& row, const char* why) {
    LockByLevel(card, row, why);
    if (IsAboveOwnLevel(row)) card.ShowDays("");
}

// --- Times

void ShowBasicTime(DungeonCard& card, const Row& row, bool saysLeft) {
    ShowPart(card.Line_BasicTime, true);
    ShowTimeLeft(card.Text_BasicTime, Game().dic_SD_BasicRemainT_Sec, row.iDungeon_Index, saysLeft);
}
void ShowCharge(DungeonCard& card, const Row& row) {
    ShowPart(card.Line_ChargeTime, true);
    ShowPart(card.Button_ChargeTime, true);
    ShowTimeLeft(card.Text_ChargeTime, Game().dic_SD_ChargeRemainT_Sec, row.iDungeon_Index);
    card.Charge = {.iChargeItemID = row.iDungeon_Charging_Item};
}
void ShowEntries(DungeonCard& card, int left, int ofAll) {
    card.ShowLine(card.Line_UseTime, card.Text_UseTime0, Words("UI.Dungeon.RemainCount"));
    WriteText(card.Text_UseTime, EntriesLeftText(left, ofAll));
}

void ShowUseTime(DungeonCard& card, const Row& row, const std::string& caption) {
    card.ShowLine(card.Line_UseTime, card.Text_UseTime0, caption);
    WriteText(card.Text_UseTime, HoursOf(row, true));
    if (IsAllDay(row) || IsOpenNow(row)) return;
    if (card.Text_UseTime) TextColours::PaintNeed(card.Text_UseTime, false);
    SetLit(card.Button_Enter, false); // the button is dark, but still opens the details
}

// --- Cards that most kinds of dungeons share, with rules for each kind. The others are filled in their Fill below

// The keys of a card's captions: of the opening hours, of the time that is left, and of the time that an item adds.
// With the last one, its line is shown even if no item does.
struct TextsOfTimes {
    const char *UseTime, *BasicTime, *ChargeTime = nullptr;
};
struct CardRules {
    // Each kind has keys of its own, and others for dungeons where an item gives more time (SellsTime), so that
    // translations can differ where the usual texts are the same.
    TextsOfTimes Texts, TextsIfSold;
    const char* Level; // the key of the reason for players whose level is too low
    // Outside of the opening hours the card is locked, and they stand in place of the time that is left. Otherwise they
    // have a line of their own, and only the button is dark.
    bool HoursLock = false;
    bool TellsAllDay = false;      // that line is there even if the dungeon is always open
    bool HidesTimesIfSold = false; // then only the level locks the card
    bool SaysLeft = true;          // "1시간 남음", not only "1시간"
};

void ShowTimes(DungeonCard& card, const Row& row, const CardRules& rules) {
    const bool isSold = SellsTime(row), tellsHours = !IsAllDay(row) || rules.TellsAllDay;
    const TextsOfTimes& texts = isSold ? rules.TextsIfSold : rules.Texts;
    if (tellsHours && rules.HoursLock) {
        card.ShowLine(card.Line_BasicTime, card.Text_BasicTime0, Words(texts.UseTime));
        WriteText(card.Text_BasicTime, HoursOf(row, true));
    } else {
        if (tellsHours) ShowUseTime(card, row, Words(texts.UseTime));
        WriteText(card.Text_BasicTime0, Words(texts.BasicTime));
        ShowBasicTime(card, row, rules.SaysLeft);
    }
    if (texts.ChargeTime) {
        card.ShowLine(card.Line_ChargeTime, card.Text_ChargeTime0, Words(texts.ChargeTime));
        WriteText(card.Text_ChargeTime, "");
    }
    if (isSold) ShowCharge(card, row);
}
void FillByRules(DungeonCard& card, const Row& row, const CardRules& rules) {
    if (NeverOpens(row)) return card.Object().SetActive(false);
    const bool isSold = SellsTime(row), showsTimes = !isSold || !rules.HidesTimesIfSold;
    if (showsTimes) ShowTimes(card, row, rules);
    // The reasons for a lock, of which the last one is told.
    if (rules.HoursLock && !IsAllDay(row) && !IsOpenNow(row)) card.Lock(HoursOf(row, true));
    if (showsTimes) LockOnOtherDays(card, row);
    // A closed dungeon whose time is sold doesn't name its days.
    if (showsTimes && (IsOpenToday(row) || !isSold)) ShowDays(card, row);
    LockByLevelAndHideDays(card, row, rules.Level);
}

constexpr CardRules EventRules{
    .Texts = {.UseTime = "Control_Dungeon_Event.SetListItem.154.47",
              .BasicTime = "Control_Dungeon_Event.SetListItem.180.49",
              .ChargeTime = "Control_Dungeon_Event.SetListItem.196.46"},
    .TextsIfSold = {.UseTime = "Control_Dungeon_Event.SetListItem.210.47",
                    .BasicTime = "Control_Dungeon_Event.SetListItem.236.49",
                    .ChargeTime = "Control_Dungeon_Event.SetListItem.262.50"},
    .Level = "Control_Dungeon_Event.SetListItem.314.39",
};
constexpr CardRules BossRules{
    .Texts = {.UseTime = "Control_Dungeon_Boss.SetListItem.142.47",
              .BasicTime = "Control_Dungeon_Boss.SetListItem.168.49",
              .ChargeTime = "Control_Dungeon_Boss.SetListItem.184.46"},
    .TextsIfSold = {.UseTime = "Control_Dungeon_Boss.SetListItem.198.47",
                    .BasicTime = "Control_Dungeon_Boss.SetListItem.224.49",
                    .ChargeTime = "Control_Dungeon_Boss.SetListItem.250.50"},
    .Level = "Control_Dungeon_Boss.SetListItem.302.39",
};
constexpr CardRules CooperateRules{
    .Texts = {.UseTime = "Control_Dungeon_Cooperate.SetListItem.86.47",
              .BasicTime = "Control_Dungeon_Cooperate.SetListItem.109.45"},
    .Level = "Control_Dungeon_Cooperate.SetListItem.213.39",
    .HidesTimesIfSold = true,
    .SaysLeft = false,
};
constexpr CardRules LawlessRules{
    .Texts = {.UseTime = "Control_Dungeon_Lawnessless.SetListItem.82.47",
              .BasicTime = "Control_Dungeon_Lawnessless.SetListItem.100.45"},
    .Level = "Control_Dungeon_Lawnessless.SetListItem.204.39",
    .TellsAllDay = true,
    .HidesTimesIfSold = true,
    .SaysLeft = false,
};

void ShowEventEnd(DungeonCard& card, uint32_t end) {
    if (end == 0) return;
    card.ShowLine(card._EventDate, card._EventDateText,
                  Words("UI.DUNGEON.EVENT_PERIOD") + (IsFarOff(end, Game().GetTImestampNowRealTime())
                                                          ? Words("UI.PERIOD.ALWAYS")
                                                          : DateTimeText(end) + Words("SYSTEM.TIME.UNTIL")));
}

// --- Boss raids

// The reward of today's raid is doubled. Tomorrow's raid is marked, too, for players who have no time today.
void ShowDayOfRaid(DungeonCard& card, int raid) {
    const RaidRules& days = OwnState<RaidRules>();
    const bool isToday = days.Today == raid;
    if (!isToday && days.Tomorrow != raid) return;
    card.ShowLine(card.Line_ChargeTime, card.Text_ChargeTime0,
                  Words(isToday ? "UI.DUNGEON.RAID_TODAY" : "UI.DUNGEON.RAID_TOMORROW"));
    WriteText(card.Text_ChargeTime, "");
}
void ShowWonSteps(DungeonCard& card, int raid, int ofAll) {
    const RaidSteps& steps = OwnState<RaidSteps>();
    if (steps.Next(raid) == 0) return; // the server hasn't sent the floors
    card.ShowLine(card.Line_BasicTime, card.Text_BasicTime0, Words("UI.DUNGEON.RAID_WON"));
    WriteText(card.Text_BasicTime, fmt::format("{} / {}", steps.Won(raid), ofAll));
}
// The highest floor that the player can enter; empty if the server hasn't sent it. Without RaidSteps, it may have come
// with an announcement, which names one raid only.
std::optional<int> HighestFloor(int raid, int type) {
    if (const int next = OwnState<RaidSteps>().Next(raid); next != 0) return next;
    const auto* announced = Game().dic_bossRaidEnterableFloor.Find(raid);
    const int* floor = announced ? announced->Find(type) : nullptr;
    return floor ? std::optional(*floor) : std::nullopt;
}
// The highest floor of that difficulty, but not above upTo; 0 if there is none.
int HighestWith(const Dictionary<int, Raid*>& floors, int difficulty, int upTo) {
    for (int floor = upTo; floor > 0; --floor)
        if (const Raid* each = floors.Get(floor); each && each->iDungeon_Difficulty == difficulty) return floor;
    return 0;
}
// Shows the highest floor that the player can enter. With a difficulty, only its floors count.
void ShowHighestFloor(DungeonCard& card, const Dictionary<int, Raid*>& floors, std::optional<int> difficulty,
                      bool isLocked) {
    const std::optional<int> told = HighestFloor(card.SDID, floors[FirstFloor]->iType);
    const int highest = told && difficulty ? HighestWith(floors, *difficulty, *told) : told.value_or(0);
    card.ShowLine(card.Line_UseTime, card.Text_UseTime0, Words("UI.DUNGEON.RAID_HIGHEST"));
    const bool isKnown = highest != 0 && !isLocked;
    WriteText(card.Text_UseTime, isKnown ? FloorText(highest, "Control_Dungeon_BossRaid.SetListItem.83.101") : "-");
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
    constexpr TextsOfTimes Times{.UseTime = "UI.SPECIAL_DUNGEON.PLAY_TIME",
                                 .BasicTime = "UI.SPECIAL_DUNGEON.BASE_TIME"};
    const bool isCastle =
        floor.iDungeon_Type == ToInt(DungeonUITab::Castle) || floor.iDungeon_Type == ToInt(DungeonUITab::WorldCastle);
    FillByRules(card, floor,
                {.Texts = Times,
                 .TextsIfSold = Times,
                 .Level = isCastle ? BossRules.Level : "Control_Dungeon_Special.SetListItem.324.39",
                 .HoursLock = true});
}
void Control_Dungeon_Event::Fill(DungeonCard& card, const Floor& floor) const {
    ShowEventEnd(card, floor.uEventEndTimestamp);
    FillByRules(card, floor, EventRules);
}
void Control_Dungeon_Boss::Fill(DungeonCard& card, const Floor& floor) const {
    FillByRules(card, floor, BossRules);
}
void Control_Dungeon_Cooperate::Fill(DungeonCard& card, const Floor& floor) const {
    FillByRules(card, floor, CooperateRules);
}
void Control_Dungeon_Lawnessless::Fill(DungeonCard& card, const Floor& floor) const {
    FillByRules(card, floor, LawlessRules);
}
// Where time is sold, the entries aren't shown.
void Control_Dungeon_DPSDungeon::Fill(DungeonCard& card, const Floor& row) const {
    const auto* damage = TextDataHolder::GetTextData_DPSDungeonInfo().m_dicTextData_DPSDungeonInfo.Get(card.SDID);
    if (!SellsTime(row)) ShowEntries(card, Game().DPSDungeonEnterCnt, damage ? damage->iEntrance_Count : 0);
    LockOnOtherDays(card, row);
    ShowDays(card, row);
    LockByLevelAndHideDays(card, row, "Control_Dungeon_DPSDungeon.SetListItem.80.39");
}
// Open for all levels. The item that gives time elsewhere gives entries here.
void Control_Dungeon_WaveDungeon::Fill(DungeonCard& card, const Floor& row) const {
    ShowEntries(card, Game().rankingDungeonRemainEnterance, WaveEntriesOfADay());
    if (SellsTime(row)) {
        const uint32_t more = Game().dic_SD_ChargeEnterance_Count.Get(card.SDID);
        card.ShowLine(card.Line_ChargeTime, card.Text_ChargeTime0, Words("UI.DUNGEON.MORE_ENTRIES"));
        WriteText(card.Text_ChargeTime, std::to_string(more) + Words("Control_WaveDungeonInfo.ClickFloor.312.126"));
        ShowPart(card.Button_ChargeTime, true);
        card.Charge = {.iChargeItemID = row.iDungeon_Charging_Item, .GivesEntry = true};
    }
    LockOnOtherDays(card, row);
    ShowDays(card, row);
}

void Control_Dungeon_BossRaid::SetListItem(DungeonCard& card, int dungeon) {
    const auto* floors = TextDataHolder::GetTextData_BossRaidInfo().m_dicTextData_BossRaidDungeonInfo.Find(dungeon);
    const Raid* raid = floors ? floors->Get(FirstFloor) : nullptr;
    if (!raid) return card.Object().SetActive(false);
    Begin(card, dungeon, raid->strBoss_Name, raid->strBoss_Image, raid->iDungeon_DropListID);
    card.ShowDifficulty(Difficulty(dungeon), HasDifficulties(dungeon));
    LockByLevel(card, *raid, "Control_Dungeon_BossRaid.SetListItem.231.39");
    LockOnOtherDays(card, *raid);
    ShowDays(card, *raid);
    ShowDayOfRaid(card, dungeon);
    ShowWonSteps(card, dungeon, floors->Count());
    ShowHighestFloor(card, *floors, HasDifficulties(dungeon) ? std::optional(Difficulty(dungeon)) : std::nullopt,
                     IsAboveOwnLevel(*raid));
}
