// How often a day somebody can enter a dungeon, a raid or the tower. The server holds players to it, and all windows of
// the client name it.
#pragma once

// If it shall depend on more, such as the day of the week, that becomes a field here. EntriesLeft in
// server/dungeons/Places.cpp fills it in for the server, EntriesLeftText in ui/dungeons/DungeonEntry.cpp for the
// client.
struct DailyEntries {
    int OfTable = 0; // what the place has by itself
};
// What changes the entries into all of them, such as one more at weekends, belongs here.
constexpr int EntriesToday(const DailyEntries& entries) {
    return entries.OfTable;
}
