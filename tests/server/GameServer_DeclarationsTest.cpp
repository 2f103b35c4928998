// Clans declare war for the castle of sieges, pay for it, and share what comes of it.
#include "MasterTest.h"
#include "PlayerTest.h"
#include "protocol/PackedDetails.h"
#include "protocol/enums/Castles.h"
#include "server/clans/Clan.h"

// Follows clans through declaration, war and ownership of a castle, and checks who pays, who may
// give orders and who is told what. Requests go out through helpers such as Declare, Withdraw and
// RaiseArmy, and their effects are read from later messages, for example the clan's money from
// SP_Munpa_Storage. The clock is moved on to reach the next phase of a siege, so the order of
// calls matters: an army is raised after the castle is won, and a withdrawal has to come before
// the war.
TEST_F(MasterTest, PaysForHisSiegesWithTheClansMoney) {
    constexpr int64_t All = Server::Clan::CoinsForTrying, Paid = CastleAction::LeastPaid; // coins
    constexpr int Rubies = Server::Clan::RubiesForTrying, PaidRubies = 1000, Bounty = 1'000'000;
    constexpr int Castle = CastleFighter::MainCastle;
    const auto coins = [&] { return int64_t{master.All<SP_Munpa_Storage>().Last().uMunpaCoin}; };
    EXPECT_EQ(master.Declare(Castle, Paid - 1, PaidRubies), CastleRefusal::TooLittlePaid);
    ASSERT_EQ(master.Declare(Castle, Paid, PaidRubies), SUCCESS);
    EXPECT_EQ(coins(), All - Paid);
    ASSERT_EQ(master.Withdraw(), SUCCESS);
    // Of the amount paid, nine tenths come back: of 1000 rubies, 900 return and 100 are lost.
    EXPECT_EQ(coins(), All - Paid / 10) << "a tenth is lost";
    EXPECT_EQ(int(master.All<SP_Munpa_Storage>().Last().uMunpaDia), Rubies - PaidRubies / 10);
    // All was affordable at the start, but no longer after the lost tenth.
    EXPECT_EQ(master.Declare(Castle, All), ENUM_ALL_ERROR_MUNPA_ERROR_MONEY);
    ASSERT_EQ(master.Declare(), SUCCESS);
    server.Pass(CastleFighter::UntilWonMs);
    // Read again after the war, so that only the bounty lies between this number and the next
    // ones. Unlike a declaration, a disbanded army gives back everything.
    const int64_t before = coins();
    ASSERT_EQ(master.RaiseArmy(Bounty), SUCCESS);
    EXPECT_EQ(coins(), before - Bounty);
    ASSERT_EQ(master.DisbandArmy(), SUCCESS);
    EXPECT_EQ(coins(), before);
}

// Each day brings a battle for the castle. Each time that the clan wins as its defender, it gets what the windows
// promise.
TEST_F(MasterTest, GetsWhatADefendedCastleBringsItsClan) {
    constexpr int UntilDefendedMs = 63 * MinuteMs;
    ASSERT_EQ(master.Declare(), SUCCESS);
    server.Pass(CastleFighter::UntilWonMs);
    // Gold is what the clan can use now; GoldOfEach is what the window promises for one defence.
    struct Gains {
        int Defences = 0;
        int64_t Gold = 0, GoldOfEach = 0;
    };
    const auto now = [&] {
        const int defences = master.DefencesOf(CastleFighter::MainCastle);
        master.Send(CP_Castle_Tax_UI());
        const auto taxes = master.Await<SP_Castle_Tax_UI>();
        return Gains{defences, int64_t{taxes->_i32UsableGoldTax}, int64_t{taxes->_i64DefenceRewardGold}};
    };
    const Gains before = now();
    EXPECT_EQ(before.Defences, 0);
    server.Pass(UntilDefendedMs);
    const Gains after = now();
    EXPECT_EQ(after.Defences, 1);
    // Counts on the promise made before the battle. One defence adds it exactly once, so nothing
    // else may add to this gold meanwhile.
    EXPECT_EQ(after.Gold, before.Gold + before.GoldOfEach);
}

TEST(Siege, CountsTheAttackOfEachDayAfterTwoWarsOnOneDay) {
    using Server::Days::Day;
    Server::Siege siege{.DeclaredAt = 20'000 * Day};
    siege.Win();
    const uint32_t first = siege.Daily.First;
    constexpr int WarsOfFirstDay = 2, DaysAfterIt = 2;
    for (int wars = 0; wars < WarsOfFirstDay; ++wars) siege.Withstand(first);
    // Settles up to the start of the third day after the first. The attacks of two days are over
    // by then, which makes 2 + 2 = 4 defences; counting the third day already would give 5.
    siege.SettleDays(first + (DaysAfterIt + 1) * Day);
    EXPECT_EQ(siege.Defences, WarsOfFirstDay + DaysAfterIt) << "the attack of the third day isn't over yet";
}

// A clan that holds the castle, and one of its members.
class SharedSiegeTest : public ClanTestOf<CastleFighter> {
protected:
    void SetUp() override {
        server.SetTrial(); // a war begins seconds after its declaration, and friends win it
        ASSERT_EQ(master.Declare(), SUCCESS);
        server.Pass(CastleFighter::UntilWonMs);
    }
};

TEST_F(SharedSiegeTest, TheMasterSetsTheTaxesForEverybodyOnTheServer) {
    constexpr int Percent = 1;
    CastleFighter stranger(server, "test3");
    ASSERT_TRUE(stranger.Play("장길산"));
    EXPECT_EQ(member.OwnerOfCastle(), clan);
    // The refusal is checked before the master sets the same percentage, so the taxes told below
    // come from him.
    EXPECT_EQ(member.SetTaxes(Percent), ENUM_ALL_ERROR_MUNPA_ERROR_POWER) << "that is up to the master";
    ASSERT_EQ(master.SetTaxes(Percent), SUCCESS);
    server.Pass(SecondMs);
    // The stranger belongs to no clan and has to be told as well, without asking. Trade.In takes
    // the tax on trade out of the packed number.
    for (CastleFighter* each : {&master, &member, &stranger}) {
        each->Settle();
        EXPECT_EQ(SP_Tax::Trade.In(each->All<SP_Tax>().Last().uiTax), Percent);
    }
}

TEST_F(SharedSiegeTest, TheArmyStaysTheClansWhenAnotherOneLeadsIt) {
    constexpr int Bounty = 1000; // rubies
    const auto rubies = [](CastleFighter& player) {
        player.Settle();
        return static_cast<int>(player.All<SP_Munpa_Storage>().Last().uMunpaDia);
    };
    ASSERT_EQ(master.RaiseArmy(0, Bounty), SUCCESS);
    // What is left once the bounty is paid, so the whole bounty must come on top of it at the end.
    const int left = rubies(master);
    member.Send(CP_MercenaryList{.iCastleID = CastleFighter::MainCastle});
    const auto army = member.Await<SP_MercenaryList>();
    EXPECT_EQ(int{army->iResult}, SUCCESS);
    EXPECT_EQ(int{army->iBounty_Dia}, Bounty);
    // A member may see the army but not disband it. After the handover the same request succeeds,
    // and the rubies return to the clan, not to the one who raised the army.
    EXPECT_NE(member.DisbandArmy(), SUCCESS);
    ASSERT_EQ(master.HandClanTo(member), SUCCESS);
    ASSERT_EQ(member.DisbandArmy(), SUCCESS);
    EXPECT_EQ(rubies(member), left + Bounty);
}

TEST(GameServer, AtASiegeTheOwnClanIsTheOwnSide) {
    constexpr Spot OnTheMap{17, 61};
    Server::StandIn server(Server::Options{.Operators = {"test1", "test2", "test3"}});
    Wanderer master(server, "test1"), member(server, "test2"), stranger(server, "test3");
    ASSERT_TRUE(master.Play("홍길동") && member.Play("임꺽정") && stranger.Play("장길산"));
    ASSERT_EQ(member.Join(master.FoundClan()), SUCCESS);
    // The master goes last, so the other two are already there to appear to him.
    for (Wanderer* each : {&member, &stranger, &master}) ASSERT_TRUE(each->GoTo(Server::CastleMap, OnTheMap));
    master.Settle();
    std::map<uint32_t, bool> isOwnSide;
    for (const auto& appear : master.All<SP_Appear>())
        isOwnSide[appear.dwFieldUnique] = AppearDetail::IsOnSide.In(appear._detail);
    // Uses at, which throws for a number that never appeared. With [] a missing stranger would be
    // entered as false, and the next check would hold for no reason.
    EXPECT_TRUE(isOwnSide.at(member.Own.dwFieldUnique));
    EXPECT_FALSE(isOwnSide.at(stranger.Own.dwFieldUnique));
}

TEST_F(RivalsTest, WhoFightsStandsFirstAmongTheDeclarationsAlsoWhenOthersPayMore) {
    rival.FoundClan("백두문");
    ASSERT_EQ(master.Declare(CastleFighter::FirstPoint), SUCCESS);
    ASSERT_EQ(rival.Declare(CastleFighter::FirstPoint, 2 * CastleAction::LeastPaid), SUCCESS);
    master.Send(CP_CastleChallengeInfo{.iCastleID = CastleFighter::FirstPoint});
    const auto challengers = master.Await<SP_CastleChallengeInfo>();
    ASSERT_TRUE(challengers);
    const CastleChallengeInfo& own = challengers->m_CastleChallengeInfoList[0];
    EXPECT_EQ(own.m_MunpaSimpleInfo.uMUnique, clan) << "fights in any case";
    // The place in the list and the rank are two things: the own clan stands at index 0 and still
    // has rank 2.
    EXPECT_EQ(own.iRank, 2) << "the other one has paid more";
}

TEST_F(RivalsTest, SeeEachOthersDeclarationsForTheCastle) {
    const uint32_t other = rival.FoundClan("백두문");
    // Older answers stay among the messages, so their count is taken before the request and that
    // many are removed from the front. What remains is the latest list, and its length must match
    // the count that the castle's window tells.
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
    // Some declarations may be listed before either of the two clans declares. Only the growth by
    // two is checked, not a fixed number.
    const int invented = listed(master).Count();
    ASSERT_EQ(rival.Declare(), SUCCESS);
    EXPECT_EQ(listed(master).First(), other) << "also for who hasn't declared";
    ASSERT_EQ(master.Declare(), SUCCESS);
    const List<uint32_t> clans = listed(master);
    ASSERT_EQ(clans.Count(), invented + 2);
    EXPECT_EQ(std::pair(clans[0], clans[1]), std::pair(clan, other)) << "the own one comes first";
    master.Send(CP_CastleChallengeInfo{.iCastleID = CastleFighter::MainCastle});
    EXPECT_EQ(master.Await<SP_CastleChallengeInfo>()->m_CastleChallengeInfoList[1].m_MunpaSimpleInfo.uMUnique, other);
}

TEST_F(MasterTest, NeedntComeToTheWarThatHeHasDeclared) {
    server.SetTrial(false); // else the war begins at once
    ASSERT_EQ(master.Declare(), SUCCESS);
    server.Pass(MinuteMs);
    EXPECT_EQ(master.PhaseOfCastle(), enum_CastleState::MercenaryRecruit) << "until it begins";
    // In seconds: from the last moment for a declaration until the war, and the last moment before the war.
    constexpr uint32_t LastDeclaration = 120, Eve = 5;
    const uint32_t left = master.SecondsToWar();
    ASSERT_TRUE(left > 0 && left <= CastleFighter::BetweenWars + LastDeclaration);
    // Stops five seconds before the war; Pass takes milliseconds, hence the factor 1000. The step
    // of Eve + 2 = 7 seconds below then leads two seconds into the war.
    server.Pass(static_cast<int>(left - Eve) * 1000);
    EXPECT_EQ(master.PhaseOfCastle(), enum_CastleState::WarWait);
    EXPECT_NE(master.OwnerOfCastle(), clan) << "nobody has it for nothing";
    server.Pass(static_cast<int>(Eve + 2) * 1000);
    EXPECT_EQ(master.PhaseOfCastle(), enum_CastleState::War);
    EXPECT_NE(master.Withdraw(), SUCCESS) << "too late";
    server.Pass(CastleFighter::WarMs + MinuteMs);
    // The outcome isn't fixed, so the test takes it from the news and checks that the owner and
    // the right to declare again both agree with it.
    const bool hasWon = master.Hears(Siege_State::CastleStolen, "달빛문");
    EXPECT_EQ(master.OwnerOfCastle() == clan, hasWon) << "his soldiers were there";
    EXPECT_EQ(master.Declare() == SUCCESS, !hasWon) << "who has lost can try again";
}
