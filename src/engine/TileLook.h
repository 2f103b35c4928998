// How a kind of tile looks, and the thing that stands on it. The field and the maps draw their tiles with it. The game
// has one object of it for each kind of tile, which Art::Look returns.
#pragma once

#include "engine/Math.h"

class Painter;

// The eight tiles around a tile, as steps in x and y.
constexpr int TilesAround[8][2] = {{1, 0}, {1, 1}, {0, 1}, {-1, 1}, {-1, 0}, {-1, -1}, {0, -1}, {1, -1}};

// A way from one tile to another, in tiles along x and y.
struct TileStep {
    int X = 0, Y = 0;
    bool operator==(const TileStep&) const = default;
};

// What a thing on a tile must know about the tiles around it to be drawn. Steps are those in the picture.
struct TileNeighbours {
    // --- For a wall, which continues on the next tile in one direction
    Vector2 AlongWall = {}; // step to that tile
    uint8_t FreeEnds = 0;   // its unconnected ends, as bits of FreeEnd
    // --- For a block, which fills its tile and is drawn as one piece with the blocks beside it
    Vector2 ToRight = {}, ToLeft = {}; // steps to the tiles at the lower right and the lower left
    uint8_t OpenSides = 0;             // a bit for each of TilesAround that has no block
};
// The ends of a wall that touch nothing: the one in the direction of TileLook::Way, and the opposite one.
enum FreeEnd : uint8_t { FreeAhead = 1, FreeBehind = 2 };

// Where and how the thing on a tile is drawn.
struct ThingOnTile {
    int Variant;  // makes the details differ between tiles
    Vector2 Foot; // in the picture
    float Scale;
    float Opacity = 1;
    uint8_t Movement = 0; // comes from TileLook::MovementAt; only the look itself knows what its numbers mean
    TileNeighbours Beside = {};
};
// The area in which a thing hides others, in pixels at a scale of 1. Empty for low and open things.
struct CoveredArea {
    float HalfWidth = 0, Height = 0;
    bool HasRoof = false; // then it is lower towards both sides
};

class TileLook {
public:
    virtual ~TileLook() = default;

    // --- The ground, a diamond of the given size around its centre
    // `variant` makes the details differ between tiles, such as blades of grass and pebbles.
    virtual void DrawGround(Painter& /*painter*/, int /*variant*/, Vector2 /*center*/, Vector2 /*size*/,
                            bool /*hasDetails*/) const {}
    // Draws the edges where the ground of the tiles around reaches into this one. `around` has the order of
    // TilesAround. Called when the ground of all tiles is drawn.
    virtual void DrawEdges(Painter& /*painter*/, const std::array<const TileLook*, 8>& /*around*/, int /*variant*/,
                           Vector2 /*center*/, Vector2 /*size*/) const {}

    // --- The thing that stands on the tile. Without one, DrawThing must not be called.
    virtual bool HasThing() const { return false; }
    virtual void DrawThing(Painter& /*painter*/, const ThingOnTile& /*thing*/) const {}
    // The step to the tile on which the thing continues, as walls do. 0, 0 for a thing that stands alone.
    virtual TileStep Way() const { return {}; }
    // Whether it fills its tile and is drawn as one piece with the blocks beside it.
    virtual bool IsBlock() const { return false; }
    virtual bool IsJoint() const { return false; } // whether walls can end at it, as they do at a tower
    // How many tiles in front of its middle the thing begins. So a wide building hides the walls that lead to it.
    virtual float Forward() const { return 0; }
    virtual CoveredArea Cover() const { return {}; }

    // --- Wind, waves and light
    // Which of its few pictures a tile shows at that time, if something moves it, such as wind or waves; 0 at rest.
    // Only few of the visible tiles should change at the same moment.
    virtual uint8_t MovementAt(int /*x*/, int /*y*/, float /*time*/) const { return 0; }
    // Draws that movement on ground without a thing.
    virtual void DrawStir(Painter& /*painter*/, int /*variant*/, uint8_t /*movement*/, Vector2 /*center*/,
                          float /*scale*/) const {}
    // The colour of its light, if it gives off light.
    virtual std::optional<Color> Shine(int /*variant*/) const { return std::nullopt; }
};

// Finds the unconnected ends of a wall in that direction. An end is connected if the next tile is a joint, or the tile
// after that, since a gate stands in the middle of three tiles.
template <typename LookAt>
uint8_t FreeEnds(TileStep way, LookAt lookAt) {
    const auto isFree = [&](int side) {
        return !lookAt(side * way.X, side * way.Y).IsJoint() && !lookAt(2 * side * way.X, 2 * side * way.Y).IsJoint();
    };
    return static_cast<uint8_t>((isFree(1) ? FreeAhead : 0) | (isFree(-1) ? FreeBehind : 0));
}
