// The war for the castle of a server, from its declaration to its end.
#include "Wanderer.h"
#include "protocol/LevelPay.h"
#include "protocol/SiegeReport.h"
#include "protocol/WarsAhead.h"
#include "protocol/enums/CastleActions.h"
#include "protocol/enums/Hud.h"
#include "server/castles/Siege.h"
#include "server/castles/War.h"
#include "tables/ResultCodes.h"
#include "tables/castles/TextData_CastleInfo.h"

#include <gtest/gtest.h>

#include <ranges>

namespace {
constexpr int Castle = 901;
enum Npc { SouthGate = 990, InnerGate = 993, Tiger = 996, Signboard = 998 };

class WarFighter : public Wanderer {
public:
    using Wanderer::Wanderer;

    int Ask(int type, int64_t value = 0, uint32_t clan = 0, int castle = 1) {
        CP_CastleProcess request;
        request._i32Type = type;
        request._i32CastleIndex = castle;
        request._i64Value1 = value;
        request._i32Value3 = clan;
        Send(request);
        return int{Await<SP_CastleProcess>()->_i32Result};
    }
    // Whom the castle's owner has raised, each by one level.
    bool Raises(std::initializer_list<int> defenders) {
        return std::ranges::all_of(defenders, [this](int defender) {
            CP_CastleProcess request;
            request._i32Type = CastleAction::RaiseDefender;
            request._i32CastleIndex = 1;
            request._i32Value2 = defender;
            Send(request);
            return Await<SP_CastleProcess>()->_i32Result == SUCCESS;
        });
    }
    int LifeOf(int npc, Spot from) { // before the first blow; 0 when nobody like that is there
        if (!GoTo(Castle, from)) return 0;
        server.Pass(1100); // since the last blow
        const uint32_t id = Nearest(npc);
        if (id == 0 || (npc != SouthGate && !WalkNear(id))) return 0; // nobody gets nearer to a gate
        const int before = All<SP_Attack>().Count();
        Strike(id);
        Settle();
        int life = 0;
        for (const SP_UpdateHP_MP_NPC& news : All<SP_UpdateHP_MP_NPC>())
            if (news.uFieldUnique == id) life = news.iCurHP;
        const auto& blows = All<SP_Attack>();
        for (int i = before; i < blows.Count(); ++i)
            if (blows[i].dwFieldUnique_Target == id)
                for (int hit = 0; hit < 5; ++hit)
                    life += static_cast<int>(blows[i]._ui32Damage[hit] + blows[i].ui32ExtraDamage[hit]);
        return life;
    }
    bool Fells(int npc, Spot from) {
        if (!GoTo(Castle, from)) return false;
        const uint32_t id = Nearest(npc);
        for (int blows = 0; blows < 300 && id != 0 && !IsDead(id); ++blows) {
            Strike(id);
            server.Pass(600);
            Settle();
        }
        return IsDead(id);
    }
    // Whether that was told since the last time.
    bool Hears(Siege_State event, const std::string& clan = "") {
        Settle();
        const auto& news = All<SP_CASTLE_UICON>();
        const bool isTold = std::ranges::any_of(news.begin() + heard, news.end(), [&](const SP_CASTLE_UICON& one) {
            return one.iCastleType == static_cast<int>(event) && (clan.empty() || one._strGuildName.Text() == clan);
        });
        heard = news.Count();
        return isTold;
    }
    uint32_t SecondsToWar() {
        Send(CP_CastleInfo());
        Settle();
        uint32_t left = 0;
        for (const SP_CastleInfo& news : All<SP_CastleInfo>())
            if (news._CastleInfo._iCastleIndex == 1) left = news._CastleInfo._ui32RemainBattleSecond;
        return left;
    }
    uint32_t NextWarAt(int castle) { // in the list of those in which he can take part; 0 none
        Settle();
        uint32_t start = 0;
        const List<SP_WARS_AHEAD> told = All<SP_WARS_AHEAD>();
        for (int i = 0; !told.Empty() && i < told.Last().stWars.Count(); ++i)
            if (told.Last().stWars[i].i32Castle == castle) start = told.Last().stWars[i].ui32Start;
        return start;
    }
    void AwaitWar(int castle = 1) { // the next one that begins by itself
        const int later = castle == 1 ? 0 : static_cast<int>(NextWarAt(castle) - NextWarAt(1));
        server.Pass((static_cast<int>(SecondsToWar()) + later + 1) * 1000);
    }
    uint32_t OwnerOfCastle() {
        Send(CP_CastleInfo());
        Settle(); // who enters the castle is told, too
        return OwnerOf(1);
    }

    bool FellsHere(int npc) { // one of those that he sees
        const uint32_t id = Nearest(npc);
        for (int blows = 0; blows < 300 && id != 0 && !IsDead(id) && WalkNear(id); ++blows) {
            Strike(id);
            server.Pass(600);
            Settle();
        }
        return IsDead(id);
    }
    int64_t TaxesOf(int castle) {
        Send(CP_CastleInfo());
        Settle();
        int64_t taxes = 0;
        for (const SP_CastleInfo& news : All<SP_CastleInfo>())
            if (news._CastleInfo._iCastleIndex == castle) taxes = news._CastleInfo._iWinRewardMoney;
        return taxes;
    }

    uint32_t OwnerOf(int castle) { // as he has been told
        Settle();
        uint32_t owner = 0;
        for (const SP_CastleInfo& news : All<SP_CastleInfo>())
            if (news._CastleInfo._iCastleIndex == castle) owner = news._CastleInfo._ui32GuildUnique;
        return owner;
    }

private:
    int heard = 0;
};
} // namespace

TEST(GameServer, AWarForTheCastleGoesThroughAllStages) {
    Server::StandIn server(Server::Options{.Operators = {"test1", "test2"}});
    WarFighter master(server, "test1"), rival(server, "test2");
    ASSERT_TRUE(master.Play("홍길동") && rival.Play("임꺽정"));
    const uint32_t clan = master.FoundClan();
    master.GrowUp();
    ASSERT_EQ(master.Ask(CastleAction::Move, 7), 4) << "only who has declared";
    ASSERT_EQ(master.Ask(CastleAction::Declare, CastleAction::LeastPaid), SUCCESS);
    ASSERT_EQ(master.Ask(CastleAction::Move, 7), SUCCESS);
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
    ASSERT_TRUE(master.GoTo(Castle, {30, 61}));
    EXPECT_EQ(master.StepTo({31, 61}), SUCCESS) << "the way is free";
    ASSERT_TRUE(master.Fells(Tiger, {41, 83}));
    server.Pass(1100);
    master.Settle();
    EXPECT_EQ(uint32_t{master.All<SP_CASTLE_SINMUL_BROADCAST>().Last()._ui32Type}, 1u | 1u << 16) << "has its power";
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
    EXPECT_NE(master.Map, Castle);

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
    ASSERT_EQ(rival.Ask(CastleAction::Move, 7), SUCCESS);
    ASSERT_TRUE(rival.EnterMap());
    ASSERT_TRUE(rival.SignOut());
    server.Pass(16 * 60'000);
    ASSERT_TRUE(rival.ChooseServer() && rival.Enter(rival.Own.dwCharacterUnique));
    EXPECT_NE(rival.Map, Castle) << "it was over while he was away";
}

TEST(GameServer, WhoHasOnlyFoughtPlayersInAWarIsPaidToo) {
    Server::StandIn server(Server::Options{.Operators = {"test1", "test2"}});
    WarFighter master(server, "test1"), rival(server, "test2");
    ASSERT_TRUE(master.Play("홍길동") && rival.Play("임꺽정"));
    const uint32_t clan = master.FoundClan();
    ASSERT_EQ(master.Ask(CastleAction::Declare, CastleAction::LeastPaid), SUCCESS);
    server.Pass(12'000);
    ASSERT_EQ(master.OwnerOfCastle(), clan) << "friends have won it";
    rival.FoundClan("백두문");
    ASSERT_EQ(rival.Ask(CastleAction::Declare, CastleAction::LeastPaid), SUCCESS);
    ASSERT_EQ(rival.Ask(CastleAction::Move, 7), SUCCESS);
    ASSERT_TRUE(rival.EnterMap());
    ASSERT_EQ(master.Ask(CastleAction::Move, 1), SUCCESS);
    ASSERT_TRUE(master.EnterMap());
    server.Pass(12'000);
    ASSERT_TRUE(master.GoTo(Castle, {rival.At.X + 1, rival.At.Y}));
    master.WantToFight();
    ASSERT_TRUE(master.Hits(rival));
    master.Settle();
    const int64_t before = master.All<SP_Money>().Last().i64Money;
    server.Pass(15 * 60'000);
    ASSERT_TRUE(master.Hears(Siege_State::CastleDefence_Win, "달빛문"));
    EXPECT_GT(master.All<SP_Money>().Last().i64Money, before);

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
    WarFighter master(server, "test1"), rival(server, "test2");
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
    WarFighter master(server, "test1"), rival(server, "test2");
    ASSERT_TRUE(master.Play("홍길동") && rival.Play("임꺽정"));
    const uint32_t clan = master.FoundClan(), other = rival.FoundClan("백두문");
    const auto listed = [](WarFighter& player) {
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
    using enum _TextData_CastleInfo::Defender;
    for (const int timesRaised : {0, 7}) {
        Server::StandIn server(Server::Options{.Operators = {"test1"}});
        WarFighter master(server);
        ASSERT_TRUE(master.Play("홍길동"));
        const uint32_t clan = master.FoundClan();
        ASSERT_EQ(master.Ask(CastleAction::Declare, CastleAction::LeastPaid), SUCCESS);
        server.Pass(12'000);
        ASSERT_EQ(master.OwnerOfCastle(), clan) << "friends have won it";
        EXPECT_EQ(master.Ask(CastleAction::Move, 1), 2) << "nobody attacks it yet";
        for (int i = 0; i < timesRaised; ++i) ASSERT_TRUE(master.Raises({EscortWarrior, Swordsman, Archer}));
        server.Pass(130'000);
        EXPECT_EQ(master.SecondsToWar(), 0u) << "he can go there";
        ASSERT_EQ(master.Ask(CastleAction::Move, 1), SUCCESS);
        ASSERT_TRUE(master.EnterMap());
        server.Pass(60'000);
        EXPECT_FALSE(master.Raises({Gate})) << "it is fought for";
        const bool isHeld = timesRaised > 0;
        const auto isOver = [&] {
            return isHeld ? master.Hears(Siege_State::CastleDefence_Win, "달빛문")
                          : master.Hears(Siege_State::CastleStolen, "청룡문");
        };
        int seconds = 0;
        while (seconds < 180 && !isOver()) server.Pass(1000), ++seconds;
        EXPECT_LT(seconds, 180);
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
    WarFighter master(server);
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
    ASSERT_EQ(master.Ask(CastleAction::Move, 1), SUCCESS);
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
        WarFighter master(server, "test1"), rival(server, "test2");
        ASSERT_TRUE(master.Play("홍길동") && rival.Play("임꺽정"));
        master.FoundClan();
        ASSERT_EQ(master.Ask(CastleAction::Declare, CastleAction::LeastPaid), SUCCESS);
        server.Pass(12'000);
        ASSERT_TRUE(!isRaised || master.Raises({EscortWarrior, Swordsman, Archer, Gate}));
        rival.FoundClan("백두문");
        rival.GrowUp();
        ASSERT_EQ(rival.Ask(CastleAction::Declare, CastleAction::LeastPaid), SUCCESS);
        ASSERT_EQ(rival.Ask(CastleAction::Move, 7), SUCCESS);
        ASSERT_TRUE(rival.EnterMap());
        server.Pass(12'000);
        const std::array now{rival.LifeOf(GateSwordsman, {27, 61}), rival.LifeOf(GateArcher, {36, 61}),
                             rival.LifeOf(Escort, {54, 56}), rival.LifeOf(SouthGate, {29, 61})};
        const std::array before = std::exchange(lives, now);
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
    enum { NotYet = 2, OnlyFighters = 4, OuterCourt = 0, OutsideTheSouthGate = 7 };
    Server::StandIn server(Server::Options{.Operators = {"test1", "test2"}, .Date = NewWeek});
    WarFighter attacker(server, "test1"), defender(server, "test2"), stranger(server, "test3");
    ASSERT_TRUE(attacker.Play("홍길동") && defender.Play("임꺽정") && stranger.Play("장길산"));
    for (WarFighter* each : {&attacker, &defender}) each->Order(Wanderer::Level, 100);
    attacker.Join(Attackers); // by application
    ASSERT_EQ(defender.Join(Owners), SUCCESS);
    server.Pass(62'000);
    const auto secondsToWar = [&] {
        stranger.Send(CP_CastleInfo());
        return uint32_t{stranger.Await<SP_CastleInfo>()->_CastleInfo._ui32RemainBattleSecond};
    };
    const uint32_t left = secondsToWar();
    ASSERT_TRUE(left > 600 && left <= 1800);
    EXPECT_EQ(attacker.Ask(CastleAction::Move, OutsideTheSouthGate), NotYet);
    server.Pass(static_cast<int>(left - 590) * 1000);
    EXPECT_TRUE(attacker.Hears(Siege_State::Ready) && defender.Hears(Siege_State::Ready));
    EXPECT_FALSE(stranger.Hears(Siege_State::Ready));
    EXPECT_EQ(stranger.Ask(CastleAction::Move, OutsideTheSouthGate), OnlyFighters);
    ASSERT_EQ(attacker.Ask(CastleAction::Move, OutsideTheSouthGate), SUCCESS);
    ASSERT_EQ(defender.Ask(CastleAction::Move, OuterCourt), SUCCESS);
    ASSERT_TRUE(attacker.EnterMap() && defender.EnterMap());
    server.Pass(592'000);
    EXPECT_TRUE(attacker.Hears(Siege_State::Ing) && defender.Hears(Siege_State::Ing));
    EXPECT_EQ(secondsToWar(), 0u) << "it is fought now";

    // It lasts. His clan's soldiers break the gate without him, and behind it he meets those who guard the castle.
    const auto hasEnded = [](WarFighter& player) {
        player.Settle();
        return std::ranges::any_of(player.All<SP_CASTLE_UICON>(),
                                   [](const SP_CASTLE_UICON& one) { return int{one.iCastleType} >= 200; });
    };
    int minutes = 0;
    while (minutes < 13 && !attacker.Hears(Siege_State::CastleGate_SouthBroken)) server.Pass(60'000), ++minutes;
    EXPECT_TRUE(minutes > 2 && minutes < 13) << minutes;
    EXPECT_FALSE(hasEnded(attacker));
    attacker.Order(Wanderer::Level, 150);
    attacker.Order(Wanderer::Money, 1000);
    attacker.Settle();
    const int64_t before = attacker.All<SP_Money>().Last().i64Money;
    constexpr int Escort = 988;
    ASSERT_TRUE(attacker.GoTo(Castle, {54, 56}));
    const uint32_t guard = attacker.Nearest(Escort);
    ASSERT_TRUE(guard != 0 && attacker.WalkNear(guard));
    attacker.Strike(guard);
    server.Pass(15 * 60'000);
    attacker.Settle();
    EXPECT_TRUE(hasEnded(attacker) && hasEnded(defender) && hasEnded(stranger)) << "all hear who has it now";
    EXPECT_GE(attacker.All<SP_Money>().Last().i64Money, before + CoinsOfHunting(150, Server::MinutesOfDefeat))
        << "who has fought is paid";
    const uint32_t next = secondsToWar();
    EXPECT_TRUE(next > 0 && next <= 1800);
}

TEST(GameServer, ADeclaredWarIsFoughtAtItsTimeAlsoWithoutItsMaster) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    WarFighter master(server);
    ASSERT_TRUE(master.Play("홍길동"));
    const uint32_t clan = master.FoundClan(); // a rich one
    server.MakeClansRich(false);
    ASSERT_EQ(master.Ask(CastleAction::Declare, CastleAction::LeastPaid), SUCCESS);
    const auto state = [&] { // as the older windows have it
        master.Settle();
        int now = 0;
        for (const SP_CastleSchedules& news : master.All<SP_CastleSchedules>())
            if ((news.uVar & 15) == 1) now = static_cast<int>(news.uVar >> 4 & 15);
        return now;
    };
    server.Pass(60'000);
    EXPECT_EQ(state(), 4) << "volunteers are wanted until it begins";
    master.Send(CP_CastleInfo());
    const uint32_t left = master.Await<SP_CastleInfo>()->_CastleInfo._ui32RemainBattleSecond;
    ASSERT_TRUE(left > 0 && left <= 1920);
    server.Pass(static_cast<int>(left - 5) * 1000);
    EXPECT_EQ(state(), 5);
    EXPECT_NE(master.OwnerOfCastle(), clan) << "nobody has it for nothing";
    server.Pass(7'000);
    EXPECT_EQ(state(), 6);
    EXPECT_NE(master.Ask(CastleAction::Withdraw), SUCCESS) << "too late";
    server.Pass(16 * 60'000);
    const bool hasWon = master.Hears(Siege_State::CastleStolen, "달빛문");
    EXPECT_EQ(master.OwnerOfCastle() == clan, hasWon) << "her soldiers were there";
    if (hasWon) return;
    EXPECT_EQ(master.Ask(CastleAction::Declare, CastleAction::LeastPaid), SUCCESS) << "she can try again";
}

TEST(GameServer, VolunteersFightForWhoPaysThem) {
    enum { Defends, Attacks };
    for (const int side : {Defends, Attacks}) {
        Server::StandIn server(Server::Options{.Operators = {"test1"}});
        WarFighter hired(server);
        ASSERT_TRUE(hired.Play("홍길동"));
        hired.GrowUp();
        hired.Send(CP_MercenaryRecruitList());
        const uint32_t clan = hired.Await<SP_MercenaryRecruitList>()->m_MercenaryRecruitList[side].uMunpaUnique;
        EXPECT_EQ(clan == hired.OwnerOfCastle(), side == Defends);
        ASSERT_EQ(hired.Ask(CastleAction::ApplyToArmy, 0, clan), SUCCESS);
        hired.AwaitWar();
        ASSERT_EQ(hired.Ask(side == Defends ? CastleAction::Defend : CastleAction::Attack), SUCCESS);
        ASSERT_TRUE(hired.EnterMap());
        hired.Send(CP_CASTLE_WORLDMAPINFO());
        EXPECT_EQ(static_cast<int>(hired.Await<SP_CASTLE_WORLDMAPINFO>()->ui32CastleGate) & 3, side);
    }
}

TEST(GameServer, VolunteersReadWhatTheyHaveDoneAndFetchTheirPayAtOnce) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    WarFighter hired(server);
    ASSERT_TRUE(hired.Play("홍길동"));
    hired.GrowUp();
    hired.Send(CP_MercenaryRecruitList());
    const uint32_t clan = hired.Await<SP_MercenaryRecruitList>()->m_MercenaryRecruitList[1].uMunpaUnique;
    ASSERT_EQ(hired.Ask(CastleAction::ApplyToArmy, 0, clan), SUCCESS);
    hired.AwaitWar();
    ASSERT_EQ(hired.Ask(CastleAction::Attack), SUCCESS);
    ASSERT_TRUE(hired.EnterMap());
    server.Pass(12'000);
    EXPECT_NE(hired.Ask(CastleAction::TakeReward), SUCCESS) << "it isn't over yet";
    ASSERT_TRUE(hired.GoTo(Castle, {29, 61}));
    const uint32_t gate = hired.Nearest(SouthGate);
    for (int seconds = 0; seconds < 1000 && hired.All<SP_SIEGE_REPORT>().Empty(); ++seconds) {
        if (!hired.IsDead(gate)) hired.Strike(gate);
        server.Pass(1000);
        hired.Settle();
    }
    ASSERT_FALSE(hired.All<SP_SIEGE_REPORT>().Empty());
    EXPECT_GT(int{hired.All<SP_SIEGE_REPORT>().Last().i32ArmyPay}, 0);
    hired.Send(CP_MercenaryRewardList{.iCastleID = 1});
    const auto list = hired.Await<SP_MercenaryRewardList>();
    ASSERT_TRUE(list);
    const auto own = std::ranges::find(list->m_MercenaryRewardList, "홍길동",
                                       [](const MercenaryList& who) { return who.strName.Text(); });
    ASSERT_NE(own, list->m_MercenaryRewardList.end());
    EXPECT_GT(int{own->iContribution}, 0);
    EXPECT_EQ(hired.Ask(CastleAction::TakeReward), SUCCESS);
    EXPECT_EQ(hired.Ask(CastleAction::TakeReward), ENUM_ALL_ERROR_QUESTREWARD_RECEIVED_ERROR) << "once";
}

TEST(GameServer, PayThatAVolunteerDidntFetchComesByItself) {
    constexpr int Reward = CoinsOfHunting(100, Server::MinutesOfVictory);
    for (const bool leaves : {false, true}) {
        Server::StandIn server(Server::Options{.Operators = {"test1"}, .Date = NewWeek});
        WarFighter hired(server);
        ASSERT_TRUE(hired.Play("홍길동"));
        hired.GrowUp();
        hired.Order(Wanderer::Money, 1000);
        hired.Send(CP_MercenaryRecruitList());
        const uint32_t clan = hired.Await<SP_MercenaryRecruitList>()->m_MercenaryRecruitList[1].uMunpaUnique;
        ASSERT_EQ(hired.Ask(CastleAction::ApplyToArmy, 0, clan), SUCCESS);
        hired.AwaitWar();
        const int64_t before = hired.All<SP_Money>().Last().i64Money;
        server.Pass(16 * 60'000);
        hired.Settle();
        ASSERT_EQ(hired.All<SP_Money>().Last().i64Money, before) << "it can be fetched";
        if (leaves) {
            ASSERT_TRUE(hired.SignOut() && hired.ChooseServer());
            ASSERT_TRUE(hired.Enter(hired.Own.dwCharacterUnique));
        }
        server.Pass(leaves ? 1100 : 5 * 60'000);
        hired.Settle();
        EXPECT_EQ(hired.All<SP_Money>().Last().i64Money, before + Reward);
        EXPECT_EQ(hired.Ask(CastleAction::TakeReward), ENUM_ALL_ERROR_QUESTREWARD_RECEIVED_ERROR) << "only once";
    }
}

TEST(GameServer, EachSeesTheNextBattlesThatHeCanJoin) {
    constexpr int Hour = 3600, Half = Hour / 2, Quarter = Hour / 4, StrongPoint = 2;
    Server::StandIn server(Server::Options{.Operators = {"test1"}, .Date = NewWeek});
    WarFighter hired(server);
    ASSERT_TRUE(hired.Play("홍길동"));
    server.Pass(1100);
    EXPECT_EQ(hired.NextWarAt(1), 0u) << "he is too young";
    hired.GrowUp();
    server.Pass(1100);
    EXPECT_EQ(hired.NextWarAt(1), NewWeek + Half);
    EXPECT_EQ(hired.NextWarAt(StrongPoint), NewWeek + Quarter);
    server.Pass((Half - 20) * 1000);
    EXPECT_EQ(hired.NextWarAt(1), NewWeek + Hour) << "nobody is taken in any more for that one";
    EXPECT_EQ(hired.NextWarAt(StrongPoint), NewWeek + Half + Quarter);
}

TEST(GameServer, StrongPointsAreFoughtForEachDay) {
    constexpr int StrongPoint = 2, Tower = 979, Soldier = 989;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    WarFighter master(server);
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
    ASSERT_NE(master.Map, Castle);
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
    ASSERT_TRUE(master.GoTo(Castle, {17, 61})); // he lets them have it
    server.Pass(200'000);
    EXPECT_TRUE(master.Hears(Siege_State::CastleStolen, "주작대"));
    EXPECT_NE(master.OwnerOf(StrongPoint), clan);
}

TEST(GameServer, VolunteersFightAtStrongPoints) {
    constexpr int StrongPoint = 3, Tower = 979, Garrison = 973;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    WarFighter hired(server);
    ASSERT_TRUE(hired.Play("홍길동"));
    hired.GrowUp();
    CP_CastleChallengeInfo look;
    look.iCastleID = StrongPoint;
    const auto armies = [&] {
        hired.Send(look);
        hired.Send(CP_MercenaryRecruitList());
        return hired.Await<SP_MercenaryRecruitList>()->m_MercenaryRecruitList;
    };
    const MercenaryRecruitList attackers = armies()[1];
    ASSERT_EQ(attackers.iCastleID, StrongPoint);
    EXPECT_EQ(hired.Ask(CastleAction::Attack, 0, 0, StrongPoint), CastleAction::NoBattle);
    ASSERT_EQ(hired.Ask(CastleAction::ApplyToArmy, 0, attackers.uMunpaUnique, StrongPoint), SUCCESS);
    server.Pass(11'000);
    EXPECT_EQ(armies()[0].iRequestMercenary, 2) << "it has admitted him";
    EXPECT_EQ(hired.Ask(CastleAction::Attack, 0, 0, StrongPoint), CastleAction::NoBattle) << "it has its time";
    hired.AwaitWar(StrongPoint);
    ASSERT_EQ(hired.Ask(CastleAction::Move), SUCCESS) << "by the way to the castle";
    ASSERT_TRUE(hired.EnterMap());
    server.Pass(11'000);
    EXPECT_NE(hired.Nearest(Garrison), 0u) << "of the owner";
    ASSERT_TRUE(hired.FellsHere(Tower));
    server.Pass(1100);
    EXPECT_TRUE(hired.Hears(Siege_State::CastleTower_Broken));
    hired.Send(CP_CastleInfo());
    EXPECT_EQ(hired.OwnerOf(StrongPoint), attackers.uMunpaUnique);
    hired.Order(Wanderer::Money, 1000);
    hired.Settle();
    const int64_t before = hired.All<SP_Money>().Last().i64Money;
    server.Pass(9000);
    EXPECT_TRUE(hired.EnterMap()) << "it is over";
    EXPECT_EQ(hired.Ask(CastleAction::Attack, 0, 0, StrongPoint), CastleAction::NoBattle) << "there is no second one";
    server.Pass(1100);
    hired.Settle();
    EXPECT_EQ(hired.All<SP_Money>().Last().i64Money, before + CoinsOfHunting(100, Server::MinutesOfVictory))
        << "and paid for";
}

TEST(GameServer, VolunteersArePaidWhenTheirClanHasLost) {
    constexpr int StrongPoint = 3;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    WarFighter master(server), hired(server, "test2");
    ASSERT_TRUE(master.Play("홍길동") && hired.Play("임꺽정"));
    const uint32_t clan = master.FoundClan();
    ASSERT_EQ(master.Ask(CastleAction::Declare, CastleAction::LeastPaid, 0, StrongPoint), SUCCESS);
    ASSERT_EQ(hired.Ask(CastleAction::ApplyToArmy, 0, clan, StrongPoint), SUCCESS);
    hired.Settle();
    const int before = hired.All<SP_Money>().Count();
    server.Pass(13 * 60'000); // nobody has come
    hired.Settle();
    EXPECT_EQ(hired.All<SP_Money>().Count(), before + 1) << "no list has her army any more";
    EXPECT_EQ(hired.Ask(CastleAction::TakeReward, 0, 0, StrongPoint), ENUM_ALL_ERROR_QUESTREWARD_RECEIVED_ERROR);
}

TEST(GameServer, MastersSeeThatVolunteersWait) {
    constexpr uint32_t ArmyWaits = 1 << 8;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    WarFighter master(server);
    ASSERT_TRUE(master.Play("홍길동") && master.FoundClan() != 0);
    EXPECT_FALSE(master.Own.dwBadgeInfo & ArmyWaits);
    ASSERT_EQ(master.Ask(CastleAction::Declare, CastleAction::LeastPaid), SUCCESS);
    server.Pass(13'000);
    ASSERT_EQ(master.Ask(CastleAction::RaiseArmy), SUCCESS);
    server.Pass(1100);
    const auto last = [&] { // that the older menu was told
        master.Settle();
        int badge = 0;
        for (const SP_New_Sync& news : master.All<SP_New_Sync>())
            if (news.iType == 9 || news.iType == 10) badge = news.iType;
        return badge;
    };
    EXPECT_EQ(last(), 9);
    ASSERT_TRUE(master.SignOut() && master.ChooseServer());
    ASSERT_TRUE(master.Enter(master.Own.dwCharacterUnique));
    EXPECT_TRUE(master.Own.dwBadgeInfo & ArmyWaits);
    ASSERT_EQ(master.Ask(CastleAction::DisbandArmy), SUCCESS);
    server.Pass(1100);
    EXPECT_EQ(last(), 10);
}

TEST(GameServer, WhoLosesHisTowerMustLeaveTheBattleOfServers) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer master(server, "test1"), member(server, "test2");
    ASSERT_TRUE(master.Play("홍길동") && member.Play("임꺽정"));
    const uint32_t clan = master.FoundClan();
    ASSERT_EQ(member.Join(clan), SUCCESS);
    const auto owner = [&] {
        master.Send(CP_MUNPA_WORLD_CASTLE_INFO());
        return uint32_t{master.Await<SP_MUNPA_WORLD_CASTLE_INFO>()->stSaveData._ui32OwnerClanunique};
    };
    const auto raiseArmy = [&] {
        master.Send(CP_WORLD_TAVRIN_ARMY_SETTING_CHANGE());
        const int result = master.Await<SP_WORLD_TAVRIN_ARMY_SETTING_CHANGE>()->i32Result;
        server.Pass(181'000);
        return result;
    };
    for (const bool isTriedOut : {false, true}) { // then his friends win it without him
        server.MakeClansRich(isTriedOut);
        ASSERT_EQ(raiseArmy(), SUCCESS);
        for (const int32_t move : {BattleMove::Enter, BattleMove::Leave})
            ASSERT_TRUE(master.MoveToBattle(move, CastleOfServers));
        server.Pass(13'000);
        master.Settle();
        ASSERT_EQ(master.All<SP_WORLD_TAVRIN_CASTLE_BATTLE_END>().Last()._i32WinerServer, isTriedOut ? 0 : 1);
        ASSERT_EQ(owner() == clan, isTriedOut);
    }

    ASSERT_EQ(raiseArmy(), SUCCESS);
    for (Wanderer* fighter : {&master, &member}) {
        ASSERT_TRUE(fighter->MoveToBattle(BattleMove::Enter, CastleOfServers));
        EXPECT_EQ(fighter->All<SP_MyAppear>().Last()._worldTeam, 1);
    }
    const int maps = master.All<SP_MapLoad>().Count();
    server.Pass(21 * 60'000);
    master.Settle();
    EXPECT_EQ(master.All<SP_MapLoad>().Count(), maps) << "guards of the castle's owner take the first blows";
    server.Pass(4 * 60'000);
    for (Wanderer* fighter : {&master, &member}) {
        ASSERT_TRUE(fighter->EnterMap());
        EXPECT_EQ(fighter->All<SP_MyAppear>().Last()._worldTeam, 0);
        EXPECT_NE(fighter->Map, Castle);
        const auto end = fighter->Await<SP_WORLD_TAVRIN_CASTLE_BATTLE_END>();
        ASSERT_TRUE(end) << "all hear how it ended";
        EXPECT_EQ(std::pair(int{end->_i32WinerServer}, int{end->_i32TowerPercent_1}), std::pair(1, 0));
        EXPECT_EQ(end->_strMunpaName_1.Text(), "달빛문");
    }
    EXPECT_NE(owner(), clan) << "the capital is lost with it";
}
