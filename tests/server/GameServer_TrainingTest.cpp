// Training centres, and the clans that own them.
#include "Wanderer.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/GrowthActions.h"

#include <gtest/gtest.h>

TEST(GameServer, TrainingCentresPayTheirOwners) {
    using enum CentreSetting;
    constexpr int OwnCentre = 2, ResetPrice = 500; // ResetPrice: in diamonds of the clan
    Server::StandIn server(Server::Options{.Operators = {"test1"}, .Date = NewWeek});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("임상옥"));
    ASSERT_NE(player.FoundClan(), 0u);
    const auto set = [&](CentreSetting what, int64_t value) {
        CP_Training_Setting request;
        request.Int32Type = ToInt(what);
        request.Int64Value = value;
        request.Int32TID = OwnCentre;
        player.Send(request);
        const bool isDone = player.Await<SP_Training_Setting>()->Int32Result == SUCCESS;
        player.Settle();
        return isDone;
    };
    const int64_t before = player.Coins();
    EXPECT_TRUE(set(ToMaster, 5000));
    EXPECT_EQ(player.Coins(), before + 5000);
    EXPECT_TRUE(set(OwnDeposit, 3000));
    EXPECT_EQ(player.Coins(), before + 2000);
    EXPECT_FALSE(set(OwnDeposit, before + 2001)) << "more than he has";
    EXPECT_FALSE(set(ResetStats, 0)) << "there is nothing to reset";
    EXPECT_TRUE(set(RaiseStat, 1));
    const uint32_t gold = player.All<SP_Munpa_Storage>().Last().uMunpaDia;
    EXPECT_TRUE(set(ResetStats, 0));
    EXPECT_EQ(player.All<SP_Munpa_Storage>().Last().uMunpaDia, gold - ResetPrice);
}

// A bid comes back when another clan wins. So does the money in a centre that nobody has defended.
TEST(GameServer, BidsLeaveTheTreasuryOfTheClan) {
    constexpr int Auctioned = 3, Lowest = 100, InLostOne = 900;
    Server::StandIn server(Server::Options{.Operators = {"test1"}, .Date = NewWeek});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("임상옥"));
    ASSERT_NE(player.FoundClan(), 0u);
    player.Send(CP_Munpa_Info());
    const uint32_t gold = player.Await<SP_Munpa_Info>()->uMunpaDia;
    const auto treasury = [&] {
        player.Settle();
        return uint32_t{player.All<SP_Munpa_Storage>().Last().uMunpaDia};
    };
    const auto goOn = [&](int hours, int minutes) {
        player.SkipHours(hours, minutes);
        player.Settle();
        server.Pass(SecondMs);
    };
    CP_Training bid;
    bid.Int32Type = TrainingAction::Bid;
    bid.Int32TID = Auctioned;
    bid.Int64BuyCost = 2 * Lowest + 1;
    player.Send(bid);
    EXPECT_NE(player.Await<SP_Training>()->Int32Result, SUCCESS) << "more than twice what the owner has paid";
    bid.Int64BuyCost = Lowest;
    player.Send(bid);
    ASSERT_EQ(player.Await<SP_Training>()->Int32Result, SUCCESS);
    EXPECT_EQ(treasury(), gold - Lowest);
    goOn(14, 59);
    EXPECT_EQ(treasury(), gold - Lowest) << "they can bid until 20:00";
    goOn(0, 1);
    EXPECT_EQ(treasury(), gold + InLostOne);
}

TEST(GameServer, AuctionsOfTrainingCentresEndWithoutOwnBids) {
    constexpr int Attacked = 5, HeldMoney = 900;
    Server::StandIn server(Server::Options{.Operators = {"test1", "test2"}, .Date = NewWeek});
    Wanderer master(server, "test1"), other(server, "test2");
    ASSERT_TRUE(master.Play("임상옥") && other.Play("김만덕"));
    const uint32_t clan = master.FoundClan();
    server.Pass(SecondMs);
    const auto centres = [](Wanderer& player) {
        struct {
            int Contested = 0;
            std::set<int> Own;
        } seen;
        player.Send(CP_Training_List());
        const SP_Training_List list = *player.Await<SP_Training_List>();
        for (const auto& centre : list._stTrainingCenterInfo) {
            seen.Contested += centre.Int32TID != 0 && CentreDetail::Auction.In(centre.UInt32Detail) != 0;
            if (CentreDetail::IsOwn.In(centre.UInt32Detail)) seen.Own.insert(centre.Int32TID);
        }
        return seen;
    };
    EXPECT_EQ(centres(master).Contested, 3);
    EXPECT_EQ(centres(master).Own, (std::set{2, Attacked}));
    EXPECT_EQ(centres(other).Contested, 3);
    master.Send(CP_Munpa_Info());
    const uint32_t gold = master.Await<SP_Munpa_Info>()->uMunpaDia;
    master.SkipHours(15, 1);
    master.Settle();
    server.Pass(SecondMs);
    EXPECT_EQ(centres(master).Contested, 0);
    EXPECT_EQ(centres(master).Own, std::set{2}) << "nobody has defended it";
    EXPECT_EQ(master.All<SP_Munpa_Storage>().Last().uMunpaDia, gold + HeldMoney);
    EXPECT_EQ(centres(other).Contested, 0);

    // The clan's centre goes to its next master, and doesn't leave with the old one.
    ASSERT_EQ(other.Join(clan), SUCCESS);
    ASSERT_EQ(master.HandClanTo(other), SUCCESS);
    EXPECT_EQ(centres(other).Own, std::set{2});
    EXPECT_EQ(centres(master).Own, std::set<int>());
}

TEST(GameServer, TrainingKeepsTheGradeOfACentre) {
    constexpr int OwnCentre = 2, DaysBetween = 3;
    using TrainingAction::Use, TrainingAction::Leave, TrainingAction::Defend;
    Server::StandIn server(Server::Options{.Operators = {"test1"}, .Date = NewWeek});
    Wanderer master(server);
    ASSERT_TRUE(master.Play("임상옥"));
    server.MakeClansRich();
    master.FoundClan();
    const auto detail = [&] {
        CP_Training_Detail request;
        request.Int32TID = OwnCentre;
        master.Send(request);
        return *master.Await<SP_Training_Detail>();
    };
    const auto gradeAfterTheNextAuction = [&] {
        master.SkipDays(DaysBetween);
        master.Settle();
        server.Pass(SecondMs);
        return CentreDetail::Grade.In(detail().UInt32Detail1);
    };
    const auto use = [&](int type) {
        CP_Training request;
        request.Int32Type = type;
        request.Int32TID = OwnCentre;
        request.Int32BuyTime = type == Use;
        master.Send(request);
        return int{master.Await<SP_Training>()->Int32Result};
    };
    ASSERT_EQ(use(Use), SUCCESS);
    server.Pass(2'100'000);
    ASSERT_EQ(use(Leave), SUCCESS);
    EXPECT_EQ(gradeAfterTheNextAuction(), 2);
    EXPECT_EQ(detail().UInt32LvDownExp, 0u) << "it begins anew";
    ASSERT_EQ(use(Defend), SUCCESS);
    EXPECT_EQ(gradeAfterTheNextAuction(), 1);
}

TEST(GameServer, TimeInATrainingCentreWaitsWhileNobodyTrains) {
    using TrainingAction::Use, TrainingAction::Leave;
    constexpr int Centre = 1, Auctioned = 4, Hour = 3600;
    Server::StandIn server(Server::Options{.Date = NewWeek});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("수련생"));
    const auto use = [&](int type, int hours) {
        CP_Training request;
        request.Int32Type = type;
        request.Int32TID = Centre;
        request.Int32BuyTime = hours;
        player.Send(request);
        return int{player.Await<SP_Training>()->Int32Result};
    };
    const auto detail = [&] {
        CP_Training_Detail request;
        request.Int32TID = Centre;
        player.Send(request);
        return *player.Await<SP_Training_Detail>();
    };
    ASSERT_EQ(use(Use, 2), SUCCESS) << "the first hours are free";
    server.Pass(20'000);
    player.Settle();
    EXPECT_FALSE(player.All<SP_SKILL_PROFICIENCY_EXP>().Empty());
    ASSERT_EQ(use(Leave, 0), SUCCESS);
    const auto timeToBid = [&] {
        CP_Training_Auction request;
        request.Int32TID = Auctioned;
        player.Send(request);
        return uint32_t{player.Await<SP_Training_Auction>()->UInt32RemainSec};
    };
    const uint32_t left = detail().UInt32UseRemainSec, toBid = timeToBid();
    EXPECT_LT(left, 2u * Hour);
    server.Pass(20'000);
    EXPECT_EQ(detail().UInt32UseRemainSec, left);
    EXPECT_NE(timeToBid(), toBid) << "it passes whether the player looks or not";
    constexpr PackedNumber FreeHours{16, 4};
    EXPECT_EQ(FreeHours.In(detail().UInt32Detail2), 4);
    EXPECT_NE(use(Use, 72), SUCCESS) << "the others aren't";
}
