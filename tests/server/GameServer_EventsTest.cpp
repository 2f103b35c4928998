#include "TemporaryFolder.h"
#include "Wanderer.h"
#include "tables/ResultCodes.h"

#include <gtest/gtest.h>

namespace {
// Who has won the last auctions, as a list of events tells it.
List<std::string> Winners(Wanderer& player) {
    player.Send(CP_EventList());
    const auto events = player.Await<SP_OLDER_EVENTS>();
    List<std::string> names;
    for (const auto& winner : events->stBuyerInfo) names.Add(winner.wcName.Text());
    return names;
}
} // namespace

TEST(GameServer, TheRoulettePaysByTheGradeWhereItStops) {
    constexpr int Bead = 3993, Stake = 2, Won[]{4, 5, 9, 14, 25, 30};
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("바리"));
    player.Give(Bead, 100);
    for (int i = 0; i < 3; ++i) {
        CP_ROULETTE_PROCESS bets;
        for (auto& bet : bets.ui32BetCostArr) bet = Stake;
        player.Send(bets);
        const auto spin = player.Await<SP_ROULETTE_PROCESS>();
        ASSERT_TRUE(spin && spin->i32Result == 0);
        std::array<int, 6> lie{};
        for (const int8_t grade : spin->i8ConfirmedRouletteNumberArr) ++lie.at(static_cast<size_t>(grade));
        EXPECT_EQ(lie, (std::array{6, 5, 3, 2, 1, 1})) << "as many of each as its chance says";
        const int stop = spin->i16SelectedRouletteNumber;
        ASSERT_TRUE(stop >= 0 && stop < 18);
        EXPECT_EQ(int{spin->i32RewardCnt}, Won[spin->i8ConfirmedRouletteNumberArr[stop]]);
    }
}

TEST(GameServer, ThrowsAndPointsThatWerePaidForOutliveTheDay) {
    constexpr int Sticks = 3995, Hands = 3996, Begin = 3;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("바리"));
    player.Order(Wanderer::Level, 60);
    const auto held = [&] {
        player.Send(CP_EventList());
        const auto list = player.Await<SP_EventList>();
        return std::tuple(int{list->stPlayYutEvent._i32BasicChallenge}, int{list->stPlayYutEvent._i32AddChallenge},
                          uint32_t{list->_RockPaperScissorsUserInfo.dwRewardInfo});
    };
    EXPECT_EQ(held(), std::tuple(20, 0, 300u));
    ASSERT_EQ(player.Use(Sticks, player.Give(Sticks)), SUCCESS);
    ASSERT_EQ(player.Use(Hands, player.Give(Hands)), SUCCESS);
    EXPECT_EQ(held(), std::tuple(20, 3, 400u));
    CP_ROCK_PAPER_SCISSORS match;
    match.i32UserDecision = Begin;
    player.Send(match);
    EXPECT_EQ(player.Await<SP_ROCK_PAPER_SCISSORS>()->i32RemainPoint, 350);
    player.Order(Wanderer::LaterOn, 1);
    server.Pass(1100);
    EXPECT_EQ(held(), std::tuple(20, 3, 400u)) << "those of the day were used up first";
}

TEST(GameServer, AuctionsKeepTheirWinners) {
    constexpr int Ticket = 17527, Hour = 3600, AfterOpening = 11 * 60, Hours = 6;
    enum { Done, Over, Already, NoTickets };
    TemporaryFolder folder;
    Server::Options options{.Operators = {"test1"}};
    options.Accounts = folder.Path() + "/accounts";
    options.Date = NewWeek + AfterOpening;
    const auto bid = [](Wanderer& player) {
        player.Send(CP_EventList());
        CP_AUCTION request;
        request.iAuctionIndex = static_cast<int>(player.Await<SP_OLDER_EVENTS>()->uAuction);
        player.Send(request);
        return int{player.Await<SP_AUCTION>()->iResult};
    };
    List<std::string> before;
    {
        Server::StandIn server(options);
        Wanderer player(server);
        ASSERT_TRUE(player.Play("바리"));
        EXPECT_EQ(bid(player), NoTickets);
        player.Give(Ticket, 100);
        for (int i = 0; i < Hours; ++i) {
            EXPECT_EQ(bid(player), Done);
            EXPECT_EQ(bid(player), Already);
            player.Order(Wanderer::LaterOn, 0, 1);
        }
        before = Winners(player);
        EXPECT_FALSE(before.Last().empty());
    }
    options.Date += Hours * Hour;
    Server::StandIn server(options);
    Wanderer player(server);
    ASSERT_TRUE(player.SignIn());
    ASSERT_TRUE(player.Enter(player.ChooseServer()->charInfo.charunique));
    EXPECT_EQ(Winners(player), before);
}

TEST(GameServer, WhatWasWonInAnEventWaitsForTheNextDay) {
    enum { Begin = 3, End = 4 };
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("바리"));
    const auto decide = [&player](int decision) {
        CP_ROCK_PAPER_SCISSORS request;
        request.i32UserDecision = decision;
        player.Send(request);
        return *player.Await<SP_ROCK_PAPER_SCISSORS>();
    };
    ASSERT_EQ(decide(Begin).i32Result, SUCCESS);
    SP_ROCK_PAPER_SCISSORS last;
    while (last.i8WinningStreak == 0 && last.i32RefreshFlag == 0) last = decide(0);
    player.Order(Wanderer::LaterOn, 1);
    player.Settle();
    server.Pass(1000);
    EXPECT_NE(decide(Begin).i32Result, SUCCESS) << "it goes on";
    const auto reward = decide(End);
    EXPECT_EQ(reward.i32Result, SUCCESS);
    EXPECT_GT(reward.i32RewardValue, 0);
    EXPECT_EQ(reward.i32RemainPoint, 300) << "the new day's";
}

TEST(GameServer, AQuizLeadsBackAlsoAfterALostConnection) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("바리") && player.WarpTo(Wanderer::FieldWarp));
    player.Order(OperatorOrder::Declare, -1);
    CP_Quiz_Move way;
    way.m_iType = CP_Quiz_Move::In;
    player.Send(way);
    ASSERT_EQ(player.Await<SP_Quiz_Move>()->m_iResult, SUCCESS);
    const int before = player.Map;
    ASSERT_TRUE(player.EnterMap());
    ASSERT_NE(player.Map, before);

    Wanderer again(server);
    again.CharToken = player.CharToken;
    ASSERT_TRUE(again.Await<SP_Connected>() && again.SignOn(1) && again.EnterMap());
    ASSERT_EQ(again.Map, player.Map);
    way.m_iType = CP_Quiz_Move::Out;
    again.Send(way);
    ASSERT_TRUE(again.EnterMap());
    EXPECT_EQ(again.Map, before);
}

TEST(GameServer, TheCommonHuntLastsSixDaysOfTheWeek) {
    constexpr int Hare = 2001, Contribution = 231;
    Server::Options options{.Operators = {"test1"}};
    options.Date = NewWeek + 3600;
    Server::StandIn server(options);
    Wanderer player(server);
    ASSERT_TRUE(player.Play("바리"));
    ASSERT_TRUE(player.WarpTo(Wanderer::FieldWarp));
    const auto score = [&] {
        player.Send(CP_EventList());
        return int64_t{player.Await<SP_EventList>()->_i64CharScore};
    };
    const auto claims = [&] { // what its place in the ranking brings
        player.Send(CP_EventList());
        const auto ranking = player.Await<SP_EVENT_HUNT_RANK>();
        CP_Event request;
        request.iEventType = Contribution;
        for (const auto& place : ranking->stCharRankList)
            if (std::string(place.stScore.wcName) == "바리") request.iRewardOrder = place.stReward.i32RewardIndex;
        player.Send(request);
        return int{player.Await<SP_Event>()->iResult} == SUCCESS;
    };
    EXPECT_EQ(score(), 0);
    ASSERT_TRUE(player.Hunt(Hare));
    const int64_t hunted = score();
    EXPECT_GT(hunted, 0);
    EXPECT_FALSE(claims()) << "others may still pass it";
    player.Order(Wanderer::LaterOn, 6);
    ASSERT_TRUE(player.Await<SP_Timestamp>());
    ASSERT_TRUE(player.Hunt(Hare));
    EXPECT_EQ(score(), hunted);
    EXPECT_TRUE(claims());
    EXPECT_FALSE(claims()) << "once";
    player.Order(Wanderer::LaterOn, 1);
    ASSERT_TRUE(player.Await<SP_Timestamp>());
    EXPECT_EQ(score(), 0) << "the next hunt";
}
