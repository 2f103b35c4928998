// How often the player can still go to a raid on a boss today, as the server has told it last.
#pragma once

struct RaidEntries {
    int Left = 0, OfAll = 0; // both 0: not told yet
};
