// The table of requests: what a region offers, what is to be done, and what another offer costs.
#include "GameTest.h"
#include "engine/Files.h"
#include "tables/TableReader.h"
#include "tables/TextData_Define.h"
#include "tables/quests/TextData_Request.h"

namespace {
using Request = _TextData_Request;

class RequestTablesTest : public GameTest {
protected:
    static TextData_Request& Requests() { return TextDataHolder::GetTextData_Request(); }

    struct Offer {
        const char* Index;
        int Region, Rank;
        Request::Grade Grade;
        const char* ItemOfEachClass = "1/2/3/4/5/6/7";
    };
    static std::string Row(const Offer& offer) {
        const std::string goal = fmt::format("{}\t2001\t10\t0", ToInt(Request::Defeats)); // ten hares
        constexpr const char *texts = "\t\t\t\t", *way = "3\t20", *pay = "60\t120", *itemCount = "2";
        return fmt::format("{}\t{}\t{}\t{}\t{}\t{}\t{}\t{}\t{}\t{}\n", offer.Index, offer.Region, offer.Rank,
                           ToInt(offer.Grade), goal, texts, way, pay, offer.ItemOfEachClass, itemCount);
    }
};
} // namespace

TEST_F(RequestTablesTest, RequestsByRegion) {
    std::string table = "; index\tone/two\n\n";
    for (const Offer& offer : {Offer{"5", 1, 30, Request::Common},
                               {"5", 1, 1, Request::Common},  // is there already
                               {"6;", 1, 1, Request::Common}, // a comment
                               {"7", 1, 10, Request::OfScroll},
                               {"8", 1, 20, Request::Better},
                               {"9", 1, 1, Request::Common, "1/2/3/4/5/6"}, // nothing for gunners
                               {"10", 2, 3, Request::OfScroll, "1/2/3/4/5/6/7/8"}})
        table += Row(offer);
    EXPECT_TRUE(Requests().ReadTextData(table));
    EXPECT_EQ(Requests().m_dic_RequestTabName[1], "two");
    EXPECT_EQ(Requests().m_dicTextData_Request.Keys(), (List<int>{5, 7, 8, 10}));
    EXPECT_EQ(Requests().m_dicTextData_LocalListRequest_Index[1], (List<int>{5, 7, 8}));
    EXPECT_EQ(Requests().m_dicTextData_LocalMinMyunghoIndex_WithOut_Scroll[1], 20);
    EXPECT_FALSE(Requests().m_dicTextData_LocalMinMyunghoIndex_WithOut_Scroll.Contains(2));
    EXPECT_EQ(Requests().Find(10)->_Dic_Job_RewardItem[JOB_TYPE::GUNNER], 7);
    for (const int line : {3, 7}) EXPECT_TRUE(HasLogged(fmt::format("LineNumber : {}", line))) << line;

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
    constexpr int Nobody = 0, Hare = 2001, Boar = 2002, Unknown = 9;
    constexpr int NoItem = 0, Tusk = 3002;
    constexpr int OtherType = 4;
    const struct {
        int Type, Npc, Item;
        const char *Written, *Goal;
    } cases[] = {{Request::Defeats, Hare, NoItem, "0", "산토끼 처치"},
                 {Request::DefeatsOfScroll, Hare, NoItem, "", "산토끼 처치"},
                 {Request::Drops, Boar, Tusk, "0", "멧돼지 처치 후 멧돼지 엄니 획득"},
                 {Request::Drops, Boar, Unknown, "0", ""},
                 {Request::Defeats, Unknown, NoItem, "0", ""},
                 {OtherType, Hare, NoItem, "0", ""},
                 {Request::Drops, Nobody, Tusk, "0", "몬스터 처치"},
                 {Request::Defeats, Nobody, NoItem, "장부를 찾는다", "장부를 찾는다"}};
    for (const auto& each : cases) {
        Request request;
        request._i32Type = each.Type;
        request._i32Targetindex = each.Npc;
        request._i32DropItem = each.Item;
        request._StrGoal = each.Written;
        EXPECT_EQ(request.GetGoal(), each.Goal);
    }
}

TEST_F(RequestTablesTest, PricesOfRefreshes) {
    TextDataHolder::GetTextData_Define().ReadTextData("Request_RefleshCostValue\t0_0/30_1\n");
    int price = 0;
    EXPECT_EQ(TextData_Request::GetRefleshCostType(1, price), enum_CostType::Silver);
    EXPECT_EQ(price, 30);
    EXPECT_EQ(TextData_Request::GetRefleshCostType(2, price), enum_CostType::Coin);
    EXPECT_EQ(price, -1);
}
