// For whom party dungeons and waves are made at the moment, as the server has told it last.
#pragma once

#include "engine/Containers.h"
#include "protocol/enums/Dungeons.h"

struct DungeonLevels {
    std::map<std::tuple<Enum_DungeonType, int, int>, int> Levels; // of their monsters, by dungeon and floor

    int PowerFor(Enum_DungeonType type, int dungeon, int floor) const; // that is recommended; 0 none
};
