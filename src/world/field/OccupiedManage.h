// The tiles that characters stand on. A tile counts once, even if two stand there, and its owner isn't kept: `unique`
// is only for the log.
#pragma once

#include "engine/Math.h"

#include <unordered_set>

class OccupiedManage {
public:
    // Calls `act` with each tile that an object takes which stands on `tile` and reaches `size` tiles to each side.
    template <typename Act>
    static void EachTaken(const Int3& tile, int size, Act act) {
        const int reach = std::max(size, 0);
        for (int x = tile.X - reach; x <= tile.X + reach; ++x)
            for (int y = tile.Y - reach; y <= tile.Y + reach; ++y) act(Int3(x, y));
    }
    // appeartype: an Arrival.
    void AddOccupiedBlocks(uint32_t unique, const Int3& tile, int appeartype, int size);
    void RemoveOccupiedBlocks(uint32_t unique, const Int3& tile, int size);

    std::unordered_set<Int3> _OccupiedTile;
};
