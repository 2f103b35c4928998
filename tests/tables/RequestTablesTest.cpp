#include "GameTest.h"
#include "engine/Files.h"
#include "game/records/Quests.h"
#include "tables/TableReader.h"
#include "tables/TextData_Define.h"
#include "tables/quests/TextData_Request.h"
#include "tables/quests/TextData_StationInfo.h"

namespace {
class RequestTablesTest : public GameTest {
protected:
    static TextData_Request& Requests() { return TextDataHolder::GetTextData_Request(); }
    static std::string Row(const std::string& index, int region, int rank, int grade,
                           const char* items = "1/2/3/4/5/6/7") {
        return fmt::format("{}\t{}\t{}\t{}\t1\t2001\t10\t0\t\t\t\t\t\t3\t20\t60\t120\t{}\t2\n", index, region, rank,
                           grade, items);
    }
};
} // namespace

TEST_F(RequestTablesTest, RequestsByRegion) {
    EXPECT_TRUE(Requests().ReadTextData("; index\tone/two\n\n" + Row("5", 1, 30, 1) + Row("5", 1, 1, 1) +
                                        Row("6;", 1, 1, 1) + Row("7", 1, 10, 0) + Row("8", 1, 20, 2) +
                                        Row("9", 1, 1, 1, "1/2/3/4/5/6") + Row("10", 2, 3, 0, "1/2/3/4/5/6/7/8")));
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
    const struct {
        int Type, Npc, Item;
        const char *Written, *Goal;
    } cases[] = {{1, 2001, 0, "0", "산토끼 처치"},
                 {3, 2001, 0, "", "산토끼 처치"},
                 {2, 2002, 3002, "0", "멧돼지 처치 후 멧돼지 엄니 획득"},
                 {2, 2002, 9, "0", ""},
                 {1, 9, 0, "0", ""},
                 {4, 2001, 0, "0", ""},
                 {2, 0, 3002, "0", "몬스터 처치"},
                 {1, 2001, 0, "장부를 찾는다", "장부를 찾는다"}};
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
