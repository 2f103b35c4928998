// The server makes mistakes when it is told to, so that clients can be tried with them.
#include "Wanderer.h"

#include <gtest/gtest.h>

using Server::Faults;

// A server with the faults that its operator has set, and a witness whom none of them hits.
class FaultsTest : public testing::Test {
protected:
    void SetUp() override { ASSERT_TRUE(witness.Play("증인")); }
    void TearDown() override { EXPECT_EQ(witness.StepTo(Beside(VillageSquare)), SUCCESS) << "the witness plays on"; }
    void With(int Faults::*fault, int value) { // sets this fault and clears all others
        server.Set([&](Faults& faults) {
            faults = {};
            faults.*fault = value;
        });
    }

    Server::StandIn server;
    Wanderer witness{server, "witness"};
};

TEST_F(FaultsTest, RefuseOnEachStepOfTheWayIn) {
    With(&Faults::Login, LoginAnswer::Maintenance);
    EXPECT_FALSE(Wanderer(server).SignIn());
    With(&Faults::Token, TokenAnswer::IsOutdated);
    EXPECT_FALSE(Wanderer(server).SignIn());
    With(&Faults::Choice, ServerAnswer::Crowded);
    Wanderer player(server);
    ASSERT_TRUE(player.SignIn());
    EXPECT_FALSE(player.ChooseServer());
}

TEST_F(FaultsTest, LetPlayersWait) {
    // Players before him in the queue, the delay of each answer, and the least number of answers in a sign-in.
    constexpr int Before = 2, DelayMs = 30, Answers = 4;
    constexpr int UntilHisTurnMs = 2500; // a second for each player before him
    With(&Faults::Queue, Before);
    {
        Wanderer player(server);
        ASSERT_TRUE(player.SignIn());
        CP_ChannelSelect choice;
        choice.channelSelect = Wanderer::FirstServer;
        player.Send(choice);
        EXPECT_EQ(player.Await<SP_LOGIN_READY_QUEUE>()->i32QueueNumber, Before);
        server.Pass(UntilHisTurnMs);
        EXPECT_TRUE(player.Await<SP_CharINFO>());
    }
    With(&Faults::DelayMs, DelayMs);
    Wanderer player(server, "test2");
    const auto start = std::chrono::steady_clock::now();
    EXPECT_TRUE(player.SignIn());
    EXPECT_GT(std::chrono::steady_clock::now() - start, std::chrono::milliseconds(Answers * DelayMs - 10));
    With(&Faults::DelayMs, 0);
}

TEST_F(FaultsTest, CutConnectionsAndSendGarbage) {
    With(&Faults::CutBytes, 100);
    {
        Wanderer player(server);
        EXPECT_FALSE(player.SignIn());
        EXPECT_TRUE(player.SeesEnd());
        EXPECT_EQ(player.ReceivedBytes(), 100u);
    }
    With(&Faults::CutMessages, 3);
    {
        Wanderer player(server);
        EXPECT_FALSE(player.SignIn());
        EXPECT_TRUE(player.All<SP_JWT>().Count() == 1 && player.All<SP_CharToken>().Empty());
    }
    With(&Faults::CutInside, PROTOCOL::SM_MYCHARACTERINFO);
    EXPECT_FALSE(Wanderer(server).Play("반쪽이"));
    With(&Faults::CutOn, PROTOCOL::CM_MAPLOAD_END);
    {
        Wanderer player(server, "test2");
        EXPECT_FALSE(player.Play("나그네"));
        EXPECT_EQ(player.All<SP_MapLoad>().Count(), 1);
        EXPECT_TRUE(player.SeesEnd());
    }
    With(&Faults::GarbageMessages, 2);
    EXPECT_FALSE(Wanderer(server, "test3").SignIn());
    With(&Faults::GarbageMessages, 0);
}
