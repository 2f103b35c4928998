// The war for the castle of sieges, from its beginning to its end.
#include "MasterTest.h"
#include "server/castles/War.h"
#include "tables/castles/TextData_CastleInfo.h"

// Places on the castle's map. Those before its buildings stand in CastleFighter.h.
static constexpr Spot InTheSouthGate{31, 61}, BeforeTheTiger{41, 83}, AmongTheEscort{54, 56};
static constexpr int UntilLedOutMs = 21'000; // from the end of the war until everybody is led out

// The masters of two clans that both want the castle.
class WarTest : public RivalsTest {
protected:
    // The way to the castle, step by step: the master goes to the camp and waits for the war, breaks the south gate,
    // takes the power of a sacred object, and holds the signboard for a minute.
    void WinTheCastleByFighting() {
        ASSERT_NO_FATAL_FAILURE(AwaitTheWarInTheCamp());
        ASSERT_NO_FATAL_FAILURE(BreakIn());
        ASSERT_NO_FATAL_FAILURE(TakeThePowerOfTheTiger());
        ASSERT_NO_FATAL_FAILURE(HoldTheSignboard());
    }
    void AwaitTheWarInTheCamp();
    void BreakIn();
    void TakeThePowerOfTheTiger();
    void HoldTheSignboard();
};

void WarTest::AwaitTheWarInTheCamp() {
    master.GrowUp();
    ASSERT_EQ(master.AskToGo(CastlePlace::SouthCamp), ToInt(WayRefusal::OnlyFighters));
    ASSERT_EQ(master.Declare(), SUCCESS);
    ASSERT_TRUE(master.GoesTo(CastlePlace::SouthCamp));
    EXPECT_TRUE(master.Hears(Siege_State::Eve));
    EXPECT_EQ(master.All<SP_Tendency>().Last().dwCastleTeamUnique, clan) << "he has a side";
    EXPECT_NE(master.StepTo(InTheSouthGate), SUCCESS);
    server.Pass(CastleFighter::UntilWarMs);
    EXPECT_TRUE(master.Hears(Siege_State::Ing));
    EXPECT_NE(master.OwnerOfCastle(), clan) << "now it must be fought for";
    EXPECT_EQ(master.PhaseOfCastle(), enum_CastleState::War) << "the older windows say so, too";
}

void WarTest::BreakIn() {
    ASSERT_TRUE(master.FellsFrom(BeforeTheSouthGate, SiegeRules::SouthGate));
    server.Pass(SecondMs);
    EXPECT_TRUE(master.Hears(Siege_State::CastleGate_SouthBroken));
    ASSERT_TRUE(master.GoTo(Server::CastleMap, {InTheSouthGate.X - 1, InTheSouthGate.Y}));
    EXPECT_EQ(master.StepTo(InTheSouthGate), SUCCESS) << "the way is free";
}

void WarTest::TakeThePowerOfTheTiger() {
    constexpr int Tiger = SiegeRules::ListedObjects[0], ItsNeighbour = Tiger + 1;
    constexpr Spot BeforeItsNeighbour{82, 83};
    ASSERT_TRUE(master.FellsFrom(BeforeTheTiger, Tiger));
    server.Pass(SecondMs);
    master.Settle();
    const auto object = master.All<SP_CASTLE_SINMUL_BROADCAST>().Last();
    EXPECT_EQ(SP_CASTLE_SINMUL_BROADCAST::Object.In(object._ui32Type), 1) << "has its power";
    master.Send(CP_CASTLE_BOSS_INFO());
    const auto guardians = master.Await<SP_CASTLE_BOSS_INFO>();
    ASSERT_TRUE(guardians);
    const auto away = [](const BangpaCastleBossInfo& one) { return one._i32BossLife == 0; };
    EXPECT_EQ(std::ranges::count_if(guardians->bangpaCastleBossInfos, away), 1);
    EXPECT_EQ(guardians->bangpaCastleBossInfos[1]._strCharName, "홍길동") << "has felled the tiger";
    EXPECT_FALSE(master.FellsFrom(BeforeItsNeighbour, ItsNeighbour)) << "one is enough";
}

void WarTest::HoldTheSignboard() {
    ASSERT_TRUE(master.FellsFrom(BeforeTheInnerGate, SiegeRules::InnerGate));
    server.Pass(SecondMs);
    EXPECT_TRUE(master.Hears(Siege_State::Create_CastleTower));
    ASSERT_TRUE(master.FellsFrom(BeforeTheSignboard, SiegeRules::SignBoard));
    server.Pass(SecondMs);
    master.Settle();
    EXPECT_EQ(master.All<SP_CASTLE_TIMER>().Last().strGuildName.Text(), "달빛문");
    server.Pass(MinuteMs);
    EXPECT_TRUE(master.Hears(Siege_State::CastleTower_Broken, "달빛문"));
}

TEST_F(WarTest, GoesThroughAllStagesUntilTheCastleIsWon) {
    ASSERT_NO_FATAL_FAILURE(WinTheCastleByFighting());
    EXPECT_TRUE(rival.Hears(Siege_State::CastleStolen, "달빛문")) << "all hear of it";
    EXPECT_EQ(rival.LastOwnerOf(CastleFighter::MainCastle), clan) << "without asking";
    EXPECT_EQ(master.OwnerOfCastle(), clan);
    server.Pass(UntilLedOutMs);
    ASSERT_TRUE(master.EnterMap());
    EXPECT_NE(master.Map, Server::CastleMap);
}

TEST_F(MasterTest, RisesInTheCampWhenHeHasFallenInHisAttack) {
    constexpr Spot SouthCamp{17, 61};
    ASSERT_EQ(master.Declare(), SUCCESS);
    ASSERT_TRUE(master.GoesTo(CastlePlace::SouthCamp));
    server.Pass(CastleFighter::UntilWarMs);
    ASSERT_TRUE(master.GoTo(Server::CastleMap, BeforeTheSouthGate));
    EXPECT_EQ(master.FallsHere().iLossExp, 0);
    ASSERT_TRUE(master.RiseInVillage()) << "by the screen of death";
    EXPECT_EQ(master.Map, Server::CastleMap);
    EXPECT_EQ(master.At, SouthCamp);
}

// A castle that belongs to a player's clan is fought for in any case.
TEST_F(WarTest, LeavesTheCastleToItsOwnerWhenNobodyComes) {
    ASSERT_NO_FATAL_FAILURE(WinTheCastleByFighting());
    server.Pass(UntilLedOutMs);
    ASSERT_TRUE(master.EnterMap());
    rival.FoundClan("백두문");
    ASSERT_EQ(rival.Declare(), SUCCESS);
    EXPECT_TRUE(master.Hears(Siege_State::Msg));
    server.Pass(CastleFighter::UntilWarMs);
    EXPECT_EQ(master.OwnerOfCastle(), clan);
    EXPECT_NE(rival.Withdraw(), SUCCESS) << "too late";
    server.Pass(CastleFighter::WarMs);
    EXPECT_TRUE(rival.Hears(Siege_State::CastleDefence_Win, "달빛문"));
    EXPECT_EQ(master.OwnerOfCastle(), clan);

    server.Pass(UntilLedOutMs);
    ASSERT_EQ(rival.Declare(), SUCCESS) << "he can try again";
    ASSERT_TRUE(rival.GoesTo(CastlePlace::SouthCamp));
    ASSERT_TRUE(rival.SignOut());
    server.Pass(CastleFighter::WarMs + MinuteMs);
    ASSERT_TRUE(rival.EnterAgain());
    EXPECT_NE(rival.Map, Server::CastleMap) << "it was over while he was away";
}

TEST_F(RivalsTest, EachClanThatHasDeclaredWarBringsItsVolunteers) {
    constexpr int UntilRecruitingMs = 15'000, UntilSoldiersComeMs = 3000;
    ASSERT_NE(rival.FoundClan("백두문"), 0u);
    server.SetTrial(false); // where all is only tried out, no soldiers attack
    for (CastleFighter* each : {&master, &rival}) ASSERT_EQ(each->Declare(), SUCCESS);
    server.Pass(UntilRecruitingMs);
    for (CastleFighter* each : {&master, &rival}) ASSERT_NO_FATAL_FAILURE(HireOneFor(CastleFighter::MainCastle, *each));
    master.AwaitWar();
    for (CastleFighter* each : {&master, &rival}) {
        ASSERT_TRUE(each->GoesTo(CastlePlace::SouthCamp));
        ASSERT_TRUE(each->GoTo(Server::CastleMap, BeforeTheSouthGate)); // among all of them
    }
    server.Pass(UntilSoldiersComeMs);
    constexpr int Hired = 2;
    EXPECT_EQ(SoldiersBeside(master), Server::PartyOfSoldiers + Hired);
    EXPECT_GT(SoldiersBeside(rival), 0);
}

TEST_F(MasterTest, SeesNoGuardWhereTheSignboardWillAppear) {
    constexpr int UntilGuardsHaveMovedMs = 15'000;
    master.GrowUp();
    ASSERT_EQ(master.Declare(), SUCCESS);
    ASSERT_TRUE(master.GoesTo(CastlePlace::SouthCamp));
    server.Pass(CastleFighter::UntilWarMs);
    constexpr Spot place{BeforeTheSignboard.X + 1, BeforeTheSignboard.Y};
    ASSERT_TRUE(master.GoTo(Server::CastleMap, {place.X, place.Y - 3})); // the soldiers come from beyond this place
    server.Pass(UntilGuardsHaveMovedMs);
    master.Settle();
    const auto moves = master.All<SP_NPCMove>();
    EXPECT_FALSE(moves.Empty());
    EXPECT_EQ(std::ranges::count(moves, place.Packed(), [](const SP_NPCMove& move) { return move._position; }), 0);
}

// The master of the clan that has just won the castle.
class CastleOwnerTest : public MasterTest {
protected:
    void SetUp() override {
        ASSERT_EQ(master.Declare(), SUCCESS);
        server.Pass(CastleFighter::UntilWonMs);
        ASSERT_EQ(master.OwnerOfCastle(), clan) << "friends have won it";
    }
    void RaiseGuards(int levels) { // raises each kind by so many levels
        using enum _TextData_CastleInfo::Defender;
        for (int i = 0; i < levels; ++i) ASSERT_TRUE(master.Raises({EscortWarrior, Swordsman, Archer}));
    }
    // The former lords of the castle attack it, and its master only looks on from the court until he hears that this
    // clan has won.
    void LeaveTheCastleToItsGuardsUntil(Siege_State end, const char* winner);
    // The clans that he can ask for help, and what he can do about each at the moment.
    std::map<uint32_t, Alliance_RequestType> Allies();
    void AskAlliesForHelp();

    static constexpr int Gate = _TextData_CastleInfo::Gate;
    static constexpr int LevelsToHold = 7; // guards that were raised so often hold the castle alone
};

void CastleOwnerTest::LeaveTheCastleToItsGuardsUntil(Siege_State end, const char* winner) {
    constexpr int Longest = 300; // in seconds; it depends on the luck of the soldiers
    // From the moment when the castle is the clan's until its former lords attack.
    constexpr int UntilFormerLordsMs = 110'000;
    EXPECT_EQ(master.AskToGo(CastlePlace::YardOfDefenders), ToInt(WayRefusal::TooEarly));
    server.Pass(UntilFormerLordsMs);
    EXPECT_EQ(master.SecondsToWar(), 0u) << "he can go there";
    ASSERT_TRUE(master.GoesTo(CastlePlace::YardOfDefenders));
    server.Pass(MinuteMs);
    EXPECT_FALSE(master.Raises({Gate})) << "it is fought for";
    int seconds = 0;
    for (; seconds < Longest && !master.Hears(end, winner); ++seconds) server.Pass(1000);
    EXPECT_LT(seconds, Longest);
    const uint32_t own = master.Own.dwFieldUnique;
    EXPECT_TRUE(std::ranges::none_of(master.All<SP_Attack>(), [&](const SP_Attack& blow) {
        return blow.dwFieldUnique_Target == own;
    })) << "nobody is struck in the court";
}

TEST_F(CastleOwnerTest, LosesTheCastleWhenNobodyDefendsIt) {
    ASSERT_NO_FATAL_FAILURE(LeaveTheCastleToItsGuardsUntil(Siege_State::CastleStolen, "청룡문"));
    EXPECT_NE(master.OwnerOfCastle(), clan);
}

TEST_F(CastleOwnerTest, KeepsTheCastleThroughTheGuardsThatHeHasRaised) {
    ASSERT_NO_FATAL_FAILURE(RaiseGuards(LevelsToHold));
    ASSERT_NO_FATAL_FAILURE(LeaveTheCastleToItsGuardsUntil(Siege_State::CastleDefence_Win, "달빛문"));
    EXPECT_EQ(master.OwnerOfCastle(), clan);
    EXPECT_TRUE(master.Raises({Gate})) << "that war is over, and no other comes today";
}

std::map<uint32_t, Alliance_RequestType> CastleOwnerTest::Allies() {
    master.Send(CP_CastleProcess{._i32Type = CastleAction::ListAllies, ._i32CastleIndex = master.MainCastle});
    std::map<uint32_t, Alliance_RequestType> allies;
    const auto list = master.Await<SP_CASTLE_ALLIANCE_LIST>();
    for (const CastleAllianceInfo& one : list->_stCastleAllanceInfo)
        if (one._ui32GuildUnique != 0) allies[one._ui32GuildUnique] = Alliance_RequestType{one._i32AliianceAleady};
    return allies;
}
void CastleOwnerTest::AskAlliesForHelp() {
    for (const auto& [ally, state] : Allies()) EXPECT_EQ(master.AskForSupport(ally), SUCCESS);
}

TEST_F(CastleOwnerTest, AsksThoseForHelpWhoDontWantTheCastleThemselves) {
    for (const auto& [ally, state] : Allies()) EXPECT_EQ(Server::InventedClan(Server::ClanBanner{ally}), nullptr);
    AskAlliesForHelp();
    const auto allies = Allies();
    ASSERT_FALSE(allies.empty());
    for (const auto& [ally, state] : allies) EXPECT_EQ(state, Alliance_RequestType::Alliance_Request_Cancel);
    const uint32_t first = allies.begin()->first;
    EXPECT_EQ(master.AskForSupport(first), ToInt(SupportRefusal::IsAskedAlready));
}

TEST_F(MasterTest, CantAskAlliesForHelpWithoutACastleToDefend) {
    constexpr uint32_t Neighbour = 911; // the number of a clan
    EXPECT_NE(master.AskForSupport(Neighbour), SUCCESS);
}

TEST_F(CastleOwnerTest, IsLedToTheGateWhenHeDefendsIt) {
    AskAlliesForHelp();
    ASSERT_NO_FATAL_FAILURE(RaiseGuards(LevelsToHold));
    ASSERT_NO_FATAL_FAILURE(HireOneFor(CastleFighter::MainCastle));
    server.Pass(2 * MinuteMs);
    ASSERT_TRUE(master.GoesTo(CastlePlace::YardOfDefenders));
    server.Pass(CastleFighter::UntilWarMs);
    ASSERT_TRUE(master.GoesToFight(CastleAction::Defend)) << "out of the shut castle, by the older windows";
    EXPECT_NE(master.Nearest(SiegeRules::AlliedWarriors), 0u);
    EXPECT_NE(master.Nearest(SiegeRules::Garrison), 0u) << "the volunteer";
    bool hasWon = false; // he falls sooner or later, and the guards win without him
    for (int seconds = 0; seconds < CastleFighter::WarMs / SecondMs && !hasWon; ++seconds) {
        const uint32_t foe = master.Nearest(SiegeRules::Soldiers);
        const bool hasFallen = !master.All<SP_DeadInfos>().Empty();
        if (!hasFallen && foe != 0 && !master.IsKnownDead(foe) && master.WalkNear(foe)) master.Strike(foe);
        server.Pass(SecondMs);
        hasWon = master.Hears(Siege_State::CastleDefence_Win, "달빛문");
    }
    EXPECT_TRUE(hasWon);
}

// Guards get as much stronger as the window of castles promises.
TEST(GameServer, GuardsAreAsStrongAsTheirOwnerHasMadeThem) {
    constexpr Spot NearTheSwordsmen{27, 61}, NearTheArchers{36, 61};
    using enum _TextData_CastleInfo::Defender;
    const struct {
        int Npc;
        Spot From;
        int Gains; // how much life each level adds
    } guards[] = {{SiegeRules::GateSwordsmen, NearTheSwordsmen, 150},
                  {SiegeRules::GateArchers, NearTheArchers, 120},
                  {SiegeRules::EscortWarriors, AmongTheEscort, 200},
                  {SiegeRules::SouthGate, BeforeTheSouthGate, 450}};
    std::map<int, int> usual; // the life of guards that weren't raised, by their kind
    for (const bool isRaised : {false, true}) {
        Server::StandIn server(Server::Options{.Operators = {"test1", "test2"}});
        CastleFighter master(server, "test1"), rival(server, "test2");
        ASSERT_TRUE(master.Play("홍길동") && rival.Play("임꺽정"));
        master.FoundClan();
        server.SetTrial(); // friends win the castle for him
        ASSERT_EQ(master.Declare(), SUCCESS);
        server.Pass(CastleFighter::UntilWonMs);
        if (isRaised) {
            ASSERT_TRUE(master.Raises({EscortWarrior, Swordsman, Archer, Gate}));
        }
        rival.FoundClan("백두문");
        rival.GrowUp();
        ASSERT_EQ(rival.Declare(), SUCCESS);
        ASSERT_TRUE(rival.GoesTo(CastlePlace::SouthCamp));
        server.Pass(CastleFighter::UntilWarMs);
        for (const auto& [npc, from, gains] : guards) {
            const int life = rival.LifeByAStrikeAt(npc, from);
            EXPECT_GT(life, 0) << npc << " stands at its post";
            if (!isRaised) usual[npc] = life;
            EXPECT_EQ(life - usual[npc], isRaised ? gains : 0) << npc;
        }
    }
}

static bool HasEnded(CastleFighter& player) { // whether he has heard that the war is over
    player.Settle();
    return std::ranges::any_of(player.All<SP_CASTLE_UICON>(), [](const SP_CASTLE_UICON& one) {
        return one.iCastleType >= ToInt(Siege_State::CastleTower_Broken);
    });
}
// The attacker's clan breaks the gate without him.
static void FightInAWarThatLasts(Server::StandIn& server, CastleFighter& attacker, CastleFighter& defender) {
    constexpr int Soonest = 2, Latest = 13; // minutes
    const auto passMinute = [&] {           // the server would cut off a player who reads no news during a whole war
        server.Pass(MinuteMs);
        attacker.Settle();
        defender.Settle();
    };
    int minutes = 0;
    for (; minutes < Latest && !attacker.Hears(Siege_State::CastleGate_SouthBroken); ++minutes) passMinute();
    EXPECT_TRUE(minutes > Soonest && minutes < Latest) << minutes;
    EXPECT_FALSE(HasEnded(attacker));
    for (int passed = 0; passed < CastleFighter::WarMs; passed += MinuteMs) passMinute();
    EXPECT_TRUE(HasEnded(attacker) && HasEnded(defender));
}

TEST(GameServer, AWarBeginsByTheClockAndItsClansAreCalledToIt) {
    // In seconds: how long before the war its clans are called, and until everybody has heard of it.
    constexpr uint32_t Notice = 600, Moment = 10;
    constexpr uint32_t BetweenWars = CastleFighter::BetweenWars;
    Server::StandIn server(Server::Options{.Operators = {"test1", "test2"}, .Date = NewWeek});
    CastleFighter attacker(server, "test1"), defender(server, "test2"), stranger(server, "test3");
    ASSERT_TRUE(attacker.Play("홍길동") && defender.Play("임꺽정") && stranger.Play("장길산"));
    for (CastleFighter* each : {&attacker, &defender}) each->Order(Wanderer::Level, Limits::LevelOfVolunteers);
    attacker.Join(Wanderer::Tigers);
    ASSERT_EQ(defender.Join(Wanderer::Dragons), SUCCESS);
    server.Pass(Wanderer::UntilTakenInMs);
    const uint32_t left = stranger.SecondsToWar();
    ASSERT_TRUE(left > Notice && left <= BetweenWars);
    EXPECT_EQ(attacker.AskToGo(CastlePlace::SouthCamp), ToInt(WayRefusal::TooEarly));
    server.Pass(static_cast<int>(left - Notice + Moment) * 1000);
    EXPECT_TRUE(attacker.Hears(Siege_State::Ready) && defender.Hears(Siege_State::Ready));
    EXPECT_FALSE(stranger.Hears(Siege_State::Ready));
    EXPECT_EQ(stranger.AskToGo(CastlePlace::SouthCamp), ToInt(WayRefusal::OnlyFighters));
    ASSERT_TRUE(attacker.GoesTo(CastlePlace::SouthCamp) && defender.GoesTo(CastlePlace::WhereNeeded));
    server.Pass(static_cast<int>(Notice - Moment + 2) * 1000);
    EXPECT_TRUE(attacker.Hears(Siege_State::Ing) && defender.Hears(Siege_State::Ing));
    EXPECT_EQ(stranger.SecondsToWar(), 0u) << "it is fought now";

    FightInAWarThatLasts(server, attacker, defender);
    EXPECT_TRUE(HasEnded(stranger)) << "all hear who has it now";
    const uint32_t next = stranger.SecondsToWar();
    EXPECT_TRUE(next > 0 && next <= BetweenWars);
}
