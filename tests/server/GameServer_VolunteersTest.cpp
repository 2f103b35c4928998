// Who fights in the army of another clan is paid for it.
#include "CastleFighter.h"
#include "protocol/LevelPay.h"
#include "protocol/SiegeReport.h"
#include "protocol/enums/Badges.h"
#include "server/castles/Towers.h"
#include "server/castles/War.h"

#include <gtest/gtest.h>

TEST(GameServer, VolunteersFightForWhoPaysThem) {
    enum { Defends, Attacks }; // as their armies are listed
    for (const int side : {Defends, Attacks}) {
        Server::StandIn server(Server::Options{.Operators = {"test1"}});
        CastleFighter hired(server);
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

TEST(GameServer, VolunteersReadWhatTheyHaveDoneAndArePaidWithIt) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    CastleFighter hired(server);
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
    ASSERT_TRUE(hired.GoTo(Server::CastleMap, {29, 61}));
    const uint32_t gate = hired.Nearest(SouthGate);
    for (int seconds = 0; seconds < 1000 && hired.All<SP_SIEGE_REPORT>().Empty(); ++seconds) {
        if (!hired.IsDead(gate)) hired.Strike(gate);
        server.Pass(1000);
        hired.Settle();
    }
    ASSERT_FALSE(hired.All<SP_SIEGE_REPORT>().Empty());
    const SP_SIEGE_REPORT report = hired.All<SP_SIEGE_REPORT>().Last();
    EXPECT_GT(int{report.i32ArmyPay}, 0);
    EXPECT_EQ(int64_t{report.i64Coins}, report.i32ArmyPay);
    EXPECT_NE(report.strDeeds.Text().find("기여도"), std::string::npos);
    EXPECT_EQ(hired.Ask(CastleAction::TakeReward), ENUM_ALL_ERROR_QUESTREWARD_RECEIVED_ERROR) << "once";
}

TEST(GameServer, PayThatAVolunteerDidntFetchComesByItself) {
    constexpr int Reward = CoinsOfHunting(100, Server::MinutesOfVictory);
    for (const bool leaves : {false, true}) {
        Server::StandIn server(Server::Options{.Operators = {"test1"}, .Date = NewWeek});
        CastleFighter hired(server);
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
        hired.Send(CP_MercenaryRewardList{.iCastleID = 1});
        const auto list = hired.Await<SP_MercenaryRewardList>();
        ASSERT_TRUE(list);
        EXPECT_TRUE(std::ranges::any_of(list->m_MercenaryRewardList,
                                        [](const MercenaryList& who) { return who.strName.Text() == "홍길동"; }));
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

// What a player's clan holds is fought for at its own hour, not each half hour.
TEST(GameServer, NobodyVolunteersForAWarThatIsntFought) {
    Server::StandIn server(Server::Options{.Operators = {"test1", "test2"}, .Date = NewWeek});
    CastleFighter master(server, "test1"), hired(server, "test2");
    ASSERT_TRUE(master.Play("홍길동") && hired.Play("임꺽정"));
    hired.GrowUp();
    server.Pass(1100);
    EXPECT_NE(hired.NextWarAt(1), 0u);
    const uint32_t clan = master.FoundClan();
    ASSERT_EQ(master.Ask(CastleAction::Declare, CastleAction::LeastPaid), SUCCESS);
    server.Pass(31 * 60'000);
    server.MakeClansRich(false);
    server.Pass(1100);
    ASSERT_EQ(hired.OwnerOfCastle(), clan);
    EXPECT_EQ(hired.NextWarAt(1), 0u);
    EXPECT_EQ(hired.Ask(CastleAction::ApplyToArmy, 0, clan), CastleAction::NoArmy);
}

TEST(GameServer, EachSeesTheNextBattlesThatHeCanJoin) {
    constexpr int Hour = 3600, Half = Hour / 2, Quarter = Hour / 4, StrongPoint = 2;
    Server::StandIn server(Server::Options{.Operators = {"test1"}, .Date = NewWeek});
    CastleFighter hired(server);
    ASSERT_TRUE(hired.Play("홍길동"));
    server.Pass(1100);
    EXPECT_EQ(hired.NextWarAt(1), 0u) << "he is too young";
    hired.GrowUp();
    server.Pass(1100);
    EXPECT_EQ(hired.NextWarAt(1), NewWeek + Half);
    EXPECT_EQ(hired.NextWarAt(StrongPoint), NewWeek + Quarter);
    server.Pass((Half + 60) * 1000);
    EXPECT_EQ(hired.NextWarAt(1), NewWeek + Half) << "it has room in its first minutes";
    EXPECT_EQ(hired.NextWarAt(StrongPoint), NewWeek + Half + Quarter);
    server.Pass(5 * 60'000);
    EXPECT_EQ(hired.NextWarAt(1), NewWeek + Hour) << "nobody is taken in any more for that one";
}

// Whoever presses in the last second, or sees that others fight already, still gets there.
TEST(GameServer, WhoComesLateIsTakenInAtOnce) {
    for (const int late : {-10, 60}) {
        Server::StandIn server(Server::Options{.Operators = {"test1"}, .Date = NewWeek});
        CastleFighter hired(server), young(server, "test2");
        ASSERT_TRUE(hired.Play("홍길동") && young.Play("임꺽정"));
        hired.GrowUp();
        server.Pass((static_cast<int>(hired.SecondsToWar()) + late) * 1000);
        EXPECT_EQ(hired.Hears(Siege_State::Ing), late > 0) << "the way in stays in sight";
        EXPECT_FALSE(young.Hears(Siege_State::Ing)) << "he can't go there";
        hired.Send(CP_MercenaryRecruitList());
        const uint32_t clan = hired.Await<SP_MercenaryRecruitList>()->m_MercenaryRecruitList[1].uMunpaUnique;
        ASSERT_EQ(hired.Ask(CastleAction::ApplyToArmy, 0, clan), SUCCESS);
        server.Pass(1100);
        ASSERT_EQ(hired.Ask(CastleAction::Attack), SUCCESS);
        ASSERT_TRUE(hired.EnterMap());
    }
}

TEST(GameServer, VolunteersFightAtStrongPoints) {
    constexpr int StrongPoint = 3, Tower = 979, Garrison = 973;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    CastleFighter hired(server);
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
    CastleFighter master(server), hired(server, "test2");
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
    using enum BadgeNews;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    CastleFighter master(server);
    ASSERT_TRUE(master.Play("홍길동") && master.FoundClan() != 0);
    EXPECT_FALSE(master.Own.dwBadgeInfo & MissedNews::ArmyWaits);
    ASSERT_EQ(master.Ask(CastleAction::Declare, CastleAction::LeastPaid), SUCCESS);
    server.Pass(13'000);
    ASSERT_EQ(master.Ask(CastleAction::RaiseArmy), SUCCESS);
    server.Pass(1100);
    const auto last = [&] { // that the older menu was told
        master.Settle();
        auto badge = BadgeNews{};
        for (const SP_New_Sync& news : master.All<SP_New_Sync>())
            if (const BadgeNews told{int{news.iType}}; told == ArmyWaits || told == ArmySeen) badge = told;
        return badge;
    };
    EXPECT_EQ(last(), ArmyWaits);
    ASSERT_TRUE(master.SignOut() && master.EnterAgain());
    EXPECT_TRUE(master.Own.dwBadgeInfo & MissedNews::ArmyWaits);
    ASSERT_EQ(master.Ask(CastleAction::DisbandArmy), SUCCESS);
    server.Pass(1100);
    EXPECT_EQ(last(), ArmySeen);
}

TEST(GameServer, VolunteersAreRememberedAndPaid) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}, .AreClansRich = true});
    Wanderer hired(server);
    ASSERT_TRUE(hired.Play("홍길동"));
    hired.GrowUp();
    const auto record = [&] {
        hired.Send(CP_WORLD_TAVRIN_ARMY_LIST_JOIN_HISTORY_CLICK());
        return hired.Await<SP_WORLD_TAVRIN_ARMY_LIST_JOIN_HISTORY_CLICK>()->stArmyWorldBattleHistoryData[0];
    };
    EXPECT_EQ(record().i32RankNum, 0) << "he hasn't fought yet";
    hired.Send(CP_WORLD_TAVRIN_ARMY_LIST_JOIN());
    ASSERT_EQ(int{hired.Await<SP_WORLD_TAVRIN_ARMY_LIST_JOIN>()->_i32Result}, SUCCESS);
    server.Pass(61'000);
    ASSERT_TRUE(hired.MoveToBattle(BattleMove::Enter, CastleOfServers));
    server.Pass(1100);
    const uint32_t wall = hired.Nearest(Server::Castles::Wall);
    ASSERT_NE(wall, 0u);
    for (int blows = 0; blows < 20 && hired.WalkNear(wall); ++blows) {
        hired.Strike(wall);
        server.Pass(600);
    }
    ASSERT_TRUE(hired.MoveToBattle(BattleMove::Leave, CastleOfServers));
    const auto fought = record();
    EXPECT_EQ(fought.i32RankNum, 1);
    EXPECT_GT(int{fought.i32BattlePercnet}, 0);
    EXPECT_GT(int{fought.i32GetDia}, 0);
    EXPECT_EQ(fought.wJoinCarMunpaName.Text(), "청룡문");
}
