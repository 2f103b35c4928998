// How a tile of the field looks, and what stands on it. The field and the maps draw their tiles by it; the game has one
// for each kind of tile, and gives it out by Art::Look.
#pragma once

#include "engine/Math.h"

class Painter;

// The tiles around one, in x and y from it.
constexpr int TilesAround[8][2] = {{1, 0}, {1, 1}, {0, 1}, {-1, 1}, {-1, 0}, {-1, -1}, {0, -1}, {1, -1}};

// What a thing on a tile has to know of what is around it. A block fills its tile and is of one piece with those beside
// it; others run on in one direction at the most, as walls do.
struct TileNeighbours {
    Vector2 Next = {};     // the way in the picture to the tile that it runs on to; of a block to the lower right one
    Vector2 Aside = {};    // of a block: to the lower left one
    uint8_t OpenSides = 0; // of a block: a bit for each of TilesAround without one
    uint8_t FreeEnds = 0;  // of what runs on: bits of FreeEnd
    uint8_t Sway = 0;      // see TileLook::SwayAt
};
// Where what runs on simply ends, in the direction that it runs in or on the other side.
enum FreeEnd : uint8_t { FreeAhead = 1, FreeBehind = 2 };

class TileLook {
public:
    virtual ~TileLook() = default;

    // --- The ground: a diamond of that size around its centre
    // `variant` varies the blades and pebbles, which are its details.
    virtual void DrawGround(Painter& /*painter*/, int /*variant*/, Vector2 /*center*/, Vector2 /*size*/,
                            bool /*hasDetails*/) const {}
    // Where the ground around it reaches into it, in the order of TilesAround; drawn after all tiles.
    virtual void DrawEdges(Painter& /*painter*/, const std::array<const TileLook*, 8>& /*around*/, int /*variant*/,
                           Vector2 /*center*/, Vector2 /*size*/) const {}

    // --- The thing that stands on it, if any
    virtual bool HasThing() const { return false; }
    virtual void DrawThing(Painter& /*painter*/, int /*variant*/, Vector2 /*foot*/, float /*scale*/, float /*opacity*/,
                           const TileNeighbours& /*beside*/) const {}
    // Which neighbour it runs on to, as walls do, in tiles along x and y; none for what stands alone.
    virtual Vector2 Way() const { return {}; }
    virtual bool IsBlock() const { return false; } // fills its tile, and blocks beside it are of one piece with it
    virtual bool IsJoint() const { return false; } // what runs on may end at it, as a wall does at a tower
    // How many tiles nearer than its middle it begins: a wide building hides the walls that lead to it.
    virtual float Forward() const { return 0; }
    // Half the width and the height of what hides others; none for low and open things.
    virtual Vector2 Cover() const { return {}; }

    // --- Wind, waves and light
    // How far they have moved it at that time, in a few steps; 0 at rest. Few tiles in sight should change at once.
    virtual uint8_t SwayAt(int /*x*/, int /*y*/, float /*time*/) const { return 0; }
    // What is seen of that on ground without a thing.
    virtual void DrawStir(Painter& /*painter*/, int /*variant*/, uint8_t /*sway*/, Vector2 /*center*/,
                          float /*scale*/) const {}
    // The light of what shines by itself.
    virtual std::optional<Color> Shine(int /*variant*/) const { return std::nullopt; }
};

// The free ends of what runs on that way: it may be joined to the next tile, or to a gate, which stands in the middle
// of three.
template <typename LookAt>
uint8_t FreeEnds(Vector2 way, LookAt lookAt) {
    const int right = static_cast<int>(way.X), up = static_cast<int>(way.Y);
    const auto isFree = [&](int side) {
        return !lookAt(side * right, side * up).IsJoint() && !lookAt(2 * side * right, 2 * side * up).IsJoint();
    };
    return static_cast<uint8_t>((isFree(1) ? FreeAhead : 0) | (isFree(-1) ? FreeBehind : 0));
}
