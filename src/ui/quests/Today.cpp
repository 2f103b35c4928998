#include "ui/quests/Today.h"

#include "engine/TextTools.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/records/Quests.h"
#include "game/state/OwnState.h"
#include "game/state/RaidEntries.h"
#include "game/state/RaidRules.h"
#include "game/state/RaidSteps.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/LevelPay.h"
#include "protocol/WeaponMarks.h"
#include "protocol/WeekGuests.h"
#include "protocol/enums/Dungeons.h"
#include "protocol/enums/Items.h"
#include "protocol/enums/Quests.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_LevelPopUp.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/dungeons/TextData_BossRaidInfo.h"
#include "tables/dungeons/TextData_SpecialDungeonInfo.h"
#include "tables/dungeons/TowerTables.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_ItemMakeInfo.h"
#include "tables/items/TextData_ItemSources.h"
#include "tables/quests/TextData_GuideMissionInfo.h"
#include "tables/quests/TextData_Mission.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "tables/quests/TextData_NPCTalkInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/books/Control_BookWarp.h"
#include "ui/dungeons/DungeonEntry.h"
#include "ui/dungeons/LeavingFor.h"
#include "ui/framework/MainTabs.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/QuestingAlone.h"
#include "ui/quests/QuestTapCon.h"
#include "ui/quests/Road.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(ListItem_Today, Component, FIELDS(Text_When, Text_Name, Text_Left), ACTIONS(ClickToday))

namespace {
constexpr int FirstLevel = 20; // until then the story says what is next, unless it waits for a level

// The next step of the raid that gives more today, or else of that for his level, as long as he can still win one.
bool AddRaid(List<TodaysGoal>& goals, int level) { // false when none is left
    const RaidSteps& steps = OwnState<RaidSteps>();
    const int left = OwnState<RaidEntries>().Left, today = OwnState<RaidRules>().Today;
    const _TextData_BossRaidInfo* best = nullptr;
    const auto isBetter = [&best, today](const _TextData_BossRaidInfo& step) {
        if (!best || step.iindex == today) return true;
        return best->iindex != today && step.iDungeon_LimitLevel >= best->iDungeon_LimitLevel;
    };
    for (const auto& [raid, floors] : TextDataHolder::GetTextData_BossRaidInfo().m_dicTextData_BossRaidDungeonInfo) {
        const _TextData_BossRaidInfo* next = floors.Get(steps.Next(raid));
        const bool isOpen =
            next && next->iDungeon_LimitLevel <= level && next->listDungeon_dow.Contains(DungeonClock::Now().Day);
        if (isOpen && isBetter(*next)) best = next;
    }
    if (!best || left <= 0) return false;
    goals.Add({TodaysGoal::Today,
               fmt::format("{} {}{}: {}", Words("UI.TODAY.RAID"), best->iDungeon_Floor, Words("SYSTEM.BASIC.FLOOR"),
                           best->strBoss_Name),
               GameMain::GetTranslationFile(best->iindex == today ? "UI.TODAY.RAID_TWICE" : "UI.TODAY.TIMES", "<COUNT>",
                                            std::to_string(left)),
               [best] {
                   const auto show = [best] {
                       UIManager::instance->Confirm_BossRaidInfo(best->iindex, best->iDungeon_Difficulty);
                   };
                   if (!LeavingFor::Asks(show)) show();
               }});
    return true;
}
void OpenDungeons(enum_DungeonMainTab tab) {
    UIManager::instance->UIOpen(enum_UICon::UICon_Dungeon, [tab](enum_UICon kind) {
        ChooseMainTab(*UIManager::instance->Find<UICon>(kind), ToInt(tab));
    });
}
// The next floor of the tower, as long as he may try it.
void AddFloor(List<TodaysGoal>& goals, int level) {
    const GameMain& game = Game();
    const auto* next = TextDataHolder::GetTextData_InfinityTower().dic_InfinityTower.Get(game.icur_Floor);
    if (!next || next->i32RecommnedMyungHo > level || game.bclear_MaxFloor || game.icurrent_Count <= 0) return;
    goals.Add({TodaysGoal::Today,
               fmt::format("{}: {}{}", Words("UICon_InfinityTower"), next->i32Floor, Words("SYSTEM.BASIC.FLOOR")),
               GameMain::GetTranslationFile("UI.TODAY.TIMES", "<COUNT>", std::to_string(game.icurrent_Count)),
               [] { OpenDungeons(enum_DungeonMainTab::Training); }});
}
struct MissionCounts {
    int Done = 0, All = 0, Ready = 0; // the last have a reward that waits for him
};
MissionCounts CountMissions(enum_Achievement_Type span) {
    MissionCounts counts;
    for (const auto& [index, progress] : Game().dicQuest_Achieve) {
        const auto* mission = TextDataHolder::GetTextData_Mission().Find(index);
        if (!mission || mission->_e_Type != span) continue;
        ++counts.All;
        counts.Done += progress->bReward || progress->IsClear;
        counts.Ready += progress->IsClear && !progress->bReward;
    }
    return counts;
}
// False when there is nothing left to do.
bool AddMissions(List<TodaysGoal>& goals, enum_Achievement_Type span) {
    const MissionCounts counts = CountMissions(span);
    if (counts.Done >= counts.All && counts.Ready == 0) return false;
    constexpr const char* Bright = "#FFE45C"; // among the other golden ones
    const std::string ready = GameMain::GetTranslationFile("UI.TODAY.REWARDS", "<COUNT>", std::to_string(counts.Ready));
    const std::string left =
        counts.Ready > 0 ? TextColours::RichTextColor(Bright, ready) : fmt::format("{} / {}", counts.Done, counts.All);
    const auto open = [span] {
        UIManager::instance->UIOpen(enum_UICon::UICon_Mission, [span](enum_UICon kind) {
            ChooseMainTab(*UIManager::instance->Find<UICon>(kind), ToInt(span));
        });
    };
    const auto when = span == enum_Achievement_Type::Week ? TodaysGoal::ThisWeek : TodaysGoal::Today;
    goals.Add({when, Words("UI.TODAY.MISSIONS"), left, open, true});
    return true;
}

// How the player's class makes its weapon of that level, of the marks of a boss.
const _TextData_ItemMakeInfo_New* WeaponAt(int level) {
    for (const auto& [index, recipe] : TextDataHolder::GetTextData_ItemMakeInfo_New().m_dicTextData_ItemMakeInfo_New) {
        const auto* made = TextDataHolder::GetTextData_ItemInfo().Find(recipe->iMakeItem_SuccessIndex);
        if (recipe->iMakeItem_Type == recipe->Weapons && recipe->iLimitLevel == level && made &&
            Game().CheckJobBit_New(made->iItem_Job))
            return recipe;
    }
    return nullptr;
}
bool HasAsGood(const _TextData_ItemInfo_New& weapon) {
    for (const auto& [unique, held] : Game().inventoryItems_New) {
        const auto* item = held ? TextDataHolder::GetTextData_ItemInfo().Find(held->index) : nullptr;
        if (item && item->iItem_EquipLoc == weapon.iItem_EquipLoc && item->IsEquipment() &&
            item->iItem_UseLimitLevel >= weapon.iItem_UseLimitLevel && Game().CheckJobBit_New(item->iItem_Job))
            return true;
    }
    return false;
}
// What the smiths sell of his own ten levels and he hasn't yet: the weapon first, then the cheapest piece of armour.
struct Piece {
    const _TextData_ItemInfo_New* Item = nullptr; // null: he has all of it
    int64_t Price = 0;
    bool IsWeapon() const { return Item->iItem_EquipLoc == ToInt(ItemEquipPos_New::ITEM_POS_WEAPON); }
    bool IsBetterThan(const Piece& other) const {
        if (!other.Item) return true;
        if (IsWeapon() != other.IsWeapon()) return IsWeapon();
        return !IsWeapon() && Price < other.Price;
    }
};
Piece NextPiece(int level) {
    constexpr int Tier = 10;
    Piece next;
    for (const auto& [index, goods] : TextDataHolder::GetTextData_NPCShopInfo().m_dicTextData_NPCShopInfo_New) {
        const auto* item = TextDataHolder::GetTextData_ItemInfo().Find(goods->iNPCShop_ItemIndex);
        const bool isSold = TextData_NPCShopInfo::GetCostType(goods->iNPCShop_PriceType) == enum_CostType::Coin;
        if (!item || !isSold || !item->IsEquipment() || item->iItem_UseLimitLevel != level / Tier * Tier ||
            item->iItem_EquipLoc > ToInt(ItemEquipPos_New::ITEM_POS_WEAPON) || !Game().CheckJobBit_New(item->iItem_Job))
            continue;
        const Piece piece{item, goods->GetNpcShop_PriceWithTax()};
        if (piece.IsBetterThan(next) && !HasAsGood(*item)) next = piece;
    }
    return next;
}
std::string CoinsText(int64_t coins) {
    return fmt::format("{} {}", Words("UI.Mail.Goods.Bronze"), FormatNumber(coins, "N0"));
}
bool AddPiece(List<TodaysGoal>& goals, int level) { // false when he has all
    const Piece piece = NextPiece(level);
    if (!piece.Item) return false;
    goals.Add(
        {TodaysGoal::Today, piece.Item->GetName(false), CoinsText(piece.Price), [index = piece.Item->iItem_Index] {
             UIManager::instance->UIOpen_DetailItem(index, false, 0, enum_UICon_Item_DetailOpenType::BaseInfo);
         }});
    return true;
}

int weeksMark = 0; // the item that the last row of a weapon counts; 0 without one
// A weapon some evenings away: first its level comes nearer, then the marks that make it.
void AddWeapon(List<TodaysGoal>& goals, int level) {
    for (const int* each = std::begin(LevelsToLongFor); each != std::end(LevelsToLongFor); ++each) {
        const int goal = *each;
        const bool isOutgrown = each + 1 != std::end(LevelsToLongFor) && level >= each[1];
        const auto* recipe = WeaponAt(goal);
        const auto* weapon =
            recipe ? TextDataHolder::GetTextData_ItemInfo().Find(recipe->iMakeItem_SuccessIndex) : nullptr;
        if (!weapon || isOutgrown || HasAsGood(*weapon)) continue;
        const auto [mark, needed] = *recipe->dic_MakeItemList.First().begin();
        weeksMark = mark;
        goals.Add(
            {TodaysGoal::ThisWeek, GameMain::GetTranslationFile("UI.TODAY.MAKE", "<ITEM>", weapon->GetName(false)),
             level < goal ? GameMain::GetTranslationFile("UI.TODAY.FROM_LEVEL", "<LEVEL>", std::to_string(goal))
                          : CountText(Words("UI.TODAY.MARKS"), Game().GetItemInvenCnt(mark, false), needed),
             [index = weapon->iItem_Index] {
                 UIManager::instance->UIOpen_DetailItem(index, false, 0, enum_UICon_Item_DetailOpenType::BaseInfo);
             }});
        return;
    }
}

// What the marks bring before that; empty when only the weapon is left, or there are none yet.
std::string NextOfMarks() {
    const int held = weeksMark != 0 ? Game().GetItemInvenCnt(weeksMark, false) : 0;
    const int* next = std::ranges::upper_bound(MarksOnTheWay, held);
    return held == 0 || next == std::end(MarksOnTheWay)
               ? ""
               : " · " + GameMain::GetTranslationFile("UI.TODAY.MARKS_NEXT", "<COUNT>", std::to_string(*next));
}

int LanternsHeld() {
    return Game().GetItemInvenCnt(WeekGuests::Lantern, false);
}
// What the guests of the week leave.
void AddLanterns(List<TodaysGoal>& goals, int level) {
    const auto* lantern = TextDataHolder::GetTextData_ItemInfo().Find(WeekGuests::Lantern);
    if (!lantern || level < WeekGuests::FirstLevel) return;
    goals.Add({TodaysGoal::ThisWeek, lantern->GetName(false), CountText(LanternsHeld(), WeekGuests::Lanterns), [] {
                   UIManager::instance->UIOpen_DetailItem(WeekGuests::Lantern, false, 0,
                                                          enum_UICon_Item_DetailOpenType::BaseInfo);
               }});
}

// The first big thing, while weapons are still far: what the guide gives for all of its points.
void AddGuide(List<TodaysGoal>& goals) {
    constexpr int ForPoints = 0; // instead of a week
    const auto* weeks = TextDataHolder::GetTextData_GuideMissionInfo().GetDicTextData_GuideMissionInfoMapping();
    const auto* steps = weeks ? weeks->Find(ForPoints) : nullptr;
    if (!steps || steps->Empty()) return;
    const auto& last = *steps->Last();
    const auto* item = TextDataHolder::GetTextData_ItemInfo().Find(last.iGuideMissionRewardIndex1);
    const int points = Game().iGuideQuestTotalStepValue, needed = last.iGuideMissionQuestValue;
    if (!item || !last.Rewards()[0].IsItem() || points >= needed) return;
    goals.Add({TodaysGoal::ThisWeek, item->GetName(false),
               GameMain::GetTranslationFile("UI.TODAY.GUIDE", "<POINTS>", CountText(points, needed)),
               [] { UIManager::instance->UIOpen(enum_UICon::UICon_GuideQuest); }});
}

int LevelFor(const _TextData_QuestInfo_New& quest) { // that he hasn't reached yet; 0 none
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    for (const QuestOffer& offer : quest.List_QuestOffer)
        if (offer.iQuest_Offer_Type == ToInt(QuestOfferConditionType::LimitLevel) && own &&
            own->level < offer.iQuest_Offer_Value)
            return offer.iQuest_Offer_Value;
    return 0;
}
const _TextData_SpecialDungeonInfo* FittingGround() {
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    const auto* goal = own ? TextDataHolder::GetTextData_LevelPopUp().GoalAt(own->level) : nullptr;
    const auto* floors =
        goal ? TextDataHolder::GetTextData_SpecialDungeonInfo().m_dicTextData_AllSpecialDungeonInfo.Find(goal->iDungeon)
             : nullptr;
    return floors ? floors->Get(1) : nullptr;
}
} // namespace

List<TodaysGoal> TodaysGoals() {
    List<TodaysGoal> goals;
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    const auto* story =
        Game().mainQuest ? TextDataHolder::GetTextData_QuestInfo().Find(Game().mainQuest->iQuestIndex) : nullptr;
    const bool hasTime = story && !Game().mainQuest->bProgress && LevelFor(*story) != 0;
    if (!own || own->level < (hasTime ? FirstGrownLevel : FirstLevel)) return goals;
    using enum enum_Achievement_Type;
    const auto addMissions = [&goals] {
        const bool onlyWeekPays = CountMissions(Day).Ready == 0 && CountMissions(Week).Ready > 0;
        if (onlyWeekPays || !AddMissions(goals, Day)) AddMissions(goals, Week);
    };
    const bool paysNow = CountMissions(Day).Ready + CountMissions(Week).Ready > 0; // the last row may be out of view
    if (paysNow) addMissions();
    if (!AddRaid(goals, own->level)) AddFloor(goals, own->level);
    if (own->level >= FirstLevel && !AddPiece(goals, own->level)) AddWeapon(goals, own->level);
    AddLanterns(goals, own->level);
    if (!paysNow) addMissions();
    return goals;
}
TodaysThings CountTodaysThings() {
    return {weeksMark != 0 ? Game().GetItemInvenCnt(weeksMark, false) : 0, LanternsHeld(),
            Game().inventoryItems_New.Count()};
}
std::string TodaysGoal::WhenText() const {
    return Words(When == ThisWeek ? "UI.TODAY.WEEK" : "UI.TODAY.TODAY");
}
std::string ThisWeeksGoal() {
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    List<TodaysGoal> goals;
    std::string more;
    if (own && own->level >= FirstLevel) {
        AddWeapon(goals, own->level);
        if (!goals.Empty()) more = NextOfMarks();
    } else
        AddGuide(goals);
    if (own && goals.Empty()) AddMissions(goals, enum_Achievement_Type::Week); // nothing to long for
    return goals.Empty() ? "" : fmt::format("{} · {} {}{}", goals[0].WhenText(), goals[0].Name, goals[0].Left, more);
}

std::string GuestOfDay(int daysAhead) {
    constexpr uint32_t Day = 86'400; // seconds
    const Ref<PC> own = OwnCharacter();
    const int guest = WeekGuests::On(Game().GetTImestampNowRealTime() + static_cast<uint32_t>(daysAhead) * Day);
    const auto* row = TextDataHolder::GetTextData_NPCInfo().Find(guest);
    return own && row && own->level >= WeekGuests::FirstLevel ? row->strNPC_Name : "";
}
static std::string GuestToCome() {
    const std::string guest = GuestOfDay(1);
    return guest.empty() ? ""
                         : GameMain::GetTranslationFile("UI.TODAY.GUEST", {"<NAME>", "<COUNT>"},
                                                        {guest, CountText(LanternsHeld(), WeekGuests::Lanterns)});
}

// What is still lacking for the next piece of gear, so that he knows it before he is back.
static std::string NextGear() {
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    const Piece piece = own ? NextPiece(own->level) : Piece();
    if (!piece.Item) return {};
    const int64_t lacking = piece.Price - Game().money;
    return GameMain::GetTranslationFile(lacking > 0 ? "UI.TODAY.GEAR" : "UI.TODAY.GEAR_NOW", {"<ITEM>", "<COINS>"},
                                        {piece.Item->GetName(false), CoinsText(std::max<int64_t>(lacking, 0))});
}
// What the missions of the week still pay.
static std::string WeeksPay() {
    int64_t diamonds = 0, coins = 0;
    for (const auto& [index, progress] : Game().dicQuest_Achieve)
        if (const auto* mission = TextDataHolder::GetTextData_Mission().Find(index);
            mission && mission->_e_Type == enum_Achievement_Type::Week && !progress->bReward)
            for (const auto& [kind, amount] : mission->Money())
                (kind == enum_CostType::Coin ? coins : diamonds) += amount;
    if (diamonds + coins == 0) return {};
    const MissionCounts counts = CountMissions(enum_Achievement_Type::Week);
    return GameMain::GetTranslationFile(
        "UI.TODAY.WEEK_PAYS", {"<DONE>", "<DIAMONDS>", "<COINS>"},
        {CountText(counts.Done, counts.All), std::to_string(diamonds), CoinsText(coins)});
}

// The weapon that the step brings now and then to his class, or else what who wins it for the first time gets.
static std::string BestOf(const _TextData_BossRaidInfo& step) {
    const auto* drops =
        TextDataHolder::GetTextData_DropListInfo().m_dicTextData_DropListInfo.Find(step.iDungeon_MainDropListID);
    for (int i = 0; drops && i < drops->Count(); i++) {
        const auto* item = TextDataHolder::GetTextData_ItemInfo().Find((*drops)[i]->iItemIndex);
        if (item && item->iItem_EquipLoc == ToInt(ItemEquipPos_New::ITEM_POS_WEAPON) && item->IsEquipment() &&
            Game().CheckJobBit_New(item->iItem_Job))
            return item->GetName(false);
    }
    const RaidStep* next = OwnState<RaidSteps>().Find(step.iindex, OwnState<RaidSteps>().Next(step.iindex));
    return next ? TextDataHolder::GetTextData_ItemInfo().GetItemName(next->GiftItem) : "";
}

// Which boss, what he drops, and what is different about him at the floor that comes next.
static List<std::string> TellOfTomorrow(const _TextData_BossRaidInfo& boss) {
    const RaidRules& rules = OwnState<RaidRules>();
    List<std::string> lines{GameMain::GetTranslationFile("UI.TODAY.RAID_TOMORROW", "<NAME>", boss.strBoss_Name)}, more;
    if (const std::string best = BestOf(boss); !best.empty())
        more.Add(GameMain::GetTranslationFile("UI.TODAY.RAID_DROPS", "<ITEM>", best));
    const auto found = rules.Rules.find({rules.Tomorrow, OwnState<RaidSteps>().Next(rules.Tomorrow)});
    if (found != rules.Rules.end())
        for (const int skill : found->second)
            if (const auto* row = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(skill, -1))
                more.Add(row->Skill_Name);
    if (!more.Empty()) lines.Add(Join(more, " · "));
    return lines;
}
// That of tomorrow; who is too young for raids hears from when on there is one for him.
static List<std::string> RaidToCome() {
    const auto& raids = TextDataHolder::GetTextData_BossRaidInfo().m_dicTextData_BossRaidDungeonInfo;
    const auto* tomorrow = raids.Find(OwnState<RaidRules>().Tomorrow);
    if (const auto* boss = tomorrow ? tomorrow->Get(1) : nullptr) return TellOfTomorrow(*boss);
    const Ref<PC> own = Game()._FieldObjectManage->GetMyPC();
    const _TextData_BossRaidInfo* first = nullptr;
    for (const auto& [raid, floors] : raids)
        if (const auto* floor = floors.Get(1); floor && own && floor->iDungeon_LimitLevel > own->level &&
                                               (!first || floor->iDungeon_LimitLevel < first->iDungeon_LimitLevel))
            first = floor;
    if (!first) return {};
    return {GameMain::GetTranslationFile("UI.TODAY.RAID_LATER", {"<LEVEL>", "<NAME>"},
                                         {LevelText(first->iDungeon_LimitLevel), first->strBoss_Name})};
}

std::string WhatWaits() {
    List<std::string> lines;
    const auto* quest =
        Game().mainQuest ? TextDataHolder::GetTextData_QuestInfo().Find(Game().mainQuest->iQuestIndex) : nullptr;
    if (quest) {
        const int level = LevelFor(*quest);
        lines.Add(fmt::format("{} · {}{}", Words("UI.TODAY.STORY"), quest->strQuest_Name,
                              level != 0 ? " " + LevelText(level) : ""));
    }
    if (const Ref<PC> own = OwnCharacter()) {
        constexpr int Most = 2;
        List<std::string> road;
        for (const RoadMark& mark : RoadFrom(own->level))
            if (road.Count() < Most) road.Add(mark.Line());
        if (!road.Empty()) lines.Add(Join(road, ", "));
    }
    const bool hasMissions = !TodaysGoals().Empty();
    for (const std::string& line : {NextGear(), ThisWeeksGoal(), hasMissions ? WeeksPay() : "", GuestToCome()})
        if (!line.empty()) lines.Add(line);
    lines.AddRange(RaidToCome());
    return Join(lines, "\n");
}

// --- Between two chapters of the story

std::string FirstWordsOf(const _TextData_QuestInfo_New& quest) {
    const auto* talk = TextDataHolder::GetTextData_NPCTalkInfo().Find(quest.FirstWords());
    if (!talk) return {};
    std::string words = ReplaceAll(talk->strNPCTalk_Talk, "|", " ");
    for (const char* mark : {"#", "^"}) words = ReplaceAll(words, mark, "");
    size_t end = words.size();
    for (const std::string_view stop : {". ", "! ", "? ", "。", "！", "？"})
        if (const size_t at = words.find(stop); at != std::string::npos)
            end = std::min(end, at + (stop.back() == ' ' ? 1 : stop.size()));
    return words.substr(0, end);
}
List<std::string> WhereLevelsAreEarned(int quest) {
    const auto* next = TextDataHolder::GetTextData_QuestInfo().Find(quest);
    const int level = next ? LevelFor(*next) : 0;
    const _TextData_SpecialDungeonInfo* ground = FittingGround();
    if (level == 0 || !ground) return {};
    List<std::string> lines{GameMain::GetTranslationFile("UI.TODAY.STORY_AT", "<LEVEL>", std::to_string(level)),
                            GameMain::GetTranslationFile("UI.TODAY.LEVELS_AT", "<PLACE>", ground->strDungeon_MapName)};
    if (const List<RoadMark> road = RoadFrom(OwnCharacter()->level); !road.Empty()) lines.Insert(1, road[0].Line());
    if (const std::string words = FirstWordsOf(*next); !words.empty()) {
        lines[0] += " " + next->strQuest_Explain;
        lines.Insert(0, "\"" + words + "\"");
    }
    return lines;
}
void GoWhereLevelsAreEarned() {
    const _TextData_SpecialDungeonInfo* ground = FittingGround();
    if (!ground) return;
    if (ground->iDungeon_MapID == Game().MyMapIndex) {
        if (!IsHuntingAlone()) MainScreen()->ClickAuto(true);
    } else if (!LeavingFor::Asks(GoWhereLevelsAreEarned))
        Control_BookWarp::OpenDungeon(ground->iDungeon_Index);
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
