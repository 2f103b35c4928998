// The edge of the land on a map's picture: land goes on a little beyond its last tiles, up to a line that runs smoothly
// past their steps.
#pragma once

#include "engine/Math.h"
#include "engine/world/Tilemap.h"

struct GroundLook;
class Painter;

struct CoastPiece {
    // All of them, one for each tile of sea that has some land. Places are parts of the picture's size.
    static std::vector<CoastPiece> Of(const Tilemap::Bounds& bounds, const std::function<bool(int x, int y)>& isLand,
                                      const std::function<const GroundLook*(int x, int y)>& lookAt,
                                      const std::function<Vector2(int x, int y)>& placeOf);
    // On a picture of that size: the ground, and above it the tops of the rocks.
    static void DrawGround(Painter& painter, const std::vector<CoastPiece>& coast, Vector2 size);
    static void DrawRocks(Painter& painter, const std::vector<CoastPiece>& coast, Vector2 size, float height);

    std::vector<Vector2> Corners;
    std::vector<Vector2> Line; // pairs of ends
    const GroundLook* Look;    // of the land that it belongs to
};
