// The table of stations, which has a row for each of their levels.
#include "GameTest.h"
#include "tables/TableReader.h"
#include "tables/quests/TextData_StationInfo.h"

namespace {
// Builds rows of stations that differ only in index, level and growth costs, and checks which of
// them the table accepts. Several of the fixed texts contain tabs themselves, so the ten arguments
// of the format make eighteen columns.
class StationTableTest : public GameTest {
protected:
    static constexpr int Group = 3;
    static std::string Row(int index, int level, const char* growthCosts) {
        constexpr const char *name = "name", *growth = "10\t5\t0", *chances = "1\t2", *evolution = "3\t0\t7\t8/9",
                             *use = "4\t5\t6", *icon = "Icon";
        return fmt::format("{}\t{}\t{}\t{}\t{}\t{}\t{}\t{}\t{}\t{}\n", index, Group, name, level, growth, growthCosts,
                           chances, evolution, use, icon);
    }
};
} // namespace

TEST_F(StationTableTest, StationsWithTooManyCostsAreLeftOut) {
    TextData_StationInfo& stations = TextDataHolder::GetTextData_StationInfo();
    constexpr int End = -1;
    // Seven costs are too many, so row 2 is left out while reading goes on. The row -1 ends the
    // table, so level 4 is never reached and the result is false.
    EXPECT_FALSE(stations.ReadTextData(Row(1, 1, "1/2/3") + Row(2, 2, "1/2/3/4/5/6/7") + Row(1, 3, "4") +
                                       Row(End, 4, "1") + Row(4, 4, "1")));
    EXPECT_EQ(stations.m_dicTextData_StationInfo[Group].Keys(), (List<int>{1, 3})) << "the second has too many costs";
    // Only three costs were given; the places behind them are 0.
    EXPECT_EQ(stations.m_dicTextData_StationInfo[Group][1]->iGrowthCost_Value[3], 0);
    // This dictionary goes by the index of the row, the other one by group and then level.
    EXPECT_EQ(stations.m_dicTextData_StationInfo_Each[1]->iLevel, 1);
}
