// The battle for the castle of a server: whoever has its keep at the end has the castle.
#include "MasterTest.h"
#include "PlayerTest.h"
#include "server/Invented.h"
#include "server/castles/CastleBattles.h"
#include "server/clans/Clan.h"

static constexpr int BattleMs = Server::Castles::Course::Length * 1000, LateInBattleMs = BattleMs - 2 * MinuteMs;
// From LateInBattleMs on, until everybody has heard how the battle ended.
static constexpr int RestOfBattleMs = 2 * MinuteMs + 30'000;

// What a clan has paid for a battle isn't lost when the master who declared it goes.
static void PassDeclarationOn(bool byDeletion) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    CastleFighter one(server, "test1"), two(server, "test2"), member(server, "test3");
    ASSERT_TRUE(one.Play("홍길동") && two.Play("임꺽정") && member.Play("장길산"));
    const uint32_t own = one.FoundClan();
    ASSERT_EQ(member.Join(own), SUCCESS);
    ASSERT_EQ(two.Join(own), SUCCESS);
    const auto promote = [&](MunpaMemberClass rank) {
        return int{one.ActInClan(ClanAction::ChangeRank, two.Own.dwCharacterUnique, ToInt(rank)).iResult};
    };
    constexpr int All = Server::Clan::CoinsForTrying;
    ASSERT_EQ(one.DeclareBattle(), All - CastleFighter::PriceOfBattle);
    if (byDeletion) {
        ASSERT_EQ(promote(MunpaMemberClass::ViceMaster), SUCCESS);
        ASSERT_TRUE(one.Delete()); // the deputy becomes master, though the other member has been there for longer
    } else {
        ASSERT_EQ(promote(MunpaMemberClass::Master), SUCCESS);
        ASSERT_EQ(one.ActInClan(ClanAction::Leave).iResult, SUCCESS);
    }
    EXPECT_EQ(two.TakeBattleBack(), All);
}

TEST(GameServer, DeclarationsPassToTheNextMaster) {
    for (bool byDeletion : {false, true}) PassDeclarationOn(byDeletion);
}

TEST(GameServer, WhoLosesHisConnectionInABattleComesBackAndCanEndIt) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    std::optional<CastleFighter> first(server);
    CastleFighter& master = *first;
    ASSERT_TRUE(master.Play("홍길동"));
    master.FoundClan();
    ASSERT_NE(master.DeclareBattle(), -1);
    server.Pass(CastleFighter::UntilBattleMs);
    ASSERT_TRUE(master.MoveToBattle(BattleMove::Enter) && master.TakeKeep());

    const auto token = master.CharToken;
    first.reset();       // the connection is lost
    server.Pass(20'000); // the server keeps his place for longer than that
    Wanderer again(server);
    ASSERT_TRUE(again.TakeUp(token));
    const auto battle = again.Await<SP_TAVRIN_CASTLE_BATTLEMAP>();
    ASSERT_TRUE(battle) << "who comes back knows where he is";
    EXPECT_EQ(battle->i32CastleIndex, HomeCastle);
    ASSERT_TRUE(again.EnterMap());
    server.Pass(SecondMs); // the keep still belongs to him
    again.Settle();
    ASSERT_TRUE(again.All<SP_Tendency>().Last().pkMode) << "his client has switched it on before";

    ASSERT_TRUE(again.LeaveDungeon()) << "a battle is left like any other place";
    EXPECT_EQ(again.Await<SP_TAVRIN_CASTLE_BATTLE_END>()->_wcOwnerCharName.Text(), "홍길동");
    EXPECT_FALSE(again.All<SP_Tendency>().Last().pkMode);
}

TEST_F(MasterTest, WhoStaysAwayFromHisBattleHearsOfItsEnd) {
    ASSERT_NE(master.DeclareBattle(), -1);
    server.Pass(CastleFighter::UntilBattleMs + BattleMs + SecondMs);
    master.Settle();
    EXPECT_EQ(master.All<SP_TAVRIN_CASTLE_BATTLE_END>().Count(), 1);
}

// The siege of the older windows has the same map.
TEST_F(MasterTest, WhoFightsForACastleHasNoWayToTheSiegeAndComesHomeAfterwards) {
    ASSERT_NE(master.DeclareBattle(), -1);
    server.Pass(CastleFighter::UntilBattleMs);
    ASSERT_EQ(master.Declare(), SUCCESS);
    ASSERT_TRUE(master.GoesTo(CastlePlace::SouthCamp));
    ASSERT_TRUE(master.MoveToBattle(BattleMove::Enter));
    master.Send(CP_CASTLE_WORLDMAPINFO());
    const uint32_t told = master.Await<SP_CASTLE_WORLDMAPINFO>()->ui32CastleGate;
    EXPECT_EQ(SP_CASTLE_WORLDMAPINFO::Side.In(told), int{SP_CASTLE_WORLDMAPINFO::LooksOn}) << "the map offers none";
    EXPECT_EQ(master.AskToGo(CastlePlace::EastCamp), ToInt(WayRefusal::NoWay));
    EXPECT_NE(master.AskToFight(CastleAction::Attack), SUCCESS) << "by the older windows";
    ASSERT_TRUE(master.MoveToBattle(BattleMove::Leave));
    EXPECT_NE(master.Map, Server::CastleMap) << "the siege can be over by then";
}

using FightingClanTest = ClanTestOf<CastleFighter>;

TEST_F(FightingClanTest, ABattleForACastleGoesToWhoHasItsKeepWhenTheMasterEndsIt) {
    ASSERT_NE(master.DeclareBattle(), -1);
    server.Pass(CastleFighter::UntilBattleMs);
    for (CastleFighter* fighter : {&master, &member}) ASSERT_TRUE(fighter->MoveToBattle(BattleMove::Enter));
    server.Pass(SecondMs);
    ASSERT_TRUE(master.TakeKeep());
    member.Settle();
    EXPECT_EQ(member.All<SP_TAVRIN_MESSAGE_BROADCAST>().Last()._wcOwnerClanName.Text(), "달빛문");
    ASSERT_TRUE(member.MoveToBattle(BattleMove::Leave));
    server.Pass(SecondMs);
    master.Settle();
    EXPECT_TRUE(master.All<SP_TAVRIN_CASTLE_BATTLE_END>().Empty()) << "it is up to the master";
    ASSERT_TRUE(master.MoveToBattle(BattleMove::Leave));
    EXPECT_EQ(master.Await<SP_TAVRIN_CASTLE_BATTLE_END>()->_wcOwnerCharName.Text(), "홍길동");
    EXPECT_EQ(master.Await<SP_TAVRIN_CASTLE_INFO>()->stSaveData._ui32OwnerClanunique, clan);
}

TEST_F(RivalsTest, ClansThatFightForAKeepSeeEachOtherInItsRanking) {
    ASSERT_NE(rival.FoundClan("백두문"), 0u);
    for (CastleFighter* each : {&master, &rival}) ASSERT_NE(each->DeclareBattle(), -1);
    server.Pass(CastleFighter::UntilBattleMs);
    for (CastleFighter* each : {&master, &rival}) ASSERT_TRUE(each->MoveToBattle(BattleMove::Enter));
    ASSERT_TRUE(master.TakeKeep());
    server.Pass(SecondMs);
    rival.Settle();
    const auto ranking = rival.All<SP_TAVRIN_MESSAGE_CASTLE_RANK_BROADCAST>().Last().CastleRankInfo;
    EXPECT_TRUE(std::ranges::any_of(ranking, [&](const stCastleRankInfo& one) {
        return one._i32MunpaUnique == static_cast<int>(clan) && one._i32CastleBattlePoiont > 0;
    }));
}

TEST(GameServer, ClansThatNobodyLeadsFightForTheCastleEachEvening) {
    // In seconds: the evening counts from 5 in the morning, when a day begins; Before counts back from the battle.
    constexpr int Evening = 16 * 3600, Before = 90;
    Server::StandIn server(Server::Options{.Operators = {"test1"}, .Date = NewWeek + Evening - Before});
    CastleFighter member(server, "test1");
    ASSERT_TRUE(member.Play("홍길동"));
    member.Join(Wanderer::Tigers);
    const auto phase = [&] {
        member.Send(CP_TAVRIN_CASTLE_INFO());
        return int{member.Await<SP_TAVRIN_CASTLE_INFO>()->stSaveData._eState};
    };
    const int before = phase();
    server.Pass((Before + 2) * 1000);
    member.Settle();
    ASSERT_NE(member.All<SP_TAVRIN_CASTLE_INFO>().Last().stSaveData._eState, before) << "he hears that it has begun";
    ASSERT_TRUE(member.MoveToBattle(BattleMove::Enter));
    server.Pass(LateInBattleMs);
    ASSERT_TRUE(member.TakeKeep());
    server.Pass(RestOfBattleMs);
    ASSERT_TRUE(member.EnterMap()) << "it is over";
    EXPECT_EQ(member.Await<SP_TAVRIN_CASTLE_BATTLE_END>()->_wcOwnerClanName.Text(), Server::Invented::TigerClan.Name);
}

// A clan has declared the battle for the castle, but its master leaves the fight to a member.
class MasterAwayTest : public MasterTest {
protected:
    void SetUp() override {
        ASSERT_TRUE(member.Play("임꺽정"));
        ASSERT_EQ(member.Join(clan), SUCCESS);
        ASSERT_NE(master.DeclareBattle(), -1);
    }
    void GoesToTheBattle() {
        server.Pass(CastleFighter::UntilBattleMs);
        ASSERT_TRUE(member.MoveToBattle(BattleMove::Enter));
    }
    void WinsAlone() {
        server.Pass(LateInBattleMs);
        ASSERT_TRUE(member.TakeKeep()) << "whoever is there fights on";
        server.Pass(RestOfBattleMs);
        ASSERT_TRUE(member.EnterMap()) << "it is over";
        EXPECT_EQ(member.Await<SP_TAVRIN_CASTLE_BATTLE_END>()->_wcOwnerClanName.Text(), "달빛문");
    }
    void ExpectThatTheMasterHearsOfIt() {
        server.Pass(SecondMs);
        master.Settle();
        EXPECT_EQ(master.All<SP_TAVRIN_CASTLE_BATTLE_END>().Last()._wcOwnerClanName.Text(), "달빛문");
        EXPECT_EQ(master.All<SP_TAVRIN_CASTLE_INFO>().Last().stSaveData._ui32OwnerClanunique, clan);
    }

    CastleFighter member{server, "test2"};
};

TEST_F(MasterAwayTest, WhoIsElsewhereGetsTheCastle) {
    ASSERT_NO_FATAL_FAILURE(GoesToTheBattle());
    ASSERT_NO_FATAL_FAILURE(WinsAlone());
    ExpectThatTheMasterHearsOfIt();
}

TEST_F(MasterAwayTest, WhoHasSignedOutGetsTheCastle) {
    ASSERT_TRUE(master.SignOut());
    ASSERT_NO_FATAL_FAILURE(GoesToTheBattle());
    ASSERT_NO_FATAL_FAILURE(WinsAlone());
    ASSERT_TRUE(master.EnterAgain());
    ExpectThatTheMasterHearsOfIt();
}

TEST_F(MasterAwayTest, WhoHasLeftTheBattleAgainGetsTheCastle) {
    ASSERT_NO_FATAL_FAILURE(GoesToTheBattle());
    ASSERT_TRUE(master.MoveToBattle(BattleMove::Enter) && master.MoveToBattle(BattleMove::Leave));
    ASSERT_NO_FATAL_FAILURE(WinsAlone());
    ExpectThatTheMasterHearsOfIt();
}

TEST_F(MasterTest, WhoHoldsACastleAgainGrowsStronger) {
    // A beast that comes during the battle, the buff for felling it, and those for one and two battles that were won.
    constexpr int Beast = 974, BuffOfBeast = 2011, ForOneBattle = 2311, ForTwo = 2312;
    constexpr int UntilBeastMs = 4 * MinuteMs;
    const auto buff = [&] { // the buff that he got last
        server.Pass(SecondMs);
        master.Settle();
        const auto& buffs = master.All<SP_BUFF_APPEAR>();
        return buffs.Empty() ? 0 : int{buffs.Last().iBuffIndex};
    };
    const auto goesToBattle = [&] {
        if (master.DeclareBattle() == -1) return false;
        server.Pass(CastleFighter::UntilBattleMs);
        return master.MoveToBattle(BattleMove::Enter);
    };
    ASSERT_TRUE(goesToBattle());
    server.Pass(UntilBeastMs);
    ASSERT_TRUE(master.TakeKeep());
    ASSERT_TRUE(master.Fells(master.Nearest(Beast)));
    EXPECT_EQ(buff(), BuffOfBeast);
    EXPECT_EQ(master.All<SP_TAVRIN_MESSAGE_BUFF_NPC_KILL_BROADCAST>().Last()._wcOwnerClanName.Text(), "달빛문");
    ASSERT_TRUE(master.MoveToBattle(BattleMove::Leave));
    EXPECT_EQ(buff(), ForOneBattle);

    ASSERT_TRUE(goesToBattle()); // nobody takes the castle from him
    ASSERT_TRUE(master.MoveToBattle(BattleMove::Leave));
    EXPECT_EQ(buff(), ForTwo);
}

TEST(GameServer, AMasterCanKeepWhatHisCastleBrings) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}, .Date = NewWeek});
    CastleFighter player(server);
    ASSERT_TRUE(player.Play("홍길동") && player.FoundClan() != 0);
    ASSERT_TRUE(player.WinsServerCastle());
    player.Settle();
    const int64_t before = player.KnownCoins();
    CP_MUNPA_CASTLE_TARIFF_DISTRIBUTION sharing;
    sharing.i32CastleIndex = HomeCastle;
    player.Send(sharing);
    ASSERT_EQ(player.Await<SP_MUNPA_CASTLE_TARIFF_DISTRIBUTION>()->i32Reuslt, SUCCESS);
    const int64_t coinsOfCastle = Server::Castles::Holding().Balance[TariffMoney::Coins]; // it has them when it is won
    EXPECT_EQ(player.KnownCoins(), before + coinsOfCastle);
}
