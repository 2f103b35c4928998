// The capital, for which servers fight: the master who leads the army of his server wins it for his clan.
#include "CastleFighter.h"
#include "PlayerTest.h"
#include "server/castles/CastleBattles.h"
#include "server/castles/Siege.h"

// A clan whose master raises the army of his server. Friends win the battle for him, as all can be tried at once.
class CapitalTest : public ClanTestOf<CastleFighter> {
protected:
    CapitalTest() { server.SetTrial(); }
    // percent: what volunteers get of the taxes. Returns why not, or SUCCESS.
    int SetTerms(int percent, int leastPower = 0, int joining = ArmyJoining::ByApplication) {
        CP_WORLD_TAVRIN_ARMY_SETTING_CHANGE terms;
        terms.i32RewardPercent = percent;
        terms.i32CombatPower = leastPower;
        terms.i32JoinType = joining;
        master.Send(terms);
        return master.Await<SP_WORLD_TAVRIN_ARMY_SETTING_CHANGE>()->i32Result;
    }
    bool RaisesArmy(int leastPower = 0, int joining = ArmyJoining::ByApplication) {
        return SetTerms(ArmyShare::Step, leastPower, joining) == SUCCESS;
    }
    // The master only enters the battle for a moment, and leaves the fight to others.
    void LetOthersFight() {
        for (const int32_t move : {BattleMove::Enter, BattleMove::Leave})
            ASSERT_TRUE(master.MoveToBattle(move, CastleFighter::Capital));
    }
    // The army fights for the capital, and the master leaves that to his friends. Returns whether they have won.
    bool FriendsWin() {
        constexpr int UntilDecidedMs = 13'000; // after the master has left the battle
        EXPECT_TRUE(RaisesArmy());
        server.Pass(UntilItBeginsMs);
        LetOthersFight();
        server.Pass(UntilDecidedMs);
        master.Settle();
        const int winner = master.All<SP_WORLD_TAVRIN_CASTLE_BATTLE_END>().Last()._i32WinerServer;
        EXPECT_EQ(Owner() == clan, winner == OwnServer);
        return winner == OwnServer;
    }
    SP_MUNPA_WORLD_CASTLE_INFO Capital() {
        master.Send(CP_MUNPA_WORLD_CASTLE_INFO());
        return *master.Await<SP_MUNPA_WORLD_CASTLE_INFO>();
    }
    uint32_t Owner() { return Capital().stSaveData._ui32OwnerClanunique; }

    // From the raising of the army until the battle begins, and from there until its end.
    static constexpr int UntilItBeginsMs = 3 * MinuteMs + 1000, BattleMs = Server::Castles::Course::Length * 1000;
    // How long the owner's guards take the first blows, and then how long his tower stands. With that the battle is
    // lost for an army without its master.
    static constexpr int GuardsStandMs = 21 * MinuteMs, TowerStandsMs = 4 * MinuteMs;
    enum Winner { OwnServer, OtherServer };
    enum Team { OutsideOfBattles, OwnTeam };
};

TEST_F(CapitalTest, OpensItsDungeonAndPaysTaxesToItsOwner) {
    constexpr int Percent = 15;
    const auto rank = [&] {
        master.Send(CP_Dungeon_Info());
        return int{master.Await<SP_Dungeon_Info>()->_i32WorldCastleRank};
    };
    EXPECT_EQ(rank(), 0) << "without the capital";
    ASSERT_TRUE(RaisesArmy());
    server.Pass(UntilItBeginsMs);
    LetOthersFight();
    EXPECT_EQ(rank(), 1) << "which opens its dungeon";
    EXPECT_EQ(Owner(), clan);
    EXPECT_GT(Capital().i64UseDiaBalance, 0);
    CP_MUNPA_SETTING_CASTLE_TARIFF taxes;
    taxes.i32CastleIndex = CastleOfServers;
    taxes.i32Value = Percent;
    master.Send(taxes);
    EXPECT_EQ(int{master.Await<SP_MUNPA_SETTING_CASTLE_TARIFF>()->i32Reuslt}, SUCCESS);
}

TEST_F(CapitalTest, EveryArmyFindsItsOwnVolunteers) {
    using ArmyDecision::TellAll, ArmyDecision::AcceptAll;
    constexpr int64_t Refused = -1;
    // How many still wait to be accepted after that decision.
    const auto waiting = [](Wanderer& player, int32_t decision) -> int64_t {
        CP_WORLD_TAVRIN_MASTER_ARMY_PROCESS request;
        request.i32Type = decision;
        player.Send(request);
        const auto answer = player.Await<SP_WORLD_TAVRIN_MASTER_ARMY_PROCESS>();
        if (answer->i32Result != SUCCESS) return Refused;
        return std::ranges::count_if(answer->stWorldArmyList, [](const auto& one) { return one._i32CharUnique != 0; });
    };
    constexpr int PowerOfSecond = 45'000; // of the three players whom the server invents as volunteers
    ASSERT_TRUE(RaisesArmy(PowerOfSecond));
    EXPECT_EQ(waiting(master, TellAll), 2) << "the third one is too weak";
    EXPECT_EQ(waiting(member, TellAll), 2);
    EXPECT_EQ(waiting(member, AcceptAll), Refused) << "her master decides";
    EXPECT_EQ(waiting(master, AcceptAll), 0);
    server.Pass(4 * MinuteMs + BattleMs); // the battle is over
    ASSERT_TRUE(RaisesArmy());
    EXPECT_EQ(waiting(master, TellAll), 3);
    server.Pass(MinuteMs); // the terms stand for so long
    ASSERT_TRUE(RaisesArmy(0, ArmyJoining::AtOnce));
    EXPECT_EQ(waiting(master, TellAll), 0);
}

TEST_F(CapitalTest, TheTermsOfAnArmyAreThoseOfItsWindowAndStandForAMinute) {
    for (const int percent : {0, ArmyShare::Step + 1, ArmyShare::Most + ArmyShare::Step})
        EXPECT_NE(SetTerms(percent), SUCCESS) << percent;
    EXPECT_NE(SetTerms(ArmyShare::Step, -1), SUCCESS);
    EXPECT_EQ(SetTerms(ArmyShare::Step), SUCCESS);
    EXPECT_EQ(SetTerms(ArmyShare::Most), CastleRefusal::TooEarly);
    server.Pass(MinuteMs);
    EXPECT_EQ(SetTerms(ArmyShare::Most), SUCCESS);
}

TEST_F(CapitalTest, WhoLosesHisTowerMustLeaveTheBattle) {
    server.SetTrial(false);
    ASSERT_FALSE(FriendsWin()) << "they only win where all can be tried at once";
    server.SetTrial();
    ASSERT_TRUE(FriendsWin());
    ASSERT_TRUE(RaisesArmy());
    server.Pass(UntilItBeginsMs);
    for (CastleFighter* fighter : {&master, &member}) {
        ASSERT_TRUE(fighter->MoveToBattle(BattleMove::Enter, CastleFighter::Capital));
        EXPECT_EQ(fighter->All<SP_MyAppear>().Last()._worldTeam, OwnTeam);
    }
    const int maps = master.All<SP_MapLoad>().Count();
    server.Pass(GuardsStandMs);
    master.Settle();
    EXPECT_EQ(master.All<SP_MapLoad>().Count(), maps) << "guards of the castle's owner take the first blows";
    server.Pass(TowerStandsMs);
    for (CastleFighter* fighter : {&master, &member}) {
        ASSERT_TRUE(fighter->EnterMap());
        EXPECT_EQ(fighter->All<SP_MyAppear>().Last()._worldTeam, OutsideOfBattles);
        EXPECT_NE(fighter->Map, Server::CastleMap);
        const auto end = fighter->Await<SP_WORLD_TAVRIN_CASTLE_BATTLE_END>();
        ASSERT_TRUE(end) << "all hear how it ended";
        EXPECT_EQ(end->_i32WinerServer, OtherServer);
        EXPECT_EQ(end->_i32TowerPercent_1, 0);
        EXPECT_EQ(end->_strMunpaName_1.Text(), "달빛문");
    }
    EXPECT_NE(Owner(), clan) << "the capital is lost with it";
}

TEST_F(CapitalTest, WhoFollowsHisMasterIsNoVolunteerAnyMore) {
    member.GrowUp();
    member.Send(CP_WORLD_TAVRIN_ARMY_LIST_JOIN());
    ASSERT_EQ(int{member.Await<SP_WORLD_TAVRIN_ARMY_LIST_JOIN>()->_i32Result}, SUCCESS);
    ASSERT_TRUE(RaisesArmy());
    server.Pass(UntilItBeginsMs);
    ASSERT_TRUE(member.MoveToBattle(BattleMove::Enter, CastleFighter::Capital)) << "without his master";
    server.Pass(GuardsStandMs + TowerStandsMs);
    ASSERT_TRUE(member.EnterMap()) << "it is over";
    member.Send(CP_WORLD_TAVRIN_ARMY_LIST_JOIN_HISTORY_CLICK());
    const auto fought = member.Await<SP_WORLD_TAVRIN_ARMY_LIST_JOIN_HISTORY_CLICK>()->stArmyWorldBattleHistoryData[0];
    EXPECT_EQ(fought.wJoinCarMunpaName.Text(), "달빛문");
    EXPECT_EQ(int{fought.i32GetDia}, 0) << "only volunteers are paid";
}

TEST_F(CapitalTest, AllWhoFightWithoutTheirMasterHearHowItEnds) {
    CastleFighter third(server, "test3");
    ASSERT_TRUE(third.Play("장길산") && third.Join(clan) == SUCCESS);
    ASSERT_TRUE(RaisesArmy());
    server.Pass(UntilItBeginsMs);
    for (CastleFighter* fighter : {&member, &third})
        ASSERT_TRUE(fighter->MoveToBattle(BattleMove::Enter, CastleFighter::Capital));
    server.Pass(GuardsStandMs + TowerStandsMs);
    for (CastleFighter* fighter : {&member, &third}) {
        ASSERT_TRUE(fighter->EnterMap()) << "it is over";
        EXPECT_TRUE(fighter->Await<SP_WORLD_TAVRIN_CASTLE_BATTLE_END>());
    }
}

// Who has no part in the battle sees the time until it, and then that until the next one.
TEST(GameServer, TheTimeUntilTheBattleForTheCapitalRunsOut) {
    constexpr uint32_t Hour = 3600, FirstBattle = NewWeek + 4 * Hour, BetweenBattles = 6 * Hour;
    Server::StandIn server(Server::Options{.Operators = {"test1"}, .Date = NewWeek});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    player.Send(CP_TAVRIN_CASTLE_INFO());
    const auto told = [&] {
        player.Settle();
        return uint32_t{player.All<SP_WORLD_TAVRIN_CASTLE_INFO>().Last().ui32BattleStartTimeStmap};
    };
    EXPECT_EQ(told(), FirstBattle);
    player.SkipHours(4);
    server.Pass(SecondMs);
    EXPECT_EQ(told(), FirstBattle + BetweenBattles);
}
