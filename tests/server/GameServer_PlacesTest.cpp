// Each kind of place has its own requests, but all lead in and home in the same way, also for a player who signs out
// there.
#include "OtherTable.h"
#include "PlayerTest.h"
#include "protocol/KnownNumbers.h"
#include "protocol/enums/CastleBattles.h"
#include "protocol/enums/DungeonActions.h"
#include "protocol/enums/Dungeons.h"

// A player with the level and the money for all these places.
class WaysInTest : public PlayerTest {
protected:
    // He comes on a Saturday at 13:00, when all dungeons are open.
    WaysInTest() : PlayerTest(PCJob::SwordsMan, NewWeek + (5 * 24 + 8) * 3600) {}
    // Home is noted last, after the orders and the gift, and stays fixed from then on. Visit
    // compares with this spot after its way out.
    void SetUp() override {
        player.Order(Wanderer::Level, 29);
        player.Order(Wanderer::Money, 1'000'000);
        player.Give(PartyTicket);
        home = {player.Map, player.At};
    }
    // The request `in` leads him to that map, and `out` leads him home again.
    template <typename In, typename Out>
    void Visit(int map, const In& in, const Out& out) {
        // A failed ASSERT ends only this visit, not the test that called it, so a caller's loop
        // goes on to the next place. The map number in the messages tells which visit it was.
        player.Send(in);
        ASSERT_TRUE(player.EnterMap()) << map;
        EXPECT_EQ(player.Map, map);
        player.Send(out);
        ASSERT_TRUE(player.EnterMap()) << map;
        // The map and the spot are compared together, so coming out on the right map but at
        // another spot fails too.
        EXPECT_EQ(std::pair(player.Map, player.At), home) << map;
    }
    static CP_ENTER_BOSS_RAID FirstRaid() {
        CP_ENTER_BOSS_RAID raid;
        raid.i32BossIndex = raid.i32Floor = 1;
        return raid;
    }

    static constexpr int MapOfFirstRaid = 407;
    std::pair<int, Spot> home;
};

// The map has to be listed beside the dungeon, as it doesn't follow from the number: 5 leads to
// 405, but 3 to 497 and 10 to 409.
TEST_F(WaysInTest, LeadToDungeonsOfTheWindowAndHome) {
    const struct {
        int Dungeon, Map;
    } dungeons[] = {{1, 401},  {3, 497},  {5, 405},   {7, 406},   {9, 408},
                    {10, 409}, {31, 413}, {101, 441}, {102, 442}, {103, 443}};
    // One player makes all these visits in a row, so a later one also shows that he can go in
    // again after coming out.
    for (const auto& [dungeon, map] : dungeons) {
        CP_Dungeon_Start request;
        request.iDungeonID = dungeon;
        request.iDungeonFloor = 1;
        Visit(map, request, CP_Dungeon_Out());
    }
}

TEST_F(WaysInTest, LeadToPlacesWithRequestsOfTheirOwnAndHome) {
    enum Map { DailyDungeon = 402, PartyDungeon = 403, Tower = 404, Keep = 901 };
    CP_DAILY_DUNGEON_START daily;
    constexpr int Valley = 51; // a daily dungeon; of each other kind of place it is the first one
    daily.i32DailyDungeonIndex = Valley;
    daily.i32DailyDungeonFloor = 1;
    Visit(DailyDungeon, daily, CP_DAILY_DUNGEON_OUT());
    CP_PARTY_DUNGEON_SETTING party;
    party.i32PartyDungeonIndex = party.i32PartyDungeonDifficulty = 1;
    Visit(PartyDungeon, party, CP_PARTY_DUNGEON_OUT());
    // The tower has one request for both ways. Going up names the floor, and going down is told by
    // iType alone.
    CP_INFINITYTOWER_ENTER floor, down;
    floor.i32SelectFloor = 1;
    down.iType = TowerAction::Leave;
    Visit(Tower, floor, down);
    CP_TAVRIN_CASTLE_BATTLEMAP battle, escape;
    // Both requests name the castle, and i32Type makes the second one the way out.
    battle.i32CastleIndex = escape.i32CastleIndex = HomeCastle;
    escape.i32Type = BattleMove::Leave;
    Visit(Keep, battle, escape);
    // The yard has a request of its own for the way in, but is left with the one that also leaves
    // the dungeons of the window.
    Visit(KnownMap::CastleYard, CP_CASTLE_ENTER(), CP_Dungeon_Out());
}

TEST_F(WaysInTest, ARaidThatIsntWonTakesNoEntry) {
    // The number is asked anew at each call, so it is the server's count at that moment and not
    // one remembered from before.
    const auto entriesLeft = [&] {
        player.Send(CP_BOSS_RAID_INFO());
        return int{player.Await<SP_BOSS_RAID_INFO>()->i32RemainEnterCount};
    };
    constexpr int EachDay = 3;
    // The count is read before each visit: 3, then in and out without a win, then 3 again. Had the
    // first visit cost an entry, the second round would read 2.
    for (int visits = 0; visits < 2; visits++) {
        EXPECT_EQ(entriesLeft(), EachDay);
        Visit(MapOfFirstRaid, FirstRaid(), CP_EXIT_BOSS_RAID());
    }
    // He now starts from the yard, yet Visit still expects the home noted in SetUp. So the way out
    // of the raid leads there and not back to the yard.
    player.Send(CP_CASTLE_ENTER());
    ASSERT_TRUE(player.EnterMap());
    Visit(MapOfFirstRaid, FirstRaid(), CP_EXIT_BOSS_RAID()); // a raid can also be entered from the yard of a castle
}

TEST_F(WaysInTest, OnlyMembersOfClansGetIntoTheContest) {
    constexpr int Contest = 431; // the map of the contest
    // Without a clan the request is answered with an error and no change of map. The same request
    // leads him in below, once he has founded one.
    player.Send(CP_WORLDBANGPA_ENTER());
    EXPECT_EQ(int{player.Await<SP_ERROR_MSG>()->_i32ErrorNum}, ENUM_ALL_ERROR_MUNPA_ERROR_FREE);
    ASSERT_NE(player.FoundClan(), 0u);
    Visit(Contest, CP_WORLDBANGPA_ENTER(), CP_WORLDBANGPA_OUT());
}

TEST_F(WaysInTest, ATicketToTheBossesIsOfNoUseInADungeon) {
    constexpr int ForBeginners = 7, FirstArea = 1;
    // No answer is awaited here, because it differs: news of the boss area for the purchase, an
    // error inside the dungeon, and a new map at the end.
    const auto ask = [&](enum_BossAreaType what) {
        CP_BossArea request;
        request._i32Type = ToInt(what);
        request._i32Data = FirstArea;
        player.Send(request);
    };
    ask(enum_BossAreaType::Buy_Ticket_Request);
    ASSERT_EQ(uint32_t{player.Await<SP_BossArea>()->_i32Data1}, 1u);
    ASSERT_TRUE(player.EnterDungeon(ForBeginners));
    ask(enum_BossAreaType::EnterRequest);
    EXPECT_EQ(int{player.Await<SP_ERROR_MSG>()->_i32ErrorNum}, ENUM_ALL_ERROR_DUNGEON_ERROR_TRYING);
    ASSERT_TRUE(player.LeaveDungeon());
    // No second ticket is bought in between, so this entry also shows that the refusal in the
    // dungeon didn't use up the first one.
    ask(enum_BossAreaType::EnterRequest);
    EXPECT_TRUE(player.EnterMap());
}

TEST_F(WaysInTest, TheYardOfACastleIsLeftOverItsBridgeToo) {
    player.Send(CP_CASTLE_ENTER());
    ASSERT_TRUE(player.EnterMap());
    constexpr int EndOfBridge = 28;
    // He walks one field at a time towards smaller X and keeps his Y. The loop takes its start
    // from where he stands on arrival and also steps on field 28 itself.
    for (int x = player.At.X - 1; x >= EndOfBridge; x--) ASSERT_EQ(player.StepTo({x, player.At.Y}), SUCCESS) << x;
    // No request is sent for this change of map; the last step on the bridge brings it about.
    ASSERT_TRUE(player.EnterMap());
    EXPECT_EQ(std::pair(player.Map, player.At), home);
}

TEST_F(WaysInTest, WhoSignsOutInADungeonComesBackAtHome) {
    constexpr int ForBeginners = 7;
    ASSERT_TRUE(player.EnterDungeon(ForBeginners));
    // The order matters: he enters again only if signing out worked, and the place compared below
    // is the one he gets on his return.
    ASSERT_TRUE(player.SignOut() && player.EnterAgain());
    EXPECT_EQ(std::pair(player.Map, player.At), home);
}

TEST(GameServer, ABossThatIsSwitchedOffTakesNoTurn) {
    constexpr int Used = 1, Area = 1;
    // The changed table is declared before the server that reads from its path, so it is also
    // destroyed after it.
    const OtherTable content("BossContents_Info", [](List<std::string>& cells) {
        if (cells[0] == "12") cells[Used] = "0"; // the second of two at the first lair
    });
    Server::StandIn server(Server::Options{.Content = content.Path()});
    Wanderer player(server);
    ASSERT_TRUE(player.Play("홍길동"));
    CP_BossArea request;
    request._i32Type = ToInt(enum_BossAreaType::AreaGroupDataRequest);
    request._i32Data = Area;
    player.Send(request);
    const auto lair = player.Await<SP_BOSSAREA_BOSSDATA>();
    ASSERT_TRUE(lair);
    // Counted from 0, the two bosses of this lair are 0 and 1. With 1 switched off, the turn after
    // 0 falls to 0 again.
    EXPECT_EQ(int{lair->bossAreaInfo.i32Next_ArrayNum}, 0) << "the same boss comes again";
}
