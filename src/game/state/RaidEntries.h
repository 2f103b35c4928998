// How often the player can still enter a boss raid today, as the server has last sent it. EntriesInto tells it for all
// kinds of places (game/rules/PlaceEntry.h).
#pragma once

struct RaidEntries {
    int Left = 0, OfAll = 0; // both 0: not known yet
};
