// The tiles that characters stand on. A tile counts once, even if two stand there, and its owner isn't kept: `unique`
// is only for the log.
#pragma once

#include "map/SquareOfTiles.h"

#include <unordered_set>

class OccupiedManage {
public:
    // What an object takes that stands on `tile` and reaches `size` tiles to each side.
    static SquareOfTiles GroundOf(const Int3& tile, int size) { return {tile, std::max(size, 0)}; }
    // appeartype: an Arrival.
    void AddOccupiedBlocks(uint32_t unique, const Int3& tile, int appeartype, int size);
    void RemoveOccupiedBlocks(uint32_t unique, const Int3& tile, int size);

    std::unordered_set<Int3> _OccupiedTile;
};
