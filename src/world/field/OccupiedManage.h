// The tiles that characters stand on. It doesn't know who stands there, and a tile counts once: `unique` is only for
// the log.
#pragma once

#include "engine/Math.h"

#include <unordered_set>

class OccupiedManage {
public:
    // --- The square of an object: with a size of 1 or more, so many tiles to each side. (OccupiedManage.cpp)
    void AddOccupiedBlocks(uint32_t unique, const Int3& tile, int appeartype, int size);
    void RemoveOccupiedBlocks(uint32_t unique, const Int3& tile, int size);

    std::unordered_set<Int3> _OccupiedTile;
};
