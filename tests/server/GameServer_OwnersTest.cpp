// What the owners of a castle do with it: they raise who defends it and its buildings, open its dungeon, and choose who
// fights for them.
#include "Wanderer.h"
#include "protocol/LevelPay.h"
#include "protocol/enums/CastleActions.h"
#include "protocol/enums/ClanActions.h"
#include "protocol/enums/Clans.h"
#include "server/castles/War.h"
#include "tables/ResultCodes.h"
#include "tables/castles/TextData_CastleInfo.h"

#include <gtest/gtest.h>

namespace {
SP_CastleProcess Order(Wanderer& player, int type, int value2 = 0, uint32_t value3 = 0, int64_t value1 = 0) {
    CP_CastleProcess request;
    request._i32Type = type;
    request._i32CastleIndex = 1;
    request._i64Value1 = value1;
    request._i32Value2 = value2;
    request._i32Value3 = value3;
    player.Send(request);
    return player.Await<SP_CastleProcess>().value_or(SP_CastleProcess());
}
} // namespace

TEST(GameServer, OnlyWhoHoldsACastleBuildsThere) {
    using enum _TextData_CastleInfo::Defender;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer master(server, "test1"), member(server, "test2");
    ASSERT_TRUE(master.Play("홍길동") && member.Play("임꺽정"));
    ASSERT_EQ(member.Join(master.FoundClan()), SUCCESS);
    const auto coins = [&] {
        master.Settle();
        return int64_t{master.All<SP_Munpa_Storage>().Last().uMunpaCoin};
    };
    ASSERT_EQ(Order(master, CastleAction::Declare, 0, 0, CastleAction::LeastPaid)._i32Result, SUCCESS);
    const int64_t before = coins();
    EXPECT_EQ(Order(master, CastleAction::RaiseDefender, Gate)._i32Result, CastleAction::NotHeld);
    server.Pass(11'000);
    EXPECT_EQ(Order(member, CastleAction::RaiseDefender, Gate)._i32Result, ENUM_ALL_ERROR_MUNPA_ERROR_POWER);
    EXPECT_NE(Order(master, CastleAction::RaiseDefender, EastTower)._i32Result, SUCCESS) << "it stands elsewhere";
    EXPECT_EQ(coins(), before) << "refusals cost nothing";
    const SP_CastleProcess raised = Order(master, CastleAction::RaiseDefender, Gate);
    EXPECT_EQ(std::pair(int{raised._i32Result}, int{raised._i32Value3}), std::pair(int{SUCCESS}, 2));
    EXPECT_EQ(coins(), before - 500'000);

    // Buildings take material, too, which comes day by day.
    constexpr int Workshop = 1;
    const auto workshop = [&](Wanderer& player) {
        return Order(player, CastleAction::TellBuildings)._i32Value2 >> 4 * Workshop & 15;
    };
    ASSERT_EQ(Order(master, CastleAction::RaiseBuilding, Workshop)._i32Result, SUCCESS);
    ASSERT_EQ(Order(master, CastleAction::RaiseBuilding, Workshop)._i32Result, SUCCESS);
    EXPECT_EQ(Order(master, CastleAction::RaiseBuilding, Workshop)._i32Result, CastleAction::NoMaterial);
    EXPECT_EQ(workshop(member), 3);

    ASSERT_EQ(master.HandClanTo(member), SUCCESS);
    EXPECT_EQ(workshop(master), 3) << "it stays the clan's";
    EXPECT_EQ(Order(master, CastleAction::RaiseDefender, Gate)._i32Result, ENUM_ALL_ERROR_MUNPA_ERROR_POWER);
}

TEST(GameServer, AMasterChoosesWhoFightsForHim) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer master(server);
    ASSERT_TRUE(master.Play("홍길동") && master.FoundClan() != 0);
    ASSERT_EQ(Order(master, CastleAction::Declare, 0, 0, CastleAction::LeastPaid)._i32Result, SUCCESS);
    server.Pass(13'000);
    ASSERT_EQ(Order(master, CastleAction::RaiseArmy, 1000)._i32Result, SUCCESS);
    server.Pass(7000);
    const auto waiting = [&] {
        CP_Mercenary_RequestList request;
        request.iCastleID = 1;
        master.Send(request);
        std::vector<uint32_t> who;
        const auto list = master.Await<SP_Mercenary_RequestList>();
        for (const MercenaryRequest& one : list->m_MercenaryRequestList)
            if (one.charUnique != 0) who.push_back(one.charUnique);
        return who;
    };
    const std::vector<uint32_t> people = waiting();
    ASSERT_GE(people.size(), 2u);
    EXPECT_EQ(Order(master, CastleAction::AskForVolunteers)._i32Value2, 1);
    EXPECT_EQ(Order(master, CastleAction::AdmitVolunteer, 0, people[0])._i32Result, SUCCESS);
    EXPECT_EQ(Order(master, CastleAction::RefuseVolunteer, 0, people[1])._i32Result, SUCCESS);
    EXPECT_EQ(Order(master, CastleAction::AdmitVolunteer, 0, people[1])._i32Result, CastleAction::IsNotWaiting);
    CP_MercenaryList list;
    list.iCastleID = 1;
    master.Send(list);
    const auto army = master.Await<SP_MercenaryList>();
    EXPECT_EQ(army->m_MercenaryList[0].uUnique, people[0]);
    EXPECT_EQ(army->m_MercenaryList[1].uUnique, 0u);
}

TEST(GameServer, WhoRaisesAnArmyStillGetsWhatHeEarnedInAnother) {
    constexpr int Bounty = 1000, Reward = CoinsOfHunting(100, Server::MinutesOfVictory);
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    player.Send(CP_MercenaryRecruitList());
    const uint32_t other = player.Await<SP_MercenaryRecruitList>()->m_MercenaryRecruitList[0].uMunpaUnique;
    ASSERT_EQ(Order(player, CastleAction::ApplyToArmy, 0, other)._i32Result, SUCCESS);
    server.Pass(11'000);
    ASSERT_NE(player.FoundClan(), 0u);
    ASSERT_EQ(Order(player, CastleAction::Declare, 0, 0, CastleAction::LeastPaid)._i32Result, SUCCESS);
    server.Pass(13'000);
    const auto bounty = [&] {
        CP_MercenaryList request;
        request.iCastleID = 1;
        player.Send(request);
        const auto army = player.Await<SP_MercenaryList>();
        return army->iResult == SUCCESS ? int{army->iBounty_Dia} : -1;
    };
    EXPECT_EQ(bounty(), -1) << "his clan has none yet";
    ASSERT_EQ(Order(player, CastleAction::RaiseArmy, 0, 0, Bounty)._i32Result, SUCCESS);
    EXPECT_EQ(bounty(), Bounty);
    player.Settle();
    const int64_t before = player.Coins();
    server.Pass(60'000);
    player.Settle();
    EXPECT_EQ(player.Coins(), before + Reward);
}

TEST(GameServer, ACastlesDungeonStandsOpenForAWhile) {
    constexpr int Cellar = 31;
    Server::StandIn server(Server::Options{.Operators = {"test1"}, .Date = NewWeek});
    Wanderer master(server, "test1"), member(server, "test2");
    ASSERT_TRUE(master.Play("홍길동") && member.Play("임꺽정"));
    ASSERT_EQ(member.Join(master.FoundClan()), SUCCESS);
    const auto open = [](Wanderer& player) {
        CP_MUNPA_CASTLE_RAID_DUNGEON_START request;
        request.i32DungeonIndex = Cellar;
        player.Send(request);
        return int{player.Await<SP_MUNPA_CASTLE_RAID_DUNGEON_START>()->i32Reuslt};
    };
    const auto goIn = [&] {
        CP_Dungeon_Start request;
        request.iDungeonID = Cellar;
        request.iDungeonFloor = 1;
        member.Send(request);
        return int{member.Await<SP_Dungeon_Start>()->iResult};
    };
    EXPECT_EQ(open(master), CastleAction::NotHeld);
    CP_TAVRIN_CASTLE_DECLARE declaration;
    declaration.i32CastleIndex = 1;
    declaration.i32DeclareCost = 1'000'000;
    master.Send(declaration);
    ASSERT_EQ(master.Await<SP_TAVRIN_CASTLE_DECLARE>()->i32Result, SUCCESS);
    server.Pass(121'000);
    ASSERT_TRUE(master.MoveToBattle(BattleMove::Enter) && master.TakeKeep());
    ASSERT_TRUE(master.MoveToBattle(BattleMove::Leave));

    CP_MUNPA_CASTLE_TARIFF_DISTRIBUTION shares; // with which the member pays
    shares.i32CastleIndex = ServerCastle;
    shares.i32Type = 1; // to all, not to the master alone
    master.Send(shares);
    ASSERT_EQ(master.Await<SP_MUNPA_CASTLE_TARIFF_DISTRIBUTION>()->i32Reuslt, SUCCESS);
    EXPECT_EQ(goIn(), CastleAction::DungeonIsShut);
    EXPECT_EQ(open(member), ENUM_ALL_ERROR_MUNPA_ERROR_POWER);
    ASSERT_EQ(open(master), SUCCESS);
    EXPECT_EQ(open(master), CastleAction::DungeonIsOpen);
    ASSERT_TRUE(member.Await<SP_MUNPA_CASTLE_RAID_DUNGEON_START>()) << "the members hear of it";
    ASSERT_EQ(goIn(), SUCCESS);
    ASSERT_TRUE(member.EnterMap());
    server.Pass(3'601'000);
    ASSERT_TRUE(member.EnterMap()) << "it has closed";
    EXPECT_EQ(member.Map, 101);
    ASSERT_EQ(open(master), SUCCESS);
    server.Pass(3'601'000);
    ASSERT_EQ(open(master), SUCCESS);
    server.Pass(3'601'000);
    EXPECT_EQ(open(master), CastleAction::NoOpeningLeft);
}
