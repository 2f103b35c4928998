// A player who fights in the army of another clan is paid for it.
#include "MasterTest.h"
#include "NothingForTrying.h"
#include "protocol/enums/Badges.h"
#include "server/castles/Towers.h"

namespace {
// A player who is strong enough for any army.
class Volunteer : public CastleFighter {
public:
    // Uses EXPECT_TRUE because the ASSERT macros return from the function, which GoogleTest
    // doesn't allow in a constructor. He must be in the game before he can grow up.
    explicit Volunteer(Server::StandIn& server) : CastleFighter(server) {
        EXPECT_TRUE(Play("홍길동"));
        GrowUp();
    }
    // A volunteer applies to a clan, not to a side, so the side is first turned into the clan
    // whose army fights there.
    bool Joins(Side side) { return ApplyTo(ArmyOf(side)) == SUCCESS; }
};
} // namespace

TEST(GameServer, VolunteersFightForWhoPaysThem) {
    // The first pair sets the type of both, and int{} makes its second part a plain number, as
    // GoesToFight gets it. Each round has a server of its own, so the second war doesn't start
    // from the outcome of the first.
    for (const auto& [side, way] : {std::pair(CastleFighter::Defends, int{CastleAction::Defend}),
                                    {CastleFighter::Attacks, CastleAction::Attack}}) {
        Server::StandIn server(Server::Options{.Operators = {"test1"}});
        Volunteer hired(server);
        // The defenders' army is that of the clan that owns the castle, and the attackers' army
        // belongs to some other clan.
        EXPECT_EQ(hired.ArmyOf(CastleFighter::Defends), hired.OwnerOfCastle());
        EXPECT_NE(hired.ArmyOf(CastleFighter::Attacks), hired.OwnerOfCastle());
        ASSERT_TRUE(hired.Joins(side));
        hired.AwaitWar();
        ASSERT_TRUE(hired.GoesToFight(way));
        hired.Send(CP_CASTLE_WORLDMAPINFO());
        // The side is packed into the same number as the state of the gates. It must be the one he
        // applied for, not just any side.
        EXPECT_EQ(SP_CASTLE_WORLDMAPINFO::Side.In(hired.Await<SP_CASTLE_WORLDMAPINFO>()->ui32CastleGate), side);
    }
}

// Whoever has just founded a clan can't pay a declaration of war for a long time.
TEST(GameServer, MastersVolunteerUntilTheirClanCanDeclareWar) {
    constexpr int UntilAdmittedMs = 11'000;
    // Declared before the server, so it exists before the server starts and until after it is
    // gone.
    const NothingForTrying likeAnyPlayer;
    Server::StandIn server(Server::Options{.Operators = {"test1"}, .Date = NewWeek});
    Volunteer master(server);
    // He founds the clan by the plain request and with money ordered for it. The next test uses
    // FoundClan, which leaves him with a clan that can declare war.
    master.Order(Wanderer::Money, 400'000);
    CP_Munpa_Make clan;
    clan.strName = "달빛문";
    master.Send(clan);
    ASSERT_EQ(int{master.Await<SP_Munpa_Make>()->iResult}, SUCCESS);
    server.Pass(SecondMs);
    // The phase depends on who asks: this master is shown the time of recruiting, while one whose
    // clan can pay is shown ChallengeRequest.
    EXPECT_EQ(master.PhaseOfCastle(), enum_CastleState::MercenaryRecruit);
    ASSERT_TRUE(master.Joins(CastleFighter::Attacks));
    server.Pass(UntilAdmittedMs);
    master.Send(CP_MercenaryRecruitList());
    // Being accepted by Joins isn't yet being in the army. After the 11 seconds, his entry must
    // say that he fights.
    EXPECT_EQ(int{master.Await<SP_MercenaryRecruitList>()->m_MercenaryRecruitList[0].iRequestMercenary},
              ToInt(ArmyPart::Fights));
    master.AwaitWar();
    EXPECT_TRUE(master.GoesToFight(CastleAction::Attack));
}
// The counterpart of the test above: a master whose clan can pay is refused as a volunteer and is
// offered the declaration instead.
TEST(GameServer, MastersOfRichClansDontVolunteer) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}, .Date = NewWeek});
    Volunteer master(server);
    ASSERT_NE(master.FoundClan(), 0u);
    EXPECT_FALSE(master.Joins(CastleFighter::Attacks));
    server.Pass(SecondMs);
    EXPECT_EQ(master.PhaseOfCastle(), enum_CastleState::ChallengeRequest) << "he can declare war";
}

TEST(GameServer, VolunteersFetchTheirPayOnceTheWarIsOver) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Volunteer hired(server);
    ASSERT_TRUE(hired.Joins(CastleFighter::Attacks));
    hired.AwaitWar();
    EXPECT_NE(hired.TakeReward(), SUCCESS) << "it isn't over yet";
    // A minute more than the war lasts, so that it is surely over, yet well within the 5 minutes
    // in which pay can be fetched.
    server.Pass(CastleFighter::WarMs + MinuteMs);
    EXPECT_EQ(hired.TakeReward(), SUCCESS);
    EXPECT_EQ(hired.TakeReward(), ENUM_ALL_ERROR_QUESTREWARD_RECEIVED_ERROR) << "once";
}

TEST(GameServer, PayThatAVolunteerDidntFetchComesByItself) {
    constexpr int ToFetchItMs = 5 * MinuteMs; // the time after a war in which he can claim his pay
    // Pay comes by itself in two ways: he stays until the time for claiming it has run out, or he
    // leaves and comes back before that.
    for (const bool leaves : {false, true}) {
        Server::StandIn server(Server::Options{.Operators = {"test1"}, .Date = NewWeek});
        Volunteer hired(server);
        hired.Order(Wanderer::Money, 1000);
        ASSERT_TRUE(hired.Joins(CastleFighter::Attacks));
        hired.AwaitWar();
        // Taken while the war goes on, so that the difference at the end is the pay alone.
        const int64_t before = hired.KnownCoins();
        server.Pass(CastleFighter::WarMs + MinuteMs);
        hired.Settle();
        // Shows that nothing was paid in the first minute after the war. Without this, pay that
        // came too early would look right at the end.
        ASSERT_EQ(hired.KnownCoins(), before) << "it can be fetched";
        hired.Send(CP_MercenaryRewardList{.iCastleID = CastleFighter::MainCastle});
        const auto list = hired.Await<SP_MercenaryRewardList>();
        ASSERT_TRUE(list);
        EXPECT_TRUE(std::ranges::any_of(list->m_MercenaryRewardList,
                                        [](const MercenaryList& who) { return who.strName.Text() == "홍길동"; }));
        if (leaves) {
            ASSERT_TRUE(hired.SignOut() && hired.ChooseServer());
            // Enters with the same character as before, since the pay is owed to that one.
            ASSERT_TRUE(hired.Enter(hired.Own.dwCharacterUnique));
        }
        // If he stays, 5 minutes follow the one that has already passed, so 6 minutes after the
        // war the time to claim is over. If he has come back, a second is enough.
        server.Pass(leaves ? SecondMs : ToFetchItMs);
        hired.Settle();
        EXPECT_EQ(hired.KnownCoins(), before + CastleFighter::PayOfWinner);
        // Pay that came by itself counts as received, so claiming it afterwards gives the same
        // error as claiming it twice.
        EXPECT_EQ(hired.TakeReward(), ENUM_ALL_ERROR_QUESTREWARD_RECEIVED_ERROR) << "only once";
    }
}

// A castle that belongs to a player's clan is fought for once a day, not each half hour.
TEST(GameServer, NobodyVolunteersForAWarThatIsntFought) {
    Server::StandIn server(Server::Options{.Operators = {"test1", "test2"}, .Date = NewWeek});
    CastleFighter master(server, "test1"), hired(server, "test2");
    ASSERT_TRUE(master.Play("홍길동") && hired.Play("임꺽정"));
    hired.GrowUp();
    server.Pass(SecondMs);
    const uint32_t clan = master.FoundClan();
    server.SetTrial();
    ASSERT_EQ(master.Declare(), SUCCESS);
    // BetweenWars is in seconds and Pass takes milliseconds. The extra minute leaves time for the
    // war to be decided.
    server.Pass(static_cast<int>(CastleFighter::BetweenWars) * 1000 + MinuteMs); // by then friends have won it for him
    // The trial was needed just for the victory. It ends before the volunteer applies, so that he
    // is judged by the usual rules.
    server.SetTrial(false);
    server.Pass(SecondMs);
    ASSERT_EQ(hired.OwnerOfCastle(), clan);
    // Expects this very refusal, as a mere failure could also come from something else, such as a
    // volunteer who is too weak.
    EXPECT_EQ(hired.ApplyTo(clan), CastleRefusal::NoArmy);
}

TEST(GameServer, TheNextWarIsToldInTheTimeOfKoreaWhereverTheServerIs) {
    Server::StandIn server(Server::Options{.Date = NewWeek});
    CastleFighter player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    // Asks anew each time and keeps just the hour and the minute, as the date doesn't matter here.
    const auto startsAt = [&] {
        player.Send(CP_CastleInfo());
        const DateTime_2914kM date = player.Await<SP_CastleInfo>()->_CastleInfo._stServerTime;
        return std::pair(int{date.sHour}, int{date.sMinute});
    };
    // The server's day begins at 5 in the morning in Korea, and the first war follows half an hour
    // later. A server that told its local time would fail here in another time zone.
    EXPECT_EQ(startsAt(), std::pair(5, 30));
    player.AwaitWar();
    server.Pass(2 * MinuteMs);
    EXPECT_EQ(startsAt(), std::pair(5, 30)) << "that of the war that goes on";
}

TEST_F(MasterTest, SeesThatVolunteersWait) {
    using enum BadgeNews;
    // The badge reaches him in two ways: as bits when he enters the game, and as news while he
    // plays. Both are checked, and this is the state before there is an army.
    EXPECT_FALSE(master.Own.dwBadgeInfo & MissedNews::ArmyWaits);
    ASSERT_EQ(master.Declare(), SUCCESS);
    server.Pass(CastleFighter::UntilWonMs);
    ASSERT_EQ(master.RaiseArmy(), SUCCESS);
    server.Pass(SecondMs);
    const auto last = [&] { // the last news for the badge of the older menu
        master.Settle();
        // Stays at its empty value if neither kind of news has come. Otherwise the later of the
        // two wins, because the loop goes on to the end and passes over news of other kinds.
        auto badge = BadgeNews{};
        for (const SP_New_Sync& news : master.All<SP_New_Sync>())
            if (const BadgeNews told{int{news.iType}}; told == ArmyWaits || told == ArmySeen) badge = told;
        return badge;
    };
    EXPECT_EQ(last(), ArmyWaits);
    // The bits are told on entering, so he has to leave and come back to see them change.
    ASSERT_TRUE(master.SignOut() && master.EnterAgain());
    EXPECT_TRUE(master.Own.dwBadgeInfo & MissedNews::ArmyWaits);
    ASSERT_EQ(master.DisbandArmy(), SUCCESS);
    server.Pass(SecondMs);
    EXPECT_EQ(last(), ArmySeen);
}

TEST(GameServer, VolunteersOfTheBattleOfServersAreRememberedAndPaid) {
    constexpr int UntilItBeginsMs = 61'000;
    constexpr int DayOfMonth = 9; // on which a new week begins in Korea; elsewhere it is still the day before
    Server::StandIn server(Server::Options{.Operators = {"test1"}, .Date = NewWeek});
    server.SetTrial(); // friends win the battle, so he is paid
    Volunteer hired(server);
    // Returns the first entry of his history. Before his first battle its rank is 0, which the
    // test checks so that a later rank must come from this battle.
    const auto record = [&] {
        hired.Send(CP_WORLD_TAVRIN_ARMY_LIST_JOIN_HISTORY_CLICK());
        return hired.Await<SP_WORLD_TAVRIN_ARMY_LIST_JOIN_HISTORY_CLICK>()->stArmyWorldBattleHistoryData[0];
    };
    EXPECT_EQ(record().i32RankNum, 0) << "he hasn't fought yet";
    hired.Send(CP_WORLD_TAVRIN_ARMY_LIST_JOIN());
    ASSERT_EQ(int{hired.Await<SP_WORLD_TAVRIN_ARMY_LIST_JOIN>()->_i32Result}, SUCCESS);
    server.Pass(UntilItBeginsMs);
    ASSERT_TRUE(hired.MoveToBattle(BattleMove::Enter, CastleFighter::Capital));
    server.Pass(SecondMs);
    const uint32_t wall = hired.Nearest(Server::Castles::Wall);
    ASSERT_NE(wall, 0u);
    constexpr int Blows = 20;
    // At most 20 blows, and fewer if he can't get near the wall any more. The pause after each
    // lets the next one count.
    for (int blows = 0; blows < Blows && hired.WalkNear(wall); ++blows) {
        hired.Strike(wall);
        server.Pass(Wanderer::BlowMs);
    }
    ASSERT_TRUE(hired.MoveToBattle(BattleMove::Leave, CastleFighter::Capital));
    const auto fought = record();
    hired.Send(CP_WORLD_TAVRIN_ARMY_LIST_RANK_CLICK());
    const auto ranking = hired.Await<SP_WORLD_TAVRIN_ARMY_LIST_RANK_CLICK>()->stArmyWorldBattleHistoryData;
    // Stays 0 if his name isn't in the ranking, and the check for a place behind the first then
    // fails as well.
    int placeInRanking = 0;
    for (const auto& each : ranking)
        if (each.wCharName.Text() == fought.wCharName.Text()) placeInRanking = each.i32RankNum;
    EXPECT_GT(placeInRanking, 1) << "others have felled more";
    // The history and the ranking are asked for separately and must name the same place.
    EXPECT_EQ(fought.i32RankNum, placeInRanking);
    EXPECT_EQ(int{fought.st_WorldCastleBattleTime.wDay}, DayOfMonth);
    EXPECT_GT(int{fought.i32BattlePercnet}, 0);
    EXPECT_GT(int{fought.i32GetDia}, 0);
    EXPECT_EQ(fought.wJoinCarMunpaName.Text(), Server::Invented::DragonClan.Name);
}
