// The grid of a map, which converts between tiles and places in the world. A tile's x is along the world's x, and its y
// along the world's z. The height is always that of the grid.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class TileGrid : public Component {
public:
    // Width and depth of a cell. Y is along the world's z.
    Vector3 CellSize{1.5f, 1.5f, 0};

    Vector3 CellCenter(const Int3& cell) const;
    Vector3 CellCorner(const Int3& cell) const;   // the corner with the smallest x and z
    Int3 WorldToCell(const Vector3& point) const; // the cell that contains a point; its Z is 0

    TileGrid() : Component(Steps::None) {}
};
