// A player who stands in a field reaps, and one who stands by water fishes.
#include "PlayerTest.h"
#include "protocol/KnownNumbers.h"
#include "protocol/enums/FieldActions.h"

// A player who stops on a field begins to gather by himself.
static constexpr int BeginsWithinMs = 7000, StepMs = LifeStep::Seconds * 1000;
static constexpr Spot InTheField{104, 69};

TEST(GameServer, WhoStandsInAFieldReapsAndIsSeenDoingIt) {
    constexpr int MostSteps = 20; // not every one brings rice
    Server::StandIn server(Server::Options{.Operators = {"test1", "test2"}});
    Wanderer player(server), passer(server, "test2");
    ASSERT_TRUE(player.Play("흥부") && player.GoTo(FirstMap, InTheField));
    // No request is sent: standing still this long must be enough for the first message to come.
    server.Pass(BeginsWithinMs);
    auto step = player.Await<SP_LIFE_ACTION_PROCESS>();
    ASSERT_TRUE(step);
    EXPECT_EQ(step->i32Type, LifeStep::Field);
    // The first message just tells that the work has begun; it brings no item yet.
    EXPECT_EQ(step->i32ResultItemIndex, 0);
    // He comes when the work is already going on, so he must learn the pose from the appearance
    // itself.
    ASSERT_TRUE(passer.Play("놀부") && passer.GoTo(FirstMap, {InTheField.X + 2, InTheField.Y}));
    passer.Settle();
    EXPECT_EQ(passer.All<SP_Appear>().Last()._detail2, LifePose::Tills);

    int reaped = 0;
    // A step without an item is fine and the next one is tried, but a step without any message
    // ends the test. If 20 steps bring nothing, reaped is still 0 and the check for rice fails.
    for (int steps = 0; steps < MostSteps && reaped == 0; steps++) {
        server.Pass(StepMs);
        step = player.Await<SP_LIFE_ACTION_PROCESS>();
        ASSERT_TRUE(step);
        reaped = step->i32ResultItemIndex;
    }
    EXPECT_EQ(reaped, KnownItem::Rice);
    EXPECT_EQ(player.All<SP_Item>().Last().item.iIndex, KnownItem::Rice);
}

TEST_F(PlayerTest, WhoWasAwayBeginsToReapAnewAndWhoLeavesTheFieldEnds) {
    ASSERT_TRUE(player.GoTo(FirstMap, InTheField));
    server.Pass(BeginsWithinMs);
    ASSERT_TRUE(player.Await<SP_LIFE_ACTION_PROCESS>());
    ASSERT_TRUE(player.SignOut());
    server.Pass(2 * StepMs);
    // Counted after the absence, this number is also the index of the first message after his
    // return: if 1 came before, [1] is the new one. The ASSERT_GT below makes sure that it exists.
    const int before = player.All<SP_LIFE_ACTION_PROCESS>().Count();
    ASSERT_TRUE(player.EnterAgain());
    server.Pass(BeginsWithinMs);
    player.Settle();
    ASSERT_GT(player.All<SP_LIFE_ACTION_PROCESS>().Count(), before);
    EXPECT_EQ(player.All<SP_LIFE_ACTION_PROCESS>()[before].i32ResultItemIndex, 0);

    constexpr int OutOfIt = 8; // tiles
    // He walks west one tile at a time, from column 104 to 96.
    for (int x = 1; x <= OutOfIt; x++) player.StepTo({InTheField.X - x, InTheField.Y});
    player.Settle();
    const int steps = player.All<SP_LIFE_ACTION_PROCESS>().Count();
    server.Pass(3 * StepMs);
    player.Settle();
    // Three more steps' worth of time must add nothing to the count that was taken after he had
    // left.
    EXPECT_EQ(player.All<SP_LIFE_ACTION_PROCESS>().Count(), steps);
}

TEST_F(TwoPlayersTest, WhoIsKeptFromReapingIsTold) {
    ASSERT_TRUE(two.GoTo(FirstMap, Beside(InTheField)) && one.GoTo(FirstMap, InTheField));
    // He declares his will to fight and still begins to reap; it is the blow itself, below, that
    // ends the work.
    one.WantToFight();
    server.Pass(BeginsWithinMs);
    auto step = one.Await<SP_LIFE_ACTION_PROCESS>();
    ASSERT_TRUE(step);
    ASSERT_EQ(step->i32Type, LifeStep::Field);
    ASSERT_TRUE(one.StrikesIfAllowed(two));
    // A second is much less than he waited for the work to begin: the failure must be told soon
    // after the blow.
    server.Pass(SecondMs);
    step = one.Await<SP_LIFE_ACTION_PROCESS>();
    ASSERT_TRUE(step);
    EXPECT_EQ(step->i32Type, LifeStep::Failed);
}

// A player on the shore of a lake, and one who comes by.
class FishingTest : public testing::Test {
protected:
    void SetUp() override {
        ASSERT_TRUE(player.Play("강태공") && player.GoTo(FirstMap, Shore));
        ASSERT_TRUE(passer.Play("놀부") && passer.GoTo(FirstMap, {Shore.X + 2, Shore.Y}));
    }
    // Casts the rod and returns the server's answer. It waits for the player's own message; what
    // the passer sees is looked up in the passer's record.
    int Fish(int direction = ToTheWater) {
        CP_LIFE_ACTION request;
        request._i32Type = LifeStep::Water;
        request._i32Direction = direction;
        player.Send(request);
        return player.Await<SP_LIFE_ACTION>()->_i32Result;
    }

    static constexpr int ToTheWater = 2;
    static constexpr Spot Shore{128, 57};
    Server::StandIn server{Server::Options{.Operators = {"test1", "test2"}}};
    Wanderer player{server, "test1"}, passer{server, "test2"};
};

TEST_F(FishingTest, NeedsWaterAndADirection) {
    constexpr int Directions = 8;
    // Directions run from 0 to 7, so 8 is the first one that doesn't exist. A refused cast must
    // not be shown to others either.
    EXPECT_NE(Fish(Directions), SUCCESS) << "they count from 0";
    passer.Settle();
    EXPECT_TRUE(passer.All<SP_LIFE_ACTION>().Empty());
    // The direction is a valid one this time, so it is the place that must be refused.
    ASSERT_TRUE(player.GoTo(FirstMap, InTheField));
    EXPECT_NE(Fish(), SUCCESS) << "far from any water";
}

TEST_F(FishingTest, BringsAFishSoonerOrLater) {
    constexpr int Carp = 3024, MostSteps = 20; // MostSteps: of waiting; not every cast catches a fish
    ASSERT_EQ(Fish(), SUCCESS);
    int caught = 0;
    for (int steps = 0; steps < MostSteps && caught == 0; steps++) {
        // The extra second makes each wait longer than one step, so that a message is due in every
        // round.
        server.Pass(StepMs + 1000);
        const auto step = player.Await<SP_LIFE_ACTION_PROCESS>();
        ASSERT_TRUE(step);
        caught = step->i32ResultItemIndex;
        // A failed step ends the cast. Without a new one no further steps would come, and the next
        // round would find no message.
        if (step->i32Type == LifeStep::Failed) {
            ASSERT_EQ(Fish(), SUCCESS);
        }
    }
    EXPECT_EQ(caught, Carp);
    EXPECT_EQ(player.All<SP_Item>().Last().item.iIndex, Carp);
}

TEST_F(FishingTest, OthersSeeTheRodUntilHeHasOtherThingsToDo) {
    constexpr int Poison = 9, UntilOthersSeeItMs = 3000; // Poison: a state
    // Gives the news time to reach the passer, then looks at the last pose he was told. True means
    // that the rod is gone.
    const auto rests = [&] {
        server.Pass(UntilOthersSeeItMs);
        passer.Settle();
        return passer.All<SP_LIFE_ACTION>().Last()._i32Type == LifePose::None;
    };
    ASSERT_EQ(Fish(), SUCCESS);
    passer.Settle();
    const SP_LIFE_ACTION seen = passer.All<SP_LIFE_ACTION>().Last();
    EXPECT_EQ(seen._ui32FieldUnique, player.Own.dwFieldUnique);
    EXPECT_EQ(std::pair(seen._i32Type, seen._i32Direction), std::pair(int{LifePose::Fishes}, ToTheWater));
    player.StepTo({Shore.X + 1, Shore.Y});
    EXPECT_TRUE(rests()) << "who goes has put the rod away";
    // Back on the tile where the first cast succeeded, so that the second one can succeed as well.
    player.StepTo(Shore);
    ASSERT_EQ(Fish(), SUCCESS);
    // The same wait without any disturbance must leave the rod in view; this shows that it is the
    // poison, and not the time, that ends the fishing below.
    EXPECT_FALSE(rests());
    player.Order(Wanderer::Buff, Poison);
    EXPECT_TRUE(rests()) << "who is hurt has other things to do";
}
