// Events: each one pays once, remembers who has won, and begins anew in its time.
#include "PlayerTest.h"
#include "TemporaryFolder.h"
#include "protocol/KnownNumbers.h"
#include "protocol/enums/EventActions.h"

namespace {
// Who has won the last auctions, as a list of events tells it.
List<std::string> Winners(Wanderer& player) {
    // One request for the events brings several messages. The winners are in this one, while
    // scores and rankings come in others that the tests below wait for. The names stay in the
    // order of the message, as the auction test compares whole lists.
    player.Send(CP_EventList());
    const auto events = player.Await<SP_OLDER_EVENTS>();
    List<std::string> names;
    for (const auto& winner : events->stBuyerInfo) names.Add(winner.wcName.Text());
    return names;
}
} // namespace

TEST_F(PlayerTest, TheRoulettePaysByTheGradeWhereItStops) {
    constexpr int Bead = 3993, Stake = 2;
    constexpr int Places = 18, Grades = 6;
    // The grade, counted from 0, is the index into both arrays. The places add up to the whole
    // wheel: 6 + 5 + 3 + 2 + 1 + 1 = 18. A stop at a place of grade 2, for example, has to pay 9
    // beads.
    constexpr std::array<int, Grades> PlacesOf{6, 5, 3, 2, 1, 1}, WonOn{4, 5, 9, 14, 25, 30}; // by grade; WonOn: beads
    player.Give(Bead, 100);
    for (int i = 0; i < 3; ++i) {
        CP_ROULETTE_PROCESS bets;
        for (auto& bet : bets.ui32BetCostArr) bet = Stake;
        player.Send(bets);
        const auto spin = player.Await<SP_ROULETTE_PROCESS>();
        ASSERT_TRUE(spin && spin->i32Result == 0);
        std::array<int, Grades> places{}; // how many places of the wheel have each grade
        for (const int8_t grade : spin->i8ConfirmedRouletteNumberArr) ++places.at(static_cast<size_t>(grade));
        EXPECT_EQ(places, PlacesOf) << "as many of each as its chance says";
        const int stop = spin->i16SelectedRouletteNumber;
        // Has to be checked before the next line, which uses the stop as an index into the wheel.
        ASSERT_TRUE(stop >= 0 && stop < Places);
        EXPECT_EQ(int{spin->i32RewardCnt}, WonOn.at(static_cast<size_t>(spin->i8ConfirmedRouletteNumberArr[stop])));
    }
}

TEST(GameServer, AuctionsKeepTheirWinners) {
    // In seconds: each hour has an auction, which opens some minutes later.
    constexpr int Hour = 3600, AfterOpening = 11 * 60;
    constexpr int Hours = 6;
    using AuctionAnswer::Done, AuctionAnswer::Already, AuctionAnswer::NoTickets;
    // Is declared before both servers, so that it is destroyed after them and the second one still
    // finds the accounts that the first one wrote.
    TemporaryFolder folder;
    Server::Options options{.Operators = {"test1"}};
    options.Accounts = folder.Path() + "/accounts";
    options.Date = NewWeek + AfterOpening;
    // Asks for the list before each bid, because every hour has another auction and the request
    // must name the current one.
    const auto bid = [](Wanderer& player) {
        player.Send(CP_EventList());
        CP_AUCTION request;
        request.iAuctionIndex = static_cast<int>(player.Await<SP_OLDER_EVENTS>()->uAuction);
        player.Send(request);
        return int{player.Await<SP_AUCTION>()->iResult};
    };
    List<std::string> before;
    {
        // Lives only in this block: the player leaves and the server ends before another server
        // starts on the same accounts.
        Server::StandIn server(options);
        Wanderer player(server);
        ASSERT_TRUE(player.Play("바리"));
        EXPECT_EQ(bid(player), NoTickets);
        player.Give(KnownItem::PackageTicket, 100);
        // The clock starts 11 minutes past the hour and moves on by whole hours, so each bid meets
        // an auction that is open. The second bid of each round must be turned down even though he
        // has tickets left.
        for (int i = 0; i < Hours; ++i) {
            EXPECT_EQ(bid(player), Done);
            EXPECT_EQ(bid(player), Already);
            player.SkipHours(1);
        }
        before = Winners(player);
        EXPECT_FALSE(before.Last().empty());
    }
    // The first server's clock was moved on by six hours. The new one starts from the options, so
    // it needs the same six hours to go on where the other ended.
    options.Date += Hours * Hour;
    Server::StandIn server(options);
    Wanderer player(server);
    ASSERT_TRUE(player.ComeBack());
    EXPECT_EQ(Winners(player), before);
}

TEST_F(PlayerTest, WhatWasWonAtRockPaperScissorsWaitsForTheNextDay) {
    using MatchDecision::Begin, MatchDecision::End;
    // One kind of request serves for beginning a match, for showing a hand and for ending it; the
    // decision tells which.
    const auto decide = [&](int decision) {
        CP_ROCK_PAPER_SCISSORS request;
        request.i32UserDecision = decision;
        player.Send(request);
        return *player.Await<SP_ROCK_PAPER_SCISSORS>();
    };
    ASSERT_EQ(decide(Begin).i32Result, SUCCESS);
    constexpr int AnyHand = 0, PointsOfDay = 300; // points for matches
    SP_ROCK_PAPER_SCISSORS last;
    while (last.i8WinningStreak == 0 && last.i32RefreshFlag == 0) last = decide(AnyHand);
    // The day changes while his winnings are still unclaimed. The old match must be ended before
    // another can begin.
    player.SkipDays(1);
    player.Settle();
    server.Pass(SecondMs);
    EXPECT_NE(decide(Begin).i32Result, SUCCESS) << "it goes on";
    const auto reward = decide(End);
    EXPECT_EQ(reward.i32Result, SUCCESS);
    EXPECT_GT(reward.i32RewardValue, 0);
    // A match costs 50 points, so the first day had 250 left. A full 300 shows that the new day
    // has filled them up and that the refused beginning has cost nothing.
    EXPECT_EQ(reward.i32RemainPoint, PointsOfDay) << "the new day's";
}

TEST(GameServer, TheCommonHuntLastsSixDaysOfTheWeek) {
    constexpr int Days = 6;
    Server::Options options{.Operators = {"test1"}};
    // One hour into the week. Six days later the hunt is over but the week is not, and one more
    // day leads into the next week.
    options.Date = NewWeek + 3600;
    Server::StandIn server(options);
    Wanderer player(server);
    ASSERT_TRUE(player.Play("바리"));
    ASSERT_TRUE(player.WarpTo(Wanderer::FieldWarp));
    const auto score = [&] {
        player.Send(CP_EventList());
        return int64_t{player.Await<SP_EventList>()->_i64CharScore};
    };
    const auto claims = [&] { // claims what its place in the ranking brings
        player.Send(CP_EventList());
        const auto ranking = player.Await<SP_EVENT_HUNT_RANK>();
        CP_Event request;
        request.iEventType = EventClaim::NPCContributionEvent;
        // The reward is claimed by its number in the ranking, which he finds by his own name.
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
    player.SkipDays(Days);
    // The news of the time has to arrive first, so that the following steps already belong to the
    // new day.
    ASSERT_TRUE(player.Await<SP_Timestamp>());
    ASSERT_TRUE(player.Hunt(Hare));
    EXPECT_EQ(score(), hunted) << "it counts no longer";
    EXPECT_TRUE(claims());
    EXPECT_FALSE(claims()) << "once";
    player.SkipDays(1);
    ASSERT_TRUE(player.Await<SP_Timestamp>());
    EXPECT_EQ(score(), 0) << "the next hunt";
}

TEST(GameServer, WhatOnePlayerHuntsCountsForHisWholeServer) {
    constexpr int OfAHare = 10; // points
    Server::StandIn server;
    const auto scores = [](Wanderer& player) {
        player.Send(CP_EventList());
        const auto list = player.Await<SP_EventList>();
        return std::pair(int64_t{list->_i64CharScore}, int64_t{list->_i64ServerScore});
    };
    Wanderer other(server, "test2");
    ASSERT_TRUE(other.Play("임꺽정"));
    // The score from before the hunt is the base for the comparison, so the test needs no fixed
    // total for the server.
    const auto before = scores(other);
    {
        // The hunter leaves at the end of this block, before the scores are read again: his points
        // must stay with the server without him. The other player's own score doesn't change,
        // while that of the server grows by the 10 points of one hare.
        Wanderer player(server);
        ASSERT_TRUE(player.Play("홍길동"));
        ASSERT_TRUE(player.WarpTo(Wanderer::FieldWarp));
        ASSERT_TRUE(player.Hunt(Hare));
    }
    EXPECT_EQ(scores(other), std::pair(before.first, before.second + OfAHare));
}

TEST_F(PlayerTest, ThrowsAndPointsThatWerePaidForOutliveTheDay) {
    constexpr int Sticks = 3995, Hands = 3996; // items for the board game, and for rock, paper, scissors
    struct Held {
        int Throws = 0, PaidThrows = 0, Points = 0;
        bool operator==(const Held&) const = default;
    };
    // The sticks add 3 throws that were paid for, and the hands add 100 points to the 300 of the
    // day.
    constexpr Held AtFirst{20, 0, 300}, WithBoth{20, 3, 400};
    constexpr int AMatch = 50; // how many points a match costs
    player.Order(Wanderer::Level, 60);
    const auto held = [&] {
        player.Send(CP_EventList());
        const auto list = player.Await<SP_EventList>();
        return Held{int{list->stPlayYutEvent._i32BasicChallenge}, int{list->stPlayYutEvent._i32AddChallenge},
                    static_cast<int>(list->_RockPaperScissorsUserInfo.dwRewardInfo)};
    };
    EXPECT_TRUE(held() == AtFirst);
    for (const int item : {Sticks, Hands}) ASSERT_EQ(player.Use(item, player.Give(item)), SUCCESS);
    EXPECT_TRUE(held() == WithBoth);
    CP_ROCK_PAPER_SCISSORS match;
    match.i32UserDecision = MatchDecision::Begin;
    player.Send(match);
    EXPECT_EQ(player.Await<SP_ROCK_PAPER_SCISSORS>()->i32RemainPoint, WithBoth.Points - AMatch);
    player.SkipDays(1);
    server.Pass(SecondMs);
    // The match took 50 of the day's 300 points, and the next day fills these up again: 300 + 100
    // = 400. Had it taken them from the 100 that were paid for, only 350 would be left now.
    EXPECT_TRUE(held() == WithBoth) << "those of the day were used up first";
}

// Things that players claim from events. Each one is paid once.
class EventClaimsTest : public PlayerTest {
protected:
    SP_EventList Events() {
        player.Send(CP_EventList());
        return *player.Await<SP_EventList>();
    }
    // Claims something. `type` is an EventClaim, and `order` is CP_Event::iRewardOrder.
    bool IsPaid(int type, int order, uint32_t event = 0) {
        // Claims of every kind go through this one request. `event` stays 0 for those that aren't
        // tied to a certain event, and only attendance gives one here.
        CP_Event request;
        request.iEventType = type;
        request.iRewardOrder = order;
        request.uEUnique = event;
        player.Send(request);
        return player.Await<SP_Event>()->iResult == SUCCESS;
    }

    // Stands for a number that the server doesn't know, both as an event and as a type of claim.
    static constexpr int Unknown = 12345;
};

TEST_F(EventClaimsTest, AttendancePaysForEachDayThatHasCome) {
    constexpr int Today = 1, LastDay = 14;
    // Is kept because the next list is already different: the mark for a new day is 0 only in the
    // first one. The number of the calendar comes from here too.
    const SP_EventList first = Events();
    EXPECT_EQ(first.m_AttendInfo.iVar2, 0);
    EXPECT_EQ(Events().m_AttendInfo.iVar2, 1) << "today is new once";
    const uint32_t calendar = first.m_AttendanceEvent.uEUnique;
    EXPECT_TRUE(IsPaid(EventClaim::Attendance, Today, calendar));
    EXPECT_FALSE(IsPaid(EventClaim::Attendance, Today, calendar));
    EXPECT_FALSE(IsPaid(EventClaim::Attendance, LastDay, calendar));
    EXPECT_FALSE(IsPaid(EventClaim::Attendance, Today, Unknown));
}

TEST_F(EventClaimsTest, TimePaysWhenItWasPlayed) {
    constexpr int First = 1, Second = 2, UntilFirstMs = 5 * MinuteMs;
    // A claim that comes too early must not count as the one payment, since the same claim has to
    // succeed after five minutes. The second reward needs more time than that.
    EXPECT_FALSE(IsPaid(EventClaim::PlayedTime, First));
    server.Pass(UntilFirstMs);
    EXPECT_TRUE(IsPaid(EventClaim::PlayedTime, First));
    EXPECT_FALSE(IsPaid(EventClaim::PlayedTime, First));
    EXPECT_FALSE(IsPaid(EventClaim::PlayedTime, Second));
}

TEST_F(EventClaimsTest, LevelsAndExchangesPayOnce) {
    constexpr int FirstLevels = 0, LaterLevels = 7, Thing = 5;
    Events();
    // A new player has the levels for the first reward but not for the later one.
    EXPECT_TRUE(IsPaid(EventClaim::Level, FirstLevels));
    EXPECT_FALSE(IsPaid(EventClaim::Level, LaterLevels));
    EXPECT_TRUE(IsPaid(EventClaim::Exchange, Thing));
    EXPECT_FALSE(IsPaid(EventClaim::Exchange, Thing));
    EXPECT_FALSE(IsPaid(Unknown, 0));
}

TEST_F(EventClaimsTest, ThePrizeThatWasChosenLiesUnderOneOfTheLots) {
    using EventClaim::DrawChosen, EventClaim::Drawn, EventClaim::DrawTaken;
    // Prizes of this floor and of another one, and the number of lots.
    constexpr int OfThisFloor = 151, OfAnother = 251, Lots = 36;
    Events();
    EXPECT_FALSE(IsPaid(Drawn, 0)) << "no prize is chosen";
    // The refused prize must not count as chosen; the right one can still be chosen after it.
    EXPECT_FALSE(IsPaid(DrawChosen, OfAnother));
    EXPECT_TRUE(IsPaid(DrawChosen, OfThisFloor));
    EXPECT_TRUE(IsPaid(Drawn, 0));
    EXPECT_FALSE(IsPaid(Drawn, 0)) << "it is open";
    // Lots are counted from 0 to 35, so 36 is the first number beyond them.
    EXPECT_FALSE(IsPaid(Drawn, Lots));
    // Opens all the others, because the prize may lie under any of them. What each one answers
    // doesn't matter: the last claim succeeds only if the chosen prize has turned up.
    for (int lot = 1; lot < Lots; ++lot) IsPaid(Drawn, lot);
    EXPECT_TRUE(IsPaid(DrawTaken, 0));
}
