// Tables of quests and of the people who give them.
#include "GameTest.h"
#include "game/player/PlayData.h"
#include "game/records/Quests.h"
#include "handlers/NetworkProcess.h"
#include "protocol/enums/QuestTutorial.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_NPCFunctionInfo.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "ui/framework/UIManager.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

#include <deque>

class QuestTablesTest : public GameTest {
protected:
    void SetUp() override {
        GameTest::SetUp();
        own = SceneObject::Create("Own")->AddComponent<PC>();
        Game()._FieldObjectManage->myPC = own;
        UIManager::instance = SceneObject::Create("Windows")->AddComponent<UIManager>();
    }
    static TextData_QuestInfo& Quests() { return TextDataHolder::GetTextData_QuestInfo(); }
    _TextData_QuestInfo_New& Quest(int index, QuestType_New type) {
        _TextData_QuestInfo_New& row = rows.emplace_back();
        row.iQuest_Index = index;
        row.iQuest_Type = ToInt(type);
        Quests().m_dicTextData_QuestInfo_New.Add(index, &row);
        return row;
    }
    static void AddGoal(_TextData_QuestInfo_New& quest, GoalType type, int amount) {
        QuestTargetInfo goal;
        goal.iQuest_Goal_Type = ToInt(type);
        goal.iQuest_Goal_Var = amount;
        quest.List_QuestTarget.Add(goal);
    }
    Ref<PC> own;
    std::deque<_TextData_QuestInfo_New> rows;
};

TEST_F(QuestTablesTest, WhoMayTakeAQuest) {
    Quest(5, QuestType_New::Main);
    Quest(6, QuestType_New::Main);
    Quest(1001, QuestType_New::Sub);
    Quest(2001, QuestType_New::Special);
    Quest(3001, QuestType_New::Munpa);
    Game().mainQuest->iQuestIndex = 6;
    Game().listCompleteSubQIDX.Add(1001);
    own->level = 10;
    own->grade_2914K = static_cast<PCGrade_2914K>(2);
    using enum QuestOfferConditionType;
    const struct {
        QuestOfferConditionType Type;
        int Value;
        bool IsMet;
    } cases[] = {
        {None, 0, true},
        {PrecedingQuest, 5, true},
        {PrecedingQuest, 6, false}, // still runs
        {PrecedingQuest, 1001, true},
        {PrecedingQuest, 2001, false},
        {PrecedingQuest, 3001, false},
        {PrecedingQuest, 77, false}, // unknown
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

TEST_F(QuestTablesTest, WhenItsGoalsAreReached) {
    auto& both = Quest(1, QuestType_New::Main);
    AddGoal(both, GoalType::Move, 0); // being there counts once
    AddGoal(both, GoalType::Nothing, 9);
    AddGoal(both, GoalType::Kill, 3);
    AddGoal(Quest(2, QuestType_New::Main), GoalType::Exile, 1);
    auto& choice = Quest(3, QuestType_New::Main);
    choice.iQuest_Tutorial = QuestTutorial::SelectsClass; // any choice will do
    AddGoal(choice, GoalType::Kill, 5);
    Game()._PlayData->exConvictCnt = 2;
    const struct {
        int Quest, First, Second, Third;
        bool IsClear;
    } cases[] = {{1, 1, 0, 3, true},   {1, 0, 0, 3, false}, {1, 1, 0, 2, false}, {2, 14, 0, 0, true},
                 {2, 13, 0, 0, false}, {3, 0, 0, 1, true},  {3, 0, 0, 0, false}, {4, 9, 9, 9, false}};
    for (const auto& each : cases)
        EXPECT_EQ(Quests().IsClear_New(each.Quest, each.First, each.Second, each.Third, 0, 0), each.IsClear)
            << each.Quest << ": " << each.First << ' ' << each.Second << ' ' << each.Third;
}

TEST_F(QuestTablesTest, WhatNpcsCharge) {
    TextData_NPCFunctionInfo services;
    services.ReadTextData("3\t70\t2\t1\t3\t0\t0\t0\t100\n3\t70\t2\t4\t999\t0\t0\t1\t250\n");
    const std::pair<uint32_t, int> cases[] = {{0, 100}, {2, 100}, {3, 250}, {998, 250}, {999, 0}};
    for (const auto& [uses, price] : cases) {
        Game().functionCnts[2] = uses;
        const auto* step = services.GetNPCIndexByBuyCount(70);
        EXPECT_EQ(step ? step->iNPC_Price : 0, price) << uses;
    }
    EXPECT_EQ(services.GetNPCIndexByBuyCount(71), nullptr);

    TextData_NPCShopInfo shop;
    shop.ReadTextData("1\t70\t0\t0\t500\t\t0\t0\t0\t1000\t0\t0\t0\t0\n2\t70\t0\t0\t500\t\t0\t1\t0\t1000\t0\t2\t0\t1\n");
    Game().itax_NpcShop = 10;
    EXPECT_EQ(shop.m_dicTextData_NPCShopInfo_New[1]->GetNpcShop_PriceWithTax(), 1100);
    EXPECT_EQ(shop.m_dicTextData_NPCShopInfo_New[2]->GetNpcShop_PriceWithTax(), 1000) << "only coins are taxed";
    EXPECT_TRUE(shop.m_dicTextData_NPCShopInfo_New[2]->bNPCShop_ItemBoundType);
    EXPECT_TRUE(HasLogged("문서 에러 가능성 : TextData_NPCShopInfo _ 인덱스 : 2"));
}

TEST_F(QuestTablesTest, WhatNpcsSayDuringQuests) {
    enum Column { Index, Icon = 5, Function = 23, QuestTalk = 27, Count = 107 }; // as the table has them
    const auto written = [](enum_NpcFuntion function) { return std::to_string(ToInt(function)); };
    std::vector<std::string> cells(Count, "0");
    cells[Index] = "5";
    cells[Icon] = "Icon_Shop";
    cells[Function] = written(enum_NpcFuntion::Potion);
    cells[QuestTalk] = "1201/5";
    cells[QuestTalk + 1] = "1201/7/8";
    cells[QuestTalk + 2] = "0/5/6"; // of no quest
    cells[QuestTalk + 3] = "1202";  // no line
    auto line = [&] { return fmt::format("{}\n", fmt::join(cells, "\t")); };
    std::string text = line();
    cells[Index] = "6";
    cells[Function] = written(enum_NpcFuntion::Talk); // which has no button
    text += line();
    TextData_NPCInfo npcs;
    npcs.ReadTextData(text);
    EXPECT_EQ(npcs.Find(5)->Dic_OnQuest_TalkIndexList.Keys(), List<int>{1201});
    EXPECT_EQ(npcs.Find(5)->Dic_OnQuest_TalkIndexList[1201], (List<int>{5, 7, 8}));
    EXPECT_EQ(npcs.Find(5)->strNPC_Icon, "Icon_Shop");
    EXPECT_EQ(npcs.Find(6)->strNPC_Icon, "0");
}

TEST(NpcTable, TellsWhomToFight) {
    using enum NpcKind;
    using Row = _TextData_NPCInfo_New;
    using Kinds = std::set<NpcKind>;
    const Kinds monsters{Monster, Elite, FieldBoss, SharedMonster, SharedBoss, DungeonMonster, Boss14, Boss15, Boss16};
    constexpr NpcKind Unlisted{11}, Last{18}; // which only the table knows
    const struct {
        const char* Name;
        bool (Row::*Ask)() const;
        bool HasMonsters;
        Kinds Others;
    } questions[] = {
        {"blows", &Row::IsFightAbleTarget, true, {TrainingDummy, SiegeTower, QuestMonster}},
        {"skills", &Row::IsHitBySkills, true, {TrainingDummy, GuardOfJeongpa, GuardOfSapa, SiegeTower, Unlisted, Last}},
        {"hunting", &Row::IsHunted, true, {TrainingDummy, GuardOfJeongpa, GuardOfSapa}},
        {"search",
         &Row::IsFoundBySearch,
         true,
         {GuardOfJeongpa, GuardOfSapa, SiegeTower, QuestMonster, Unlisted, Last}},
        {"everybody", &Row::IsShared, false, {FieldBoss, SharedMonster, SharedBoss, TrainingDummy}},
        {"bosses", &Row::IsBossType, false, {FieldBoss, SharedBoss, Boss14, Boss15, Boss16}},
    };
    for (const auto& question : questions)
        for (int kind = 0; kind <= ToInt(Last); ++kind) {
            Row row;
            row.iNPC_Type = kind;
            const bool expected =
                question.Others.contains(row.Kind()) || (question.HasMonsters && monsters.contains(row.Kind()));
            EXPECT_EQ((row.*question.Ask)(), expected) << question.Name << ' ' << kind;
        }
}
