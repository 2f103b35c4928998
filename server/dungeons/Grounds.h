// The hunting grounds of the dungeon window, of which each ten levels have one.
#pragma once

#include "protocol/HuntingGrounds.h"
#include "server/Table.h"
#include "server/World.h"

namespace Server {

// The name of the one for players of this level; empty when there is none.
inline std::string GroundName(const World& world, int level) {
    const Table::Row* row = world.ClientTable("SpecialDungeonInfo")
                                .Find({{"type", 0}, {"tab", 0}, {"floor", 1}, {"level", GroundForLevel(level)}});
    return row ? row->Text("name") : "";
}

} // namespace Server
