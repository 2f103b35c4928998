// Who is in the field: steps and ways, who sees whom, and what comes there by the clock.
#include "PlayerTest.h"
#include "protocol/PackedDetails.h"
#include "protocol/TitlesOfLevels.h"
#include "protocol/enums/FieldActions.h"
#include "protocol/enums/GrowthActions.h"

TEST_F(PlayerTest, WhoDrawsAGuardianInAFightIsSafeOnlyUntilHeStrikes) {
    constexpr int Contract = 2057;                   // using it draws a guardian
    constexpr int BoarStrikesMs = 2000, Strikes = 3; // all of this is shorter than the scene of the draw
    ASSERT_TRUE(player.WarpTo(Wanderer::FieldWarp));
    const uint32_t boar = player.Nearest(Boar);
    ASSERT_TRUE(boar != 0 && player.WalkNear(boar));
    ASSERT_EQ(player.Use(Contract, player.Give(Contract)), SUCCESS);
    player.Settle();
    // Measured after the draw and before the first blow, so that a loss found later is the boar's
    // doing.
    const int whole = player.KnownLife();
    player.Strike(boar);
    // Waits at most 3 times 2000 ms and stops at the first wound. If the scene of the draw still
    // protected him after his own strike, his life would be whole after all 6000 ms and the check
    // below would fail.
    for (int i = 0; i < Strikes && player.KnownLife() >= whole; i++) {
        server.Pass(BoarStrikesMs);
        player.Settle();
    }
    EXPECT_LT(player.KnownLife(), whole);
}

TEST_F(PlayerTest, StepsAreCheckedAndLeadThroughExits) {
    const Spot start = player.At;
    // Two tiles at once are too many. The refusal must also leave him where he was, or client and
    // server would disagree about every later step.
    EXPECT_EQ(player.StepTo({start.X + 2, start.Y}), ENUM_ALL_ERROR_MOVE_TILE_MOVE_OVER_POS);
    EXPECT_EQ(player.At, start);
    ASSERT_TRUE(player.WarpTo(Wanderer::FoxPassWarp));
    EXPECT_EQ(player.Map, FoxPass);
    // The warp isn't free, so he must know of fewer coins than he owned.
    EXPECT_LT(player.KnownCoins(), player.Own.money);
    constexpr Spot Exit{118, 55}, BehindIt{14, 47}; // on the first map
    // Steps go one tile at a time, as longer ones are refused. The walk ends on the exit itself,
    // and that last step is what leads to the other map.
    for (int x = player.At.X + 1; x <= Exit.X; x++) ASSERT_EQ(player.StepTo({x, Exit.Y}), SUCCESS) << x;
    ASSERT_TRUE(player.EnterMap());
    EXPECT_EQ(player.Map, FirstMap);
    EXPECT_EQ(player.At, BehindIt);
    // A step that succeeds from here shows that the server, too, has him at the place behind the
    // exit.
    EXPECT_EQ(player.StepTo({BehindIt.X, BehindIt.Y + 1}), SUCCESS);
}

TEST(GameServer, PlayersSeeEachOtherComeWalkSpeakAndGo) {
    Server::StandIn server;
    Wanderer first(server, "test1"), second(server, "test2");
    ASSERT_TRUE(first.Play("견우"));
    constexpr int Strengthens = 1103; // a skill that also strengthens others
    CP_Skill strengthens;
    strengthens.iSkillIndex = Strengthens;
    // The skill is used before the second player enters, so she can learn of it only from what the
    // server tells a newcomer.
    first.Send(strengthens);
    ASSERT_TRUE(first.Await<SP_BUFF_APPEAR>());
    ASSERT_TRUE(second.Play("직녀", PCJob::Archer));
    EXPECT_EQ(second.Await<SP_BUFF_APPEAR>()->uFieldUnique, first.Own.dwFieldUnique) << "it began before she came";
    auto seen = first.Await<SP_Appear>();
    ASSERT_TRUE(seen);
    EXPECT_EQ(seen->_PC_Info.name, "직녀");
    EXPECT_EQ(second.All<SP_Appear>()[0]._PC_Info.name, "견우");
    constexpr Spot Aside{157, 45};
    ASSERT_EQ(second.StepTo(Aside), SUCCESS);
    // A move carries its target as one packed number, so the tile is packed in the same way for
    // the comparison.
    EXPECT_EQ(first.Await<SP_Move>()->_poition, Aside.Packed());
    CP_Chat line;
    line.Msg = "반가워요";
    first.Send(line);
    EXPECT_EQ(second.Await<SP_Chat>()->Msg, "반가워요");
    // The second player goes out of sight, and comes back.
    ASSERT_TRUE(second.WarpTo(Wanderer::FieldWarp));
    EXPECT_EQ(first.Await<SP_DisAppear>()->dwFieldUnique, second.Own.dwFieldUnique);
    // Her return must bring a second appearance; the first one was already taken above.
    ASSERT_TRUE(second.WarpTo(Wanderer::VillageWarp));
    EXPECT_TRUE(first.Await<SP_Appear>());
}

TEST_F(TwoPlayersTest, OthersSeeTheTitleOfANewLevel) {
    constexpr int Level = 12;
    one.Order(Wanderer::Level, Level);
    one.Settle();
    server.Pass(SecondMs);
    two.Settle();
    // The last one counts, because the level may not be the first thing that changed his title.
    // The title is one part of a packed detail and has to be taken out before it is compared.
    const SP_AWAKE_APPEAR seen = two.All<SP_AWAKE_APPEAR>().Last();
    EXPECT_EQ(seen._dwOwnerFieldunique, one.Own.dwFieldUnique);
    EXPECT_EQ(PersonDetail::Title.In(seen._dwDetail1), TitlesOfLevels::At(Level));
}

TEST(GameServer, TheTimetableCallsAMonsterAtNoon) {
    constexpr int Noon = 20'000 * 24 * 3600 + 3 * 3600; // of a day in Korea, in seconds since 1970
    constexpr Spot WhereItComes{112, 55};
    // The clock starts 30 seconds before noon, which leaves time to get to the place. The minute
    // that passes below then ends about 30 seconds after noon, so the call falls within it.
    Server::StandIn server(Server::Options{.Operators = {"test1"}, .Date = Noon - 30});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동") && player.GoTo(FoxPass, WhereItComes));
    // Counts over all system messages received so far. The result 1 at the end therefore means
    // that the monster was announced, and not twice.
    const auto called = [&] {
        player.Settle();
        return std::ranges::count(player.All<SP_Chat_System>(), BanditChief,
                                  [](const SP_Chat_System& news) { return int{news.uIndex}; });
    };
    EXPECT_EQ(called(), 0);
    server.Pass(MinuteMs);
    EXPECT_EQ(called(), 1);
}

TEST_F(PlayerTest, ACharmLeadsOnlyToAPlaceThatExists) {
    constexpr int Charm = 2062, Nowhere = 9999;
    EXPECT_NE(player.Use(Charm, player.Give(Charm), Nowhere), SUCCESS);
    // He leaves the village first; otherwise a charm that leads there could succeed without his
    // column changing.
    ASSERT_TRUE(player.WarpTo(Wanderer::FieldWarp));
    const Spot field = player.At;
    EXPECT_EQ(player.Use(Charm, player.Give(Charm), Wanderer::VillageWarp), SUCCESS);
    ASSERT_TRUE(player.EnterMap());
    EXPECT_NE(player.At.X, field.X);
}

// A rider, who also looks like a dog and has a magpie with him. Players nearby see him change, and players who come
// later see him changed.
class RiderTest : public testing::Test {
protected:
    // Both are in the game before anything changes, so the witness gets each change as news. The
    // tablet is placed before mounting because the ride is shown with its look.
    void SetUp() override {
        ASSERT_TRUE(rider.Play("홍길동") && witness.Play("임꺽정"));
        CP_MAPAE place;
        place.i32MapaeIndex = Tablet;
        rider.Send(place);
        Mount();
        CP_SinSu_Summon form;
        form.iType = SpiritCall::TurnInto;
        form.iSinsuIndex = Dog;
        rider.Send(form);
        CP_SINSUSELECT guardian;
        guardian.i32SinsuIndex = Magpie;
        rider.Send(guardian);
    }
    // Sends the request without a look at the answer, since one test expects it to be refused.
    void Mount() {
        CP_Ride ride;
        ride.iType = RideOrder::GetOn;
        rider.Send(ride);
    }

    static constexpr int Tablet = 22, AnotherLook = 21; // of mounts
    // Declared before the players who hold on to it: members are built in this order and destroyed
    // in reverse, so the server outlives both.
    Server::StandIn server{Server::Options{.Operators = {"test1"}}};
    Wanderer rider{server, "test1"}, witness{server, "test2"};
};

TEST_F(RiderTest, IsSeenByWhoStandsBy) {
    const auto rides = witness.Await<SP_Ride>();
    ASSERT_TRUE(rides && rides->iIndex == 1);
    EXPECT_EQ(rides->iSkinIndex, Tablet);
    EXPECT_EQ(witness.Await<SP_SinSu_Appear>()->iSinSuID, Dog);
    EXPECT_EQ(witness.Await<SP_SinSu_Appear_New>()->iRealIndex, Magpie);
    server.Pass(SecondMs);
    witness.Settle();
    const SP_MoveSpeed speed = witness.All<SP_MoveSpeed>().Last();
    EXPECT_EQ(speed.uFieldUnique, rider.Own.dwFieldUnique);
    EXPECT_GT(speed.iDetail, 100) << "percent, as the tablet promises";
}

TEST_F(RiderTest, ChangesTheLooksOfItsMountAsHeRides) {
    // Takes the message of the first mounting out of the way, so that the next one awaited is the
    // one that the new look brings.
    ASSERT_TRUE(witness.Await<SP_Ride>());
    CP_MAPAE look;
    look.i32RequestType = ToInt(ENUM_MAPAE_REQUEST_TYPE::ENUM_MAPAE_EQUIP_SKIN);
    look.i32MapaeIndex = AnotherLook;
    rider.Send(look);
    const auto changed = witness.Await<SP_Ride>();
    ASSERT_TRUE(changed);
    EXPECT_EQ(int(changed->iSkinIndex), AnotherLook);
}

TEST_F(RiderTest, IsFoundSoByWhoComesLater) {
    Wanderer late(server, "test3");
    ASSERT_TRUE(late.Play("장길산"));
    // The witness stands there as well and appears to the newcomer, too, so the rider is picked by
    // his number.
    const auto seen = late.AwaitWhere<SP_Appear>(
        [&](const SP_Appear& somebody) { return somebody.dwFieldUnique == rider.Own.dwFieldUnique; });
    ASSERT_TRUE(seen);
    EXPECT_NE(seen->_PC_Info._iDetail5, 0);
    // Mount and shape share one packed detail, while the guardian is in another, which is signed
    // and has to be cast before it can be taken apart.
    EXPECT_EQ(PersonDetail::Mount.In(seen->_PC_Info.dwDetail3), Tablet);
    EXPECT_EQ(PersonDetail::Transform.In(seen->_PC_Info.dwDetail3), Dog);
    EXPECT_EQ(PersonDetail::Guardian.In(static_cast<uint32_t>(seen->_PC_Info._iDetail6)), Magpie);
}

TEST_F(RiderTest, CantMountInCaves) {
    constexpr int Cave = 301;
    constexpr Spot InIt{97, 40};
    ASSERT_TRUE(rider.GoTo(Cave, InIt));
    Mount();
    rider.Settle();
    // SetUp has already asked for a mount once, so the last answer is the one that belongs to the
    // cave.
    EXPECT_EQ(rider.All<SP_MyRide>().Last().iResult, ENUM_ALL_ERROR_WORLD_MAP);
}
