// Tables of events, whose rows belong together in groups.
#include "tables/events/EventTables.h"
#include "EngineTest.h"
#include "tables/events/EventPageTables.h"

// Reads short event tables from text and checks which rows are kept and how they are gathered into
// groups. The rows come from small lambdas that fill the columns a test cares about, and the
// dictionaries are inspected after ReadTextData. Each test has a table of its own, so nothing
// carries over from one to the next.
class EventTablesTest : public EngineTest {};

TEST_F(EventTablesTest, LotsFollowTwoHeadings) {
    const auto lot = [](const char* index, int floor) {
        return fmt::format("{}\t{}\t0\t2001\t0\t3\t0\t1\n", index, floor);
    };
    TextData_DrawEventInfo table;
    // Index 5 alone is left: the headings make no rows, ;6 is commented out and 7 lacks columns.
    // Had a skipped row counted, iLastFloor would be 9.
    EXPECT_TRUE(table.ReadTextData("1\tany text\n\n; another\n" + lot("5", 2) + lot("5", 9) + lot(";6", 9) + "7\tx"));
    EXPECT_EQ(table.m_dicTextData_DrawEventInfo.Keys(), (List<int>{5}));
    EXPECT_EQ(table.iLastFloor, 2) << "the first row of an index counts";
}

TEST_F(EventTablesTest, EachStepOfPaymentsHasFourRewards) {
    const auto step = [](int index) {
        constexpr int Item = 2001, Count = 7;
        const std::string reward =
            fmt::format("\t{}\t{}\t{}", ToInt(_TextData_AccumulatePayment::StrData::Item), Item, Count);
        // One reward takes three columns, so the nine zeros are three empty rewards, which are
        // listed too.
        return fmt::format("{}\tIcon\t1\t500", index) + reward + "\t0\t0\t0\t0\t0\t0\t0\t0\t0\n";
    };
    TextData_AccumulatePayment table;
    EXPECT_FALSE(table.ReadTextData(step(1) + "-1\n" + step(2))) << "a negative index ends the table";
    ASSERT_EQ(table.dic_AccumulatePayment.Keys(), (List<int>{1}));
    const auto& rewards = table.dic_AccumulatePayment[1]->_List_strData;
    EXPECT_EQ(rewards.Count(), 4);
    EXPECT_EQ(rewards[0].i32Cnt, 7);
}

TEST_F(EventTablesTest, RewardsOfLapsAreGroups) {
    constexpr int NoLap = 0, Lap = 1, LastLap = 2;
    const auto reward = [](int index, int lap) {
        const int isOfLap = lap == NoLap ? 0 : 1;
        return fmt::format("{}\t{}\t{}\t0\t{}\t5\t2001\t1\t0\t0\t0\t0\t0\t0\t0\t0\n", index, index, isOfLap, lap);
    };
    TextData_YutnoriEventInfo table;
    const std::string text = reward(1, NoLap) + reward(11, Lap) + reward(12, Lap) + "13\tx\n" + reward(21, LastLap);
    // The second reading must empty the groups first, or the group of Lap would hold four rewards
    // instead of two.
    for (int times = 0; times < 2; ++times) EXPECT_TRUE(table.ReadTextData(text));
    EXPECT_EQ(table.m_dicTextData_YutnoriEventInfo.Count(), 4);
    EXPECT_EQ(table.m_dicTextData_CompletedReward[Lap].Count(), 2) << "also when it was read again";
    EXPECT_EQ(table.GetCheckLastClearCount(Lap), Lap);
    EXPECT_EQ(table.GetCheckLastClearCount(9), LastLap) << "later laps have the rewards of the last one";
}
