// A player who fights in the army of another clan is paid for it.
#include "MasterTest.h"
#include "TheWorld.h"
#include "protocol/SiegeReport.h"
#include "protocol/enums/Badges.h"
#include "server/castles/Towers.h"

namespace {
// A player who is strong enough for any army.
class Volunteer : public CastleFighter {
public:
    explicit Volunteer(Server::StandIn& server) : CastleFighter(server) {
        EXPECT_TRUE(Play("홍길동"));
        GrowUp();
    }
    bool Joins(Side side) { return ApplyTo(ArmyOf(side)) == SUCCESS; }
};

constexpr int Several = 3; // volunteers
// How many other volunteers he sees, who stay his friends when each clan fights for itself. He himself is the only real
// player there.
auto VolunteersSeenBy(CastleFighter& player) {
    player.Settle();
    const auto people = player.All<SP_Appear>();
    return std::ranges::count_if(people, [](const SP_Appear& one) {
        return one._PC_Info.name.Text() != "홍길동" && AppearDetail::IsOfClan.In(one._detail) == 1;
    });
}
} // namespace

TEST(GameServer, VolunteersFightForWhoPaysThem) {
    for (const auto& [side, way] : {std::pair(CastleFighter::Defends, int{CastleAction::Defend}),
                                    {CastleFighter::Attacks, CastleAction::Attack}}) {
        Server::StandIn server(Server::Options{.Operators = {"test1"}});
        Volunteer hired(server);
        EXPECT_EQ(hired.ArmyOf(CastleFighter::Defends), hired.OwnerOfCastle());
        EXPECT_NE(hired.ArmyOf(CastleFighter::Attacks), hired.OwnerOfCastle());
        ASSERT_TRUE(hired.Joins(side));
        hired.AwaitWar();
        ASSERT_TRUE(hired.GoesToFight(way));
        hired.Send(CP_CASTLE_WORLDMAPINFO());
        EXPECT_EQ(SP_CASTLE_WORLDMAPINFO::Side.In(hired.Await<SP_CASTLE_WORLDMAPINFO>()->ui32CastleGate), side);
    }
}

TEST(GameServer, WhoComesLateToAWarMeetsGuardsOfHisStrengthWithOthersBesideHim) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}, .Date = NewWeek});
    Volunteer hired(server);
    hired.AwaitWar();
    server.Pass(MinuteMs);
    ASSERT_TRUE(hired.Joins(CastleFighter::Attacks));
    ASSERT_TRUE(hired.GoesToFight(CastleAction::Attack));
    server.Pass(3 * SecondMs);
    EXPECT_GE(VolunteersSeenBy(hired), Several);
    constexpr int Times = 20; // how much more life the gate has at least than it has for beginners
    EXPECT_GT(hired.LifeByAStrikeAt(SiegeRules::SouthGate, BeforeTheSouthGate),
              Times * TheWorld().Npcs.at(SiegeRules::SouthGate).Hp);
}

TEST(GameServer, WhoeverAttacksWithAClanOfHisOwnIsntAloneEither) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Volunteer master(server);
    master.FoundClan();
    server.SetTrial(); // the war begins at once
    ASSERT_EQ(master.Declare(), SUCCESS);
    ASSERT_TRUE(master.GoesTo(CastlePlace::SouthCamp));
    EXPECT_EQ(VolunteersSeenBy(master), 0) << "it has yet to begin";
    server.Pass(CastleFighter::UntilWarMs + 3 * SecondMs);
    EXPECT_GE(VolunteersSeenBy(master), Several);
}

// The clan's letter asks him a question. Taking all mail at once doesn't answer it.
TEST(GameServer, AnInvitationOfAClanWaitsForItsAnswer) {
    constexpr int Fights = 30; // seconds
    constexpr Spot AmongTheFoes{27, 61};
    Server::StandIn server(Server::Options{.Operators = {"test1"}, .Date = NewWeek});
    Volunteer hired(server);
    ASSERT_TRUE(hired.Joins(CastleFighter::Defends));
    hired.AwaitWar();
    ASSERT_TRUE(hired.GoesToFight(CastleAction::Defend));
    ASSERT_TRUE(hired.GoTo(Server::CastleMap, AmongTheFoes));
    for (int seconds = 0; seconds < Fights; ++seconds) {
        if (const uint32_t foe = hired.Nearest(SiegeRules::Soldiers); foe != 0 && hired.WalkNear(foe))
            hired.Strike(foe);
        server.Pass(SecondMs);
        hired.Settle();
    }
    const auto maps = [&] { return hired.All<SP_MapLoad>().Count(); };
    const auto before = maps();
    constexpr int PauseMs = 5 * SecondMs; // he reads his news often, or the server would cut him off
    for (int passed = 0; passed < CastleFighter::WarMs + MinuteMs && maps() == before; passed += PauseMs)
        server.Pass(PauseMs);
    ASSERT_TRUE(hired.EnterMap()) << "he is led out";
    const auto invitation = [&] {
        hired.Send(CP_Mail_List());
        uint32_t clan = 0;
        const auto letters = hired.Await<SP_Mail_List>();
        // An invitation brings nothing. The clan's number stands where other letters describe what they bring.
        for (const Mail& mail : letters->m_MailList)
            if (mail.m_dwVar1[0] == 0 && mail._ui32Identify[0] != 0) clan = mail._ui32Identify[0];
        return clan;
    };
    const uint32_t clan = invitation();
    ASSERT_NE(clan, 0u);
    ASSERT_EQ(hired.TakeAllMail(), SUCCESS);
    EXPECT_EQ(invitation(), clan);
    EXPECT_EQ(hired.Join(clan), SUCCESS);
}

TEST(GameServer, VolunteersReadWhatTheyHaveDoneAndArePaidWithIt) {
    constexpr int AWhileMs = 12'000, Longest = 1000; // Longest: seconds
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Volunteer hired(server);
    ASSERT_TRUE(hired.Joins(CastleFighter::Attacks));
    hired.AwaitWar();
    ASSERT_TRUE(hired.GoesToFight(CastleAction::Attack));
    server.Pass(AWhileMs);
    EXPECT_NE(hired.TakeReward(), SUCCESS) << "it isn't over yet";
    ASSERT_TRUE(hired.GoTo(Server::CastleMap, BeforeTheSouthGate));
    const uint32_t gate = hired.Nearest(SiegeRules::SouthGate);
    for (int seconds = 0; seconds < Longest && hired.All<SP_SIEGE_REPORT>().Empty(); ++seconds) {
        if (!hired.IsKnownDead(gate)) hired.Strike(gate);
        server.Pass(1000);
        hired.Settle();
    }
    ASSERT_FALSE(hired.All<SP_SIEGE_REPORT>().Empty());
    const SP_SIEGE_REPORT report = hired.All<SP_SIEGE_REPORT>().Last();
    EXPECT_GT(int{report.i32ArmyPay}, 0);
    EXPECT_EQ(int64_t{report.i64Coins}, report.i32ArmyPay);
    EXPECT_NE(report.strDeeds.Text().find("기여도"), std::string::npos);
    EXPECT_EQ(hired.TakeReward(), ENUM_ALL_ERROR_QUESTREWARD_RECEIVED_ERROR) << "once";
}

TEST(GameServer, PayThatAVolunteerDidntFetchComesByItself) {
    constexpr int ToFetchItMs = 5 * MinuteMs; // the time after a war in which he can claim his pay
    for (const bool leaves : {false, true}) {
        Server::StandIn server(Server::Options{.Operators = {"test1"}, .Date = NewWeek});
        Volunteer hired(server);
        hired.Order(Wanderer::Money, 1000);
        ASSERT_TRUE(hired.Joins(CastleFighter::Attacks));
        hired.AwaitWar();
        const int64_t before = hired.KnownCoins();
        server.Pass(CastleFighter::WarMs + MinuteMs);
        hired.Settle();
        ASSERT_EQ(hired.KnownCoins(), before) << "it can be fetched";
        hired.Send(CP_MercenaryRewardList{.iCastleID = CastleFighter::MainCastle});
        const auto list = hired.Await<SP_MercenaryRewardList>();
        ASSERT_TRUE(list);
        EXPECT_TRUE(std::ranges::any_of(list->m_MercenaryRewardList,
                                        [](const MercenaryList& who) { return who.strName.Text() == "홍길동"; }));
        if (leaves) {
            ASSERT_TRUE(hired.SignOut() && hired.ChooseServer());
            ASSERT_TRUE(hired.Enter(hired.Own.dwCharacterUnique));
        }
        server.Pass(leaves ? SecondMs : ToFetchItMs);
        hired.Settle();
        EXPECT_EQ(hired.KnownCoins(), before + CastleFighter::PayOfWinner);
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
    EXPECT_NE(hired.NextWarAt(CastleFighter::MainCastle), 0u) << "while nobody of the players holds it";
    const uint32_t clan = master.FoundClan();
    server.SetTrial();
    ASSERT_EQ(master.Declare(), SUCCESS);
    server.Pass(static_cast<int>(CastleFighter::BetweenWars) * 1000 + MinuteMs); // by then friends have won it for him
    server.SetTrial(false);
    server.Pass(SecondMs);
    ASSERT_EQ(hired.OwnerOfCastle(), clan);
    EXPECT_EQ(hired.NextWarAt(CastleFighter::MainCastle), 0u);
    EXPECT_EQ(hired.ApplyTo(clan), CastleRefusal::NoArmy);
}

TEST(GameServer, EachSeesTheNextBattlesThatHeCanJoin) {
    constexpr int Hour = 3600, Half = Hour / 2, Quarter = Hour / 4;
    Server::StandIn server(Server::Options{.Operators = {"test1"}, .Date = NewWeek});
    CastleFighter hired(server);
    ASSERT_TRUE(hired.Play("홍길동"));
    const auto ofCastle = [&] { return hired.NextWarAt(CastleFighter::MainCastle); };
    const auto ofPoint = [&] { return hired.NextWarAt(CastleFighter::FirstPoint); };
    server.Pass(SecondMs);
    EXPECT_EQ(ofCastle(), 0u) << "he is too young";
    EXPECT_EQ(hired.BattleAt(), NewWeek + Half) << "which he can read all the same";
    hired.Send(CP_CastleInfo());
    const DateTime_2914kM date = hired.Await<SP_CastleInfo>()->_CastleInfo._stServerTime;
    EXPECT_EQ(std::pair(int{date.sHour}, int{date.sMinute}), std::pair(5, 30)) << "in Korea, wherever the server is";
    hired.GrowUp();
    server.Pass(SecondMs);
    EXPECT_EQ(ofCastle(), NewWeek + Half);
    EXPECT_EQ(ofPoint(), NewWeek + Quarter);
    server.Pass(Half * 1000 + MinuteMs);
    EXPECT_EQ(ofCastle(), NewWeek + Half) << "it has room in its first minutes";
    EXPECT_EQ(hired.BattleAt(), NewWeek + Half) << "it goes on";
    EXPECT_EQ(ofPoint(), NewWeek + Half + Quarter);
    server.Pass(5 * MinuteMs);
    EXPECT_EQ(ofCastle(), NewWeek + Hour) << "nobody is taken in any more for that one";
}

// A player who asks in the last second, or when others fight already, still gets there.
TEST(GameServer, WhoComesLateIsTakenInAtOnce) {
    for (const int secondsLate : {-10, 60}) {
        Server::StandIn server(Server::Options{.Operators = {"test1"}, .Date = NewWeek});
        Volunteer hired(server);
        CastleFighter young(server, "test2");
        ASSERT_TRUE(young.Play("임꺽정"));
        server.Pass((static_cast<int>(hired.SecondsToWar()) + secondsLate) * 1000);
        EXPECT_EQ(hired.Hears(Siege_State::Ing), secondsLate > 0) << "the way in stays in sight";
        EXPECT_FALSE(young.Hears(Siege_State::Ing)) << "he can't go there";
        ASSERT_TRUE(hired.Joins(CastleFighter::Attacks));
        server.Pass(SecondMs);
        ASSERT_TRUE(hired.GoesToFight(CastleAction::Attack));
    }
}

TEST_F(MasterTest, SeesThatVolunteersWait) {
    using enum BadgeNews;
    EXPECT_FALSE(master.Own.dwBadgeInfo & MissedNews::ArmyWaits);
    ASSERT_EQ(master.Declare(), SUCCESS);
    server.Pass(CastleFighter::UntilRecruitingMs);
    ASSERT_EQ(master.RaiseArmy(), SUCCESS);
    server.Pass(SecondMs);
    const auto last = [&] { // the last news for the badge of the older menu
        master.Settle();
        auto badge = BadgeNews{};
        for (const SP_New_Sync& news : master.All<SP_New_Sync>())
            if (const BadgeNews told{int{news.iType}}; told == ArmyWaits || told == ArmySeen) badge = told;
        return badge;
    };
    EXPECT_EQ(last(), ArmyWaits);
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
    for (int blows = 0; blows < Blows && hired.WalkNear(wall); ++blows) {
        hired.Strike(wall);
        server.Pass(Wanderer::BlowMs);
    }
    ASSERT_TRUE(hired.MoveToBattle(BattleMove::Leave, CastleFighter::Capital));
    const auto fought = record();
    EXPECT_EQ(fought.i32RankNum, 1);
    EXPECT_EQ(int{fought.st_WorldCastleBattleTime.wDay}, DayOfMonth);
    EXPECT_GT(int{fought.i32BattlePercnet}, 0);
    EXPECT_GT(int{fought.i32GetDia}, 0);
    EXPECT_EQ(fought.wJoinCarMunpaName.Text(), Server::Invented::DragonClan.Name);
}
