// The war for the castle of a server, from its declaration to its end.
#include "CastleFighter.h"
#include "protocol/LevelPay.h"
#include "protocol/PackedDetails.h"
#include "protocol/SiegeReport.h"
#include "protocol/enums/Castles.h"
#include "protocol/enums/SiegeHours.h"
#include "server/castles/Siege.h"
#include "server/castles/SiegeArmies.h"
#include "server/castles/War.h"
#include "tables/castles/TextData_CastleInfo.h"

#include <gtest/gtest.h>

#include <ranges>

TEST(GameServer, AWarForTheCastleGoesThroughAllStages) {
    Server::StandIn server(Server::Options{.Operators = {"test1", "test2"}});
    CastleFighter master(server, "test1"), rival(server, "test2");
    ASSERT_TRUE(master.Play("홍길동") && rival.Play("임꺽정"));
    const uint32_t clan = master.FoundClan();
    master.GrowUp();
    ASSERT_EQ(master.Ask(CastleAction::Move, CastleAction::CampOfAttackers), OnlyFighters);
    ASSERT_EQ(master.Ask(CastleAction::Declare, CastleAction::LeastPaid), SUCCESS);
    ASSERT_EQ(master.Ask(CastleAction::Move, CastleAction::CampOfAttackers), SUCCESS);
    ASSERT_TRUE(master.EnterMap());
    EXPECT_TRUE(master.Hears(Siege_State::Eve));
    EXPECT_EQ(master.All<SP_Tendency>().Last().dwCastleTeamUnique, clan) << "she has a side";
    EXPECT_NE(master.StepTo({31, 61}), SUCCESS);
    server.Pass(12'000);
    EXPECT_TRUE(master.Hears(Siege_State::Ing));
    EXPECT_NE(master.OwnerOfCastle(), clan) << "now it must be fought for";

    ASSERT_TRUE(master.Fells(SouthGate, {29, 61}));
    server.Pass(1100);
    EXPECT_TRUE(master.Hears(Siege_State::CastleGate_SouthBroken));
    ASSERT_TRUE(master.GoTo(Server::CastleMap, {30, 61}));
    EXPECT_EQ(master.StepTo({31, 61}), SUCCESS) << "the way is free";
    ASSERT_TRUE(master.Fells(Tiger, {41, 83}));
    server.Pass(1100);
    master.Settle();
    const auto object = master.All<SP_CASTLE_SINMUL_BROADCAST>().Last();
    EXPECT_EQ(SP_CASTLE_SINMUL_BROADCAST::Object.In(object._ui32Type), 1) << "has its power";
    EXPECT_FALSE(master.Fells(Tiger + 1, {82, 83})) << "one is enough";
    ASSERT_TRUE(master.Fells(InnerGate, {44, 61}));
    server.Pass(1100);
    EXPECT_TRUE(master.Hears(Siege_State::Create_CastleTower));
    ASSERT_TRUE(master.Fells(Signboard, {54, 55}));
    server.Pass(1100);
    master.Settle();
    EXPECT_EQ(master.All<SP_CASTLE_TIMER>().Last().strGuildName.Text(), "달빛문");
    server.Pass(60'000);
    EXPECT_TRUE(master.Hears(Siege_State::CastleTower_Broken, "달빛문"));
    EXPECT_TRUE(rival.Hears(Siege_State::CastleStolen, "달빛문")) << "all hear of it";
    EXPECT_EQ(rival.OwnerOf(1), clan) << "without asking";
    EXPECT_EQ(master.OwnerOfCastle(), clan);
    server.Pass(21'000);
    ASSERT_TRUE(master.EnterMap());
    EXPECT_NE(master.Map, Server::CastleMap);

    // What a player's clan holds is fought for in any case. Nobody comes, so it stays with her.
    rival.FoundClan("백두문");
    ASSERT_EQ(rival.Ask(CastleAction::Declare, CastleAction::LeastPaid), SUCCESS);
    EXPECT_TRUE(master.Hears(Siege_State::Msg));
    server.Pass(12'000);
    EXPECT_EQ(master.OwnerOfCastle(), clan);
    EXPECT_NE(rival.Ask(CastleAction::Withdraw), SUCCESS) << "too late";
    server.Pass(15 * 60'000);
    EXPECT_TRUE(rival.Hears(Siege_State::CastleDefence_Win, "달빛문"));
    EXPECT_EQ(master.OwnerOfCastle(), clan);
    server.Pass(21'000);
    ASSERT_EQ(rival.Ask(CastleAction::Declare, CastleAction::LeastPaid), SUCCESS) << "he can try again";
    ASSERT_EQ(rival.Ask(CastleAction::Move, CastleAction::CampOfAttackers), SUCCESS);
    ASSERT_TRUE(rival.EnterMap());
    ASSERT_TRUE(rival.SignOut());
    server.Pass(16 * 60'000);
    ASSERT_TRUE(rival.EnterAgain());
    EXPECT_NE(rival.Map, Server::CastleMap) << "it was over while he was away";
}

TEST(GameServer, GuardsKeepOffThePlaceWhereTheSignboardAppears) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    CastleFighter master(server, "test1");
    ASSERT_TRUE(master.Play("홍길동"));
    master.FoundClan();
    master.GrowUp();
    ASSERT_EQ(master.Ask(CastleAction::Declare, CastleAction::LeastPaid), SUCCESS);
    ASSERT_EQ(master.Ask(CastleAction::Move, CastleAction::CampOfAttackers), SUCCESS);
    ASSERT_TRUE(master.EnterMap());
    server.Pass(12'000);
    constexpr Server::Spot place{55, 55};
    ASSERT_TRUE(master.GoTo(Server::CastleMap, {place.X, place.Y - 3})); // they come from beyond it
    server.Pass(15'000);
    master.Settle();
    const auto moves = master.All<SP_NPCMove>();
    EXPECT_FALSE(moves.Empty());
    EXPECT_EQ(std::ranges::count(moves, place.Packed(), [](const SP_NPCMove& move) { return move._position; }), 0);
}

TEST(GameServer, WhoHasOnlyFoughtPlayersInAWarIsPaidToo) {
    Server::StandIn server(Server::Options{.Operators = {"test1", "test2"}});
    CastleFighter master(server, "test1"), rival(server, "test2");
    ASSERT_TRUE(master.Play("홍길동") && rival.Play("임꺽정"));
    const uint32_t clan = master.FoundClan();
    ASSERT_EQ(master.Ask(CastleAction::Declare, CastleAction::LeastPaid), SUCCESS);
    server.Pass(12'000);
    ASSERT_EQ(master.OwnerOfCastle(), clan) << "friends have won it";
    rival.FoundClan("백두문");
    ASSERT_EQ(rival.Ask(CastleAction::Declare, CastleAction::LeastPaid), SUCCESS);
    ASSERT_EQ(rival.Ask(CastleAction::Move, CastleAction::CampOfAttackers), SUCCESS);
    ASSERT_TRUE(rival.EnterMap());
    ASSERT_EQ(master.Ask(CastleAction::Move, InnerCourt), SUCCESS);
    ASSERT_TRUE(master.EnterMap());
    server.Pass(12'000);
    ASSERT_TRUE(master.GoTo(Server::CastleMap, {rival.At.X + 1, rival.At.Y}));
    master.WantToFight();
    ASSERT_TRUE(master.Hits(rival));
    master.Settle();
    const int64_t before = master.Coins();
    server.Pass(15 * 60'000);
    ASSERT_TRUE(master.Hears(Siege_State::CastleDefence_Win, "달빛문"));
    EXPECT_GT(master.Coins(), before);

    // She is remembered for some days.
    server.Pass(21'000);
    ASSERT_TRUE(master.EnterMap());
    const auto shares = [&] {
        master.Send(CP_Mail_List());
        const auto mails = master.Await<SP_Mail_List>();
        return std::ranges::count_if(mails->m_MailList,
                                     [](const Mail& one) { return one.m_wszSendName.Text() == "문파성"; });
    };
    EXPECT_EQ(shares(), 0);
    for (const int expected : {1, 2, 3, 3}) {
        master.Order(Wanderer::LaterOn, 1);
        server.Pass(1100);
        EXPECT_EQ(shares(), expected);
    }
    master.Send(CP_Note_List());
    const auto notes = master.Await<SP_Note_List>();
    EXPECT_NE(notes->m_NoteList[0].m_wszComment.Text().find("홍길동"), std::string::npos);
}

TEST(GameServer, DeclarationsStandInTheOrderOfWhatIsShown) {
    constexpr int StrongPoint = 2;
    Server::StandIn server(Server::Options{.Operators = {"test1", "test2"}});
    CastleFighter master(server, "test1"), rival(server, "test2");
    ASSERT_TRUE(master.Play("홍길동") && rival.Play("임꺽정"));
    const uint32_t clan = master.FoundClan();
    rival.FoundClan("백두문");
    ASSERT_EQ(master.Ask(CastleAction::Declare, CastleAction::LeastPaid, 0, StrongPoint), SUCCESS);
    ASSERT_EQ(rival.Ask(CastleAction::Declare, 2 * CastleAction::LeastPaid, 0, StrongPoint), SUCCESS);
    CP_CastleChallengeInfo older;
    older.iCastleID = StrongPoint;
    master.Send(older);
    const auto challengers = master.Await<SP_CastleChallengeInfo>();
    ASSERT_TRUE(challengers);
    const CastleChallengeInfo& own = challengers->m_CastleChallengeInfoList[0];
    EXPECT_EQ(own.m_MunpaSimpleInfo.uMUnique, clan) << "fights in any case";
    EXPECT_EQ(own.iRank, 2) << "the other one has paid more";
}

TEST(GameServer, DeclarationsForTheCastleShowAllClans) {
    Server::StandIn server(Server::Options{.Operators = {"test1", "test2"}});
    CastleFighter master(server, "test1"), rival(server, "test2");
    ASSERT_TRUE(master.Play("홍길동") && rival.Play("임꺽정"));
    const uint32_t clan = master.FoundClan(), other = rival.FoundClan("백두문");
    const auto listed = [](CastleFighter& player) {
        player.Send(CP_CastleInfo());
        const int told = player.Await<SP_CastleInfo>()->_CastleInfo._i32DeclareCount;
        const int before = player.All<SP_CASTLE_DECLARE_INFO>().Count();
        player.Send(CP_CastleInfo_Declare_Info());
        player.Settle();
        List<uint32_t> clans;
        for (const SP_CASTLE_DECLARE_INFO& one : player.All<SP_CASTLE_DECLARE_INFO>()) clans.Add(one._ui32BangPaUnique);
        clans.RemoveRange(0, before);
        EXPECT_EQ(told, clans.Count());
        return clans;
    };
    const int invented = listed(master).Count();
    ASSERT_EQ(rival.Ask(CastleAction::Declare, CastleAction::LeastPaid), SUCCESS);
    EXPECT_EQ(listed(master).First(), other) << "also for who hasn't declared";
    ASSERT_EQ(master.Ask(CastleAction::Declare, CastleAction::LeastPaid), SUCCESS);
    const List<uint32_t> clans = listed(master);
    ASSERT_EQ(clans.Count(), invented + 2);
    EXPECT_EQ(std::pair(clans[0], clans[1]), std::pair(clan, other)) << "the own one comes first";
    master.Send(CP_CastleChallengeInfo{.iCastleID = 1});
    EXPECT_EQ(master.Await<SP_CastleChallengeInfo>()->m_CastleChallengeInfoList[1].m_MunpaSimpleInfo.uMUnique, other);
}

TEST(GameServer, WhoeverDoesntDefendHisCastleLosesIt) {
    constexpr int Longest = 300; // seconds, by the luck of the soldiers
    using enum _TextData_CastleInfo::Defender;
    for (const int timesRaised : {0, 7}) {
        Server::StandIn server(Server::Options{.Operators = {"test1"}});
        CastleFighter master(server);
        ASSERT_TRUE(master.Play("홍길동"));
        const uint32_t clan = master.FoundClan();
        ASSERT_EQ(master.Ask(CastleAction::Declare, CastleAction::LeastPaid), SUCCESS);
        server.Pass(12'000);
        ASSERT_EQ(master.OwnerOfCastle(), clan) << "friends have won it";
        EXPECT_EQ(master.Ask(CastleAction::Move, InnerCourt), NotYet);
        for (int i = 0; i < timesRaised; ++i) ASSERT_TRUE(master.Raises({EscortWarrior, Swordsman, Archer}));
        server.Pass(130'000);
        EXPECT_EQ(master.SecondsToWar(), 0u) << "he can go there";
        ASSERT_EQ(master.Ask(CastleAction::Move, InnerCourt), SUCCESS);
        ASSERT_TRUE(master.EnterMap());
        server.Pass(60'000);
        EXPECT_FALSE(master.Raises({Gate})) << "it is fought for";
        const bool isHeld = timesRaised > 0;
        const auto isOver = [&] {
            return isHeld ? master.Hears(Siege_State::CastleDefence_Win, "달빛문")
                          : master.Hears(Siege_State::CastleStolen, "청룡문");
        };
        int seconds = 0;
        for (; seconds < Longest && !isOver(); ++seconds) server.Pass(1000);
        EXPECT_LT(seconds, Longest);
        EXPECT_EQ(master.OwnerOfCastle() == clan, isHeld) << "its guards are stronger than the soldiers";
        const uint32_t own = master.Own.dwFieldUnique;
        EXPECT_TRUE(std::ranges::none_of(master.All<SP_Attack>(), [&](const SP_Attack& blow) {
            return blow.dwFieldUnique_Target == own;
        })) << "nobody is struck in the court";
        if (isHeld) {
            EXPECT_TRUE(master.Raises({Gate})) << "that war is over, and no other comes today";
        }
    }
}

TEST(GameServer, WhoDefendsACastleIsLedToTheGateAndHearsWhatHeHasDone) {
    constexpr int Captain = 972, Soldier = 989, Ally = 980;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    CastleFighter master(server);
    ASSERT_TRUE(master.Play("홍길동"));
    master.FoundClan();
    const auto askForSupport = [&](uint32_t clan) {
        master.Send(CP_CastleProcess{
            ._i32Type = CastleAction::AskForSupport, ._i32CastleIndex = 1, ._i32Value2 = static_cast<int>(clan)});
        return int{master.Await<SP_CastleProcess>()->_i32Result};
    };
    constexpr uint32_t Neighbour = 911;
    EXPECT_NE(askForSupport(Neighbour), SUCCESS) << "he has no castle to defend";
    ASSERT_EQ(master.Ask(CastleAction::Declare, CastleAction::LeastPaid), SUCCESS);
    server.Pass(12'000);

    // Of those that he can ask for help none wants the castle. Each answers by its own reasons.
    const auto allies = [&] {
        master.Send(CP_CastleProcess{._i32Type = CastleAction::ListAllies, ._i32CastleIndex = 1});
        std::map<uint32_t, int> states;
        const auto list = master.Await<SP_CASTLE_ALLIANCE_LIST>();
        for (const CastleAllianceInfo& clan : list->_stCastleAllanceInfo)
            if (clan._ui32GuildUnique != 0) states[clan._ui32GuildUnique] = clan._i32AliianceAleady;
        return states;
    };
    enum { CanBeAsked, Waits, Refused };
    const std::map<uint32_t, int> before = allies();
    ASSERT_FALSE(before.empty());
    for (const auto& [clan, state] : before) {
        EXPECT_EQ(Server::InventedClan(clan), nullptr);
        EXPECT_EQ(askForSupport(clan), SUCCESS);
    }
    server.Pass(10'000);
    const std::map<uint32_t, int> after = allies();
    const auto refused = std::ranges::count(after | std::views::values, int{Refused});
    EXPECT_TRUE(refused > 0 && refused < std::ssize(after));

    server.Pass(120'000);
    ASSERT_EQ(master.Ask(CastleAction::Move, InnerCourt), SUCCESS);
    ASSERT_TRUE(master.EnterMap());
    server.Pass(12'000);
    ASSERT_EQ(master.Ask(CastleAction::Move, CastleAction::WhereNeeded), SUCCESS) << "out of the shut castle";
    ASSERT_TRUE(master.EnterMap());
    EXPECT_NE(master.Nearest(Ally), 0u);
    master.GrowUp(); // the soldiers are a match for who he was
    bool hasWon = false;
    for (int blows = 0; blows < 500 && !hasWon; ++blows) {
        const uint32_t captain = master.Nearest(Captain), soldier = captain != 0 ? captain : master.Nearest(Soldier);
        if (soldier != 0 && !master.IsDead(soldier) && master.WalkNear(soldier)) master.Strike(soldier);
        server.Pass(600);
        hasWon = master.Hears(Siege_State::CastleDefence_Win, "달빛문");
    }
    ASSERT_TRUE(hasWon);
    server.Pass(5000);
    const auto report = master.Await<SP_SIEGE_REPORT>();
    ASSERT_TRUE(report) << "still at the castle";
    EXPECT_NE(report->strDeeds.Text().find("내 활약: 적"), std::string::npos) << report->strDeeds.Text();
    EXPECT_GT(int64_t{report->i64Coins}, 0);
}

TEST(GameServer, GuardsAreAsStrongAsTheirOwnerHasMadeThem) {
    using enum _TextData_CastleInfo::Defender;
    constexpr int GateArcher = 986, GateSwordsman = 987, Escort = 988;
    std::array<int, 4> lives{};
    for (const bool isRaised : {false, true}) {
        Server::StandIn server(Server::Options{.Operators = {"test1", "test2"}});
        CastleFighter master(server, "test1"), rival(server, "test2");
        ASSERT_TRUE(master.Play("홍길동") && rival.Play("임꺽정"));
        master.FoundClan();
        ASSERT_EQ(master.Ask(CastleAction::Declare, CastleAction::LeastPaid), SUCCESS);
        server.Pass(12'000);
        ASSERT_TRUE(!isRaised || master.Raises({EscortWarrior, Swordsman, Archer, Gate}));
        rival.FoundClan("백두문");
        rival.GrowUp();
        ASSERT_EQ(rival.Ask(CastleAction::Declare, CastleAction::LeastPaid), SUCCESS);
        ASSERT_EQ(rival.Ask(CastleAction::Move, CastleAction::CampOfAttackers), SUCCESS);
        ASSERT_TRUE(rival.EnterMap());
        server.Pass(12'000);
        const std::array now{rival.LifeOf(GateSwordsman, {27, 61}), rival.LifeOf(GateArcher, {36, 61}),
                             rival.LifeOf(Escort, {54, 56}), rival.LifeOf(SouthGate, {29, 61})};
        const std::array before = lives;
        lives = now;
        if (isRaised)
            for (size_t i = 0; i < now.size(); ++i)
                EXPECT_EQ(now[i] - before[i], (std::array{150, 120, 200, 450}[i]))
                    << "as the window of castles promises";
        else
            EXPECT_GT(std::ranges::min(now), 0) << "each stands at its post";
    }
}

TEST(GameServer, AWarBeginsByTheClockAndItsClansAreCalledToIt) {
    constexpr uint32_t Owners = 1, Attackers = 2; // clans that nobody plays
    Server::StandIn server(Server::Options{.Operators = {"test1", "test2"}, .Date = NewWeek});
    CastleFighter attacker(server, "test1"), defender(server, "test2"), stranger(server, "test3");
    ASSERT_TRUE(attacker.Play("홍길동") && defender.Play("임꺽정") && stranger.Play("장길산"));
    for (CastleFighter* each : {&attacker, &defender}) each->Order(Wanderer::Level, 100);
    attacker.Join(Attackers); // by application
    ASSERT_EQ(defender.Join(Owners), SUCCESS);
    server.Pass(62'000);
    const auto secondsToWar = [&] {
        stranger.Send(CP_CastleInfo());
        return uint32_t{stranger.Await<SP_CastleInfo>()->_CastleInfo._ui32RemainBattleSecond};
    };
    const uint32_t left = secondsToWar();
    ASSERT_TRUE(left > 600 && left <= 1800);
    EXPECT_EQ(attacker.Ask(CastleAction::Move, CastleAction::CampOfAttackers), NotYet);
    server.Pass(static_cast<int>(left - 590) * 1000);
    EXPECT_TRUE(attacker.Hears(Siege_State::Ready) && defender.Hears(Siege_State::Ready));
    EXPECT_FALSE(stranger.Hears(Siege_State::Ready));
    EXPECT_EQ(stranger.Ask(CastleAction::Move, CastleAction::CampOfAttackers), OnlyFighters);
    ASSERT_EQ(attacker.Ask(CastleAction::Move, CastleAction::CampOfAttackers), SUCCESS);
    ASSERT_EQ(defender.Ask(CastleAction::Move, CastleAction::WhereNeeded), SUCCESS);
    ASSERT_TRUE(attacker.EnterMap() && defender.EnterMap());
    server.Pass(592'000);
    EXPECT_TRUE(attacker.Hears(Siege_State::Ing) && defender.Hears(Siege_State::Ing));
    EXPECT_EQ(secondsToWar(), 0u) << "it is fought now";

    // It lasts. His clan's soldiers break the gate without him, and behind it he meets those who guard the castle.
    const auto hasEnded = [](CastleFighter& player) {
        player.Settle();
        return std::ranges::any_of(player.All<SP_CASTLE_UICON>(), [](const SP_CASTLE_UICON& one) {
            return one.iCastleType >= ToInt(Siege_State::CastleTower_Broken);
        });
    };
    int minutes = 0;
    for (; minutes < 13 && !attacker.Hears(Siege_State::CastleGate_SouthBroken); ++minutes) server.Pass(60'000);
    EXPECT_TRUE(minutes > 2 && minutes < 13) << minutes;
    EXPECT_FALSE(hasEnded(attacker));
    attacker.Order(Wanderer::Level, 150);
    attacker.Order(Wanderer::Money, 1000);
    attacker.Settle();
    const int64_t before = attacker.Coins();
    constexpr int Escort = 988;
    ASSERT_TRUE(attacker.GoTo(Server::CastleMap, {54, 56}));
    const uint32_t guard = attacker.Nearest(Escort);
    ASSERT_TRUE(guard != 0 && attacker.WalkNear(guard));
    attacker.Strike(guard);
    server.Pass(15 * 60'000);
    attacker.Settle();
    EXPECT_TRUE(hasEnded(attacker) && hasEnded(defender) && hasEnded(stranger)) << "all hear who has it now";
    EXPECT_GE(attacker.Coins(), before + CoinsOfHunting(150, Server::MinutesOfDefeat)) << "who has fought is paid";
    const uint32_t next = secondsToWar();
    EXPECT_TRUE(next > 0 && next <= 1800);
}

TEST(GameServer, ADeclaredWarIsFoughtAtItsTimeAlsoWithoutItsMaster) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    CastleFighter master(server);
    ASSERT_TRUE(master.Play("홍길동"));
    const uint32_t clan = master.FoundClan(); // a rich one
    server.MakeClansRich(false);
    ASSERT_EQ(master.Ask(CastleAction::Declare, CastleAction::LeastPaid), SUCCESS);
    const auto state = [&] { // as the older windows have it
        master.Settle();
        auto now = enum_CastleState::None;
        for (const SP_CastleSchedules& news : master.All<SP_CastleSchedules>())
            if (ScheduleDetail::Kind.In(news.uVar) == ToInt(enum_CastleType::MainCastle))
                now = enum_CastleState{ScheduleDetail::State.In(news.uVar)};
        return now;
    };
    server.Pass(60'000);
    EXPECT_EQ(state(), enum_CastleState::MercenaryRecruit) << "until it begins";
    master.Send(CP_CastleInfo());
    const uint32_t left = master.Await<SP_CastleInfo>()->_CastleInfo._ui32RemainBattleSecond;
    ASSERT_TRUE(left > 0 && left <= 1920);
    server.Pass(static_cast<int>(left - 5) * 1000);
    EXPECT_EQ(state(), enum_CastleState::WarWait);
    EXPECT_NE(master.OwnerOfCastle(), clan) << "nobody has it for nothing";
    server.Pass(7'000);
    EXPECT_EQ(state(), enum_CastleState::War);
    EXPECT_NE(master.Ask(CastleAction::Withdraw), SUCCESS) << "too late";
    server.Pass(16 * 60'000);
    const bool hasWon = master.Hears(Siege_State::CastleStolen, "달빛문");
    EXPECT_EQ(master.OwnerOfCastle() == clan, hasWon) << "her soldiers were there";
    if (hasWon) return;
    EXPECT_EQ(master.Ask(CastleAction::Declare, CastleAction::LeastPaid), SUCCESS) << "she can try again";
}

TEST(GameServer, StrongPointsAreFoughtForEachDay) {
    constexpr int StrongPoint = 2, Tower = 979, Soldier = 989;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    CastleFighter master(server);
    ASSERT_TRUE(master.Play("홍길동"));
    const uint32_t clan = master.FoundClan();
    master.GrowUp();
    ASSERT_EQ(master.Ask(CastleAction::Attack, 0, 0, StrongPoint), CastleAction::NoBattle);
    ASSERT_EQ(master.Ask(CastleAction::Declare, CastleAction::LeastPaid, 0, StrongPoint), SUCCESS);
    server.Pass(90'000);
    ASSERT_EQ(master.Ask(CastleAction::Attack, 0, 0, StrongPoint), SUCCESS);
    ASSERT_TRUE(master.EnterMap());
    server.Pass(1100);
    ASSERT_TRUE(master.FellsHere(Tower));
    server.Pass(2100);
    EXPECT_TRUE(master.Hears(Siege_State::CastleTower_Broken, "달빛문"));
    ASSERT_EQ(master.OwnerOf(StrongPoint), clan);
    server.Pass(9000);
    ASSERT_TRUE(master.EnterMap());
    ASSERT_NE(master.Map, Server::CastleMap);
    EXPECT_EQ(master.Ask(CastleAction::Defend, 0, 0, StrongPoint), CastleAction::NoBattle) << "nobody wants it yet";
    const int64_t taxes = master.TaxesOf(StrongPoint);
    EXPECT_GT(taxes, 0);

    master.Order(Wanderer::LaterOn, 1);
    master.Settle();
    server.Pass(130'000);
    ASSERT_EQ(master.Ask(CastleAction::Defend, 0, 0, StrongPoint), SUCCESS);
    for (const SP_NPCAppear& gone : master.All<SP_NPCAppear>()) master.Lost.insert(gone.dwFieldUnique);
    ASSERT_TRUE(master.EnterMap());
    server.Pass(11'000);
    for (int soldiers = 0; soldiers < 5; ++soldiers) EXPECT_TRUE(master.FellsHere(Soldier)) << soldiers;
    server.Pass(1100);
    EXPECT_TRUE(master.Hears(Siege_State::CastleDefence_Win, "달빛문"));
    server.Pass(9000);
    ASSERT_TRUE(master.EnterMap());
    EXPECT_EQ(master.TaxesOf(StrongPoint), 2 * taxes) << "each defence brings some";
    EXPECT_EQ(master.Ask(CastleAction::PayToMembers, 1'000'000, 0, StrongPoint), SUCCESS);
    EXPECT_EQ(master.TaxesOf(StrongPoint), 2 * taxes - 1'000'000);

    master.Order(Wanderer::LaterOn, 1);
    master.Settle();
    server.Pass(130'000);
    ASSERT_EQ(master.Ask(CastleAction::Defend, 0, 0, StrongPoint), SUCCESS);
    ASSERT_TRUE(master.EnterMap());
    ASSERT_TRUE(master.GoTo(Server::CastleMap, {17, 61})); // he lets them have it
    server.Pass(200'000);
    EXPECT_TRUE(master.Hears(Siege_State::CastleStolen, "주작대"));
    EXPECT_NE(master.OwnerOf(StrongPoint), clan);
}

// The older windows count down to it.
TEST(GameServer, WhoeverCouldJoinAnArmyIsToldOfEachBattleForStrongPoints) {
    constexpr int StrongPoint = 2;
    Server::StandIn server(Server::Options{.Operators = {"test1"}, .Date = NewWeek});
    CastleFighter hired(server);
    ASSERT_TRUE(hired.Play("홍길동"));
    hired.GrowUp();
    for (int battle = 0; battle < 2; ++battle) {
        server.Pass(1100);
        const uint32_t start = hired.NextWarAt(StrongPoint);
        uint32_t until = 0;
        for (const SP_CastleSchedules& news : hired.All<SP_CastleSchedules>())
            if (ScheduleDetail::Kind.In(news.uVar) == ToInt(enum_CastleType::StrongPoint) &&
                enum_CastleState{ScheduleDetail::State.In(news.uVar)} == enum_CastleState::MercenaryRecruit)
                until = news.uVarT - SiegeHours::RecruitingEnds;
        EXPECT_EQ(until, start - Server::WaitForWar);
        server.Pass(30 * 60'000);
    }
}
