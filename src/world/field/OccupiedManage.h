// The tiles that characters stand on. A tile counts once, even if two stand there, and its owner isn't kept: `unique`
// is only for the log.
#pragma once

#include "engine/Math.h"

#include <unordered_set>

class OccupiedManage {
public:
    // --- The square of an object. size: how many tiles it reaches to each side; appeartype: an Arrival.
    void AddOccupiedBlocks(uint32_t unique, const Int3& tile, int appeartype, int size);
    void RemoveOccupiedBlocks(uint32_t unique, const Int3& tile, int size);

    std::unordered_set<Int3> _OccupiedTile;
};
