// Dungeons of the day, with a chest and a way out.
#include "PlayerTest.h"

// Sends a very strong player into dungeons of the day and checks their chest, their end and their
// count of entries. Enters asks for a dungeon and a floor and then follows the player to the new
// map, so a test can look around and walk as soon as it returns true. What happens there is read
// from the server's messages, and the tests let time pass where the server has to notice
// something.
class DailyDungeonTest : public PlayerTest {
protected:
    void SetUp() override {
        player.Order(Wanderer::Level, 100); // so strong that the animals there do him no harm
        player.Order(Wanderer::Money, 1000);
    }
    bool Enters(int dungeon, int floor) {
        CP_DAILY_DUNGEON_START daily;
        daily.i32DailyDungeonIndex = dungeon;
        daily.i32DailyDungeonFloor = floor;
        player.Send(daily);
        return player.EnterMap();
    }
};

TEST_F(DailyDungeonTest, EachVisitEmptiesTheChestOnce) {
    constexpr int Valley = 51, ItsMap = 402;
    constexpr int Chest = 3060, Opened = 3061, Bundle = 2051; // the chest, the same when it is open, and what is in it
    constexpr Spot InSightOfIt{82, 46};
    ASSERT_TRUE(player.GoTo(ItsMap, InSightOfIt));
    EXPECT_EQ(player.Nearest(Chest), 0u) << "others come there, too";
    ASSERT_TRUE(Enters(Valley, 1));
    const uint32_t chest = player.Nearest(Chest);
    ASSERT_NE(chest, 0u);
    // The same request is sent each time, so the answers differ only by where he stands and by
    // what he has done before: too far away, opened, already empty.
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
    // An open chest is the same figure with another index, 3061 instead of 3060.
    EXPECT_EQ(player.All<SP_NPC_CHANGE>().Last()._NpcIndex, Opened);
    EXPECT_EQ(open(), ENUM_ALL_ERROR_DAILY_NPC_ERROR);
}

TEST_F(DailyDungeonTest, EndsAtItsWayOut) {
    constexpr int Ravine = 52, Floor = 2;
    constexpr Spot WayOut{23, 14}; // at the lower end of the valley
    ASSERT_TRUE(Enters(Ravine, Floor));
    // Walks step by step until no steps are left. A step that fails ends the test at once, so a
    // blocked way can't keep the loop running, and the message tells where he stood.
    while (player.At.StepsTo(WayOut) != 0)
        ASSERT_TRUE(player.StepTowards(WayOut)) << player.At.X << ", " << player.At.Y;
    server.Pass(SecondMs);
    EXPECT_TRUE(player.Await<SP_DAILY_CLEAR>());
}

TEST_F(DailyDungeonTest, EachHasEntriesOfItsOwn) {
    constexpr int Valley = 51, Ravine = 52;
    ASSERT_TRUE(Enters(Valley, 1));
    player.Send(CP_DAILY_DUNGEON_OUT());
    ASSERT_TRUE(player.EnterMap());
    // Asked before the second try, so the counts show what the one visit has cost.
    player.Send(CP_DAILY_DUNGEON_INFO());
    CP_DAILY_DUNGEON_START again;
    again.i32DailyDungeonIndex = Valley;
    // Another floor of the same dungeon is refused as well: the floors share their entries.
    again.i32DailyDungeonFloor = 2;
    player.Send(again);
    player.Settle();
    EXPECT_EQ(int{player.All<SP_DAILY_DUNGEON_START>().Last().Result}, ENUM_ALL_ERROR_DUNGEON_ERROR_COUNT);
    const SP_DAILY_DUNGEON_INFO told = player.All<SP_DAILY_DUNGEON_INFO>().Last();
    // Places with index 0 are empty and are skipped. The visited valley has 0 entries left and
    // each other dungeon still has its 1.
    for (int i = 0; i < told.i32Index.Count(); i++)
        if (told.i32Index[i] != 0) {
            EXPECT_EQ(int{told.i32Count[i]}, told.i32Index[i] == Valley ? 0 : 1);
        }
    EXPECT_TRUE(Enters(Ravine, 1));
}
