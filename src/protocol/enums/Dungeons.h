// Enumerations of dungeons. If several classes have an enumeration of the same name, it begins with the name of its
// class.
#pragma once

#include <cstdint>

// The kinds of dungeons: SP_Dungeon_Proc. Infinity is the tower, Cooper the dungeon of all players together,
// Lawnessless the lawless zone, DPS the damage contest, Ranking the waves.
enum class Enum_DungeonType : int32_t {
    Dungeon = 0,
    Daily = 1,
    Party = 2,
    Infinity = 3,
    Cooper = 4,
    Lawnessless = 5,
    MunpaRaid = 6,
    Event = 7,
    BossRaid = 8,
    DPS = 9,
    Ranking = 10,
    MunpaDungeon = 11,
    Castle = 12,
    WorldHunting = 13,
    IntegrationWorldHunting = 14,
    ForsakenLandDungeon = 16
};

// The dungeons of the window UICon_Dungeon, as its tables number them.
enum class DungeonUITab : int32_t {
    Special = 0,
    Boss = 1,
    Field = 2,
    Training = 3,
    Cooperate = 4,
    Lawnessless = 5,
    BossRaid = 6,
    Event = 7,
    DPS = 9,
    Wave = 10,
    Castle = 11,
    WorldCastle = 12,
    WorldHunt = 13,
    MunpaRaid = 14, // in the table, a hunting ground of all servers
    TransformSujib = 15,
    ForsakenLand = 16,
    Daily = 101, // these two have tables of their own
    Party = 102
};

// What the player has to do in the daily dungeon.
enum class DailyDungeon_Type : int32_t { Find_Target = 0, Escape = 1, Target_Kill = 2, All_Kill = 3 };

// The tabs of the window of dungeons, UICon_Dungeon.
enum class enum_DungeonMainTab : int32_t {
    Special = 0,
    Boss = 1,
    MartialArts = 2,
    Munpa = 3,
    WorldHunt = 4,
    BossRaid = 5,
    Training = 6
};

// What CP_BossArea asks for: which bosses are there, the way in or out, whether the player has a ticket, or a ticket.
enum class enum_BossAreaType : int32_t {
    AreaGroupDataRequest = 0,
    EnterRequest = 1,
    OutRequest = 2,
    UserState_Request = 3,
    Buy_Ticket_Request = 4
};
