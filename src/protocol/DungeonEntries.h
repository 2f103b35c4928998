// How often a day somebody can enter a dungeon, a raid or the tower. The server holds players to it, and all windows of
// the client name it.
#pragma once

// ofTable: what the place has by itself. What changes the entries into all of them belongs here.
constexpr int EntriesToday(int ofTable) {
    return ofTable;
}
