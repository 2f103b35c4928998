// Where a tile of the map lies in the world, for marks that are drawn on the ground.
#pragma once

#include "game/GameMain.h"

struct TileOnGround {
    explicit TileOnGround(const Int3& tile)
        : Middle(MiddleOf(tile)), Across(MiddleOf({tile.X + 1, tile.Y}) - Middle),
          Along(MiddleOf({tile.X, tile.Y + 1}) - Middle) {}
    static Vector3 MiddleOf(const Int3& tile) { return Game().ComputePosition(Game().CelltoWorld(tile)); }

    Vector3 Middle, Across, Along; // Across, Along: the ways from its middle to those of its neighbours
};
