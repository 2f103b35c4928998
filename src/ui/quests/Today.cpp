#include "ui/quests/Today.h"

#include "engine/TextTools.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/records/Quests.h"
#include "game/rules/PlaceEntry.h"
#include "game/state/OwnState.h"
#include "game/state/RaidRules.h"
#include "game/state/RaidSteps.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/KnownNumbers.h"
#include "protocol/LevelPay.h"
#include "protocol/WeaponMarks.h"
#include "protocol/WeekGuests.h"
#include "protocol/enums/Dungeons.h"
#include "protocol/enums/Quests.h"
#include "tables/TextDataHolder.h"
#include "tables/dungeons/TextData_BossRaidInfo.h"
#include "tables/dungeons/TowerTables.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_GuideMissionInfo.h"
#include "tables/quests/TextData_Mission.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/dungeons/DungeonEntry.h"
#include "ui/dungeons/LeavingFor.h"
#include "ui/framework/MainTabs.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/quests/ChapterBreaks.h"
#include "ui/quests/GearGoals.h"
#include "ui/quests/QuestTapCon.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(ListItem_Today, Component, FIELDS(Text_When, Text_Name, Text_Left), ACTIONS(ClickToday))

namespace {
// The tracker shows beginners a goal for several days from FirstDreamLevel on, and from FirstGrownLevel on (LevelPay.h)
// also an item to enhance. From FirstGround on a player has the whole list, with what he can buy and make.
constexpr int FirstDreamLevel = 7;

void AddIfAny(List<TodaysGoal>& goals, const std::optional<TodaysGoal>& goal) {
    if (goal) goals.Add(*goal);
}

// The next step of the raid that gives more today, otherwise of the highest raid for the player's level. Null when he
// can't win any today.
const _TextData_BossRaidInfo* RaidToTry() {
    if (EntriesInto(DungeonUITab::BossRaid).Left <= 0) return nullptr;
    const RaidSteps& steps = OwnState<RaidSteps>();
    const int today = OwnState<RaidRules>().Today;
    const _TextData_BossRaidInfo* best = nullptr;
    const auto isBetter = [&best, today](const _TextData_BossRaidInfo& step) {
        if (!best || step.iindex == today) return true;
        return best->iindex != today && step.iDungeon_LimitLevel >= best->iDungeon_LimitLevel;
    };
    for (const auto& [raid, floors] : TextDataHolder::GetTextData_BossRaidInfo().m_dicTextData_BossRaidDungeonInfo) {
        const _TextData_BossRaidInfo* next = floors.Get(steps.Next(raid));
        const bool isOpen = next && IsGrownForPlace(next->iDungeon_LimitLevel) && OpensToday(next->listDungeon_dow);
        if (isOpen && isBetter(*next)) best = next;
    }
    return best;
}
void AddRaid(List<TodaysGoal>& goals, const _TextData_BossRaidInfo& raid) {
    const bool givesMore = raid.iindex == OwnState<RaidRules>().Today;
    const auto open = [&raid] {
        const auto show = [&raid] { UIManager::instance->Confirm_BossRaidInfo(raid.iindex, raid.iDungeon_Difficulty); };
        if (!LeavingFor::Asks(show)) show();
    };
    // so that a long line breaks before the name, not inside of it
    const std::string boss = ReplaceAll(raid.strBoss_Name, " ", "\u00a0");
    goals.Add({TodaysGoal::Today,
               fmt::format("{} {}: {}", Words("UI.TODAY.RAID"), FloorText(raid.iDungeon_Floor), boss),
               GameMain::GetTranslationFile(givesMore ? "UI.TODAY.RAID_TWICE" : "UI.TODAY.TIMES", "<COUNT>",
                                            TimesLeftText(EntriesInto(DungeonUITab::BossRaid).Left)),
               open});
}
void OpenDungeons(enum_DungeonMainTab tab) {
    UIManager::instance->UIOpen(enum_UICon::UICon_Dungeon, [tab](enum_UICon kind) {
        ChooseMainTab(*UIManager::instance->Find<UICon>(kind), ToInt(tab));
    });
}
// The next floor of the tower, if the player can try it and has tries left.
void AddFloor(List<TodaysGoal>& goals) {
    const int left = EntriesInto(DungeonUITab::Training).Left;
    const auto* next = TextDataHolder::GetTextData_InfinityTower().dic_InfinityTower.Get(Game().icur_Floor);
    if (!next || !IsGrownForPlace(next->i32RecommnedMyungHo) || Game().bclear_MaxFloor || left == 0) return;
    goals.Add({TodaysGoal::Today, fmt::format("{}: {}", Words("UICon_InfinityTower"), FloorText(next->i32Floor)),
               GameMain::GetTranslationFile("UI.TODAY.TIMES", "<COUNT>", TimesLeftText(left)),
               [] { OpenDungeons(enum_DungeonMainTab::Training); }});
}
void AddRaidOrFloor(List<TodaysGoal>& goals) {
    if (const auto* raid = RaidToTry())
        AddRaid(goals, *raid);
    else
        AddFloor(goals);
}
struct MissionCounts {
    int Done = 0, All = 0, Ready = 0; // Ready: missions whose reward waits

    bool IsAnyLeft() const { return Done < All || Ready > 0; }
};
MissionCounts CountMissions(enum_Achievement_Type span) {
    MissionCounts counts;
    for (const auto& [index, progress] : Game().dicQuest_Achieve) {
        const auto* mission = TextDataHolder::GetTextData_Mission().Find(index);
        if (!mission || mission->_e_Type != span) continue;
        ++counts.All;
        counts.Done += progress->bReward || progress->IsClear;
        counts.Ready += progress->IsClaimable();
    }
    return counts;
}
std::optional<TodaysGoal> Missions(enum_Achievement_Type span) {
    const MissionCounts counts = CountMissions(span);
    if (!counts.IsAnyLeft()) return {};
    const std::string ready = GameMain::GetTranslationFile("UI.TODAY.REWARDS", "<COUNT>", std::to_string(counts.Ready));
    const std::string left = counts.Ready > 0 ? TextColours::RichTextColor(TextColours::Bright, ready)
                                              : GoalCountText(counts.Done, counts.All, OutOf::Wide);
    const auto open = [span] {
        UIManager::instance->UIOpen(enum_UICon::UICon_Mission, [span](enum_UICon kind) {
            ChooseMainTab(*UIManager::instance->Find<UICon>(kind), ToInt(span));
        });
    };
    const auto when = span == enum_Achievement_Type::Week ? TodaysGoal::ThisWeek : TodaysGoal::Today;
    return TodaysGoal{when, Words("UI.TODAY.MISSIONS"), left, open};
}

bool DoMissionsPay() {
    return CountMissions(enum_Achievement_Type::Day).Ready + CountMissions(enum_Achievement_Type::Week).Ready > 0;
}
// The missions of the day. Once they are done, or when only missions of the week have a reward that waits, those of the
// week.
void AddMissionsDue(List<TodaysGoal>& goals) {
    using enum enum_Achievement_Type;
    const MissionCounts day = CountMissions(Day);
    const bool onlyWeekPays = day.Ready == 0 && CountMissions(Week).Ready > 0;
    AddIfAny(goals, Missions(day.IsAnyLeft() && !onlyWeekPays ? Day : Week));
}

void ShowItem(int index) {
    UIManager::instance->UIOpen_DetailItem(index, false, 0, enum_UICon_Item_DetailOpenType::BaseInfo);
}
std::string CoinsText(int64_t coins) {
    return MoneyText(Words("UI.Mail.Goods.Bronze"), MoneyText(coins, enum_CostType::Coin));
}
// For beginners, in place of what the smiths sell.
void AddStep(List<TodaysGoal>& goals) {
    const StepToTry next = NextStepToTry();
    const auto* stone = TextDataHolder::GetTextData_ItemInfo().Find(KnownItem::EnhancingStone);
    if (!next.Item || !stone) return;
    goals.Add({TodaysGoal::Today,
               GameMain::GetTranslationFile("UI.TODAY.STEP", {"<ITEM>", "<STEP>"},
                                            {next.Item->NameInText(), StepInText(next.Step)}),
               GameMain::GetTranslationFile("UI.TODAY.STEP_COSTS", {"<STONE>", "<COINS>"},
                                            {stone->NameInText(), CoinsText(next.Price)}),
               [unique = next.Unique] { UIManager::instance->UIOpen_Upgrade(unique); }});
}

// The count of marks at which the player gets the next smaller reward, before he has enough for the weapon. Empty when
// he has no marks yet or there is no such reward left.
std::string NextOfMarks(int held) {
    const int* next = std::ranges::upper_bound(MarksOnTheWay, held);
    return held == 0 || next == std::end(MarksOnTheWay)
               ? ""
               : BetweenFacts + GameMain::GetTranslationFile("UI.TODAY.MARKS_NEXT", "<COUNT>", std::to_string(*next));
}

std::optional<TodaysGoal> WeaponToAimFor(int level) {
    const WeaponToMake weapon = NextWeaponToMake(level);
    if (!weapon.Item) return {};
    const int marks = Game().CountToSpend(weapon.Mark);
    const std::string ofLevel = level < weapon.Level ? OpensAtText(weapon.Level) + " " : "";
    return TodaysGoal{TodaysGoal::ThisWeek,
                      GameMain::GetTranslationFile("UI.TODAY.MAKE", "<ITEM>", weapon.Item->NameInText()),
                      CountText(ofLevel + Words("UI.TODAY.MARKS"), marks, weapon.MarksNeeded),
                      [index = weapon.Item->iItem_Index] { ShowItem(index); }, NextOfMarks(marks)};
}
// The reward for all points of the guide.
std::optional<TodaysGoal> EndOfGuide() {
    const auto* steps = TextDataHolder::GetTextData_GuideMissionInfo().RowsOf(TextData_GuideMissionInfo::ForPoints);
    if (!steps || steps->Empty()) return {};
    const auto& last = *steps->Last();
    const auto* item = TextDataHolder::GetTextData_ItemInfo().Find(last.iGuideMissionRewardIndex1);
    const int points = Game().iGuideQuestTotalStepValue, needed = last.iGuideMissionQuestValue;
    if (!item || !last.Rewards()[0].IsItem() || points >= needed) return {};
    return TodaysGoal{TodaysGoal::ThisWeek, GameMain::GetTranslationFile("UI.TODAY.GET", "<ITEM>", item->NameInText()),
                      GameMain::GetTranslationFile("UI.TODAY.GUIDE", "<POINTS>", CountText(points, needed)),
                      [] { UIManager::instance->UIOpen(enum_UICon::UICon_GuideQuest); }};
}
// The goal for several days: a weapon to make, or the end of the guide for beginners, whose first weapon is far away.
std::optional<TodaysGoal> Dream(int level) {
    return level < FirstGround ? EndOfGuide() : WeaponToAimFor(level);
}

// The next item to buy. Unless that is a weapon, also the one to make.
void AddGear(List<TodaysGoal>& goals, int level) {
    const GearToBuy gear = NextGearToBuy(level);
    if (gear.Item)
        goals.Add({TodaysGoal::Today, GameMain::GetTranslationFile("UI.TODAY.BUY", "<ITEM>", gear.Item->NameInText()),
                   GameMain::GetTranslationFile("UI.TODAY.PRICE", "<COINS>", CoinsText(gear.Price)),
                   [index = gear.Item->iItem_Index] { ShowItem(index); }});
    if (!gear.IsWeapon()) AddIfAny(goals, Dream(level));
}

// The lanterns that the guests of the week drop (WeekGuests.h).
void AddLanterns(List<TodaysGoal>& goals, int level) {
    const auto* lantern = TextDataHolder::GetTextData_ItemInfo().Find(WeekGuests::Lantern);
    if (!lantern || level < WeekGuests::FirstLevel) return;
    goals.Add({TodaysGoal::ThisWeek, lantern->GetName(false), CountText(LanternsHeld(), WeekGuests::Lanterns),
               [] { ShowItem(WeekGuests::Lantern); }});
}

// True when the player has to gain levels before the story goes on.
bool DoesStoryWait() {
    const auto& next = Game().mainQuest;
    const auto* story = next ? TextDataHolder::GetTextData_QuestInfo().Find(next->iQuestIndex) : nullptr;
    return story && !next->bProgress && LevelLackedFor(*story) != 0;
}

// What there is to do each day, from FirstGrownLevel on.
void AddDaily(List<TodaysGoal>& goals, int level) {
    const bool paysNow = DoMissionsPay(); // then missions stand above the rest, since the last row may be out of view
    if (paysNow) AddMissionsDue(goals);
    AddRaidOrFloor(goals);
    if (level >= FirstGround) AddGear(goals, level);
    AddLanterns(goals, level);
    if (!paysNow) AddMissionsDue(goals);
}
} // namespace

List<TodaysGoal> TodaysGoals() {
    const Ref<PC> own = OwnCharacter();
    if (!own) return {};
    const int level = own->level;
    List<TodaysGoal> goals;
    if (level < FirstGround) {
        if (level >= FirstDreamLevel) AddIfAny(goals, Dream(level));
        if (level < FirstGrownLevel) return goals;
        AddStep(goals);
        if (!DoesStoryWait()) return goals; // the story tells what to do next
    }
    AddDaily(goals, level);
    return goals;
}
int LanternsHeld() {
    return Game().CountToSpend(WeekGuests::Lantern);
}
std::string TodaysGoal::WhenText() const {
    return Words(When == ThisWeek ? "UI.TODAY.WEEK" : "UI.TODAY.TODAY");
}
std::string ThisWeeksGoal() {
    const Ref<PC> own = OwnCharacter();
    if (!own) return {};
    if (const auto dream = Dream(own->level))
        return dream->WhenText() + BetweenFacts +
               GameMain::GetTranslationFile("UI.TODAY.UNTIL", {"<GOAL>", "<LEFT>"}, {dream->Name, dream->Left}) +
               dream->OnTheWay;
    const auto missions = Missions(enum_Achievement_Type::Week); // when there is nothing else to aim for
    return missions ? missions->WhenText() + BetweenFacts + missions->Name + " " + missions->Left : "";
}

std::string NextGear() {
    const Ref<PC> own = OwnCharacter();
    const GearToBuy gear = own ? NextGearToBuy(own->level) : GearToBuy();
    if (!gear.Item) return {};
    const int64_t lacking = gear.Price - Game().money;
    return GameMain::GetTranslationFile(lacking > 0 ? "UI.TODAY.GEAR" : "UI.TODAY.GEAR_NOW", {"<ITEM>", "<COINS>"},
                                        {gear.Item->NameInText(), CoinsText(std::max<int64_t>(lacking, 0))});
}
std::string WeeksPay() {
    int64_t diamonds = 0, coins = 0;
    for (const auto& [index, progress] : Game().dicQuest_Achieve) {
        const auto* mission = TextDataHolder::GetTextData_Mission().Find(index);
        if (!mission || mission->_e_Type != enum_Achievement_Type::Week || progress->bReward) continue;
        const auto pay = mission->Money();
        coins += pay.Get(enum_CostType::Coin);
        diamonds += int64_t{pay.Get(enum_CostType::Gold)} + pay.Get(enum_CostType::Silver);
    }
    if (diamonds + coins == 0) return {};
    const MissionCounts counts = CountMissions(enum_Achievement_Type::Week);
    return GameMain::GetTranslationFile(
        "UI.TODAY.WEEK_PAYS", {"<DONE>", "<DIAMONDS>", "<COINS>"},
        {CountText(counts.Done, counts.All), MoneyText(diamonds, enum_CostType::TotalDia), CoinsText(coins)});
}

// --- Rows

void ListItem_Today::Show(const TodaysGoal& goal) {
    Text_When->SetText(goal.WhenText());
    Text_Name->SetText(goal.Name);
    Text_Left->SetText(goal.Left);
    open = goal.Open;
}
void ListItem_Today::ClickToday() {
    if (open && !MainScreen()->questTapCon->HasSlippedUnderMouse(Object())) open();
}
