#include "ui/dungeons/Control_BossRaidInfo.h"

#include "engine/ui/HorizontalLayout.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/rules/PlaceEntry.h"
#include "game/state/OwnState.h"
#include "game/state/RaidRules.h"
#include "game/state/RaidSteps.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/TimeTexts.h"
#include "game/texts/Words.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/OpeningHours.h"
#include "tables/dungeons/RaidPower.h"
#include "tables/dungeons/TextData_BossRaidInfo.h"
#include "tables/dungeons/TextData_SpecialDungeonInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "ui/dungeons/DungeonEntry.h"
#include "ui/quests/GearGoals.h"

COMPONENT(Control_BossRaidInfo, DungeonDetail, FIELDS(), ACTIONS())

using Raid = _TextData_BossRaidInfo;

static const TextData_BossRaidInfo& AllRaids() {
    return TextDataHolder::GetTextData_BossRaidInfo();
}

void Control_BossRaidInfo::Open(int id, int iDifficulty) {
    const auto* all = AllRaids().m_dicTextData_BossRaidDungeonInfo.Find(id);
    if (!all) return Close();
    const Raid* first = AllRaids().FirstFloorOf(id);
    OpenWith(id, first ? first->strBoss_Name : "");
    List<int> floors;
    for (const auto& [number, raid] : *all)
        if (raid->iDungeon_Difficulty == iDifficulty) floors.Add(number);
    ShowTabs(floors.Count(), [&](int i, ::DungeonSubTab& tab) {
        tab.iFloor = floors[i];
        tab.Text_SubTab->SetText(FloorText(floors[i]));
        const RaidStep* step = OwnState<RaidSteps>().Find(id, floors[i]);
        ShowPart(tab.Image_Lock, step && !step->IsOpen);
        ShowPart(tab.Image_Won, step && step->OwnSeconds != 0);
    });
    const int next = OwnState<RaidSteps>().Next(id);
    const auto* tab = DungeonSubTab.Find([&](const auto& each) { return IsShown(each) && each->iFloor == next; });
    if (tab)
        (*tab)->ClickFloor();
    else
        ChooseFirstTab();
}

// Shows the best time on this floor, and the gift for the first victory.
void Control_BossRaidInfo::ShowStep(const RaidStep* step) {
    for (const Ref<Text>& label : {Text_Record, Text_Gift})
        ShowPart(label->Object().GetComponentInParent<HorizontalLayout>(), step);
    if (!step) return;
    const auto time = [](int seconds) { return DurationText(static_cast<uint32_t>(seconds)); };
    std::string record = fmt::format("{} {}", step->Holder, time(step->Record));
    if (step->OwnSeconds > step->Record)
        record += BetweenLongFacts + Words("UI.DUNGEON.RAID_OWN") + " " + time(step->OwnSeconds);
    WriteText(Text_Record, record);
    const std::string gift = TextDataHolder::GetTextData_ItemInfo().GetItemName(step->GiftItem);
    WriteText(Text_Gift,
              step->OwnSeconds != 0 ? Words("UI.DUNGEON.RAID_GIFT_TAKEN") : PiecesText(gift, step->GiftCount));
}
// The gift for the first victory may be marks of other bosses: tells what they are for.
void Control_BossRaidInfo::TellOfMarks(const RaidStep& step) {
    if (!IsMark(step.GiftItem) || step.OwnSeconds != 0) return;
    WriteText(Text_Weapon,
              GameMain::GetTranslationFile("UI.DUNGEON.RAID_MARK", "<ITEM>",
                                           TextDataHolder::GetTextData_ItemInfo().NameInText(step.GiftItem)));
    ShowPart(Text_Weapon, true);
}

// Only some raids have difficulties, and only some limit the number of entries.
void Control_BossRaidInfo::ShowTitle(const Raid& raid) {
    std::string title = NameWithStage(raid.strBoss_Name, FloorText(raid.iDungeon_Floor));
    if (raid.iDungeon_Difficulty != 0) title += BetweenFacts + DifficultyText(raid.iDungeon_Difficulty);
    if (const auto [left, ofAll] = EntriesInto(DungeonUITab::BossRaid); ofAll != 0)
        title += BetweenFacts + Words("SYSTEM.BASIC.CUR.JOIN") + TimesLeftText(left, ofAll);
    Text_DungeonTitle_Floor->SetText(title);
}
void Control_BossRaidInfo::ShowHours(const Raid& raid) {
    for (const Ref<Text>& label : {Text_BaseTime, Text_ChargeTime}) // hides the whole lines
        ShowPart(label->Object().GetComponentInParent<HorizontalLayout>(), !raid.OpenHours().AreAllDay());
    WriteText(Text_BaseTimeT, Words("UI.BOSSRAID_DUNGEON.PLAY_TIME"));
    WriteText(Text_BaseTime, OpeningHours::GetStr_LocalDungeonTime(raid.OpenHours()));
    WriteText(Text_ChargeTimeT, Words("UI.BOSSRAID_DUNGEON.SPWAN_TIME"));
    WriteText(Text_ChargeTime,
              OpeningHours::GetStr_LocalDungeonStartTime(raid.iBoss_SpwanTimeH, raid.iBoss_SpwanTimeM));
}
// Tells that this raid pays double today, and names the one that does so tomorrow. Empty for all other raids.
static std::string NoteOfDoublePay(int raid) {
    const RaidRules& known = OwnState<RaidRules>();
    if (known.Today != raid) return "";
    const Raid* next = AllRaids().FirstFloorOf(known.Tomorrow);
    const std::string today = Words("UI.DUNGEON.RAID_TODAY");
    if (!next) return today;
    return today + BetweenFacts + GameMain::GetTranslationFile("UI.TODAY.RAID_TOMORROW", "<NAME>", next->strBoss_Name);
}
static std::string RuleOn(int raid, int floor) {
    const std::string rule = OwnState<RaidRules>().On({raid, floor}), note = NoteOfDoublePay(raid);
    return rule + (rule.empty() || note.empty() ? "" : "\n") + note;
}

static std::string StepBefore(int floor) {
    return BetweenLongFacts + TextColours::WarningText(GameMain::GetTranslationFile("UI.DUNGEON.STEP_BEFORE", "<FLOOR>",
                                                                                    FloorInText(floor - 1)));
}

static int LevelOfBoss(const Raid& raid, const RaidStep* step) {
    const auto* boss = TextDataHolder::GetTextData_NPCInfo().m_dicTextData_NPCInfo_New.Get(raid.iBoss_Index);
    return LevelOfRaidBoss(step ? step->GrownTo : 0, raid.iDungeon_LimitLevel, boss ? boss->iNPC_Level : 0);
}

void Control_BossRaidInfo::ClickFloor(const Ref<::DungeonSubTab>& tab) {
    const Raid* raid = AllRaids().Find(OpenDID, tab->iFloor);
    if (!raid) return;
    MarkTab(tab);
    ClickedFloor = tab->iFloor;
    DropListID = raid->iDungeon_DropListID;
    const RaidStep* step = OwnState<RaidSteps>().Find(OpenDID, ClickedFloor);
    ShowTitle(*raid);
    ShowHours(*raid);
    const std::string rule = RuleOn(OpenDID, ClickedFloor);
    ShowPart(Text_Rule, !rule.empty());
    WriteText(Text_Rule, rule);
    const bool namesBoss = ShowDrops(raid->iDungeon_MainDropListID, raid->iDungeon_DropListID, ItemIcon_New);
    if (step && !namesBoss) TellOfMarks(*step); // both stand in Text_Weapon
    ShowStep(step);
    ShowNeeds(*raid, step);
}
// The power that fits, the level and the price, and whether the step before must be won first.
void Control_BossRaidInfo::ShowNeeds(const Raid& raid, const RaidStep* step) {
    const int power = TextDataHolder::GetTextData_SpecialDungeonInfo().RecommendedPowerAt(LevelOfBoss(raid, step));
    const Raid* first = AllRaids().FirstFloorOf(OpenDID);
    recommended = PowerOnStep(power, raid.iHPWeight, first ? first->iHPWeight : 0);
    ShowPower(recommended);
    const bool isOpen = !step || step->IsOpen;
    Text_NeedMyongHoTitle->SetText(Words("Control_BossRaidInfo.ClickFloor.136.38"));
    Text_NeedMyongHo->SetText(LevelOfPlaceText(raid.iDungeon_LimitLevel) + (isOpen ? "" : StepBefore(ClickedFloor)));
    ShowConditions({.Level = raid.iDungeon_LimitLevel,
                    .CostType = raid.iEntrance_CostType,
                    .Cost = CostNow(raid),
                    .IsOpen = isOpen});
    if (!isOpen) LightGo(Button_Go, false, Words("UI.DUNGEON.WHY.STEP"));
}
void Control_BossRaidInfo::Enter() {
    Game().networkMain->BossRaid_Enter(OpenDID, ClickedFloor);
}
