// What the player has last asked the server to move between his bag and the storage: ids of stacks, and how many of
// each. The answers don't tell what has left the storage.
#pragma once

#include "engine/Containers.h"

struct AskedMoves {
    Dictionary<uint64_t, int> Many; // by CP_STORAGE_TRADE_MANY
    std::pair<uint64_t, int> Alone; // by CP_Storage_Trade
};
