// Tables of quests and of the people who give them.
#include "tables/OwnCharacterTest.h"
#include "tables/RowOf.h"

#include "game/player/PlayData.h"
#include "game/records/QuestRecords.h"
#include "handlers/NetworkProcess.h"
#include "protocol/enums/QuestActions.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_NPCFunctionInfo.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/UIManager.h"

#include <deque>

// Checks who may take a quest, how quests join into chains, when their goals are reached, and what
// the tables say of the people who give them: prices, goods, talk, and whom one may fight. Quests
// are put straight into the shared quest table by Quest() and AddGoal(), while the tables of NPCs
// are read from text made by RowOf. Much of the answer depends on the state of the game and of the
// own character, so the tests set that before they ask.
class QuestTablesTest : public OwnCharacterTest {
protected:
    void SetUp() override {
        OwnCharacterTest::SetUp();
        UIManager::instance = SceneObject::Create("Windows")->AddComponent<UIManager>();
    }
    static TextData_QuestInfo& Quests() { return TextDataHolder::GetTextData_QuestInfo(); }
    // Adds a quest to the shared table and returns it, so that a test can fill in more fields
    // afterwards. The table is given the address of the row, hence later changes through the
    // reference are seen by it.
    _TextData_QuestInfo_New& Quest(int index, QuestType_New type) {
        _TextData_QuestInfo_New& row = rows.emplace_back();
        row.iQuest_Index = index;
        row.iQuest_Type = ToInt(type);
        Quests().m_dicTextData_QuestInfo_New.Add(index, &row);
        return row;
    }
    // Goals are judged by their place: the first one added is compared with the first count given
    // to IsClear_New, and so on.
    static void AddGoal(_TextData_QuestInfo_New& quest, GoalType type, int amount) {
        QuestTargetInfo goal;
        goal.iQuest_Goal_Type = ToInt(type);
        goal.iQuest_Goal_Var = amount;
        quest.List_QuestTarget.Add(goal);
    }
    // A deque, as emplace_back leaves the addresses of its earlier elements valid. A vector could
    // move them and leave the table with dangling pointers.
    std::deque<_TextData_QuestInfo_New> rows;
};

TEST_F(QuestTablesTest, WhoMayTakeAQuest) {
    enum : int { Past = 5, Running = 6, Unknown = 77, SideDone = 1001, SpecialOne = 2001, OfClan = 3001 };
    Quest(Past, QuestType_New::Main);
    Quest(Running, QuestType_New::Main);
    Quest(SideDone, QuestType_New::Sub);
    Quest(SpecialOne, QuestType_New::Special);
    Quest(OfClan, QuestType_New::Munpa);
    // Main quests count as done when they come before the running one: 5 is done as 6 is running,
    // though nothing records it. A side quest has to be in the list of completed ones.
    Game().mainQuest->iQuestIndex = Running;
    Game().listCompleteSubQIDX.Add(SideDone);
    own->level = 10;
    own->grade_2914K = static_cast<PCGrade_2914K>(2);
    using enum QuestOfferConditionType;
    // Level and grade are met when they are equal to the limit, so level 10 passes 10 but not 11.
    // A quest that isn't in the table and a condition of an unknown type, here 9, are refused.
    const struct {
        QuestOfferConditionType Type;
        int Value;
        bool IsMet;
    } cases[] = {
        {None, 0, true},
        {PrecedingQuest, Past, true},
        {PrecedingQuest, Running, false},
        {PrecedingQuest, SideDone, true},
        {PrecedingQuest, SpecialOne, false},
        {PrecedingQuest, OfClan, false},
        {PrecedingQuest, Unknown, false},
        {LimitLevel, 10, true},
        {LimitLevel, 11, false},
        {PCGrade, 2, true},
        {PCGrade, 3, false},
        {ContainItem, 500, false},
        {static_cast<QuestOfferConditionType>(9), 0, false},
    };
    for (const auto& each : cases)
        EXPECT_EQ(Quests()._CheckQuestCondition_New(ToInt(each.Type), each.Value), each.IsMet)
            << ToInt(each.Type) << ' ' << each.Value;
}

TEST_F(QuestTablesTest, QuestsThatGoOnFormChains) {
    constexpr int None = _TextData_QuestInfo_New::NoChain;
    // What goes on at the table's beginning forms no chain, nor what goes on at its end.
    const struct {
        int Index;
        bool GoesOn;
        int Chain; // the index of its first quest
    } cases[] = {
        {1, true, None},  {2, false, None}, {3, true, 3},  {4, true, 3},    {5, false, 3},
        {6, false, None}, {7, true, 7},     {8, false, 7}, {9, true, None},
    };
    // iQuest_Link says whether the quest goes on in the next one. It has to be set for the whole
    // table before LinkQuestSet walks through it.
    for (const auto& one : cases) Quest(one.Index, QuestType_New::Sub).iQuest_Link = one.GoesOn;
    Quests().LinkQuestSet();
    for (const auto& one : cases) EXPECT_EQ(Quests().Find(one.Index)->iQuest_Link_StartIndex, one.Chain) << one.Index;
    const Dictionary<int, LinkedQuest_Data>& chains = Quests().m_dicTextData_LinkedQuestInfo;
    // The chains are 3-4-5 and 7-8, each kept under its first quest. The last quest of a chain
    // doesn't go on itself, but still belongs to it.
    ASSERT_EQ(chains.Count(), 2);
    EXPECT_EQ(chains.Find(3)->Int32_EndQuestIndex, 5);
    EXPECT_EQ(chains.Find(3)->List_QuestIndex, (List<int>{3, 4, 5}));
}

TEST_F(QuestTablesTest, WhenItsGoalsAreReached) {
    enum : int { Hunt = 1, Exile, Choice, Unknown }; // quests
    auto& hunt = Quest(Hunt, QuestType_New::Main);
    AddGoal(hunt, GoalType::Move, 0); // for this goal it's enough to be there
    // The amount of 9 must not matter here: the first case is clear although this goal stands at
    // 0.
    AddGoal(hunt, GoalType::Nothing, 9);
    AddGoal(hunt, GoalType::Kill, 3);
    // The more often a player was sentenced, the more he has to pick up.
    constexpr int Sentences = 2, Stones = 10 + 2 * Sentences;
    // The amount of 1 in the row isn't what is asked for. With two sentences it takes 10 + 2 * 2 =
    // 14, so 14 is clear and 13 is not.
    AddGoal(Quest(Exile, QuestType_New::Main), GoalType::Exile, 1);
    Game()._PlayData->exConvictCnt = Sentences;
    auto& choice = Quest(Choice, QuestType_New::Main);
    choice.iQuest_Tutorial = QuestTutorial::SelectsClass; // another choice would do as well
    // The five kills are never reached in the cases below. Such a quest is clear as soon as its
    // third count is 1.
    AddGoal(choice, GoalType::Kill, 5);
    const struct {
        int Quest;
        std::array<int, 3> Reached; // how far each goal has come
        bool IsClear;
    } cases[] = {
        {Hunt, {1, 0, 3}, true},       {Hunt, {0, 0, 3}, false},           {Hunt, {1, 0, 2}, false},
        {Exile, {Stones, 0, 0}, true}, {Exile, {Stones - 1, 0, 0}, false}, {Choice, {0, 0, 1}, true},
        {Choice, {0, 0, 0}, false},    {Unknown, {9, 9, 9}, false},
    };
    for (const auto& [quest, reached, isClear] : cases) {
        const auto& [first, second, third] = reached;
        EXPECT_EQ(Quests().IsClear_New(quest, first, second, third, 0, 0), isClear)
            << quest << ": " << first << ' ' << second << ' ' << third;
    }
}

TEST_F(QuestTablesTest, ServicesOfNpcsGetDearerWithEachUse) {
    constexpr int Healer = 70, Stranger = 71, Services = 2, Cheap = 100, Dear = 250, None = 0;
    // Column 0 stays 0 in both rows, and both are still found: the steps are told apart by their
    // range of uses, not by an index.
    const auto step = [](int fromUse, int toUse, int price) {
        enum Column { Npc = 1, Group, FromUse, ToUse, Price = 8, Count };
        return RowOf(Count, {{Npc, Healer}, {Group, Services}, {FromUse, fromUse}, {ToUse, toUse}, {Price, price}});
    };
    TextData_NPCFunctionInfo services;
    services.ReadTextData(step(1, 3, Cheap) + step(4, 999, Dear));
    // The price is that of the next use. After 2 uses the third is still cheap, after 3 the fourth
    // is dear, and after 999 no step covers the thousandth, so there is no row.
    const std::pair<uint32_t, int> cases[] = {{0, Cheap}, {2, Cheap}, {3, Dear}, {998, Dear}, {999, None}};
    for (const auto& [uses, price] : cases) {
        // Uses are counted by group of services, not by NPC, so the key is Services and not
        // Healer.
        Game().functionCnts[Services] = uses;
        const auto* next = services.GetNPCIndexByBuyCount(Healer);
        EXPECT_EQ(next ? next->iNPC_Price : None, price) << uses;
    }
    EXPECT_EQ(services.GetNPCIndexByBuyCount(Stranger), nullptr);
}

TEST_F(QuestTablesTest, GoodsOfNpcsAreTaxedWhereTheyCostCoins) {
    enum { ForCoins = 1, ForDiamonds };
    enum Column { Index, Npc, Item = 4, Currency = 7, Price = 9, LimitUnit, LimitKind, Limit, Bound, Count };
    TextData_NPCShopInfo shop;
    shop.ReadTextData(RowOf(Count, {{Index, ForCoins}, {Npc, 70}, {Item, 500}, {Price, 1000}}) +
                      RowOf(Count, {{Index, ForDiamonds},
                                    {Npc, 70},
                                    {Item, 500},
                                    {Currency, 1},
                                    {Price, 1000},
                                    {LimitKind, 2}, // a limit without a unit, as by a mistake in the table
                                    {Bound, 1}}));
    const auto& goods = shop.m_dicTextData_NPCShopInfo_New;
    // The tax is in percent and is applied when the price is asked for, not when the table is
    // read: 1000 coins become 1100. The price in diamonds stays as it is.
    Game().itax_NpcShop = 10;
    EXPECT_EQ(goods[ForCoins]->GetNpcShop_PriceWithTax(), 1100);
    EXPECT_EQ(goods[ForDiamonds]->GetNpcShop_PriceWithTax(), 1000);
    EXPECT_TRUE(goods[ForDiamonds]->bNPCShop_ItemBoundType);
    // The suspicious limit is logged with the index of its row, but the row is kept, as the checks
    // above show.
    EXPECT_TRUE(HasLogged("문서 에러 가능성 : TextData_NPCShopInfo _ 인덱스 : 2"));
}

TEST_F(QuestTablesTest, WhatNpcsSayDuringQuests) {
    enum Column { Index, Icon = 5, Function = 23, QuestTalk = 27, Count = 107 }; // the places of the table's columns
    TextData_NPCInfo npcs;
    npcs.ReadTextData(RowOf(Count, {{Index, 5},
                                    {Icon, "Icon_Shop"},
                                    {Function, ToInt(enum_NpcFuntion::Potion)},
                                    {QuestTalk, "1201/5"},
                                    {QuestTalk + 1, "1201/7/8"},
                                    {QuestTalk + 2, "0/5/6"},   // 0 means no quest
                                    {QuestTalk + 3, "1202"}}) + // the line is missing
                      RowOf(Count, {{Index, 6},
                                    {Icon, "Icon_Shop"},
                                    {Function, ToInt(enum_NpcFuntion::Talk)}})); // a function that has no button
    EXPECT_EQ(npcs.Find(5)->Dic_OnQuest_TalkIndexList.Keys(), List<int>{1201});
    EXPECT_EQ(npcs.Find(5)->Dic_OnQuest_TalkIndexList[1201], (List<int>{5, 7, 8}));
    EXPECT_EQ(npcs.Find(5)->strNPC_Icon, "Icon_Shop");
    // The icon written in the row is replaced by "0" when the function has no button.
    EXPECT_EQ(npcs.Find(6)->strNPC_Icon, "0");
}

TEST(NpcTable, TellsWhomToFight) {
    using enum NpcType;
    using Row = _TextData_NPCInfo_New;
    using Kinds = std::set<NpcType>;
    // The kinds that four of the questions have in common. The set is taken by value, so each
    // question gets its own.
    const auto monstersAnd = [](Kinds kinds) {
        kinds.insert({Monster, Elite, FieldBoss, SharedMonster, SharedBoss, DungeonMonster, Boss14, Boss15, Boss16});
        return kinds;
    };
    // Such kinds must be given an answer too: both are hit by skills and found by search, but not
    // by blows or hunting. Last also ends the loop below.
    constexpr NpcType Unlisted{11}, Last{18}; // kinds that have no name in the code
    const struct {
        const char* Name;
        bool (Row::*Ask)() const;
        Kinds Fitting;
    } questions[] = {
        {"blows", &Row::IsFightAbleTarget, monstersAnd({TrainingDummy, SiegeTower, QuestMonster})},
        {"skills", &Row::IsHitBySkills,
         monstersAnd({TrainingDummy, GuardOfJeongpa, GuardOfSapa, SiegeTower, Unlisted, Last})},
        {"hunting", &Row::IsHunted, monstersAnd({TrainingDummy, GuardOfJeongpa, GuardOfSapa})},
        {"search", &Row::IsFoundBySearch,
         monstersAnd({GuardOfJeongpa, GuardOfSapa, SiegeTower, QuestMonster, Unlisted, Last})},
        {"everybody", &Row::IsShared, {FieldBoss, SharedMonster, SharedBoss, TrainingDummy}},
        {"bosses", &Row::IsBossType, {FieldBoss, SharedBoss, Boss14, Boss15, Boss16}},
    };
    // Every kind from 0 to 18 is asked, not just the fitting ones, so a kind that wrongly says yes
    // is noticed as well.
    for (const auto& question : questions)
        for (int kind = 0; kind <= ToInt(Last); ++kind) {
            Row row;
            row.iNPC_Type = kind;
            EXPECT_EQ((row.*question.Ask)(), question.Fitting.contains(row.Type())) << question.Name << ' ' << kind;
        }
}
