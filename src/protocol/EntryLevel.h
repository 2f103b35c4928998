// From which level players may enter a dungeon, a raid and the like. The client shows it, and the server holds them to
// it.
#pragma once

// ofTable: the level that the table of the place names
constexpr bool IsGrownForPlace(int ofTable, int level) {
    return level >= ofTable;
}
