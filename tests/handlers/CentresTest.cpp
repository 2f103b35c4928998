// What the server tells of training centres, of which the tables know one.
#include "handlers/GrowthTest.h"

#include "protocol/Growth.h"
#include "protocol/PackedDetails.h"
#include "tables/TextData_Define.h"
#include "tables/growth/TextData_TrainingCenter.h"

// Checks how packed numbers about training centres are taken apart and how the highest bid is
// found. Each test sends one kind of news to the network process and then reads the result from
// the shared table of centres, where the handlers leave it. One centre has a row in that table and
// another has none, so that news of an unknown one can be tried as well.
class PackedCentresTest : public GrowthTest {
protected:
    static constexpr int Known = 4, Unknown = 5;

    void SetUp() override {
        GrowthTest::SetUp();
        // This replaces the contents of the shared table through the reference. The row has to be
        // entered afterwards, or it would be lost with the rest.
        centres = {}; // forgets what the server has told of centres
        centres.m_dicTextData_TrainingCenter.Set(Known, &row);
    }

    TextData_TrainingCenter& centres = TextDataHolder::GetTextData_TrainingCenter();
    _TextData_TrainingCenter row;
};

TEST_F(PackedCentresTest, TheirListUnpacksTheirState) {
    constexpr int Grade = 5, Auction = 2;
    SP_Training_List list;
    list._stTrainingCenterInfo[0].Int32TID = Known;
    list._stTrainingCenterInfo[0].UInt32Detail = CentreDetail::Grade.Of(Grade) | CentreDetail::IsCamp.Of(1) |
                                                 CentreDetail::Auction.Of(Auction) | CentreDetail::IsOwn.Of(1);
    // The list names a second centre that has no row. It must be skipped, so the count stays at 1.
    list._stTrainingCenterInfo[1].Int32TID = Unknown;
    process->ReceiveTrainingList(list);
    ASSERT_EQ(centres.m_dicData_TrainingCenterList.Count(), 1);
    const _Data_TrainingCenterList& centre = *centres.m_dicData_TrainingCenterList[Known];
    EXPECT_EQ(centre.UInt32_Training_Grade, uint32_t{Grade});
    EXPECT_TRUE(centre.Boolean_Training_Empty && centre.Boolean_Training_Camp && centre.Boolean_Training_Owners);
    EXPECT_EQ(centre.UInt32_Training_AuctionState, uint32_t{Auction});
    // These two bits were left at 0. Checking them shows that the neighbouring parts, which are
    // set, don't run into them.
    EXPECT_TRUE(!centre.Boolean_Training_AuctionParticipate && !centre.Boolean_Training_Inuse);
}

// The define table says how many bits each of the stats takes.
TEST_F(PackedCentresTest, TheirDetailsUnpackTheirStats) {
    constexpr uint32_t Strength = 17, FreeTime = 9, PointsLeft = 30, DefendsItself = 1;
    constexpr int Width = 5; // of each of the four stats
    // The other numbers begin at these bits. The free hours take 4 bits, and the points that are left 5.
    constexpr int OfTime = 4 * Width, OfPoints = OfTime + 4, OfDefence = OfPoints + 5;
    TextData_Define& define = TextDataHolder::GetTextData_Define();
    define._bUseTranningReNewAll = true;
    // The widths must be in place before the news comes, because they decide where each number
    // begins. Four stats of 5 bits put the hours at bit 20, the points at bit 24 and the defence
    // at bit 29.
    TranningDetailBit& widths = define._STranningDetailBit;
    widths._i32HimBit = widths._i32ConBit = widths._i32MinBit = widths._i32MasteryBit = Width;
    SP_Training_Detail details;
    details.Int32TID = Known;
    // Each value fits its part: 17 and 30 are below 32, and 9 is below 16. A larger one would run
    // into the number above it.
    details.UInt32Detail2 = Strength | FreeTime << OfTime | PointsLeft << OfPoints | DefendsItself << OfDefence;
    process->ReceiveTrainingDetail(details);
    const _Data_TrainingCenterDetail& detail = *centres.m_Data_TrainingCenterDetail;
    EXPECT_EQ(detail.UInt32_Stat_Pow, Strength);
    EXPECT_EQ(detail.UInt32_FreeTime, FreeTime);
    EXPECT_EQ(detail.UInt32_Stat_Remain, PointsLeft);
    EXPECT_TRUE(detail.Boolean_AutoDefence);
}

TEST_F(PackedCentresTest, NobodyBidsMoreThanTwiceTheLastPrice) {
    SP_Training_Auction auction;
    auction.Int32TID = Known;
    // Twice 100 is 200. Twice 2 to the power of 62 is one more than the largest signed 64-bit
    // number, so the limit must stop at that largest number instead of turning negative.
    for (const auto& [before, most] :
         {std::pair<int64_t, int64_t>{100, 200}, {int64_t{1} << 62, std::numeric_limits<int64_t>::max()}}) {
        auction.Int64PreviousAuctionWinningBid = before;
        process->ReceiveTrainingAuction(auction);
        EXPECT_EQ(centres.m_Data_TrainingCenterAution->Int64_MaximumBidLimit, most);
    }
}
