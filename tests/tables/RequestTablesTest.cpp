// The table of requests: what a region offers, what is to be done, and what another offer costs.
#include "GameTest.h"
#include "game/records/QuestRecords.h"
#include "tables/RowOf.h"
#include "tables/TextDataHolder.h"
#include "tables/TextData_Define.h"
#include "tables/quests/TextData_Request.h"

namespace {
// Works on the shared table, which the tests fill themselves, by text or through ReadTextData.
// Static questions such as GetQuestState need no row at all.
class RequestTablesTest : public GameTest {
protected:
    static TextData_Request& Requests() { return TextDataHolder::GetTextData_Request(); }
};
// A row of the table of requests.
struct Written {
    // A text, not a number, so that a test can write an index with a semicolon and turn the row
    // into a comment.
    std::string Index;
    int Region = 1, Rank = 1;
    _TextData_Request::Grade Grade = _TextData_Request::Common;
    const char* Items = "1/2/3/4/5/6/7"; // an item for each class

    std::string Text() const {
        // The struct keeps the names of the columns apart from the members of the same names,
        // which would otherwise be hidden in this function. The enum is unscoped, so that its
        // values turn into int for TableCell.
        struct Column {
            enum : int { Index, Region, Rank, Grade, Items = 17, Count = 19 };
        };
        return RowOf(Column::Count, {{Column::Index, Index},
                                     {Column::Region, Region},
                                     {Column::Rank, Rank},
                                     {Column::Grade, static_cast<int>(Grade)},
                                     {Column::Items, Items}});
    }
};
} // namespace

TEST_F(RequestTablesTest, RequestsAreListedByRegionWithoutBrokenRows) {
    using enum _TextData_Request::Grade;
    // The first line also names the tabs, parted by slashes and numbered from 0, so tab 1 is
    // "two".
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
    // The lowest rank in region 1 is 10, but that request is of a scroll and doesn't count; of 30
    // and 20 the lower is kept. Region 2 has just a request of a scroll and therefore no entry.
    EXPECT_EQ(Requests().m_dicTextData_LocalMinMyunghoIndex_WithOut_Scroll[1], 20);
    EXPECT_FALSE(Requests().m_dicTextData_LocalMinMyunghoIndex_WithOut_Scroll.Contains(2));
    // The gunner's item is the seventh. Row 10 has eight, and the one too many does no harm, while
    // row 9 with six is left out.
    EXPECT_EQ(Requests().Find(10)->_Dic_Job_RewardItem[JOB_TYPE::GUNNER], 7);
    EXPECT_TRUE(HasLogged("LineNumber : 3")); // the table has this index already
    EXPECT_TRUE(HasLogged("LineNumber : 7")); // the gunner's item is missing

    // Reading again replaces the rows and the names of the tabs instead of adding to them.
    EXPECT_TRUE(Requests().ReadTextData("; index\tone"));
    EXPECT_TRUE(Requests().m_dicTextData_Request.Empty());
    EXPECT_EQ(Requests().m_dic_RequestTabName.Count(), 1);
}

TEST_F(RequestTablesTest, RequestsWithAWaitingRewardComeFirst) {
    using enum enum_RequestState;
    // A request that is clear but unpaid needs its reward, whether it is running or not. Paid
    // matters just together with the other two: without Clear, a running request is in Process and
    // one that isn't running is Ready.
    const struct {
        bool Clear, Running, Paid;
        enum_RequestState State;
    } cases[] = {{true, false, false, NeedReward}, {true, true, false, NeedReward}, {false, true, false, Process},
                 {false, true, true, Process},     {true, true, true, End},         {false, false, true, Ready},
                 {false, false, false, Ready}};
    for (const auto& each : cases) {
        RequestData request;
        request._bClear = each.Clear;
        request._bProgress = each.Running;
        request._bReward = each.Paid;
        EXPECT_EQ(TextData_Request::GetQuestState(request), each.State);
    }
    auto score = TextData_Request::Get_SortScore;
    // The state outweighs the number: 1 with a waiting reward is before 5 in process, and 900 at
    // its end is after 5 that is ready. Within one state the higher number comes first.
    EXPECT_GT(score(1, NeedReward), score(5, Process));
    EXPECT_GT(score(5, Process), score(900, Ready));
    EXPECT_GT(score(900, Ready), score(5, Ready));
    EXPECT_GT(score(5, Ready), score(900, End));
}

TEST_F(RequestTablesTest, WhatIsToBeDone) {
    // The goals are put together from the names of NPCs and items, so these tables must be there
    // first.
    ReadTables({"NPCInfo", "ItemInfo"});
    using enum _TextData_Request::Type;
    constexpr int Hare = 2001, Boar = 2002, Tusk = 3002, Unknown = 9, None = 0;
    // A written goal is taken as it is, while "0" and an empty text mean that there is none. Then
    // the type decides the words. An unknown type, NPC or item gives an empty text, but NPC 0
    // stands for monsters of any kind, and its item isn't told.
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

TEST_F(RequestTablesTest, EachRefreshHasItsPrice) {
    TextData_Define& define = TextDataHolder::GetTextData_Define();
    // Entries are parted by slashes, and each is a cost and its currency: the first is 0_0, the
    // second 30_1, that is 30 silver. The argument of GetRefleshCostType counts from 0, so 1 is
    // the second entry and 2 is past the end.
    define.ReadTextData("Request_RefleshCostValue\t0_0/30_1\n");
    const auto second = TextData_Request::GetRefleshCostType(1);
    ASSERT_TRUE(second);
    EXPECT_EQ(second->Currency, enum_CostType::Silver);
    EXPECT_EQ(second->i32Cost, 30);
    EXPECT_FALSE(TextData_Request::GetRefleshCostType(2)) << "the last one is over";
}
