// Tables of events, whose rows belong together in groups.
#include "tables/events/EventTables.h"
#include "EngineTest.h"
#include "tables/events/EventPageTables.h"

class EventTablesTest : public EngineTest {};

TEST_F(EventTablesTest, LotsAndPayments) {
    TextData_DrawEventInfo draw;
    EXPECT_TRUE(draw.ReadTextData("1\tx\n\n; heading\n5\t2\t0\t2001\t0\t3\t0\t1\n5\t9\t0\t1\t0\t1\t0\t0\n;6\n7\tx"));
    EXPECT_EQ(draw.m_dicTextData_DrawEventInfo.Keys(), (List<int>{5}));
    EXPECT_EQ(draw.iLastFloor, 2);
    TextData_AccumulatePayment payments;
    const std::string zeros = "\t0\t0\t0\t0\t0\t0\t0\t0\t0";
    EXPECT_FALSE(payments.ReadTextData("1\tA\t1\t500\t3\t2001\t7" + zeros + "\n-1\n2\tB\t1\t500\t3\t2001\t7" + zeros));
    ASSERT_EQ(payments.dic_AccumulatePayment.Count(), 1);
    EXPECT_EQ(payments.dic_AccumulatePayment[1]->_List_strData.Count(), 4);
    EXPECT_EQ(payments.dic_AccumulatePayment[1]->_List_strData[0].i32Cnt, 7);
}

TEST_F(EventTablesTest, RewardsOfLapsAreGroups) {
    TextData_YutnoriEventInfo table;
    const auto row = [](int id, int ofLap, int lap) {
        return fmt::format("{}\t{}\t{}\t0\t{}\t5\t2001\t1\t0\t0\t0\t0\t0\t0\t0\t0\n", id, id, ofLap, lap);
    };
    for (int times = 0; times < 2; ++times)
        EXPECT_TRUE(table.ReadTextData(row(1, 0, 0) + row(11, 1, 1) + row(12, 1, 1) + "13\tx\n" + row(21, 1, 2)));
    EXPECT_EQ(table.m_dicTextData_YutnoriEventInfo.Count(), 4);
    EXPECT_EQ(table.m_dicTextData_CompletedReward[1].Count(), 2) << "also when it was read again";
    EXPECT_EQ(table.GetCheckLastClearCount(1), 1);
    EXPECT_EQ(table.GetCheckLastClearCount(9), 2);
}
