// Strong points beside the castle of sieges, which are fought for each day.
#include "MasterTest.h"
#include "PlayerTest.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/Castles.h"
#include "protocol/enums/SiegeSchedule.h"
#include "server/castles/SiegeArmies.h"
#include "server/castles/War.h"
#include "server/field/Villains.h"

// The tests hand these waits to server.Pass, in milliseconds. Most declare war, let this one pass
// and enter the fight. Where volunteers are hired on the way, the wait is split, such as 25'000
// until recruiting and the other 65'000 until the fight.
static constexpr int UntilPointFightMs = 90'000; // from a declaration until the fight
static constexpr int UntilDefenceMs = 130'000;   // from the beginning of a day until the defence
static constexpr int UntilPointIsLeftMs = 9000;  // from the decision until everybody is led away
static constexpr int SoldiersComeMs = 11'000;    // from the beginning of a battle until soldiers come
// The clan that a master founds in these tests, and the clan that holds the first point until players win it.
static constexpr const char *OwnClan = "달빛문", *FirstLords = "주작대";

// A master whose clan has won the first point, and has to defend it from then on.
class StrongPointTest : public MasterTest {
protected:
    // The request is refused twice on the way: as attacker, because no war has been declared, and
    // as defender after the victory, because no clan has declared war on the new owner. The
    // assertions in WinPoint leave only WinPoint itself, so ASSERT_NO_FATAL_FAILURE has to stop
    // the set-up as well.
    void SetUp() override {
        master.GrowUp();
        ASSERT_EQ(master.AskToFight(CastleAction::Attack, Point), CastleRefusal::NoBattle);
        ASSERT_NO_FATAL_FAILURE(WinPoint());
        EXPECT_EQ(master.AskToFight(CastleAction::Defend, Point), CastleRefusal::NoBattle) << "nobody wants it yet";
    }
    // Goes through a whole attack: declare war, wait, enter, fell the tower, hear the news and
    // leave. It ends with the clan as owner and the master away from the castle map, which is the
    // state that the tests of this class start from.
    void WinPoint() {
        constexpr int UntilOwnerIsToldMs = 2100;
        ASSERT_EQ(master.Declare(Point), SUCCESS);
        server.Pass(UntilPointFightMs);
        ASSERT_TRUE(master.GoesToFight(CastleAction::Attack, Point));
        server.Pass(SecondMs);
        ASSERT_TRUE(master.FellsTowerOfPoint());
        // The new owner is announced with a delay, so the checks of the news and of LastOwnerOf
        // must come after this wait.
        server.Pass(UntilOwnerIsToldMs);
        EXPECT_TRUE(master.Hears(Siege_State::CastleTower_Broken, OwnClan));
        ASSERT_EQ(master.LastOwnerOf(Point), clan);
        LeavePoint();
        ASSERT_NE(master.Map, Server::CastleMap);
    }
    // Once a battle is decided, the server brings everybody back.
    void LeavePoint() {
        // The time has to pass first: the server begins this change of maps by itself, and
        // EnterMap only follows it on the side of the client.
        server.Pass(UntilPointIsLeftMs);
        ASSERT_TRUE(master.EnterMap());
    }
    // SkipDays has to come first, because UntilDefenceMs counts from the beginning of a day.
    // Settle reads the news of the skipped day before the wait goes on.
    void AwaitNextAttack() {
        master.SkipDays(1);
        master.Settle();
        server.Pass(UntilDefenceMs);
    }
    // Forgets all foes of earlier battles: they are gone, and he would only look for them.
    void ForgetFoes() {
        // This covers the foes he has been told of so far. It has to run before the soldiers of a
        // new battle appear, or they would be taken for lost ones, too.
        for (const SP_NPCAppear& foe : master.All<SP_NPCAppear>()) master.Lost.insert(foe.dwFieldUnique);
    }

    static constexpr int Point = CastleFighter::FirstPoint;
};

// The first taxes come with the victory in SetUp, and the defence must add exactly the same
// amount. With taxes T, the clan then owns 2 * T, and 2 * T - 1'000'000 after the payment to its
// members.
TEST_F(StrongPointTest, BringsTaxesWithEachDefence) {
    constexpr int Attackers = 5, Paid = 1'000'000;
    const int64_t taxes = master.TaxesOf(Point);
    EXPECT_GT(taxes, 0);
    AwaitNextAttack();
    // Asking and entering are separate steps here, so that ForgetFoes can run between them, before
    // he meets the soldiers of this battle.
    ASSERT_EQ(master.AskToFight(CastleAction::Defend, Point), SUCCESS);
    ForgetFoes();
    ASSERT_TRUE(master.EnterMap());
    server.Pass(SoldiersComeMs);
    // A failure prints the number of soldiers felled before it, from 0 to 4.
    for (int felled = 0; felled < Attackers; ++felled) EXPECT_TRUE(master.FellsHere(SiegeRules::Soldiers)) << felled;
    // The server needs a moment after the last soldier has fallen before it announces the victory.
    server.Pass(SecondMs);
    EXPECT_TRUE(master.Hears(Siege_State::CastleDefence_Win, OwnClan));
    // This has to be asked before LeavePoint, since the answer is expected to show him on the side
    // of the defenders while he still stands there. The side is one part of the packed number
    // ui32CastleGate, and Side.In takes it out.
    master.Send(CP_CASTLE_WORLDMAPINFO());
    EXPECT_EQ(SP_CASTLE_WORLDMAPINFO::Side.In(master.Await<SP_CASTLE_WORLDMAPINFO>()->ui32CastleGate),
              int{CastleFighter::Defends})
        << "he is still there";
    LeavePoint();
    EXPECT_EQ(master.TaxesOf(Point), 2 * taxes) << "as much again";
    EXPECT_EQ(master.PayToMembers(Point, Paid), SUCCESS);
    EXPECT_EQ(master.TaxesOf(Point), 2 * taxes - Paid);
}

// He enters as a defender first and then moves to the place he has picked. Asking again, after the
// soldiers have come, must give SUCCESS and not NoBattle: whoever is in the fight already may
// repeat the request.
TEST_F(StrongPointTest, IsDefendedFromThePlaceThatIsChosenOnTheMap) {
    constexpr Spot InRightCourt{73, 50};
    AwaitNextAttack();
    ASSERT_TRUE(master.GoesToFight(CastleAction::Defend, Point));
    ASSERT_TRUE(master.GoesTo(CastlePlace::RightCourt));
    EXPECT_EQ(master.At, InRightCourt);
    server.Pass(SoldiersComeMs);
    EXPECT_EQ(master.AskToFight(CastleAction::Defend, Point), SUCCESS) << "it is the same fight";
}

// The master does enter the fight, but walks far from the tower and strikes nobody. So the point
// is lost although a defender is on the map, and the news names the first lords as those who took
// it.
TEST_F(StrongPointTest, IsLostWhenNobodyStandsInTheWay) {
    constexpr Spot FarAway{17, 61};
    constexpr int UntilTowerFallsMs = 200'000;
    AwaitNextAttack();
    ASSERT_TRUE(master.GoesToFight(CastleAction::Defend, Point));
    ASSERT_TRUE(master.GoTo(Server::CastleMap, FarAway));
    server.Pass(UntilTowerFallsMs);
    EXPECT_TRUE(master.Hears(Siege_State::CastleStolen, FirstLords));
    EXPECT_NE(master.LastOwnerOf(Point), clan);
}

// When the recruiting for strong points ends, by the last news that the player got; 0 without any.
static uint32_t EndOfRecruiting(Wanderer& player) {
    uint32_t end = 0;
    // The news is read in the order in which it came, and each match overwrites the one before, so
    // the last one counts. Kind and state are both packed into uVar; news of other castles or of
    // another state is passed over.
    for (const SP_CastleSchedules& news : player.All<SP_CastleSchedules>()) {
        const auto castles = enum_CastleType{ScheduleDetail::Kind.In(news.uVar)};
        const auto state = enum_CastleState{ScheduleDetail::State.In(news.uVar)};
        if (castles == enum_CastleType::StrongPoint && state == enum_CastleState::MercenaryRecruit)
            end = news.uVarT - SiegeHours::RecruitingEnds; // the news tells a later time, and clients subtract this
    }
    return end;
}
// The older windows show how long it is until the next battle.
TEST(GameServer, WhoeverCouldJoinAnArmyIsToldOfEachBattleForStrongPoints) {
    // The world begins exactly at NewWeek, so the expected times can be worked out from it in
    // seconds.
    Server::StandIn server(Server::Options{.Operators = {"test1"}, .Date = NewWeek});
    CastleFighter hired(server);
    ASSERT_TRUE(hired.Play("홍길동"));
    hired.GrowUp();
    constexpr uint32_t FirstBattle = 900, BetweenBattles = 1800; // seconds
    // The two rounds expect battles 900 and 2700 seconds after NewWeek. The second check comes
    // after 1 + 1800 + 1 = 1802 seconds of waiting, when the first battle has begun and the news
    // must already be about the next one. Recruiting ends WaitForWar before each start.
    for (const uint32_t start : {FirstBattle, FirstBattle + BetweenBattles}) {
        server.Pass(SecondMs);
        hired.Settle();
        EXPECT_EQ(EndOfRecruiting(hired), NewWeek + start - Server::WaitForWar);
        server.Pass(static_cast<int>(BetweenBattles) * 1000);
    }
}

// A player who joins the army that attacks the last point.
class HiredForAPointTest : public PlayerTestOf<CastleFighter> {
protected:
    // He grows up first, since an army turns away whoever is too young. The list is indexed by
    // side, which works only as long as he belongs to no army. The check of iCastleID makes sure
    // that the list is about this point before its army is kept for Join.
    void SetUp() override {
        player.GrowUp();
        const MercenaryRecruitList attackers = ListedArmies()[CastleFighter::Attacks];
        ASSERT_EQ(attackers.iCastleID, Point);
        army = attackers.uMunpaUnique;
    }
    // The armies of this point, by their sides; but once he has joined one, that comes first. The server only lists
    // them while he looks at the point.
    decltype(SP_MercenaryRecruitList::m_MercenaryRecruitList) ListedArmies() {
        CP_CastleChallengeInfo look;
        look.iCastleID = Point;
        player.Send(look);
        player.Send(CP_MercenaryRecruitList());
        return player.Await<SP_MercenaryRecruitList>()->m_MercenaryRecruitList;
    }
    // Being accepted as an applicant isn't enough: he is admitted a while later. After the wait
    // his own army comes first in the list, and its iRequestMercenary tells whether he fights in
    // it.
    void Join() {
        constexpr int UntilAdmittedMs = 11'000;
        ASSERT_EQ(player.ApplyTo(army, Point), SUCCESS);
        server.Pass(UntilAdmittedMs);
        const MercenaryRecruitList own = ListedArmies()[0];
        EXPECT_EQ(own.iRequestMercenary, ToInt(ArmyPart::Fights));
    }

    static constexpr int Point = CastleFighter::LastPoint;
    uint32_t army = 0;
};

// The refusal is the same before and after he joins, so membership alone doesn't open the point
// before its battle.
TEST_F(HiredForAPointTest, OnlyGoesThereWhenItIsFoughtFor) {
    EXPECT_EQ(player.AskToFight(CastleAction::Attack, Point), CastleRefusal::NoBattle);
    ASSERT_NO_FATAL_FAILURE(Join());
    EXPECT_EQ(player.AskToFight(CastleAction::Attack, Point), CastleRefusal::NoBattle) << "it has its time";
}

// Founding a clan makes him somebody who could declare war himself. Three separate answers must
// still treat him as a hired fighter: the list of armies, the list of members and the phase of the
// strong points.
TEST_F(HiredForAPointTest, StaysInTheArmyWhenHeCouldDeclareWarMeanwhile) {
    ASSERT_NO_FATAL_FAILURE(Join());
    ASSERT_NE(player.FoundClan(), 0u) << "a rich one";
    server.Pass(SecondMs);
    EXPECT_EQ(ListedArmies()[0].iRequestMercenary, ToInt(ArmyPart::Fights));
    CP_MercenaryList members;
    members.iCastleID = Point;
    player.Send(members);
    EXPECT_NE(int{player.Await<SP_MercenaryList>()->iResult}, SP_MercenaryList::NoArmy);
    EXPECT_EQ(player.PhaseOfCastle(enum_CastleType::StrongPoint), enum_CastleState::MercenaryRecruit);
}

TEST_F(HiredForAPointTest, WinsItForTheArmyAndIsPaid) {
    ASSERT_NO_FATAL_FAILURE(Join());
    player.AwaitWar(Point);
    ASSERT_TRUE(player.GoesTo(CastlePlace::WhereNeeded)) << "by the way to the castle";
    // The soldiers come before the tower is struck, so that he also has to get along with them
    // around. The garrison must still be there once the tower has fallen.
    server.Pass(SoldiersComeMs);
    ASSERT_TRUE(player.FellsTowerOfPoint());
    EXPECT_NE(player.Nearest(SiegeRules::Garrison), 0u) << "of the owner";
    server.Pass(SecondMs);
    EXPECT_TRUE(player.Hears(Siege_State::CastleTower_Broken));
    player.Send(CP_CastleInfo());
    EXPECT_EQ(player.LastOwnerOf(Point), army);

    // Settle brings in the ordered money before the balance is noted, and the balance is noted
    // before he is led away. The difference at the end is then the pay alone.
    player.Order(Wanderer::Money, 1000);
    player.Settle();
    const int64_t before = player.KnownCoins();
    server.Pass(UntilPointIsLeftMs);
    EXPECT_TRUE(player.EnterMap()) << "it is over";
    EXPECT_EQ(player.AskToFight(CastleAction::Attack, Point), CastleRefusal::NoBattle) << "there is no second one";
    server.Pass(SecondMs);
    player.Settle();
    EXPECT_EQ(player.KnownCoins(), before + CastleFighter::PayOfWinner);
}

// Falls twice in one fight and comes back in two ways. The camp he chooses brings him to that
// camp, while the usual button of the screen of death brings him to the place where attackers
// arrive, still on the castle map and not in a village.
TEST_F(MasterTest, FallsAtAStrongPointWithoutALossAndComesBackToTheCampOfHisChoice) {
    constexpr int Point = CastleFighter::FirstPoint;
    constexpr Spot NearTheGuards{33, 61}, EastCamp{61, 17};
    // Without any experience a loss of 0 would prove nothing, so he hunts before the war.
    ASSERT_TRUE(master.WarpTo(Wanderer::FieldWarp) && master.Hunt(Hare)) << "so that he has experience to lose";
    ASSERT_EQ(master.Declare(Point), SUCCESS);
    server.Pass(UntilPointFightMs);
    EXPECT_FALSE(master.Hears(Siege_State::Ready)) << "the sign on the screen is that of the castle";
    ASSERT_TRUE(master.GoesToFight(CastleAction::Attack, Point));
    EXPECT_EQ(master.At, NearTheGuards);
    EXPECT_EQ(master.FallsHere().iLossExp, 0);
    ASSERT_EQ(master.AskToComeBack(CastlePlace::EastCamp), SUCCESS);
    ASSERT_TRUE(master.EnterMap());
    EXPECT_EQ(master.At, EastCamp);
    EXPECT_EQ(master.FallsHere().iLossExp, 0);
    ASSERT_TRUE(master.RiseInVillage()) << "by the screen of death";
    EXPECT_EQ(std::pair(master.Map, master.At), std::pair(Server::CastleMap, NearTheGuards));
}

// He can hire only once recruiting has begun, 25 seconds after the declaration. The rest of the 90
// seconds, 65, then leads up to the fight.
TEST_F(MasterTest, IsHelpedAtAStrongPointByTheVolunteersWhomHisClanPays) {
    constexpr int Point = CastleFighter::FirstPoint, UntilRecruitingMs = 25'000;
    ASSERT_EQ(master.Declare(Point), SUCCESS);
    server.Pass(UntilRecruitingMs);
    ASSERT_NO_FATAL_FAILURE(HireOneFor(Point));
    server.Pass(UntilPointFightMs - UntilRecruitingMs);
    ASSERT_TRUE(master.GoesToFight(CastleAction::Attack, Point));
    server.Pass(SecondMs);
    master.Settle();
    int soldiers = 0;
    // Each comparison adds 0 or 1. The total must be exactly one, the single volunteer who was
    // hired.
    for (const SP_NPCAppear& each : master.All<SP_NPCAppear>()) soldiers += each._NpcIndex == SiegeRules::Soldiers;
    EXPECT_EQ(soldiers, 1);
}

// By the waits of this test, the master declares war at 0 and the rival at 5 seconds. Both hire at
// 30, and the master's fight begins at 30 + 60 = 90. At 91 one soldier stands beside him. The
// rival's fight begins at 95, and from then on the master sees both.
TEST_F(RivalsTest, EachClanThatHasDeclaredWarForAStrongPointBringsItsVolunteers) {
    constexpr int Point = CastleFighter::FirstPoint, UntilRecruitingMs = 25'000;
    constexpr int Later = 5000; // so much later the rival declares war
    ASSERT_NE(rival.FoundClan("백두문"), 0u);
    ASSERT_EQ(master.Declare(Point), SUCCESS);
    server.Pass(Later);
    ASSERT_EQ(rival.Declare(Point), SUCCESS);
    server.Pass(UntilRecruitingMs);
    ASSERT_NO_FATAL_FAILURE(HireOneFor(Point));
    ASSERT_NO_FATAL_FAILURE(HireOneFor(Point, rival));
    server.Pass(UntilPointFightMs - UntilRecruitingMs - Later);
    ASSERT_TRUE(master.GoesToFight(CastleAction::Attack, Point));
    server.Pass(SecondMs);
    EXPECT_EQ(SoldiersBeside(master), 1) << "the time of the rival's clan hasn't come yet";
    server.Pass(Later);
    ASSERT_TRUE(rival.GoesToFight(CastleAction::Attack, Point));
    server.Pass(SecondMs);
    EXPECT_EQ(SoldiersBeside(master), 2);
    EXPECT_GT(SoldiersBeside(rival), 0);
}

// Two clans that want the same strong point. The rival declares war later.
class RivalsForAPointTest : public RivalsTest {
protected:
    void SetUp() override { ASSERT_NE(rival.FoundClan("백두문"), 0u); }
    // Lets long times pass in steps of at most a minute, with both players reading their news
    // after each. 535 seconds become eight steps of 60 and one of 55; zero or less does nothing.
    void PassSeconds(int seconds) {
        for (constexpr int AtOnce = 60; seconds > 0; seconds -= AtOnce) {
            server.Pass(std::min(seconds, AtOnce) * 1000);
            for (CastleFighter* each : {&master, &rival}) each->Settle(); // who reads no news for so long is cut off
        }
    }
    // He walks away only if he was let into the fight. Far from the guards he can wait for minutes
    // without falling.
    bool GoesFarFromTheGuards(CastleFighter& attacker) {
        constexpr Spot FarAway{17, 61};
        return attacker.GoesToFight(CastleAction::Attack, Point) && attacker.GoTo(Server::CastleMap, FarAway);
    }

    static constexpr int Point = CastleFighter::FirstPoint;
    static constexpr int UntilFight = UntilPointFightMs / 1000, Fight = 600; // seconds
};

// The master declares war at 0 and the rival at 60 seconds, so their fights last from 90 to 690
// and from 150 to 750. Between 690 and 750 the master must be gone while the rival goes on against
// the same tower.
TEST_F(RivalsForAPointTest, EachFightsUntilItsOwnTimeIsOver) {
    constexpr int Later = 60;
    ASSERT_EQ(master.Declare(Point), SUCCESS);
    PassSeconds(Later);
    ASSERT_EQ(rival.Declare(Point), SUCCESS);
    PassSeconds(UntilFight - Later);
    ASSERT_TRUE(GoesFarFromTheGuards(master));
    PassSeconds(Later);
    ASSERT_TRUE(rival.GoesToFight(CastleAction::Attack, Point));
    // This strike shows how much life the tower has at first. It is struck before the rival grows
    // up, so that the tower outlasts it.
    const int whole = rival.LifeByAStrikeAt(SiegeRules::TowerOfPoint, BeforeTheInnerGate);
    ASSERT_TRUE(GoesFarFromTheGuards(rival));
    // This leads to 150 + 535 = 685 seconds, just before the master's time is over; the next 6
    // seconds step over the end at 690.
    PassSeconds(Fight - Later - 5);
    server.Pass(6 * SecondMs);
    ASSERT_TRUE(master.EnterMap());
    EXPECT_NE(master.Map, Server::CastleMap);
    // A fresh tower would show as much life as before, and a fallen one none. A value between them
    // proves that the damage outlasted the end of the master's fight.
    const int left = rival.LifeByAStrikeAt(SiegeRules::TowerOfPoint, BeforeTheInnerGate);
    EXPECT_TRUE(left > 0 && left < whole) << left << " of " << whole << ": what he has struck off still counts";
    // He grows up only now, so that he can fell the tower in the minute he has left.
    rival.GrowUp();
    ASSERT_TRUE(rival.FellsTowerOfPoint());
    server.Pass(SecondMs);
    EXPECT_TRUE(rival.Hears(Siege_State::CastleTower_Broken, "백두문"));
}

// The master's fight lasts from 90 to 690 seconds. The rival declares war at 90 + 513 = 603, so
// his fight begins at 693. That is 3 seconds after the master's ended and before the 9 seconds are
// over after which everybody is led away. The master is therefore still on the map when the next
// fight begins, and must leave it.
TEST_F(RivalsForAPointTest, WhoBelongsToTheFightBeforeHasNoPartInTheNextOne) {
    constexpr int Pause = 3; // the master still sees how his fight has ended
    ASSERT_EQ(master.Declare(Point), SUCCESS);
    PassSeconds(UntilFight);
    ASSERT_TRUE(GoesFarFromTheGuards(master));
    PassSeconds(Fight + Pause - UntilFight);
    ASSERT_EQ(rival.Declare(Point), SUCCESS);
    PassSeconds(UntilFight);
    ASSERT_TRUE(rival.GoesToFight(CastleAction::Attack, Point));
    server.Pass(SecondMs);
    ASSERT_TRUE(master.EnterMap());
    EXPECT_NE(master.Map, Server::CastleMap);
    EXPECT_EQ(rival.Map, Server::CastleMap);
}

TEST_F(MasterTest, ComesBackToTheFightForAStrongPointInWhichHeHasLostHisClient) {
    constexpr int Point = CastleFighter::FirstPoint, FightMs = 10 * MinuteMs;
    constexpr Spot FarAway{17, 61};
    ASSERT_EQ(master.Declare(Point), SUCCESS);
    server.Pass(UntilPointFightMs);
    ASSERT_TRUE(master.GoesToFight(CastleAction::Attack, Point));
    ASSERT_TRUE(master.GoTo(Server::CastleMap, FarAway));
    server.Pass(SecondMs);
    // All keeps what came before, so only a growing count shows that the tower was told of again.
    const auto towerIsTold = [&] {
        master.Settle();
        return master.All<SP_Special_Npc_HpBar_UI>().Count();
    };
    const int before = towerIsTold();
    EXPECT_GT(before, 0);
    // He signs out in the middle of the fight, and must return to the same spot on the side of the
    // attackers.
    ASSERT_TRUE(master.SignOut() && master.EnterAgain());
    EXPECT_EQ(std::pair(master.Map, master.At), std::pair(Server::CastleMap, FarAway));
    EXPECT_EQ(PersonDetail::CastleTeam.In(master.Own._PC_Info.dwDetail), int{SiegeRules::Attackers});
    server.Pass(SecondMs);
    EXPECT_GT(towerIsTold(), before) << "to the new client, too";
    EXPECT_EQ(master.AskToFight(CastleAction::Attack, Point), SUCCESS) << "it is the same fight";
    // This time the ten minutes pass while he is signed out. The fight had begun before, so they
    // are more than it had left.
    ASSERT_TRUE(master.EnterMap() && master.SignOut());
    server.Pass(FightMs);
    ASSERT_TRUE(master.EnterAgain());
    EXPECT_NE(master.Map, Server::CastleMap) << "it was over while he was away";
}

// When the master comes back, a fight for the same point is going on again, but it is the rival's.
// He must not be put into it just because he was last seen at this point.
TEST_F(RivalsTest, WhoHasLostHisClientInAFightForAStrongPointDoesntComeBackToALaterOne) {
    constexpr int Point = CastleFighter::FirstPoint, FightMs = 10 * MinuteMs;
    ASSERT_NE(rival.FoundClan("백두문"), 0u);
    ASSERT_EQ(master.Declare(Point), SUCCESS);
    server.Pass(UntilPointFightMs);
    ASSERT_TRUE(master.GoesToFight(CastleAction::Attack, Point) && master.SignOut());
    server.Pass(FightMs);
    // The rival reads his news after the ten minutes, before he declares war.
    rival.Settle();
    ASSERT_EQ(rival.Declare(Point), SUCCESS);
    server.Pass(UntilPointFightMs);
    ASSERT_TRUE(rival.GoesToFight(CastleAction::Attack, Point));
    ASSERT_TRUE(master.EnterAgain());
    EXPECT_NE(master.Map, Server::CastleMap);
}

TEST_F(RivalsTest, ADeclarationForAStrongPointEndsWithItsTimeWhileNobodyOfItsClanIsThere) {
    constexpr int Point = CastleFighter::LastPoint, FightMs = 10 * MinuteMs;
    // The rival asks, since the master signs out in this test and the answer is still needed
    // afterwards.
    const auto attacker = [&] { // the clan that fights for the strong point
        CP_CastleChallengeInfo look;
        look.iCastleID = Point;
        rival.Send(look);
        return uint32_t{rival.Await<SP_CastleChallengeInfo>()->m_CastleChallengeInfoList[0].m_MunpaSimpleInfo.uMUnique};
    };
    ASSERT_EQ(master.Declare(Point), SUCCESS);
    EXPECT_EQ(attacker(), clan);
    ASSERT_TRUE(master.SignOut());
    // 90 + 600 + 1 = 691 seconds, one more than the wait and the whole fight take together.
    server.Pass(UntilPointFightMs + FightMs + SecondMs);
    EXPECT_NE(attacker(), clan);
}

TEST_F(MasterTest, DoesntLeaveHisExileForAStrongPoint) {
    constexpr int Point = CastleFighter::LastPoint;
    constexpr Spot InExile{44, 30};
    ASSERT_EQ(master.Declare(Point), SUCCESS);
    server.Pass(UntilPointFightMs);
    // He becomes a villain only after the wait, when the fight is open to his clan. The refusal is
    // thus due to his exile and not to the time.
    master.Order(OperatorOrder::MakeVillain, Server::Villainy::Worst);
    ASSERT_TRUE(master.GoTo(Server::ExileMap, InExile));
    EXPECT_EQ(master.AskToFight(CastleAction::Attack, Point), CastleRefusal::NoBattle);
}

TEST(GameServer, VolunteersArePaidWhenTheirClanHasLost) {
    // Nobody comes to help, so the battle is lost. The next one begins within half an hour, and lasts for ten minutes.
    constexpr int Point = CastleFighter::LastPoint, MinutesUntilLost = 42;
    Server::StandIn server(Server::Options{.Operators = {"test1", "test2"}});
    CastleFighter master(server), hired(server, "test2");
    ASSERT_TRUE(master.Play("홍길동") && hired.Play("임꺽정"));
    const uint32_t clan = master.FoundClan();
    ASSERT_EQ(master.Declare(Point), SUCCESS);
    // The same request is refused first and accepted once he has reached the level, so nothing but
    // the level stood in the way.
    EXPECT_EQ(hired.ApplyTo(clan, Point), ENUM_ALL_ERROR_DUNGEON_ERROR_LEVEL) << "he is too young";
    hired.Order(Wanderer::Level, Limits::LevelOfVolunteers);
    ASSERT_EQ(hired.ApplyTo(clan, Point), SUCCESS);
    hired.Settle();
    // Counted after Settle, so that money news from before doesn't pass for the pay.
    const int payments = hired.All<SP_Money>().Count();
    for (int minutes = 0; minutes < MinutesUntilLost; ++minutes) {
        server.Pass(MinuteMs);
        for (CastleFighter* each : {&master, &hired}) each->Settle(); // who reads no news for so long is cut off
    }
    EXPECT_EQ(hired.All<SP_Money>().Count(), payments + 1) << "no list has the army any more";
    // The pay has come by itself, so he must not be able to fetch it a second time.
    EXPECT_NE(hired.TakeReward(Point), SUCCESS) << "once";
}
