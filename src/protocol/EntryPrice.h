// What it costs to enter a dungeon, a raid and the like. The client shows it, and the server charges it.
#pragma once

// What it depends on. CostNow in ui/dungeons/DungeonEntry.cpp fills it in for the client, PriceNow in
// server/dungeons/DungeonTimes.cpp for the server.
struct DungeonEntry {
    int OfTable = 0;     // the price in the table of the place
    bool IsPaid = false; // the player has used some of today's time there, and so has paid already
};

constexpr int EntryPrice(const DungeonEntry& entry) {
    return entry.IsPaid ? 0 : entry.OfTable;
}
