// What it costs to enter a dungeon, a raid and the like. The client shows it, and the server charges it.
#pragma once

constexpr int EntryPrice(int ofTable) { // ofTable: the price in the table of the place
    return ofTable;
}
