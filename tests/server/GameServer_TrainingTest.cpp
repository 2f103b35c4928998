// Training centres, and the clans that own them.
#include "PlayerTest.h"
#include "protocol/CentreStats.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/GrowthActions.h"
#include "protocol/enums/GrowthLimits.h"

namespace {
// From 5 in the morning, 15 hours lead to 20 o'clock. The tests stop at 14 hours and 59 minutes to
// look just before the end, or go a minute past it.
constexpr int UntilAuctionsEnd = 15; // hours from the beginning of a day, at 5 in the morning

// Somebody who has to do with training centres, for himself or for his clan.
class Trainee : public Wanderer {
public:
    using Wanderer::Wanderer;
    static constexpr int OwnCentre = 2; // belongs to everybody who leads a clan

    // Waits for the answer before it returns, so requests in a test take effect one after another.
    // The hours stay 0 for actions that buy no time, such as Leave. A bid also needs a price, so
    // the test of bids fills its own request.
    int Ask(int action, int centre, int hours = 0) { // the result code
        CP_Training request;
        request.Int32Type = action;
        request.Int32TID = centre;
        request.Int32BuyTime = hours;
        Send(request);
        return int{Await<SP_Training>()->Int32Result};
    }
    // Returns a copy, so a test can keep what it saw before an action and compare it with a later
    // answer.
    SP_Training_Detail Detail(int centre) {
        CP_Training_Detail request;
        request.Int32TID = centre;
        Send(request);
        return *Await<SP_Training_Detail>();
    }
    struct Seen {
        int Contested = 0;
        std::set<int> Own;
    };
    // Asks anew at each call, so what it returns is the state at that moment and not what the
    // player was told earlier.
    Seen Centres() {
        Send(CP_Training_List());
        const SP_Training_List list = *Await<SP_Training_List>();
        Seen seen;
        for (const auto& centre : list._stTrainingCenterInfo) {
            // An entry without a number isn't counted, whatever its bits say. The condition adds 1
            // or 0.
            seen.Contested += centre.Int32TID != 0 && CentreDetail::Auction.In(centre.UInt32Detail) != 0;
            if (CentreDetail::IsOwn.In(centre.UInt32Detail)) seen.Own.insert(centre.Int32TID);
        }
        return seen;
    }
    // Reads the last news of the clan's storage instead of asking for the sum. That is why the
    // tests take the value to compare with from CP_Munpa_Info, before anything is paid.
    uint32_t Treasury() { // the diamonds of his clan
        Settle();
        return All<SP_Munpa_Storage>().Last().uMunpaDia;
    }
    // The second at the end lets the server do what is due at the new time before a test looks at
    // the outcome.
    void GoOn(int hours, int minutes) {
        SkipHours(hours, minutes);
        Settle();
        server.Pass(SecondMs);
    }
};

// A player at the beginning of a week, who has no clan yet.
class TraineeTest : public PlayerTestOf<Trainee> {
protected:
    // The fixed date matters: skipped hours and days must meet the same auctions in each run.
    TraineeTest() : PlayerTestOf(PCJob::SwordsMan, NewWeek) {}
};
} // namespace

// Whoever founds a clan leads it and so may change the settings of its centre. The test first
// moves coins between him and the centre, then pays for a reset with the clan's diamonds.
TEST_F(TraineeTest, TakesMoneyFromTheOwnCentreAndPaysForWhatHeSetsThere) {
    using enum CentreSetting;
    constexpr int ResetPrice = 500;               // in diamonds of the clan
    constexpr int Taken = 5000, Deposited = 3000; // coins
    ASSERT_NE(player.FoundClan(), 0u);
    const auto set = [&](CentreSetting what, int64_t value) {
        CP_Training_Setting request;
        request.Int32Type = ToInt(what);
        request.Int64Value = value;
        request.Int32TID = Trainee::OwnCentre;
        player.Send(request);
        const bool isDone = player.Await<SP_Training_Setting>()->Int32Result == SUCCESS;
        // The answer brings just the result. What he knows of his coins comes as other news, which
        // must be taken in before the test compares sums.
        player.Settle();
        return isDone;
    };
    const int64_t before = player.KnownCoins();
    EXPECT_TRUE(set(ToMaster, Taken));
    EXPECT_EQ(player.KnownCoins(), before + Taken);
    EXPECT_TRUE(set(OwnDeposit, Deposited));
    // With 5000 taken and 3000 put back, he has 2000 more than at first. The next deposit asks for
    // one coin more than that and must fail.
    const int64_t held = before + Taken - Deposited;
    EXPECT_EQ(player.KnownCoins(), held);
    EXPECT_FALSE(set(OwnDeposit, held + 1)) << "more than he has";
    // The same request succeeds below, once a stat has been raised, so the refusal here is due to
    // the missing stat.
    EXPECT_FALSE(set(ResetStats, 0)) << "there is nothing to reset";
    EXPECT_TRUE(set(RaiseStat, 1));
    player.Send(CP_Munpa_Info());
    // Read after the stat was raised and before the reset, so that the difference of 500 can come
    // from the reset alone.
    const uint32_t diamonds = player.Await<SP_Munpa_Info>()->uMunpaDia;
    EXPECT_TRUE(set(ResetStats, 0));
    EXPECT_EQ(player.Treasury(), diamonds - ResetPrice);
}

TEST_F(TraineeTest, FindsInTheCentreWhatWasPaidForItsHours) {
    constexpr int Centre = Trainee::OwnCentre, PaidHours = 2;
    ASSERT_NE(player.FoundClan(), 0u);
    // Both the money and the price of an hour are taken from before the purchase, since the
    // purchase changes the money.
    const SP_Training_Detail before = player.Detail(Centre);
    // The free hours cost nothing, so just the 2 hours beyond them are paid for. At a price of 100
    // an hour, the centre would hold 200 more.
    ASSERT_EQ(player.Ask(TrainingAction::Use, Centre, Limits::FreeTrainingHours + PaidHours), SUCCESS);
    EXPECT_EQ(int64_t{player.Detail(Centre).Int64Money}, before.Int64Money + PaidHours * int64_t{before.UInt32Cost});
}

// A bid comes back when another clan wins. So does the money in a centre that nobody has defended.
TEST_F(TraineeTest, BidsWithTheDiamondsOfHisClan) {
    constexpr int Auctioned = 3, Lowest = 100; // a centre, and the lowest bid for it
    constexpr int InLostOne = 900;             // diamonds in a centre that nobody has defended
    // 14 hours, to which the test adds 59 minutes: one minute before the auctions end.
    constexpr int LastBid = UntilAuctionsEnd - 1;
    ASSERT_NE(player.FoundClan(), 0u);
    player.Send(CP_Munpa_Info());
    const uint32_t diamonds = player.Await<SP_Munpa_Info>()->uMunpaDia;
    CP_Training bid;
    bid.Int32Type = TrainingAction::Bid;
    bid.Int32TID = Auctioned;
    // Twice the lowest bid is 200, so 201 is the first bid above that bound. The same request is
    // sent again below with another price.
    bid.Int64BuyCost = 2 * Lowest + 1;
    player.Send(bid);
    EXPECT_NE(player.Await<SP_Training>()->Int32Result, SUCCESS) << "more than twice what the owner has paid";
    bid.Int64BuyCost = Lowest;
    player.Send(bid);
    ASSERT_EQ(player.Await<SP_Training>()->Int32Result, SUCCESS);
    // The bid is taken from the treasury at once, not when the auction ends.
    EXPECT_EQ(player.Treasury(), diamonds - Lowest);
    player.GoOn(LastBid, 59);
    EXPECT_EQ(player.Treasury(), diamonds - Lowest) << "others can still bid";
    player.GoOn(0, 1);
    // Two sums come in together: the 100 of the lost bid return, and 900 arrive from the
    // undefended centre. So the clan has 900 more than before it bid.
    EXPECT_EQ(player.Treasury(), diamonds + InLostOne);
}

namespace {
// The master of a clan with two training centres, one of which another clan attacks, and a player without a clan.
class CentresOfAClanTest : public testing::Test {
protected:
    void SetUp() override {
        ASSERT_TRUE(master.Play("임상옥") && other.Play("김만덕"));
        clan = master.FoundClan();
        // Founding a clan gives it centres, and auctions begin. The server gets a second for this
        // before a test asks for the list.
        server.Pass(SecondMs);
    }
    void EndAuctions() { master.GoOn(UntilAuctionsEnd, 1); }

    // Must stay above the players: they hold a reference to the server, and members are destroyed
    // in reverse order.
    Server::StandIn server{Server::Options{.Operators = {"test1", "test2"}, .Date = NewWeek}};
    Trainee master{server, "test1"}, other{server, "test2"};
    uint32_t clan = 0;
};
} // namespace

TEST_F(CentresOfAClanTest, AuctionsEndWithoutOwnBids) {
    constexpr int Attacked = 5, InAttackedOne = 900; // a centre, and the diamonds in it
    constexpr int Auctions = 3;
    EXPECT_EQ(master.Centres().Contested, Auctions);
    EXPECT_EQ(master.Centres().Own, (std::set{Trainee::OwnCentre, Attacked}));
    EXPECT_EQ(other.Centres().Contested, Auctions);
    master.Send(CP_Munpa_Info());
    // Must be read before the auctions end, as the diamonds of the lost centre are paid out at
    // that moment.
    const uint32_t diamonds = master.Await<SP_Munpa_Info>()->uMunpaDia;
    EndAuctions();
    EXPECT_EQ(master.Centres().Contested, 0);
    EXPECT_EQ(master.Centres().Own, std::set{Trainee::OwnCentre}) << "nobody has defended the other one";
    EXPECT_EQ(master.Treasury(), diamonds + InAttackedOne);
    EXPECT_EQ(other.Centres().Contested, 0);
}

TEST_F(CentresOfAClanTest, TellWhoReadsTheirListOfTheEndOfAuctions) {
    ASSERT_GT(other.Centres().Contested, 0);
    EndAuctions();
    // His own request was answered before the auctions ended and he has sent none since, so this
    // list comes from the server unasked.
    const auto told = other.Await<SP_Training_List>();
    ASSERT_TRUE(told);
    for (const auto& centre : told->_stTrainingCenterInfo) EXPECT_EQ(CentreDetail::Auction.In(centre.UInt32Detail), 0);
}

TEST_F(CentresOfAClanTest, StayItsOwnWhenAnotherOneLeadsIt) {
    // Ends the attack on the clan's second centre first, so that the sets compared below hold just
    // the one that can't be lost.
    EndAuctions();
    ASSERT_EQ(other.Join(clan), SUCCESS);
    EXPECT_EQ(other.Detail(Trainee::OwnCentre).StringOwnerBangpaName.Text(), "달빛문") << "members see whose it is";
    ASSERT_EQ(master.HandClanTo(other), SUCCESS);
    EXPECT_EQ(other.Centres().Own, std::set{Trainee::OwnCentre});
    EXPECT_EQ(master.Centres().Own, std::set{Trainee::OwnCentre}) << "members see which ones are their own";
}

// Two periods are compared. In the first he trains for 35 minutes and the grade stays 2; in the
// second he only asks to defend the centre, and it falls to 1.
TEST_F(TraineeTest, KeepsTheGradeOfACentreByTraining) {
    constexpr int Centre = Trainee::OwnCentre, DaysBetween = 3; // days from one auction to the next
    constexpr int LongEnoughMs = 35 * MinuteMs;                 // to keep the grade
    using TrainingAction::Use, TrainingAction::Leave, TrainingAction::Defend;
    ASSERT_NE(player.FoundClan(), 0u);
    const auto gradeAfterTheNextAuction = [&] {
        player.SkipDays(DaysBetween);
        player.Settle();
        server.Pass(SecondMs);
        return CentreDetail::Grade.In(player.Detail(Centre).UInt32Detail1);
    };
    ASSERT_EQ(player.Ask(Use, Centre, 1), SUCCESS);
    server.Pass(LongEnoughMs);
    // He leaves before days are skipped, so that the 35 minutes are what counts. The hour he
    // bought is long enough for them.
    ASSERT_EQ(player.Ask(Leave, Centre), SUCCESS);
    EXPECT_EQ(gradeAfterTheNextAuction(), 2);
    EXPECT_EQ(player.Detail(Centre).UInt32LvDownExp, 0u) << "it begins anew";
    ASSERT_EQ(player.Ask(Defend, Centre), SUCCESS);
    EXPECT_EQ(gradeAfterTheNextAuction(), 1);
}

// 30 rounds of 3 days are 90 days. The price has to rise, but slowly: 8 percent more in each round
// would already exceed ten times the first price.
TEST_F(TraineeTest, CanStillPayForACentreAfterManyAuctions) {
    constexpr int Centre = 1, Rounds = 30, DaysBetween = 3, Most = 10; // Most: times the first price
    const auto price = [&] { return int64_t{player.Detail(Centre).Int64PreviousAuctionWinningBid}; };
    const int64_t first = price();
    for (int round = 0; round < Rounds; ++round) {
        player.SkipDays(DaysBetween);
        server.Pass(SecondMs);
    }
    EXPECT_GT(price(), first);
    EXPECT_LT(price(), Most * first);
}

namespace {
// A player without a clan, who trains in the centre of another one.
class TrainingTimeTest : public TraineeTest {
protected:
    static constexpr int Centre = 1, AWhileMs = 20'000;
};
} // namespace

TEST_F(TrainingTimeTest, WaitsWhileNobodyTrains) {
    constexpr int Hours = 2;
    constexpr uint32_t Bought = Hours * 3600; // seconds
    ASSERT_EQ(player.Ask(TrainingAction::Use, Centre, Hours), SUCCESS);
    server.Pass(AWhileMs);
    player.Settle();
    EXPECT_FALSE(player.All<SP_SKILL_PROFICIENCY_EXP>().Empty());
    ASSERT_EQ(player.Ask(TrainingAction::Leave, Centre), SUCCESS);
    // Taken after he has left, so that the second reading must equal it exactly. Of the 7200
    // seconds bought, some are gone by now.
    const uint32_t left = player.Detail(Centre).UInt32UseRemainSec;
    EXPECT_LT(left, Bought);
    server.Pass(AWhileMs);
    EXPECT_EQ(player.Detail(Centre).UInt32UseRemainSec, left);
}

TEST_F(TrainingTimeTest, IsFreeForSomeHoursADay) {
    constexpr int Used = 2, TooMany = 72;
    // Several values share one packed number. Unpack needs the rules by which the server packed
    // it, or FreeHours would be read from the wrong place.
    constexpr auto Rules = CentreStats::NewerRules(std::array{4, 4, 4, 4}); // as the table Define says
    ASSERT_EQ(player.Ask(TrainingAction::Use, Centre, Used), SUCCESS);
    const CentreStats told = CentreStats::Unpack(player.Detail(Centre).UInt32Detail2, Rules);
    EXPECT_EQ(told.FreeHours, uint32_t{Limits::FreeTrainingHours - Used});
    EXPECT_NE(player.Ask(TrainingAction::Use, Centre, TooMany), SUCCESS) << "he can't pay for them";
}

TEST_F(TrainingTimeTest, ToBidPassesWhetherThePlayerLooksOrNot) {
    constexpr int Auctioned = 4;
    const auto left = [&] {
        CP_Training_Auction request;
        request.Int32TID = Auctioned;
        player.Send(request);
        return uint32_t{player.Await<SP_Training_Auction>()->UInt32RemainSec};
    };
    server.Pass(AWhileMs); // the auctions begin soon after the player has come
    const uint32_t before = left();
    // He asks nothing during these 20 seconds, so the time can't depend on his requests.
    server.Pass(AWhileMs);
    EXPECT_LT(left(), before);
}
