// Dungeons and other places with a way in of their own.
#include "Wanderer.h"
#include "protocol/enums/Clans.h"
#include "protocol/enums/DungeonActions.h"
#include "protocol/enums/PartyActions.h"
#include "protocol/enums/TesterOrders.h"
#include "tables/ResultCodes.h"

#include <gtest/gtest.h>

TEST(GameServer, LeadsIntoDungeonsAndBack) {
    Server::StandIn server;
    Wanderer player(server);
    ASSERT_TRUE(player.Play("장화"));
    const int home = player.Map;
    const Spot at = player.At;
    const auto enter = [&](int dungeon) {
        CP_Dungeon_Start request;
        request.iDungeonID = dungeon;
        request.iDungeonFloor = 1;
        player.Send(request);
        return player.Await<SP_Dungeon_Start>().value_or(SP_Dungeon_Start());
    };
    EXPECT_EQ(enter(2).iResult, ENUM_ALL_ERROR_DUNGEON_ERROR_LEVEL);
    EXPECT_EQ(enter(999).iResult, ENUM_ALL_ERROR_FAILED);
    constexpr int ForBeginners = 6;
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
    constexpr int PartyTicket = 3408;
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
    player.Send(CP_CASTLE_ENTER()); // or over the bridge on foot
    ASSERT_TRUE(player.EnterMap());
    for (int x = player.At.X - 1; x >= 28; x--) ASSERT_EQ(player.StepTo({x, player.At.Y}), 0) << x;
    ASSERT_TRUE(player.EnterMap());
    EXPECT_EQ(std::pair(player.Map, player.At), home);

    player.Send(dungeon(6)); // and away from there
    ASSERT_TRUE(player.EnterMap());
    ASSERT_TRUE(player.SignOut() && player.ChooseServer());
    ASSERT_TRUE(player.Enter(player.Own.dwCharacterUnique));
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
    constexpr int Incense = 3951, PartyTicket = 3408;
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
    const int64_t money = player.All<SP_Money>().Last().i64Money;
    player.Send(cave);
    const auto second = player.Await<SP_Dungeon_Start>();
    EXPECT_NEAR(second->uRemainSec, 3600 - 600, 60) << "an hour is for the whole day";
    EXPECT_EQ(second->uRemainSecAdd, 1200u + 3600u);
    ASSERT_TRUE(player.EnterMap());
    EXPECT_EQ(player.All<SP_Money>().Last().i64Money, money) << "and so is its price";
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
    ASSERT_TRUE(player.Play("홍길동", 6));
    player.GrowUp(); // they do him no harm
    player.Order(ToInt(TesterOrder::Drops), 500);
    player.Order(Wanderer::Money, 10'000);
    CP_Dungeon_Start place;
    place.iDungeonID = Wolves;
    place.iDungeonFloor = 1;
    player.Send(place);
    ASSERT_TRUE(player.EnterMap());
    while (player.At.X > 56) ASSERT_EQ(player.StepTo({player.At.X - 1, player.At.Y}), 0) << player.At.X;
    List<int> weapons;
    for (int tries = 0; weapons.Empty() && tries < 20; ++tries) {
        ASSERT_TRUE(player.Hunt(King, [] { return true; }));
        server.Pass(100);
        player.Settle();
        const auto isOfBoss = [](const SP_Server_ErrorNotice& one) { // a siege may begin meanwhile
            return (one.dwBitMsgType & SP_Server_ErrorNotice::OfSiege) == 0;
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

TEST(GameServer, PaysWhoWinsADungeon) {
    constexpr int Long = 1'000'000'000, Month = 31 * 24 * 3600; // ago
    Server::StandIn server(Server::Options{.Operators = {"test1"}, .Date = Long});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍련"));
    constexpr int Sword = 1012;
    player.Order(Wanderer::Level, 30);
    player.Await<SP_GM_Msg>();
    do player.Order(Wanderer::Item, Sword); // until the bag is full
    while (player.Await<SP_GM_Msg>()->iFailType == 0);
    CP_INFINITYTOWER_ENTER floor;
    floor.i32SelectFloor = 2;
    player.Send(floor);
    EXPECT_NE(player.Await<SP_INFINITYTOWER_ENTER>()->iResult, SUCCESS) << "the first one isn't won";
    floor.i32SelectFloor = 1;
    player.Send(floor);
    ASSERT_TRUE(player.EnterMap());
    for (int kills = 0; kills < 3; kills++) ASSERT_TRUE(player.Hunt(2003, [] { return true; }));
    server.Pass(100);
    player.Settle();
    const auto results = player.All<SP_INFINITYTOWER_RESULT>();
    ASSERT_EQ(results.Count(), 1);
    EXPECT_EQ(std::pair(int{results[0].iItemID[0]}, int{results[0].iItemCount[0]}), std::pair(3901, 1));
    player.Send(CP_Mail_List()); // what found no room waits there
    const Mail waiting = player.Await<SP_Mail_List>()->m_MailList[0];
    EXPECT_EQ(waiting.m_dwVar1[0], 2002);
    EXPECT_EQ(waiting.m_dwVar1[1], 3911);
    EXPECT_LT(waiting.m_dwLimitTime, static_cast<uint32_t>(Long + Month)) << "by the world's time";
    for (int level : {1001, 1002, 1003})
        EXPECT_EQ(player.ClaimMission(level), SUCCESS) << "a full bag refuses nothing, and the level counts at once";
    player.Send(CP_INFINITYTOWER_INFO());
    EXPECT_EQ(player.Await<SP_INFINITYTOWER_INFO>()->i32CurrentFloor, 2);
    floor.iType = TowerAction::Next;
    player.Send(floor);
    ASSERT_TRUE(player.EnterMap());
    floor.iType = TowerAction::Leave;
    player.Send(floor);
    ASSERT_TRUE(player.EnterMap());

    // The older window knows the same tower, and only as far as the player has come.
    const auto known = [&] {
        player.Send(CP_SURYUN_INFO());
        return player.Await<SP_SURYUN_INFO>().value_or(SP_SURYUN_INFO());
    };
    const int tries = known().iTryCount;
    EXPECT_EQ(known().iCurrentFloor, 2);
    CP_SURYUN_TRY cave;
    cave.iType = 1;
    cave.iFloor = 3;
    player.Send(cave);
    player.Send(CP_SURYUN_INFO()); // the next answer
    EXPECT_EQ(player.Await<SP_SURYUN_INFO>()->iCurrentFloor, 2);
    EXPECT_TRUE(player.All<SP_SURYUN_TRY>().Empty());
    cave.iFloor = 2;
    player.Send(cave); // without the blessing that it costs
    player.Settle();
    ASSERT_TRUE(player.All<SP_SURYUN_TRY>().Empty());
    constexpr int Talisman = 2813, All = -1, Price = 5;
    player.Order(OperatorOrder::ClearBag, All);
    ASSERT_EQ(player.Use(Talisman, player.Give(Talisman)), SUCCESS);
    player.Send(cave);
    ASSERT_TRUE(player.EnterMap());
    EXPECT_EQ(player.All<SP_Dangun>().Last().iDangun, 100 - Price);
    EXPECT_EQ(known().iTryCount, tries - 1);
    cave.iType = 2; // out
    player.Send(cave);
    ASSERT_TRUE(player.EnterMap());
    EXPECT_EQ(known().iRelayFloor, 2);
    cave.iType = 3; // again
    player.Send(cave);
    ASSERT_TRUE(player.EnterMap());
    EXPECT_EQ(known().iTryCount, tries - 1) << "a lost floor takes no other entry";
    for (int kills = 0; kills < 3; kills++) ASSERT_TRUE(player.Hunt(2003, [] { return true; }));
    server.Pass(100);
    player.Settle();
    const auto progress = player.All<SP_SURYUN_TRY>();
    ASSERT_FALSE(progress.Empty());
    EXPECT_EQ(progress.Last().iType, 4) << "its window shows what was won";
    EXPECT_FALSE(player.All<SP_DisAppear>().Empty()) << "the others that lived there have gone";
}

// Every fifth floor ends with a boss, on a map of its own. For who asks for a floor, all are the same place.
TEST(GameServer, ABossHoldsTheFifthFloorOfTheTower) {
    constexpr int Shadows = 1012, Dog = 2003, Chief = 2006;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍련"));
    player.GrowUp();
    player.Order(Wanderer::Story, 21);
    CP_INFINITYTOWER_ENTER floor;
    floor.i32SelectFloor = 1;
    for (int number = 1; number <= 5; ++number, floor.iType = TowerAction::Next) {
        if (number == 5) {
            CP_Quest_Process quest;
            quest.iType = QuestAction::AcceptSide;
            quest.iQIDX = Shadows;
            player.Send(quest);
        }
        player.Send(floor);
        ASSERT_TRUE(player.EnterMap()) << number;
        for (int kills = 0; kills < (number == 5 ? 2 : 3); ++kills)
            ASSERT_TRUE(player.Hunt(Dog, [] { return true; })) << number;
        server.Pass(100);
    }
    const auto won = [&] {
        player.Settle();
        return player.All<SP_INFINITYTOWER_RESULT>().Count();
    };
    EXPECT_EQ(won(), 4);
    ASSERT_TRUE(player.Hunt(Chief, [] { return true; })) << "he comes by himself";
    server.Pass(100);
    EXPECT_EQ(won(), 5);
    EXPECT_TRUE(std::ranges::any_of(player.All<SP_Quest_Process>(), [](const auto& news) {
        return news.iType == QuestAction::Goal && news.iQIDX == Shadows && news.iGoalNum == 2 && news.iVar == 1;
    }));
}

TEST(GameServer, WhoeverIsAloneOnARaidHasCompanionsToHeal) {
    constexpr int Doctor = 5, Needle = 1502;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server, "test1");
    ASSERT_TRUE(player.Play("허준", Doctor));
    player.Order(Wanderer::Level, 25);
    player.Order(Wanderer::Money, 10'000);
    CP_ENTER_BOSS_RAID raid;
    raid.i32BossIndex = raid.i32Floor = 1;
    player.Send(raid);
    ASSERT_TRUE(player.EnterMap());
    server.Pass(2000);
    ASSERT_EQ(player.Companions().Count(), 2);
    const PartyMemberInfo first = player.Companions()[0];
    EXPECT_TRUE(std::ranges::any_of(player.All<SP_Appear>(), [&](const SP_Appear& appear) {
        return appear.dwFieldUnique == first.fieldunique && appear._PC_Info.name == first.name.Text();
    }));

    // What the boss announces hits them, too.
    server.Pass(12'000);
    const uint32_t boss = player.Nearest(2009);
    ASSERT_NE(boss, 0u);
    ASSERT_TRUE(player.WalkNear(boss));
    PartyMemberInfo wounded;
    for (int seconds = 0; seconds < 300 && wounded.charunique == 0; seconds++) {
        if (player.All<SP_UpdateMyHP_MP_PC>().Last().iCurHP == 0) {
            CP_Resurrection revival;
            revival.iType = CP_Resurrection::OnTheSpot;
            player.Send(revival);
        }
        player.Strike(boss);
        server.Pass(1000);
        for (const PartyMemberInfo& each : player.Companions())
            if (each.fHp > 0 && each.fHp < 80 && player.All<SP_UpdateMyHP_MP_PC>().Last().iCurHP > 0) wounded = each;
    }
    ASSERT_NE(wounded.charunique, 0u);
    CP_Skill heal;
    heal.iSkillIndex = Needle;
    heal.dwFieldUnique = wounded.fieldunique;
    player.Send(heal);
    const auto cast = player.Await<SP_Skill>();
    ASSERT_TRUE(cast);
    EXPECT_EQ(cast->dwFieldUnique2, wounded.fieldunique);
    server.Pass(1000);
    for (const PartyMemberInfo& each : player.Companions())
        EXPECT_TRUE(each.charunique != wounded.charunique || each.fHp > wounded.fHp) << each.fHp;

    // They stay behind.
    player.Send(CP_EXIT_BOSS_RAID());
    ASSERT_TRUE(player.EnterMap());
    player.Settle();
    EXPECT_EQ(player.All<SP_Party>().Last().iType, static_cast<int>(PartyAction::Leave));
}

TEST(GameServer, WhoeverHasStruckTheBossOfARaidWinsWithTheOthers) {
    Server::StandIn server(Server::Options{.Operators = {"test1", "test2"}});
    Wanderer first(server, "test1"), second(server, "test2");
    ASSERT_TRUE(first.Play("견우"));
    ASSERT_TRUE(second.Play("직녀", 2));
    const auto enter = [](Wanderer& player) {
        CP_ENTER_BOSS_RAID raid;
        raid.i32BossIndex = raid.i32Floor = 1;
        player.Send(raid);
        return player.EnterMap();
    };
    first.GrowUp();
    second.Order(Wanderer::Level, 60);
    for (Wanderer* player : {&first, &second}) {
        player->Order(Wanderer::Money, 1'000'000);
        ASSERT_TRUE(enter(*player));
    }
    second.Settle();
    uint32_t boss = 0;
    for (const auto& news : second.All<SP_BOSS_RAID_PROCESS>())
        if (news._i32CurrentState == BossRaidState::BossComes) boss = static_cast<uint32_t>(news._MonsterIndex);
    for (Wanderer* player : {&second, &first})
        for (int blows = 0; blows < (player == &first ? 60 : 1) && !player->IsDead(boss); ++blows) {
            ASSERT_TRUE(player->WalkNear(boss));
            player->Strike(boss);
            server.Pass(600);
            player->Settle();
        }
    ASSERT_TRUE(first.IsDead(boss));
    server.Pass(1100);
    const auto results = [](Wanderer& player) {
        player.Settle();
        return player.All<SP_BOSS_RAID_CLEAR>();
    };
    ASSERT_EQ(std::pair(results(first).Count(), results(second).Count()), std::pair(1, 1));
    const SP_BOSS_RAID_CLEAR best = results(first)[0], other = results(second)[0];
    EXPECT_EQ(std::pair(int{best._i32Type}, int{other._i32Type}), std::pair(0, 0));
    EXPECT_EQ(std::pair(int{best._i32Rank}, int{other._i32Rank}), std::pair(1, 2));
    EXPECT_EQ(second.All<SP_BOSS_RAID_PROCESS>().Last().stRank[0].strName, "견우");

    // Who fights the next one is alone against him, though the others may still be there.
    second.Send(CP_EXIT_BOSS_RAID());
    ASSERT_TRUE(second.EnterMap() && enter(second));
    second.Settle();
    EXPECT_EQ(second.All<SP_BOSS_RAID_PROCESS>().Last().stMyRank._i32Rank, 1);
}

TEST(GameServer, ARaidLastsSinceSomebodyHasHurtItsBossUnlessAllHaveLeft) {
    constexpr int Before = 60; // seconds
    for (const bool stays : {true, false}) {
        Server::StandIn server(Server::Options{.Operators = {"test1", "test2"}});
        Wanderer first(server, "test1"), late(server, "test2");
        ASSERT_TRUE(first.Play("견우"));
        ASSERT_TRUE(late.Play("직녀"));
        first.Order(Wanderer::Level, 35);
        late.GrowUp();
        CP_ENTER_BOSS_RAID raid;
        raid.i32BossIndex = raid.i32Floor = 1;
        uint32_t boss = 0;
        const auto strike = [&](Wanderer& player) {
            player.Order(Wanderer::Money, 1'000'000);
            player.Send(raid);
            ASSERT_TRUE(player.EnterMap());
            player.Settle();
            for (const auto& news : player.All<SP_BOSS_RAID_PROCESS>())
                if (news._i32CurrentState == BossRaidState::BossComes) boss = static_cast<uint32_t>(news._MonsterIndex);
            for (int blows = 0; blows < (&player == &late ? 60 : 5) && !player.IsDead(boss); ++blows) {
                ASSERT_TRUE(player.WalkNear(boss));
                player.Strike(boss);
                server.Pass(1000);
                player.Settle();
            }
        };
        strike(first);
        if (!stays) {
            first.Send(CP_EXIT_BOSS_RAID());
            ASSERT_TRUE(first.EnterMap());
        }
        server.Pass(Before * 1000);
        first.Settle();
        strike(late);
        ASSERT_TRUE(late.IsDead(boss));
        server.Pass(1100);
        late.Settle();
        const int seconds = late.All<SP_BOSS_RAID_STEPS>().Last().stSteps[0].i32OwnSeconds;
        EXPECT_EQ(seconds >= Before / 2, stays) << seconds;
    }
}

TEST(GameServer, ARaidThatIsWorthTwiceStaysSoUntilItsEnd) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("견우"));
    const auto today = [&](int level) {
        player.Order(Wanderer::Level, level);
        player.Settle();
        return int{player.All<SP_BOSS_RAID_RULES>().Last().i32Today};
    };
    constexpr int Beginner = 12, Grown = 60;
    CP_ENTER_BOSS_RAID raid;
    raid.i32BossIndex = today(Beginner);
    raid.i32Floor = 1;
    ASSERT_NE(raid.i32BossIndex, 0);
    player.Order(Wanderer::Money, 1'000'000);
    player.Send(raid);
    ASSERT_TRUE(player.EnterMap());
    EXPECT_EQ(today(Grown), raid.i32BossIndex);
    player.Send(CP_EXIT_BOSS_RAID());
    ASSERT_TRUE(player.EnterMap());
    player.Settle();
    EXPECT_NE(player.All<SP_BOSS_RAID_RULES>().Last().i32Today, raid.i32BossIndex);
}

TEST(GameServer, TheRaidOfTheDayChangesForEverybody) {
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("견우"));
    for (const auto& [level, others] : {std::pair(20, 2), {45, 3}, {60, 3}, {100, 3}}) {
        player.Order(Wanderer::Level, level);
        List<int> raids;
        for (int day = 0; day < 7; ++day) {
            player.Order(OperatorOrder::GoOnLater, 1);
            server.Pass(1000);
            player.Settle();
            raids.Add(player.All<SP_BOSS_RAID_RULES>().Last().i32Today);
            const int64_t first = std::max<int64_t>(0, raids.Count() - others);
            EXPECT_EQ(std::set<int>(raids.begin() + first, raids.end()).size(), raids.Count() - first)
                << "no boss comes twice in " << others << " days at level " << level;
        }
    }
}

TEST(GameServer, AFloorOfTheTowerPaysLessTheSecondTime) {
    constexpr int Dog = 2003;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍련"));
    player.GrowUp();
    List<SP_INFINITYTOWER_RESULT> results;
    for (int visits = 1; visits <= 2; ++visits) {
        CP_INFINITYTOWER_ENTER floor;
        floor.i32SelectFloor = 1;
        player.Send(floor);
        ASSERT_TRUE(player.EnterMap());
        for (int kills = 0; kills < 3; ++kills) ASSERT_TRUE(player.Hunt(Dog, [] { return true; }));
        if (visits == 1) server.Pass(100);
        floor.iType = TowerAction::Leave;
        player.Send(floor);
        ASSERT_TRUE(player.EnterMap());
        player.Settle();
        ASSERT_EQ(player.All<SP_INFINITYTOWER_RESULT>().Count(), visits) << "also for who goes with the last blow";
        results.Add(player.All<SP_INFINITYTOWER_RESULT>().Last());
    }
    EXPECT_LT(results[1].iRewardEXP, results[0].iRewardEXP);
    EXPECT_NE(results[1].iItemID[0], results[0].iItemID[0]);
}

TEST(GameServer, StepsOfARaidOpenOneAfterAnother) {
    constexpr int Raid = 1, Pupil = 25, FrostSword = 1421, Here = 1;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server), beginner(server, "test2");
    ASSERT_TRUE(player.Play("견우"));
    ASSERT_TRUE(beginner.Play("직녀"));
    const auto request = [](int floor) {
        CP_ENTER_BOSS_RAID raid;
        raid.i32BossIndex = Raid;
        raid.i32Floor = floor;
        return raid;
    };
    beginner.Send(request(2));
    EXPECT_EQ(beginner.Await<SP_ENTER_BOSS_RAID>()->i32Result, ENUM_ALL_ERROR_INFINITYTOWER_BEFORE_FLOOR);

    const auto steps = [&] {
        player.Send(CP_BOSS_RAID_INFO());
        player.Await<SP_BOSS_RAID_INFO>();
        std::map<int, stRaidStep> floors;
        const SP_BOSS_RAID_STEPS last = player.All<SP_BOSS_RAID_STEPS>().Last();
        for (const stRaidStep& step : last.stSteps)
            if (step.i32Raid == Raid) floors[step.i32Floor] = step;
        return floors;
    };
    player.Order(Wanderer::Level, Pupil);
    EXPECT_TRUE(steps()[1].i32IsOpen && !steps()[2].i32IsOpen);
    CP_Equip sword;
    sword.u64ItemUnique = player.Give(FrostSword);
    player.Send(sword);
    player.Order(ToInt(TesterOrder::Steps), 10);
    const auto win = [&](bool goesWithTheLastBlow = false) {
        player.Order(Wanderer::Money, 100'000);
        player.Send(request(1));
        ASSERT_TRUE(player.EnterMap());
        player.Settle();
        uint32_t boss = 0;
        for (const auto& news : player.All<SP_BOSS_RAID_PROCESS>())
            if (news._i32CurrentState == BossRaidState::BossComes) boss = static_cast<uint32_t>(news._MonsterIndex);
        for (int blows = 0; blows < 500 && !player.IsDead(boss); ++blows) {
            if (player.All<SP_UpdateMyHP_MP_PC>().Last().iCurHP == 0) {
                CP_Resurrection revival;
                revival.iType = Here;
                player.Send(revival);
            }
            player.WalkNear(boss);
            player.Strike(boss);
            player.Settle();
            if (player.IsDead(boss) && goesWithTheLastBlow) break;
            server.Pass(1000);
            player.Settle();
        }
        if (!goesWithTheLastBlow) server.Pass(1100);
        player.Send(CP_EXIT_BOSS_RAID());
        ASSERT_TRUE(player.EnterMap());
    };
    win(true);
    std::map<int, stRaidStep> told = steps();
    EXPECT_GT(told[1].i32OwnSeconds, 0) << "whoever goes with the last blow has won";
    EXPECT_TRUE(told[2].i32IsOpen && !told[3].i32IsOpen);

    const auto entriesLeft = [&] { return int{player.All<SP_BOSS_RAID_INFO>().Last().i32RemainEnterCount}; };
    win();
    steps();
    EXPECT_EQ(entriesLeft(), 1);
    player.GrowUp();
    EXPECT_TRUE(steps()[7].i32IsOpen) << "nobody has to win what he has outgrown";
    const SP_BOSS_RAID_RULES rules = player.All<SP_BOSS_RAID_RULES>().Last();
    EXPECT_TRUE(rules.i32Today != 0 && rules.i32Tomorrow != 0 && rules.i32Today != rules.i32Tomorrow);
    win();
    EXPECT_EQ(entriesLeft(), 0) << "unasked";
    player.Send(request(1));
    EXPECT_EQ(player.Await<SP_ENTER_BOSS_RAID>()->i32Result, ENUM_ALL_ERROR_DUNGEON_ERROR_COUNT);
}

TEST(GameServer, EachWavePaysOnceAWeek) {
    constexpr int Waves = 10, Hare = 2001, Potion = 2001, Pause = 10'100;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍련"));
    player.Order(Wanderer::Level, 19);
    const auto progress = [&] {
        player.Send(CP_Dungeon_Info());
        return int{player.Await<SP_Dungeon_Info>()->_i32WaveDungeonRewardProgress};
    };
    const auto potions = [&] {
        int count = 0;
        for (const auto& news : player.All<SP_Item>())
            if (news.item.iIndex == Potion) count = static_cast<int>(news.item._ui32Count);
        return count;
    };
    EXPECT_EQ(progress(), 0);
    int held = 0;
    for (int visit = 0; visit < 2; ++visit) {
        CP_Dungeon_Start request;
        request.iDungeonID = Waves;
        request.iDungeonFloor = 1;
        player.Send(request);
        ASSERT_TRUE(player.EnterMap());
        EXPECT_EQ(player.Await<SP_WAVE_DUNGEON_READY>()->_dwTimestamp, 10u);
        if (visit == 0) {
            EXPECT_EQ(player.Nearest(Hare), 0u) << "they come with their wave";
        }
        server.Pass(Pause);
        for (int kills = 0; kills < 3; ++kills) ASSERT_TRUE(player.Hunt(Hare, [] { return true; }));
        server.Pass(100 + visit * 60'000);
        EXPECT_EQ(progress(), 1);
        if (visit == 0) held = potions();
        player.Send(CP_Dungeon_Out());
        ASSERT_TRUE(player.EnterMap());
    }
    EXPECT_GT(held, 0);
    EXPECT_EQ(potions(), held) << "it was paid before";

    CP_RANKING ranking;
    ranking._iType = ToInt(enum_RankingType::WaveDungeon);
    player.Send(ranking);
    const int score = player.Await<SP_RANKING>()->_myRank._i32score;
    EXPECT_EQ(score >> 16, 1 << 8 | 1) << "one wave of the first floor was won";
    EXPECT_LT(score & 0xFFFF, 60) << "the faster visit counts";
}

TEST(GameServer, AWaveThatOutlastsItsTimeEndsTheVisit) {
    constexpr int Waves = 10, Pause = 10'000, Time = 90'000;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍련"));
    player.Order(Wanderer::Level, 60);
    CP_Dungeon_Start request;
    request.iDungeonID = Waves;
    request.iDungeonFloor = 3;
    player.Send(request);
    ASSERT_TRUE(player.EnterMap());
    const auto waits = [&] {
        player.Settle();
        return player.All<SP_WAVE_DUNGEON_READY>().Count();
    };
    server.Pass(Pause + Time - 1000);
    EXPECT_EQ(waits(), 1);
    CP_WAVE_DUNGEON_CARD_SELECT card;
    card._i32Index = 1;
    player.Send(card);
    player.Settle();
    server.Pass(Time - 1000);
    EXPECT_EQ(waits(), 1) << "the cards have hidden the fight until he took one";
    server.Pass(2000);
    EXPECT_EQ(waits(), 2) << "to leave";
    server.Pass(31'000);
    EXPECT_TRUE(player.EnterMap());
    CP_RANKING ranking;
    ranking._iType = ToInt(enum_RankingType::WaveDungeon);
    player.Send(ranking);
    EXPECT_EQ(player.Await<SP_RANKING>()->_myRank._i32score, 0) << "no wave was won";
}

TEST(GameServer, HarderFloorsHaveStrongerMonstersOfTheirOwn) {
    constexpr int Raid = 1, Boss = 2009;
    Server::StandIn server(Server::Options{.Operators = {"test1", "test2"}});
    Wanderer first(server, "test1"), second(server, "test2");
    ASSERT_TRUE(first.Play("견우"));
    ASSERT_TRUE(second.Play("직녀"));
    const auto lostByBlows = [&](Wanderer& player, int floor) { // of the life that clients know the boss has
        player.Order(Wanderer::Level, 60);
        player.Order(Wanderer::Money, 100'000);
        CP_ENTER_BOSS_RAID raid;
        raid.i32BossIndex = Raid;
        raid.i32Floor = floor;
        player.Send(raid);
        if (!player.EnterMap()) return 0;
        const uint32_t boss = player.Nearest(Boss);
        CP_ClickNPC look;
        look.dwFieldUnique = boss;
        player.Send(look);
        const int whole = player.Await<SP_UpdateHP_MP_NPC>()->iCurHP;
        for (int blows = 0; blows < 5 && player.WalkNear(boss); ++blows) {
            player.Strike(boss);
            server.Pass(600);
            player.Settle();
        }
        int left = whole;
        for (const auto& news : player.All<SP_UpdateHP_MP_NPC>())
            if (news.uFieldUnique == boss) left = news.iCurHP;
        return whole - left;
    };
    const int lostOnFirst = lostByBlows(first, 1), lostOnLast = lostByBlows(second, 5);
    EXPECT_GT(lostOnFirst, 0);
    EXPECT_LT(lostOnLast, lostOnFirst / 2) << "though the first floor is on the same map";
}

TEST(GameServer, ABossOfAHarderFloorKeepsItsLifeInAnotherShape) {
    constexpr int Raid = 1, Harder = 5, Boss = 2009, RedWithRage = 2017;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("견우"));
    player.Order(Wanderer::Level, 50);
    player.Order(Wanderer::Money, 100'000);
    CP_ENTER_BOSS_RAID raid;
    raid.i32BossIndex = Raid;
    raid.i32Floor = Harder;
    player.Send(raid);
    ASSERT_TRUE(player.EnterMap());
    const uint32_t boss = player.Nearest(Boss);
    const auto hasChanged = [&] {
        return std::ranges::any_of(player.All<SP_NPC_CHANGE>(),
                                   [](const SP_NPC_CHANGE& news) { return news._NpcIndex == RedWithRage; });
    };
    for (int blows = 0; blows < 30 && !hasChanged(); ++blows) {
        ASSERT_TRUE(player.WalkNear(boss));
        player.Strike(boss);
        server.Pass(600);
        player.Settle();
    }
    ASSERT_TRUE(hasChanged());
    player.Strike(boss);
    server.Pass(600);
    player.Settle();
    List<int> told;
    for (const auto& news : player.All<SP_UpdateHP_MP_NPC>())
        if (news.uFieldUnique == boss) told.Add(news.iCurHP);
    EXPECT_GT(told.Count(), 1);
    EXPECT_TRUE(std::ranges::is_sorted(told, std::greater())) << "it seems to be healed";
}

TEST(GameServer, TheBossOfTheContestBringsAllThatIsPromised) {
    constexpr int Boss = 2009, OfClan = 2002, OfBestPlayer = 3911;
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
    while (player.Nearest(Boss) == 0) ASSERT_EQ(player.StepTo({player.At.X - 1, player.At.Y}), 0);
    ASSERT_TRUE(player.Hunt(Boss, [] { return true; }));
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
    CP_Dungeon_Start request;
    request.iDungeonID = Dummies;
    request.iDungeonFloor = 1;
    player.Send(request);
    ASSERT_TRUE(player.EnterMap());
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

TEST(GameServer, ACardOfTheWavesHelpsUntilTheyEnd) {
    constexpr int Waves = 10, Fire = 1, Ice = 2;
    Server::StandIn server(Server::Options{.Operators = {"test1"}});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍련"));
    player.Order(Wanderer::Level, 19);
    const auto attack = [&] {
        player.Settle();
        return int{player.All<SP_CharStat>().Last().balanceInfo._i32PartsArray[0]};
    };
    const auto takes = [&](int card) {
        CP_WAVE_DUNGEON_CARD_SELECT request;
        request._i32Index = card;
        player.Send(request);
        return player.Await<SP_WAVE_DUNGEON_CARD_SELECT>()->_i32Result == 1;
    };
    const int before = attack();
    EXPECT_FALSE(takes(Fire)) << "only there";
    CP_Dungeon_Start request;
    request.iDungeonID = Waves;
    request.iDungeonFloor = 1;
    player.Send(request);
    ASSERT_TRUE(player.EnterMap());
    EXPECT_TRUE(takes(Fire));
    const int first = attack();
    EXPECT_GT(first, before);
    EXPECT_FALSE(takes(Ice)) << "one is enough";
    const auto offers = [&] { return player.All<SP_WAVE_DUNGEON_CARD_INFO>().Count(); };
    EXPECT_EQ(offers(), 1);
    server.Pass(10'100);
    for (int kills = 0; kills < 3; ++kills) ASSERT_TRUE(player.Hunt(2001, [] { return true; }));
    server.Pass(100);
    player.Settle();
    EXPECT_EQ(offers(), 2) << "the next wave brings another";
    EXPECT_TRUE(takes(Fire));
    EXPECT_GT(attack(), first);
    player.Send(CP_Dungeon_Out());
    ASSERT_TRUE(player.EnterMap());
    EXPECT_EQ(attack(), before);
}

// Its leader asks all of them; whoever says no keeps everybody at home.
TEST(GameServer, APartyGoesIntoItsDungeonTogether) {
    using PartyAction::Make, PartyAction::Invite, PartyAction::Leave, PartyAction::AcceptInvitation;
    constexpr int Ticket = 3408, PartyLine = 5;
    Server::StandIn server(Server::Options{.Operators = {"test1", "test2"}});
    Wanderer first(server, "test1"), second(server, "test2");
    ASSERT_TRUE(first.Play("견우"));
    ASSERT_TRUE(second.Play("직녀", 2));
    for (Wanderer* player : {&first, &second})
        for (const auto& [type, amount] :
             {std::pair(Wanderer::Level, 19), {Wanderer::Money, 1000}, {Wanderer::Item, Ticket}}) {
            player->Order(type, amount);
            ASSERT_EQ(player->Await<SP_GM_Msg>()->iFailType, 0);
        }
    const auto ask = [](Wanderer& player, int type, const std::string& name) {
        CP_Party request;
        request.iType = type;
        request.strName = name;
        player.Send(request);
        return player.Await<SP_Party>()->iResult == SUCCESS;
    };
    ASSERT_TRUE(ask(first, Make, "") && ask(first, Invite, "직녀") && ask(second, AcceptInvitation, "견우"));
    CP_Chat line;
    line.iType = PartyLine;
    line.Msg = "준비됐나요?";
    first.Send(line);
    EXPECT_EQ(second.Await<SP_Chat>()->Msg, "준비됐나요?");

    CP_PARTY_DUNGEON_SETTING dungeon;
    dungeon.i32PartyDungeonIndex = dungeon.i32PartyDungeonDifficulty = 1;
    const auto answer = [&](int result, const std::function<void()>& meanwhile = nullptr) {
        first.Send(dungeon);
        EXPECT_EQ(second.Await<SP_PARTY_DUNGEON_CONFIRM>()->dwCharName, "견우");
        CP_PARTY_DUNGEON_CONFIRM_RESULT reply;
        reply.result = result;
        second.Send(reply);
        const auto told = first.Await<SP_PARTY_DUNGEON_CONFIRM_RESULT>();
        EXPECT_EQ(std::pair(uint32_t{told->i32Charunique}, int{told->result}),
                  std::pair(uint32_t{second.Own.dwCharacterUnique}, result));
        if (meanwhile) meanwhile();
        first.Send(CP_PARTY_DUNGEON_START());
        return int{first.Await<SP_PARTY_DUNGEON_START>()->result};
    };
    second.Send(dungeon);
    EXPECT_EQ(second.Await<SP_PARTY_DUNGEON_SETTING>()->result, ENUM_ALL_ERROR_PARTY_DUNGEON_SET_PARTY_LEADER);
    EXPECT_NE(answer(1), SUCCESS);
    first.Send(CP_PARTY_DUNGEON_CANCLE());
    EXPECT_TRUE(second.Await<SP_PARTY_DUNGEON_CANCLE>());

    first.Send(dungeon);
    ASSERT_TRUE(second.Await<SP_PARTY_DUNGEON_CONFIRM>());
    ASSERT_TRUE(ask(second, Leave, ""));
    server.Pass(1100);
    EXPECT_EQ(first.Await<SP_PARTY_DUNGEON_CONFIRM_RESULT>()->result, 2) << "he has left";
    first.Send(CP_PARTY_DUNGEON_CANCLE());
    ASSERT_TRUE(ask(first, Invite, "직녀") && ask(second, AcceptInvitation, "견우"));

    // Who is on the way to another place by then hears that he needn't wait.
    const auto goAway = [&] {
        CP_Warp away;
        away.iWarpIndex = 2; // within the village
        second.Send(away);
        EXPECT_EQ(second.Await<SP_Warp>()->iResult, SUCCESS);
    };
    EXPECT_EQ(answer(0, goAway), SUCCESS);
    EXPECT_TRUE(second.Await<SP_PARTY_DUNGEON_CANCLE>());
    second.Send(CP_MapLoad_End());
    ASSERT_TRUE(second.Await<SP_MyAppear>());
    ASSERT_TRUE(first.EnterMap());
    first.Send(CP_PARTY_DUNGEON_OUT());
    ASSERT_TRUE(first.EnterMap());

    EXPECT_EQ(answer(0), SUCCESS);
    for (Wanderer* player : {&first, &second}) {
        ASSERT_TRUE(player->EnterMap());
        EXPECT_EQ(player->Map, 403);
    }
    constexpr int Outgrown = 60; // by now: those who live there fit who has come in
    first.Order(Wanderer::Level, Outgrown);
    ASSERT_TRUE(first.Hunt(2005, [] { return true; }));
    server.Pass(200);
    second.Settle();
    EXPECT_EQ(second.All<SP_PARTY_DUNGEON_TARGET>().Last().i32CurCount, 1) << "they count together";

    // Who is gone before he can ask for his reward gets it when he comes back.
    for (int kills = 1; kills < 6; kills++) ASSERT_TRUE(first.Hunt(2005, [] { return true; }));
    server.Pass(200);
    second.Settle();
    EXPECT_EQ(second.All<SP_PARTY_DUNGEON_TALK>().Last().type, 2) << "the chief still stands";
    ASSERT_TRUE(first.Hunt(2006, [] { return true; })) << "he comes by himself";
    server.Pass(200);
    second.Settle();
    EXPECT_EQ(second.All<SP_PARTY_DUNGEON_TALK>().Last().type, 6);
    ASSERT_TRUE(second.SignOut());
    const auto robbersSeen = [&] {
        return std::ranges::count_if(first.All<SP_NPCAppear>(), [](const auto& npc) { return npc._NpcIndex == 2005; });
    };
    server.Pass(20'000); // in which the slain would come back to life
    const auto seen = robbersSeen();
    ASSERT_TRUE(first.GoTo(403, {62, 44}));
    first.Settle();
    EXPECT_EQ(robbersSeen(), seen) << "nobody fights there any more";
    server.Pass(120'000); // meanwhile the visit ends
    ASSERT_TRUE(second.ChooseServer() && second.Enter(second.Own.dwCharacterUnique));
    EXPECT_EQ(second.Map, 101);
    server.Pass(10'000);
    const auto reward = second.Await<SP_PARTY_DUNGEON_REWARD>();
    ASSERT_TRUE(reward);
    EXPECT_EQ(reward->i32Result, SUCCESS);
    EXPECT_GT(reward->i32RewardCount[0], 0);
}

TEST(GameServer, TrainingCentresPayTheirOwners) {
    constexpr int OwnCentre = 2, OwnDeposit = 8, ToMaster = 10, Reset = 6, RaiseStat = 7;
    Server::StandIn server(Server::Options{.Operators = {"test1"}, .Date = NewWeek});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("임상옥"));
    player.Order(Wanderer::Money, 200'000);
    player.Order(Wanderer::Level, CP_Munpa_Make::LeastLevel);
    player.Settle();
    server.MakeClansRich();
    CP_Munpa_Make clan;
    clan.strName = "만상";
    player.Send(clan);
    ASSERT_EQ(player.Await<SP_Munpa_Make>()->iResult, SUCCESS);
    const auto set = [&](int type, int64_t value) {
        CP_Training_Setting request;
        request.Int32Type = type;
        request.Int64Value = value;
        request.Int32TID = OwnCentre;
        player.Send(request);
        const bool isDone = player.Await<SP_Training_Setting>()->Int32Result == SUCCESS;
        player.Settle();
        return isDone;
    };
    const int64_t before = player.All<SP_Money>().Last().i64Money;
    EXPECT_TRUE(set(ToMaster, 5000));
    EXPECT_EQ(player.All<SP_Money>().Last().i64Money, before + 5000);
    EXPECT_TRUE(set(OwnDeposit, 3000));
    EXPECT_EQ(player.All<SP_Money>().Last().i64Money, before + 2000);
    EXPECT_FALSE(set(OwnDeposit, before + 2001)) << "more than he has";
    EXPECT_FALSE(set(Reset, 0)) << "there is nothing to reset";
    EXPECT_TRUE(set(RaiseStat, 1));
    const uint32_t gold = player.All<SP_Munpa_Storage>().Last().uMunpaDia;
    EXPECT_TRUE(set(Reset, 0));
    EXPECT_EQ(player.All<SP_Munpa_Storage>().Last().uMunpaDia, gold - 500);

    // Bids leave the clan's treasury, and come back when others win; so does what lay in a centre that nobody defends.
    constexpr int Auctioned = 3, PlaceBid = 100, Lowest = 100, InLostOne = 900;
    CP_Training bid;
    bid.Int32Type = PlaceBid;
    bid.Int32TID = Auctioned;
    bid.Int64BuyCost = Lowest;
    player.Send(bid);
    ASSERT_EQ(player.Await<SP_Training>()->Int32Result, SUCCESS);
    player.Settle();
    EXPECT_EQ(player.All<SP_Munpa_Storage>().Last().uMunpaDia, gold - 500 - Lowest);
    player.Order(Wanderer::LaterOn, 0, 14, 59);
    player.Settle();
    server.Pass(1100);
    player.Settle();
    EXPECT_EQ(player.All<SP_Munpa_Storage>().Last().uMunpaDia, gold - 500 - Lowest) << "they can bid until 20:00";
    player.Order(Wanderer::LaterOn, 0, 0, 1);
    player.Settle();
    server.Pass(1100);
    player.Settle();
    EXPECT_EQ(player.All<SP_Munpa_Storage>().Last().uMunpaDia, gold - 500 + InLostOne);
}

TEST(GameServer, AuctionsOfTrainingCentresEndWithoutOwnBids) {
    constexpr int Attacked = 5, HeldMoney = 900;
    Server::StandIn server(Server::Options{.Operators = {"test1", "test2"}, .Date = NewWeek});
    Wanderer master(server, "test1"), other(server, "test2");
    ASSERT_TRUE(master.Play("임상옥") && other.Play("김만덕"));
    const uint32_t clan = master.FoundClan();
    server.Pass(1100);
    const auto centres = [](Wanderer& player) {
        struct {
            int Contested = 0;
            std::set<int> Own;
        } seen;
        player.Send(CP_Training_List());
        const SP_Training_List list = *player.Await<SP_Training_List>();
        for (const auto& centre : list._stTrainingCenterInfo) {
            seen.Contested += centre.Int32TID != 0 && (centre.UInt32Detail >> 10 & 3) != 0;
            if (centre.UInt32Detail >> 13 & 1) seen.Own.insert(centre.Int32TID);
        }
        return seen;
    };
    EXPECT_EQ(centres(master).Contested, 3);
    EXPECT_EQ(centres(master).Own, (std::set{2, Attacked}));
    EXPECT_EQ(centres(other).Contested, 3);
    master.Send(CP_Munpa_Info());
    const uint32_t gold = master.Await<SP_Munpa_Info>()->uMunpaDia;
    master.Order(Wanderer::LaterOn, 0, 15, 1);
    master.Settle();
    server.Pass(1100);
    EXPECT_EQ(centres(master).Contested, 0);
    EXPECT_EQ(centres(master).Own, std::set{2}) << "nobody has defended it";
    EXPECT_EQ(master.All<SP_Munpa_Storage>().Last().uMunpaDia, gold + HeldMoney);
    EXPECT_EQ(centres(other).Contested, 0);

    // What is left goes to the next master, and not along with the old one.
    ASSERT_EQ(other.Join(clan), SUCCESS);
    ASSERT_EQ(master.HandClanTo(other), SUCCESS);
    EXPECT_EQ(centres(other).Own, std::set{2});
    EXPECT_EQ(centres(master).Own, std::set<int>());
}

TEST(GameServer, TrainingKeepsTheGradeOfACentre) {
    constexpr int OwnCentre = 2, DaysBetween = 3;
    enum { Enter = 1, Leave = 2, Defend = 200 };
    Server::StandIn server(Server::Options{.Operators = {"test1"}, .Date = NewWeek});
    Wanderer master(server);
    ASSERT_TRUE(master.Play("임상옥"));
    server.MakeClansRich();
    master.FoundClan();
    const auto detail = [&] {
        CP_Training_Detail request;
        request.Int32TID = OwnCentre;
        master.Send(request);
        return *master.Await<SP_Training_Detail>();
    };
    const auto gradeAfterTheNextAuction = [&] {
        master.Order(Wanderer::LaterOn, DaysBetween, 0, 0);
        master.Settle();
        server.Pass(1100);
        return detail().UInt32Detail1 & 255;
    };
    const auto use = [&](int type) {
        CP_Training request;
        request.Int32Type = type;
        request.Int32TID = OwnCentre;
        request.Int32BuyTime = type == Enter;
        master.Send(request);
        return int{master.Await<SP_Training>()->Int32Result};
    };
    ASSERT_EQ(use(Enter), SUCCESS);
    server.Pass(2'100'000);
    ASSERT_EQ(use(Leave), SUCCESS);
    EXPECT_EQ(gradeAfterTheNextAuction(), 2u);
    EXPECT_EQ(detail().UInt32LvDownExp, 0u) << "it begins anew";
    ASSERT_EQ(use(Defend), SUCCESS);
    EXPECT_EQ(gradeAfterTheNextAuction(), 1u);
}

TEST(GameServer, TimeInATrainingCentreWaitsWhileNobodyTrains) {
    constexpr int Centre = 1, Auctioned = 4, Hour = 3600;
    Server::StandIn server(Server::Options{.Date = NewWeek});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("수련생"));
    const auto use = [&](int type, int hours) {
        CP_Training request;
        request.Int32Type = type;
        request.Int32TID = Centre;
        request.Int32BuyTime = hours;
        player.Send(request);
        return int{player.Await<SP_Training>()->Int32Result};
    };
    const auto detail = [&] {
        CP_Training_Detail request;
        request.Int32TID = Centre;
        player.Send(request);
        return *player.Await<SP_Training_Detail>();
    };
    enum { Enter = 1, Leave = 2 };
    ASSERT_EQ(use(Enter, 2), SUCCESS) << "the first hours are free";
    server.Pass(20'000);
    player.Settle();
    EXPECT_FALSE(player.All<SP_SKILL_PROFICIENCY_EXP>().Empty());
    ASSERT_EQ(use(Leave, 0), SUCCESS);
    const auto timeToBid = [&] {
        CP_Training_Auction request;
        request.Int32TID = Auctioned;
        player.Send(request);
        return uint32_t{player.Await<SP_Training_Auction>()->UInt32RemainSec};
    };
    const uint32_t left = detail().UInt32UseRemainSec, toBid = timeToBid();
    EXPECT_LT(left, 2u * Hour);
    server.Pass(20'000);
    EXPECT_EQ(detail().UInt32UseRemainSec, left);
    EXPECT_NE(timeToBid(), toBid) << "it passes whether the player looks or not";
    EXPECT_EQ(detail().UInt32Detail2 >> 16 & 15, 4u);
    EXPECT_NE(use(Enter, 72), SUCCESS) << "the others aren't";
}
