// Tables of requests, warps and stations, and the check that nothing in any table leads nowhere.
#include "GameTest.h"
#include "engine/Assets.h"
#include "engine/Files.h"
#include "game/records/Quests.h"
#include "map/SkillManage.h"
#include "tables/DataHolder.h"
#include "tables/TableReader.h"
#include "tables/TextData_Define.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TableCheck.h"
#include "tables/quests/TextData_QuestInfo.h"
#include "tables/quests/TextData_Request.h"
#include "tables/quests/TextData_StationInfo.h"
#include "tables/world/TextData_WarpInfo.h"
#include "world/PC.h"
#include "world/field/AssetInfos.h"
#include "world/field/FieldObjectManage.h"
#include "world/field/GOPoolManager.h"

#include <filesystem>

namespace {
class RequestTablesTest : public GameTest {
protected:
    static TextData_Request& Requests() { return TextDataHolder::GetTextData_Request(); }
};
// A row of the table of requests.
struct Written {
    std::string Index;
    int Region = 1, Rank = 1;
    _TextData_Request::Grade Grade = _TextData_Request::Common;
    const char* Items = "1/2/3/4/5/6/7"; // one for each class

    std::string Text() const {
        return fmt::format("{}\t{}\t{}\t{}\t1\t2001\t10\t0\t\t\t\t\t\t3\t20\t60\t120\t{}\t2\n", Index, Region, Rank,
                           static_cast<int>(Grade), Items);
    }
};
} // namespace

TEST_F(RequestTablesTest, RequestsByRegion) {
    using enum _TextData_Request::Grade;
    std::string table = "; index\tone/two\n\n";
    for (const Written& row : {Written{.Index = "5", .Rank = 30},
                               {.Index = "5"},
                               {.Index = "6;"}, // a comment
                               {.Index = "7", .Rank = 10, .Grade = OfScroll},
                               {.Index = "8", .Rank = 20, .Grade = Better},
                               {.Index = "9", .Items = "1/2/3/4/5/6"},
                               {.Index = "10", .Region = 2, .Grade = OfScroll, .Items = "1/2/3/4/5/6/7/8"}})
        table += row.Text();
    EXPECT_TRUE(Requests().ReadTextData(table));
    EXPECT_EQ(Requests().m_dic_RequestTabName[1], "two");
    EXPECT_EQ(Requests().m_dicTextData_Request.Keys(), (List<int>{5, 7, 8, 10}));
    EXPECT_EQ(Requests().m_dicTextData_LocalListRequest_Index[1], (List<int>{5, 7, 8}));
    EXPECT_EQ(Requests().m_dicTextData_LocalMinMyunghoIndex_WithOut_Scroll[1], 20);
    EXPECT_FALSE(Requests().m_dicTextData_LocalMinMyunghoIndex_WithOut_Scroll.Contains(2));
    EXPECT_EQ(Requests().Find(10)->_Dic_Job_RewardItem[JOB_TYPE::GUNNER], 7);
    EXPECT_TRUE(HasLogged("LineNumber : 3")); // its index is there already
    EXPECT_TRUE(HasLogged("LineNumber : 7")); // the gunner's item is missing

    EXPECT_TRUE(Requests().ReadTextData("; index\tone"));
    EXPECT_TRUE(Requests().m_dicTextData_Request.Empty());
    EXPECT_EQ(Requests().m_dic_RequestTabName.Count(), 1);
}

TEST_F(RequestTablesTest, StatesAndTheirOrder) {
    using enum enum_RequestState;
    const struct {
        bool Clear, Running, Paid;
        enum_RequestState State;
    } cases[] = {{true, false, false, NeedReward}, {true, true, false, NeedReward}, {false, true, false, Process},
                 {false, true, true, Process},     {true, true, true, End},         {false, false, true, Ready},
                 {false, false, false, Ready}};
    for (const auto& each : cases)
        EXPECT_EQ(TextData_Request::GetQuestState(each.Clear, each.Running, each.Paid), each.State);
    auto score = TextData_Request::Get_SortScore;
    EXPECT_GT(score(1, true, false, false), score(5, false, true, false));
    EXPECT_GT(score(5, false, true, false), score(900, false, false, false));
    EXPECT_GT(score(900, false, false, false), score(5, false, false, false));
    EXPECT_GT(score(5, false, false, false), score(900, true, true, true));
}

TEST_F(RequestTablesTest, WhatIsToBeDone) {
    for (const char* table : {"Harvolen_NPCInfo", "Harvolen_ItemInfo"})
        TableResource::Read(table, *Files::Read(std::string("content/tables/") + table + ".txt"));
    using enum _TextData_Request::Type;
    constexpr int Hare = 2001, Boar = 2002, Tusk = 3002, Unknown = 9, None = 0;
    const struct {
        int Type, Npc, Item;
        const char *Written, *Goal;
    } cases[] = {{Defeats, Hare, None, "0", "산토끼 처치"},
                 {DefeatsOfScroll, Hare, None, "", "산토끼 처치"},
                 {Drops, Boar, Tusk, "0", "멧돼지 처치 후 멧돼지 엄니 획득"},
                 {Drops, Boar, Unknown, "0", ""},
                 {Defeats, Unknown, None, "0", ""},
                 {Unknown, Hare, None, "0", ""},
                 {Drops, None, Tusk, "0", "몬스터 처치"},
                 {Defeats, Hare, None, "장부를 찾는다", "장부를 찾는다"}};
    for (const auto& each : cases) {
        _TextData_Request request;
        request._i32Type = each.Type;
        request._i32Targetindex = each.Npc;
        request._i32DropItem = each.Item;
        request._StrGoal = each.Written;
        EXPECT_EQ(request.GetGoal(), each.Goal);
    }
}

TEST_F(RequestTablesTest, PricesOfRefreshes) {
    TextData_Define& define = TextDataHolder::GetTextData_Define();
    define.ReadTextData("Request_RefleshCostValue\t0_0/30_1\n");
    int price = 0;
    EXPECT_EQ(TextData_Request::GetRefleshCostType(1, price), enum_CostType::Silver);
    EXPECT_EQ(price, 30);
    EXPECT_EQ(TextData_Request::GetRefleshCostType(2, price), enum_CostType::Coin);
    EXPECT_EQ(price, -1);
}

TEST_F(RequestTablesTest, PlacesToGoTo) {
    TextData_WarpInfo& warps = TextDataHolder::GetTextData_WarpInfo();
    EXPECT_TRUE(warps.ReadTextData("1\t1\t1\t-\tA\t1\t30\t1\t101\t1\t12/5\t7\t\t3\n"
                                   "2\t2\t0\t-\tB\tcoins\tword\t40\t1\t101\t1\t12\t7\t9\t1\n"
                                   "2\t2\t1\t-\tC\t0\t40\t1\t101\t1\t12\t7\t9\t2\n" // is there already
                                   "3\t2\t1\t-\tD\t9\t40\t1\t201\t1\t0\t0\t9\t0\n"));
    auto names = [](const auto& rows) {
        std::string all;
        for (const auto* row : rows) all += row->strWarp_Icon;
        return all;
    };
    using enum enum_WarpType;
    EXPECT_EQ(names(warps.GetTextDatas(101, {Monster, Npc, Local})), "BA");
    EXPECT_EQ(names(warps.VillageWarpList), "BA");
    EXPECT_EQ(names(warps.All_List_Can_WarpRandom), "A") << "the others are hidden or have no arrival";
    Game().MyMapIndex = 201;
    EXPECT_EQ(warps.Find(2)->GetCost(), 40);
    EXPECT_EQ(warps.Find(3)->GetCost(), 0) << "the player is there";
    EXPECT_EQ(warps.Find(3)->GetCostType(), enum_CostType::Coin);
    EXPECT_TRUE(HasLogged("iWarp_CostType:9"));
    const std::pair<int, const char*> colors[] = {{29, "#FF0000"}, {30, "#FF8000"}, {70, "#FF8000"}, {71, "#FFFFFF"}};
    for (const auto& [level, color] : colors)
        EXPECT_EQ(TextData_WarpInfo::GetLevelOverColor(50, level), fmt::format("<color={}>Lv.50</color>", color));
    EXPECT_EQ(TextData_WarpInfo::GetLevelOverColor(0, 5), "");
    warps = {};
}

TEST_F(RequestTablesTest, StationsByLevel) {
    TextData_StationInfo& stations = TextDataHolder::GetTextData_StationInfo();
    auto row = [](int index, int level, const char* costs) {
        return fmt::format("{}\t3\tname\t{}\t10\t5\t0\t{}\t1\t2\t3\t0\t7\t8/9\t4\t5\t6\tIcon\n", index, level, costs);
    };
    EXPECT_FALSE(stations.ReadTextData(row(1, 1, "1/2/3") + row(2, 2, "1/2/3/4/5/6/7") + row(1, 3, "4") +
                                       row(-1, 4, "1") + row(4, 4, "1")));
    EXPECT_EQ(stations.m_dicTextData_StationInfo[3].Keys(), (List<int>{1, 3}));
    EXPECT_EQ(stations.m_dicTextData_StationInfo[3][1]->iGrowthCost_Value[3], 0);
    EXPECT_EQ(stations.m_dicTextData_StationInfo_Each[1]->iLevel, 1);
}

namespace {
// All tables that the project ships, and a look for every skill.
class TableCheckTest : public GameTest {
protected:
    void SetUp() override {
        GameTest::SetUp();
        for (const auto& file : std::filesystem::directory_iterator("content/tables"))
            if (file.path().extension() == ".txt")
                TableResource::Read(file.path().stem().string(), *Files::Read(file.path().string()));
        PackWriter looks;
        looks.Add("*", SkillInfo::PackType, "{}");
        DataHolder::Instance().AssetBundle_SkillInfo = ContentPack::OpenBytes(looks.Bytes());
        GameMain& game = Game();
        game.SkillManage_ = game.Object().AddComponent<SkillManage>();
        game.EffectPoolManager = SceneObject::Create("Effects")->AddComponent<GOPoolManager>();
        game._FieldObjectManage = std::make_shared<FieldObjectManage>();
        game._FieldObjectManage->myPC = SceneObject::Create("Own")->AddComponent<PC>();
    }
    void TearDown() override {
        DataHolder::Instance().AssetBundle_SkillInfo = nullptr;
        GameTest::TearDown();
    }
};
} // namespace

TEST_F(TableCheckTest, NothingLeadsNowhere) {
    for (const std::string& finding : TableCheck::Run()) ADD_FAILURE() << finding;
}

TEST_F(TableCheckTest, TellsWhatIsMissing) {
    constexpr int Quest = 2, Request = 102; // hunts hares; collects tusks
    auto& quest = *TextDataHolder::GetTextData_QuestInfo().m_dicTextData_QuestInfo_New[Quest];
    quest.dicQuest_RewardItem[JOB_TYPE::SWORDMAN][0].ItemIndex = 77;
    quest.List_QuestTarget[0].iQuest_Goal_Target = {2001, 3001, 88};
    auto& request = *TextDataHolder::GetTextData_Request().m_dicTextData_Request[Request];
    request._i32DropItem = 99;
    request._i32_WarpInfoIndex = 0;
    const List<std::string> findings = TableCheck::Run();
    ASSERT_EQ(findings.Count(), 5);
    for (const char* found : {"퀘스트 인덱스 :  2 / 없는 아이템 인덱스 : 77", "주세요 2 / 해당 npc 인덱스 : 3001",
                              "퀘스트 인덱스 :  2 / 없는 npc 인덱스 : 88", "인덱스 : 102 / 아이템 인덱스 : 99",
                              "인덱스 : 102 / 워프인덱스 : 0"})
        EXPECT_TRUE(std::any_of(findings.begin(), findings.end(), [&](const std::string& finding) {
            return finding.ends_with(found);
        })) << found;
}
