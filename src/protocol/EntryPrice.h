// What it costs to enter a dungeon, a raid and the like. The client shows it, and the server charges it.
#pragma once

// ofTable: the price in the table of the place; isPaid: the player has used some of today's time there, and so has paid
// already.
constexpr int EntryPrice(int ofTable, bool isPaid = false) {
    return isPaid ? 0 : ofTable;
}
