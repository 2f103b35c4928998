// The places that are entered for a while (read in World_Dungeons.cpp).
#pragma once

#include "engine/Containers.h"
#include "server/dungeons/PlaceKey.h"
#include "server/field/NpcKind.h"
#include "server/items/ItemKind.h"

enum class Enum_DungeonType : int32_t;

namespace Server {

// A place that is entered for a while: a floor of a dungeon, a raid, a castle's yard.
struct DungeonKind {
    Enum_DungeonType Type{};
    int Map = 0, Level = 0, Price = 0; // Level: the lowest that may enter; Price: in coins
    int Seconds = 0;                   // how long a visit lasts by its table, see SecondsOfVisit in Places.cpp
    List<ItemCount> Rewards;           // for who wins
    List<int> DropLists;               // numbers of the client's table: what monsters there leave on top of the usual
    int Kills = 0;                     // how many kills win the visit; 0: kills can't win it
    int ExitSeconds = 0;               // how long players can stay after its end
    int Entries = 0;                   // how often a day somebody can enter; 0: as often as he likes
    bool HasOwnEntries = false;        // false: all dungeons of its type share them
    int Minutes = 0;                   // a victory also pays as much as so many minutes of hunting
    int BossLife = 0;                  // percent of the usual life of its boss; 0: as usual
    // by the usual monster, the one that is met in its place; such a floor has its own copy of the map
    std::map<int, NpcKind> Harder;
    PlaceKey Key;
    int WayIn() const { return Key.WayIn; }
    int Number() const { return Key.Number; }
    int Floor() const { return Key.Floor; }
    const NpcKind& Met(const NpcKind& usual) const {
        const auto found = Harder.find(usual.Index);
        return found == Harder.end() ? usual : found->second;
    }

    enum Way { // as numbered in world/dungeons.txt; only ToBosses comes from the client's table of bosses
        Window = 0,
        Daily = 1,
        Party = 2,
        Tower = 3,
        ClanRaid = 6,
        BossRaid = 8,
        ClanDungeon = 11,
        Yard = 12,
        Battle = 13,
        ClanContest = 14,
        ToBosses = 15
    };
};

} // namespace Server
