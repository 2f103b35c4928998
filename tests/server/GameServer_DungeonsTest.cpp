// Dungeons and other places with a way in of their own.
#include "Wanderer.h"
#include "protocol/enums/DungeonActions.h"
#include "protocol/enums/TesterOrders.h"

#include <gtest/gtest.h>

TEST(GameServer, LeadsIntoDungeonsAndBack) {
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("장화"));
    const int home = player.Map;
    const Spot at = player.At;
    constexpr int ForBeginners = 6, ForTheGrown = 2, Unknown = 999;
    const auto enter = [&](int dungeon) {
        CP_Dungeon_Start request;
        request.iDungeonID = dungeon;
        request.iDungeonFloor = 1;
        player.Send(request);
        return player.Await<SP_Dungeon_Start>().value_or(SP_Dungeon_Start());
    };
    EXPECT_EQ(enter(ForTheGrown).iResult, ENUM_ALL_ERROR_DUNGEON_ERROR_LEVEL);
    EXPECT_EQ(enter(Unknown).iResult, ENUM_ALL_ERROR_FAILED);
    EXPECT_EQ(enter(ForBeginners).uRemainSec, 3600u);
    ASSERT_TRUE(player.EnterMap());
    EXPECT_NE(player.Map, home);
    EXPECT_EQ(enter(ForBeginners).iResult, ENUM_ALL_ERROR_DUNGEON_ERROR_TRYING);
    CP_CASH_ITEM_WARP place;
    place._i32Type = static_cast<int>(CP_CASH_ITEM_WARP_enum_Type::Regist_CurPos);
    player.Send(place);
    EXPECT_EQ(player.Await<SP_CASH_ITEM_WARP>()->_i32Result, ENUM_ALL_ERROR_CASH_WARP_MAP_NOT_FIELD)
        << "a charm would lead back without its price and its end";
    player.Send(CP_Dungeon_Out());
    ASSERT_TRUE(player.Await<SP_Dungeon_Proc>());
    ASSERT_TRUE(player.EnterMap());
    EXPECT_EQ(std::pair(player.Map, player.At), std::pair(home, at));
}

// Each kind of place has its own requests, but the same way in and home, also for who signs out there.
TEST(GameServer, LeadsIntoPlacesOfEveryKind) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("심청"));
    for (const auto& [type, amount] :
         {std::pair(Wanderer::Level, 29), {Wanderer::Money, 1'000'000}, {Wanderer::Item, PartyTicket}}) {
        player.Order(type, amount);
        ASSERT_EQ(player.Await<SP_GM_Msg>()->iFailType, 0);
    }
    const std::pair home(player.Map, player.At);
    const auto visit = [&](int map, const auto& in, const auto& out) {
        player.Send(in);
        ASSERT_TRUE(player.EnterMap()) << map;
        EXPECT_EQ(player.Map, map);
        player.Send(out);
        ASSERT_TRUE(player.EnterMap()) << map;
        EXPECT_EQ(std::pair(player.Map, player.At), home) << map;
    };
    const auto dungeon = [](int number) {
        CP_Dungeon_Start request;
        request.iDungeonID = number;
        request.iDungeonFloor = 1;
        return request;
    };
    // Some are only open at weekends, or from noon on.
    constexpr int Week = 7 * 24 * 60,
                  SaturdayAfternoon = (2 * 24 + 13) * 60; // 1970 began with a Thursday
    const int now = static_cast<int>((int64_t{Server::Options::Present} + 9 * 3600) / 60 % Week);
    player.Order(Wanderer::LaterOn, 0, 0, (SaturdayAfternoon - now + Week) % Week);
    for (const auto& [number, map] : {std::pair(1, 401),
                                      {3, 497},
                                      {5, 405},
                                      {6, 406},
                                      {9, 408},
                                      {10, 409},
                                      {31, 413},
                                      {101, 441},
                                      {102, 442},
                                      {103, 443}})
        visit(map, dungeon(number), CP_Dungeon_Out());
    CP_DAILY_DUNGEON_START daily;
    daily.i32DailyDungeonIndex = 51;
    daily.i32DailyDungeonFloor = 1;
    visit(402, daily, CP_DAILY_DUNGEON_OUT());
    CP_PARTY_DUNGEON_SETTING party;
    party.i32PartyDungeonIndex = party.i32PartyDungeonDifficulty = 1;
    visit(403, party, CP_PARTY_DUNGEON_OUT());
    CP_INFINITYTOWER_ENTER floor, down;
    floor.i32SelectFloor = 1;
    down.iType = TowerAction::Leave;
    visit(404, floor, down);
    CP_ENTER_BOSS_RAID raid;
    raid.i32BossIndex = raid.i32Floor = 1;
    const auto raidsLeft = [&] {
        player.Send(CP_BOSS_RAID_INFO());
        return int{player.Await<SP_BOSS_RAID_INFO>()->i32RemainEnterCount};
    };
    for (int visits = 0; visits < 2; visits++) { // who hasn't won tries again
        EXPECT_EQ(raidsLeft(), 3);
        visit(407, raid, CP_EXIT_BOSS_RAID());
    }
    CP_TAVRIN_CASTLE_BATTLEMAP battle, escape;
    battle.i32CastleIndex = escape.i32CastleIndex = ServerCastle;
    escape.i32Type = BattleMove::Leave;
    visit(901, battle, escape);
    visit(902, CP_CASTLE_ENTER(), CP_Dungeon_Out());
    player.Send(CP_CASTLE_ENTER());
    ASSERT_TRUE(player.EnterMap());
    visit(407, raid, CP_EXIT_BOSS_RAID()); // from the yard, too
    player.Send(CP_WORLDBANGPA_ENTER());
    EXPECT_EQ(int{player.Await<SP_ERROR_MSG>()->_i32ErrorNum}, ENUM_ALL_ERROR_MUNPA_ERROR_FREE) << "it is one of clans";
    ASSERT_NE(player.FoundClan(), 0u);
    visit(431, CP_WORLDBANGPA_ENTER(), CP_WORLDBANGPA_OUT());
}

TEST(GameServer, TheYardOfACastleIsLeftOverItsBridgeToo) {
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("심청"));
    const std::pair home(player.Map, player.At);
    player.Send(CP_CASTLE_ENTER());
    ASSERT_TRUE(player.EnterMap());
    for (int x = player.At.X - 1; x >= 28; x--) ASSERT_EQ(player.StepTo({x, player.At.Y}), 0) << x;
    ASSERT_TRUE(player.EnterMap());
    EXPECT_EQ(std::pair(player.Map, player.At), home);

    constexpr int ForBeginners = 6;
    ASSERT_TRUE(player.EnterDungeon(ForBeginners));
    ASSERT_TRUE(player.SignOut() && player.EnterAgain()) << "which leads home, too";
    EXPECT_EQ(std::pair(player.Map, player.At), home);
}

TEST(GameServer, EachVisitEmptiesTheChestOnce) {
    constexpr int Chest = 3060, Opened = 3061, Bundle = 2051;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    player.Order(Wanderer::Level, 100); // animals around it do him no harm
    player.Order(Wanderer::Money, 1000);
    ASSERT_TRUE(player.GoTo(402, {82, 46}));
    EXPECT_EQ(player.Nearest(Chest), 0u) << "others come there, too";
    CP_DAILY_DUNGEON_START daily;
    daily.i32DailyDungeonIndex = 51;
    daily.i32DailyDungeonFloor = 1;
    player.Send(daily);
    ASSERT_TRUE(player.EnterMap());
    const uint32_t chest = player.Nearest(Chest);
    ASSERT_NE(chest, 0u);
    const auto open = [&] {
        CP_DAILY_NPC_CLICK request;
        request.i32fieldunique = static_cast<int>(chest);
        player.Send(request);
        return int{player.Await<SP_DAILY_NPC_CLICK>()->i32Result};
    };
    EXPECT_EQ(open(), ENUM_ALL_ERROR_DAILY_NPC_DISTANCE);
    ASSERT_TRUE(player.WalkNear(chest));
    EXPECT_EQ(open(), SUCCESS);
    EXPECT_EQ(player.All<SP_Item>().Last().item.iIndex, Bundle);
    EXPECT_EQ(player.All<SP_NPC_CHANGE>().Last()._NpcIndex, Opened);
    EXPECT_EQ(open(), ENUM_ALL_ERROR_DAILY_NPC_ERROR);
}

TEST(GameServer, ADailyDungeonEndsAtItsWayOut) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    player.Order(Wanderer::Level, 100); // animals around it do him no harm
    player.Order(Wanderer::Money, 1000);
    CP_DAILY_DUNGEON_START daily;
    daily.i32DailyDungeonIndex = 52;
    daily.i32DailyDungeonFloor = 2;
    player.Send(daily);
    ASSERT_TRUE(player.EnterMap());
    constexpr Spot WayOut{23, 14}; // down the valley
    while (player.At.StepsTo(WayOut) != 0) {
        const Spot at = player.At;
        const int x = at.X > WayOut.X ? -1 : 0, y = at.Y > WayOut.Y ? -1 : 0;
        ASSERT_TRUE(player.StepTo({at.X + x, at.Y + y}) == 0 || player.StepTo({at.X, at.Y + y}) == 0 ||
                    player.StepTo({at.X + x, at.Y}) == 0)
            << at.X << ", " << at.Y;
    }
    server.Pass(1500);
    EXPECT_TRUE(player.Await<SP_DAILY_CLEAR>());
}

TEST(GameServer, KeepsPaidTimeAndLivesInDungeons) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("바리"));
    constexpr int Incense = 3951;
    player.Order(Wanderer::Level, 10);
    player.Order(Wanderer::Item, PartyTicket);
    player.Order(Wanderer::Item, Incense);
    player.Settle();
    const ItemInfo_New incense = player.All<SP_Item>().Last().item;
    ASSERT_EQ(incense.iIndex, Incense);
    CP_Dungeon_Start cave;
    cave.iDungeonID = cave.iDungeonFloor = 1;
    player.Send(cave);
    ASSERT_TRUE(player.EnterMap());
    server.Pass(600'000);
    ASSERT_EQ(player.Use(Incense, incense.i64unique), SUCCESS);
    player.Settle();
    const SP_Dungeon_Proc told = player.All<SP_Dungeon_Proc>().Last();
    EXPECT_EQ(told.iDungeonID, 1) << "others have the same map";
    EXPECT_NEAR(told.uVar, 3600 + 1200 + 3600 - 600, 60);
    player.Send(CP_Dungeon_Out());
    ASSERT_TRUE(player.EnterMap());
    player.Send(CP_Dungeon_Info());
    const auto left = player.Await<SP_Dungeon_Info>();
    EXPECT_EQ(std::pair(int{left->_i32WaveDungeonRemainCount}, int{left->_i32WaveDungeonExtraCount}), std::pair(3, 1));
    const int64_t money = player.Coins();
    player.Send(cave);
    const auto second = player.Await<SP_Dungeon_Start>();
    EXPECT_NEAR(second->uRemainSec, 3600 - 600, 60) << "an hour is for the whole day";
    EXPECT_EQ(second->uRemainSecAdd, 1200u + 3600u);
    ASSERT_TRUE(player.EnterMap());
    EXPECT_EQ(player.Coins(), money) << "and so is its price";
    player.Send(CP_Dungeon_Out());
    ASSERT_TRUE(player.EnterMap());

    // Who lies dead when it ends goes on alive.
    CP_PARTY_DUNGEON_SETTING party;
    party.i32PartyDungeonIndex = party.i32PartyDungeonDifficulty = 1;
    player.Send(party);
    ASSERT_TRUE(player.EnterMap());
    server.Pass(1500); // nothing harms him until he has heard who speaks there, and goes on
    ASSERT_EQ(player.StepTo({player.At.X + 1, player.At.Y}), 0);
    server.Pass(300'000);
    ASSERT_TRUE(player.Await<SP_DeadInfos>());
    player.Send(CP_PARTY_DUNGEON_OUT());
    ASSERT_TRUE(player.EnterMap());
    EXPECT_EQ(player.StepTo({player.At.X + 1, player.At.Y}), 0);
}

TEST(GameServer, WhoeverSlaysTheBossOfAPlaceHasWonAndStays) {
    constexpr int Wolves = 71, King = 2021, OfFighters = 1426;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동", PCJob::Fighter));
    player.GrowUp(); // they do him no harm
    player.Order(ToInt(TesterOrder::Drops), 500);
    player.Order(Wanderer::Money, 10'000);
    ASSERT_TRUE(player.EnterDungeon(Wolves));
    while (player.At.X > 56) ASSERT_EQ(player.StepTo({player.At.X - 1, player.At.Y}), 0) << player.At.X;
    List<int> weapons;
    for (int tries = 0; weapons.Empty() && tries < 20; ++tries) {
        ASSERT_TRUE(player.HuntHere(King));
        server.Pass(100);
        player.Settle();
        const auto isOfBoss = [](const SP_Server_ErrorNotice& one) { // others tell of a siege, or of gifts for marks
            return one.ServerMsg.Text().starts_with("보스를 쓰러뜨렸습니다!");
        };
        ASSERT_EQ(std::ranges::count_if(player.All<SP_Server_ErrorNotice>(), isOfBoss), tries + 1);
        for (const SP_FieldItem_Create& item : player.All<SP_FieldItem_Create>())
            if (item.itemIndex > 1420 && item.itemIndex < 1430) weapons.Add(item.itemIndex);
        server.Pass(180'000); // until he is back
    }
    for (int weapon : weapons) EXPECT_EQ(weapon, OfFighters);
    EXPECT_FALSE(weapons.Empty());
    EXPECT_TRUE(player.All<SP_DAILY_CLEAR>().Empty());
    EXPECT_EQ(player.Map, 481);
    server.Pass(600'000);
    player.Settle();
    EXPECT_TRUE(std::ranges::any_of(player.All<SP_Item>(), [&](const SP_Item& news) {
        return news.item.iIndex == OfFighters;
    })) << "what he has left lying comes to him";
}

TEST(GameServer, TheBossOfTheContestBringsAllThatIsPromised) {
    constexpr int OfClan = 2002, OfBestPlayer = 3911;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍련"));
    player.Order(Wanderer::Level, 60);
    ASSERT_NE(player.FoundClan(), 0u);
    const auto wait = [&] {
        player.Send(CP_WORLDBANGPA_OPEN());
        return uint32_t{player.Await<SP_WORLDBANGPA_OPEN>()->_ui32BossAppear_TimeStamp};
    };
    EXPECT_EQ(wait(), 0u) << "it is there";
    player.Send(CP_WORLDBANGPA_ENTER());
    ASSERT_TRUE(player.EnterMap());
    while (player.Nearest(GoblinChief) == 0) ASSERT_EQ(player.StepTo({player.At.X - 1, player.At.Y}), 0);
    ASSERT_TRUE(player.HuntHere(GoblinChief));
    server.Pass(1100);
    EXPECT_GT(wait(), 0u);
    std::set<int> found;
    for (const auto& news : player.All<SP_Item>()) found.insert(news.item.iIndex);
    EXPECT_TRUE(found.contains(OfClan) && found.contains(OfBestPlayer));
}

TEST(GameServer, DamageCountsForWhoLeavesEarly) {
    constexpr int Dummies = 9, Dummy = 9997;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍련"));
    player.Order(Wanderer::Level, 60);
    ASSERT_TRUE(player.EnterDungeon(Dummies));
    player.Send(CP_DPS_DUNGEON_START());
    ASSERT_EQ(player.Await<SP_DPS_DUNGEON_START>()->_i32Result, SUCCESS);
    const uint32_t dummy = player.Nearest(Dummy);
    ASSERT_TRUE(dummy != 0 && player.WalkNear(dummy));
    player.Strike(dummy);
    player.Settle();
    EXPECT_EQ(player.All<SP_DPS_DUNGEON_PROCESS>().Last()._i32State, DamageContest::Waits);
    server.Pass(10'100);
    player.Settle();
    EXPECT_EQ(player.All<SP_DPS_DUNGEON_PROCESS>().Last()._i32TotalDamage, 0);
    for (int blows = 0; blows < 10; ++blows) {
        player.Strike(dummy);
        server.Pass(600);
    }
    player.Settle();
    const int dealt = player.All<SP_DPS_DUNGEON_PROCESS>().Last()._i32TotalDamage;
    EXPECT_GT(dealt, 0);
    player.Send(CP_Dungeon_Out());
    ASSERT_TRUE(player.EnterMap());
    player.Send(CP_Dungeon_Info());
    EXPECT_EQ(player.Await<SP_Dungeon_Info>()->_i64DpsDungeonMyTotalScore, dealt);

    for (const auto& [ofClass, score] : {std::pair(4, dealt), {5, 0}}) { // the own one, and another
        CP_RANKING ranking;
        ranking._iType = ofClass;
        player.Send(ranking);
        const auto list = player.Await<SP_RANKING>();
        const auto isOwn = [](const stRankingInfo& rank) { return rank._wUserName == "홍련"; };
        EXPECT_EQ(int{list->_myRank._i32score}, score);
        EXPECT_EQ(std::ranges::count_if(list->_powerRankList, isOwn), score != 0);
    }
}

TEST(GameServer, TheInventedHeroesAreNoStrongerThanTheirLevels) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍련"));
    player.Order(Wanderer::Level, 60); // as the best of them
    player.Send(CP_RANKING());
    const auto list = player.Await<SP_RANKING>();
    const int own = list->_myRank._i32score, best = list->_powerRankList[0]._i32score;
    EXPECT_GT(best, own) << "he is better equipped";
    EXPECT_LT(best, own * 5 / 2);
}
