// Strong points beside the castle of sieges, which are fought for each day.
#include "CastleFighter.h"
#include "protocol/LevelPay.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/Castles.h"
#include "protocol/enums/SiegeHours.h"
#include "server/castles/SiegeArmies.h"
#include "server/castles/War.h"

#include <gtest/gtest.h>

static constexpr int UntilPointFightMs = 90'000; // from a declaration on
static constexpr int UntilDefenceMs = 130'000;   // from the beginning of a day on
static constexpr int UntilPointIsLeftMs = 9000;  // once it is decided
static constexpr int SoldiersComeMs = 11'000;    // from the beginning of a battle on

// A master whose clan fights for the first one.
class StrongPointTest : public testing::Test {
protected:
    void SetUp() override {
        ASSERT_TRUE(master.Play("홍길동"));
        clan = master.FoundClan();
        master.GrowUp();
        ASSERT_EQ(master.AskToFight(CastleAction::Attack, Point), CastleAction::NoBattle);
        ASSERT_EQ(master.Declare(Point), SUCCESS);
        server.Pass(UntilPointFightMs);
        ASSERT_TRUE(master.GoesToFight(CastleAction::Attack, Point));
        server.Pass(SecondMs);
        ASSERT_TRUE(master.FellsHere(SiegeRules::TowerOfPoint));
        server.Pass(1000 + SecondMs);
        EXPECT_TRUE(master.Hears(Siege_State::CastleTower_Broken, "달빛문"));
        ASSERT_EQ(master.OwnerOf(Point), clan);
        server.Pass(UntilPointIsLeftMs);
        ASSERT_TRUE(master.EnterMap());
        ASSERT_NE(master.Map, Server::CastleMap);
        EXPECT_EQ(master.AskToFight(CastleAction::Defend, Point), CastleAction::NoBattle) << "nobody wants it yet";
    }
    void AwaitNextAttack() {
        master.Order(Wanderer::LaterOn, 1);
        master.Settle();
        server.Pass(UntilDefenceMs);
    }

    static constexpr int Point = CastleFighter::FirstPoint;
    Server::StandIn server{Server::Options{.Operators = {"test1"}}};
    CastleFighter master{server};
    uint32_t clan = 0;
};

TEST_F(StrongPointTest, IsDefendedForItsTaxesUntilItIsLost) {
    constexpr int Attackers = 5;
    const int64_t taxes = master.TaxesOf(Point);
    EXPECT_GT(taxes, 0);
    AwaitNextAttack();
    ASSERT_EQ(master.AskToFight(CastleAction::Defend, Point), SUCCESS);
    for (const SP_NPCAppear& gone : master.All<SP_NPCAppear>()) master.Lost.insert(gone.dwFieldUnique);
    ASSERT_TRUE(master.EnterMap());
    server.Pass(SoldiersComeMs);
    for (int felled = 0; felled < Attackers; ++felled) EXPECT_TRUE(master.FellsHere(SiegeRules::Soldiers)) << felled;
    server.Pass(SecondMs);
    EXPECT_TRUE(master.Hears(Siege_State::CastleDefence_Win, "달빛문"));
    server.Pass(UntilPointIsLeftMs);
    ASSERT_TRUE(master.EnterMap());
    EXPECT_EQ(master.TaxesOf(Point), 2 * taxes) << "each defence brings some";
    constexpr int Paid = 1'000'000;
    EXPECT_EQ(master.PayToMembers(Point, Paid), SUCCESS);
    EXPECT_EQ(master.TaxesOf(Point), 2 * taxes - Paid);

    constexpr Spot FarAway{17, 61}; // he lets them have it
    AwaitNextAttack();
    ASSERT_TRUE(master.GoesToFight(CastleAction::Defend, Point));
    ASSERT_TRUE(master.GoTo(Server::CastleMap, FarAway));
    server.Pass(200'000);
    EXPECT_TRUE(master.Hears(Siege_State::CastleStolen, "주작대"));
    EXPECT_NE(master.OwnerOf(Point), clan);
}

// The older windows count down to it.
TEST(GameServer, WhoeverCouldJoinAnArmyIsToldOfEachBattleForStrongPoints) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}, .Date = NewWeek});
    CastleFighter hired(server);
    ASSERT_TRUE(hired.Play("홍길동"));
    hired.GrowUp();
    for (int battle = 0; battle < 2; ++battle) {
        server.Pass(SecondMs);
        const uint32_t start = hired.NextWarAt(CastleFighter::FirstPoint);
        uint32_t until = 0;
        for (const SP_CastleSchedules& news : hired.All<SP_CastleSchedules>())
            if (ScheduleDetail::Kind.In(news.uVar) == ToInt(enum_CastleType::StrongPoint) &&
                enum_CastleState{ScheduleDetail::State.In(news.uVar)} == enum_CastleState::MercenaryRecruit)
                until = news.uVarT - SiegeHours::RecruitingEnds;
        EXPECT_EQ(until, start - Server::WaitForWar);
        server.Pass(30 * MinuteMs);
    }
}

TEST(GameServer, VolunteersFightAtStrongPoints) {
    constexpr int Point = CastleFighter::LastPoint, UntilAdmittedMs = 11'000;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    CastleFighter hired(server);
    ASSERT_TRUE(hired.Play("홍길동"));
    hired.GrowUp();
    const auto armies = [&] { // of that one, as long as he looks at it
        CP_CastleChallengeInfo look;
        look.iCastleID = Point;
        hired.Send(look);
        hired.Send(CP_MercenaryRecruitList());
        return hired.Await<SP_MercenaryRecruitList>()->m_MercenaryRecruitList;
    };
    const MercenaryRecruitList attackers = armies()[CastleFighter::Attacks];
    ASSERT_EQ(attackers.iCastleID, Point);
    EXPECT_EQ(hired.AskToFight(CastleAction::Attack, Point), CastleAction::NoBattle);
    ASSERT_EQ(hired.ApplyTo(attackers.uMunpaUnique, Point), SUCCESS);
    server.Pass(UntilAdmittedMs);
    EXPECT_EQ(armies()[0].iRequestMercenary, 2) << "it has admitted him";
    EXPECT_EQ(hired.AskToFight(CastleAction::Attack, Point), CastleAction::NoBattle) << "it has its time";
    hired.AwaitWar(Point);
    ASSERT_TRUE(hired.GoesTo(CastleAction::WhereNeeded)) << "by the way to the castle";
    server.Pass(SoldiersComeMs);
    EXPECT_NE(hired.Nearest(SiegeRules::Garrison), 0u) << "of the owner";
    ASSERT_TRUE(hired.FellsHere(SiegeRules::TowerOfPoint));
    server.Pass(SecondMs);
    EXPECT_TRUE(hired.Hears(Siege_State::CastleTower_Broken));
    hired.Send(CP_CastleInfo());
    EXPECT_EQ(hired.OwnerOf(Point), attackers.uMunpaUnique);

    hired.Order(Wanderer::Money, 1000);
    hired.Settle();
    const int64_t before = hired.Coins();
    server.Pass(UntilPointIsLeftMs);
    EXPECT_TRUE(hired.EnterMap()) << "it is over";
    EXPECT_EQ(hired.AskToFight(CastleAction::Attack, Point), CastleAction::NoBattle) << "there is no second one";
    server.Pass(SecondMs);
    hired.Settle();
    EXPECT_EQ(hired.Coins(), before + CoinsOfHunting(100, Server::MinutesOfVictory)) << "and paid for";
}

TEST(GameServer, VolunteersArePaidWhenTheirClanHasLost) {
    constexpr int Point = CastleFighter::LastPoint, UntilLostMs = 13 * MinuteMs; // nobody comes
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    CastleFighter master(server), hired(server, "test2");
    ASSERT_TRUE(master.Play("홍길동") && hired.Play("임꺽정"));
    const uint32_t clan = master.FoundClan();
    ASSERT_EQ(master.Declare(Point), SUCCESS);
    ASSERT_EQ(hired.ApplyTo(clan, Point), SUCCESS);
    hired.Settle();
    const int payments = hired.All<SP_Money>().Count();
    server.Pass(UntilLostMs);
    hired.Settle();
    EXPECT_EQ(hired.All<SP_Money>().Count(), payments + 1) << "no list has her army any more";
    EXPECT_EQ(hired.TakeReward(Point), ENUM_ALL_ERROR_QUESTREWARD_RECEIVED_ERROR);
}
