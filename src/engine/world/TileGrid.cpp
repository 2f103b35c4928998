/*
 * Converts between cells and places through the transform of the grid's object, with a cell's y
 * laid along the local z.
 */
#include "engine/world/TileGrid.h"

#include "engine/ClassInfo.h"
#include "engine/Numbers.h"
#include "engine/SceneObject.h"

COMPONENT(TileGrid, Component, FIELDS(CellSize), ACTIONS())

Vector3 TileGrid::CellCorner(const Int3& cell) const {
    return Object().ToWorld({cell.X * CellSize.X, 0, cell.Y * CellSize.Y});
}
Vector3 TileGrid::CellCenter(const Int3& cell) const {
    return Object().ToWorld({(cell.X + 0.5f) * CellSize.X, 0, (cell.Y + 0.5f) * CellSize.Y});
}
Int3 TileGrid::WorldToCell(const Vector3& point) const {
    Vector3 local = Object().ToLocal(point);
    // Rounding down matters left of the origin: with a width of 1.5, a local x of -0.3 belongs to
    // cell -1, not 0.
    return {TruncateToInt<int>(std::floor(local.X / CellSize.X)), TruncateToInt<int>(std::floor(local.Z / CellSize.Y))};
}
