// How often the player can still enter a boss raid today, as the server has last sent it.
#pragma once

struct RaidEntries {
    int Left = 0, OfAll = 0; // both 0: not known yet
};
