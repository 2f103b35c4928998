// The grid of a map: tiles have whole-numbered places, tile x along world x and tile y along world z. World y is the
// height, which the grid leaves at its own.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class TileGrid : public Component {
public:
    // Width and depth of a cell; a grid's second axis lies along world z.
    Vector3 CellSize{1.5f, 1.5f, 0};

    Vector3 CellCenter(const Int3& cell) const;
    Vector3 CellCorner(const Int3& cell) const;   // the one with the smallest x and z
    Int3 WorldToCell(const Vector3& point) const; // of any point on the cell; z is 0

    TileGrid() : Component(Steps::None) {}
};
