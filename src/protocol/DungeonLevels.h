// The levels of the monsters in party dungeons and waves. They grow with the level of the player, or of his party's
// leader.
#pragma once

#include "protocol/PacketRecord.h"

namespace PROTOCOL {
constexpr uint16_t SM_DUNGEON_LEVELS = 1334;
} // namespace PROTOCOL

struct stDungeonLevel {
    int i32Type = 0; // an Enum_DungeonType
    int i32Dungeon = 0, i32Floor = 0;
    int i32Level = 0; // 0 marks the end of the list
};

struct SP_DUNGEON_LEVELS : PacketRecord<PROTOCOL::SM_DUNGEON_LEVELS> {
    WireArray<stDungeonLevel, 20> stLevels;
};
