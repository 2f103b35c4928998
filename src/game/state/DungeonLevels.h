// For which level and power the server has made party dungeons and wave dungeons.
#pragma once

#include "engine/Containers.h"
#include "protocol/enums/Dungeons.h"

struct DungeonLevels {
    std::map<std::tuple<Enum_DungeonType, int, int>, int> Levels; // the level of the monsters, by dungeon and floor

    int PowerFor(Enum_DungeonType type, int dungeon, int floor) const; // the recommended combat power; 0: none
};
