// The coast on a map's picture. The land goes on a little beyond its last tiles, and ends in a smooth line instead of
// their steps.
#pragma once

#include "engine/Math.h"
#include "engine/world/Tilemap.h"

struct GroundLook;
class Painter;

struct CoastPiece {
    // All pieces of the coast: one for each tile of sea that has some land in it. placeOf gives places as parts of the
    // picture's size.
    static std::vector<CoastPiece> Of(const Tilemap::Bounds& bounds, const std::function<bool(int x, int y)>& isLand,
                                      const std::function<const GroundLook*(int x, int y)>& lookAt,
                                      const std::function<Vector2(int x, int y)>& placeOf);
    // `size` is the picture's size. DrawGround draws the ground, DrawRocks the tops of the rocks, which are `height`
    // above it.
    static void DrawGround(Painter& painter, const std::vector<CoastPiece>& coast, Vector2 size);
    static void DrawRocks(Painter& painter, const std::vector<CoastPiece>& coast, Vector2 size, float height);

    std::vector<Vector2> Corners;
    std::vector<Vector2> Line; // the ends of the line's sections, two for each
    const GroundLook* Look;    // the look of the land that the piece belongs to
};
