// What the game looks and sounds like where no content pack tells it. The engine asks for it by names whose meaning it
// doesn't know, and the game answers with one object of its own (src/art/). Without a game sprites are grey discs, the
// ground of the field is bare, and nothing is heard.
#pragma once

#include "engine/Math.h"

class Painter;
class Picture;
struct Tile;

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

// How a tile of the field looks, and what stands on it.
class TileLook {
public:
    virtual ~TileLook() = default;

    // A diamond of that size around its centre. `variant` varies the blades and pebbles, which are its details.
    virtual void DrawGround(Painter& /*painter*/, int /*variant*/, Vector2 /*center*/, Vector2 /*size*/,
                            bool /*hasDetails*/) const {}
    // Where the ground around it reaches into it, in the order of TilesAround; drawn after all tiles.
    virtual void DrawEdges(Painter& /*painter*/, const std::array<const TileLook*, 8>& /*around*/, int /*variant*/,
                           Vector2 /*center*/, Vector2 /*size*/) const {}

    virtual bool HasThing() const { return false; }
    // Which neighbour it runs on to, as walls do, in tiles along x and y; none for what stands alone.
    virtual Vector2 Way() const { return {}; }
    virtual bool IsBlock() const { return false; } // fills its tile, and blocks beside it are of one piece with it
    virtual bool IsJoint() const { return false; } // what runs on may end at it, as a wall does at a tower
    // How many tiles nearer than its middle it begins: a wide building hides the walls that lead to it.
    virtual float Forward() const { return 0; }
    virtual void DrawThing(Painter& /*painter*/, int /*variant*/, Vector2 /*foot*/, float /*scale*/, float /*opacity*/,
                           const TileNeighbours& /*beside*/) const {}
    // What wind and waves do to it at that time, of a few steps; 0 at rest. Few tiles in sight should change at once.
    virtual uint8_t SwayAt(int /*x*/, int /*y*/, float /*time*/) const { return 0; }
    // What is seen of that on ground without a thing.
    virtual void DrawStir(Painter& /*painter*/, int /*variant*/, uint8_t /*sway*/, Vector2 /*center*/,
                          float /*scale*/) const {}
    // Half the width and the height of what hides others; none for low and open things.
    virtual Vector2 Cover() const { return {}; }
    // The light of what shines by itself.
    virtual std::optional<Color> Shine(int /*variant*/) const { return std::nullopt; }
};
constexpr int TilesAround[8][2] = {{1, 0}, {1, 1}, {0, 1}, {-1, 1}, {-1, 0}, {-1, -1}, {0, -1}, {1, -1}};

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

class Art {
public:
    static const Art& Used();

    virtual ~Art() = default;
    // Always the same for the same name, as with sounds.
    virtual std::shared_ptr<const Picture> Sprite(std::string_view name) const;
    // The colour in which a text of that colour is drawn.
    virtual Color Ink(const Color& wanted) const { return wanted; }
    virtual float SoundLength(std::string_view /*name*/) const { return 0; }  // seconds
    virtual std::string Sound(std::string_view /*name*/) const { return {}; } // as a WAV file; takes a while
    virtual const TileLook& Look(const Tile* tile) const;                     // it stays; none is a tile without a name

protected:
    static void Use(const Art& art); // from now on, and for good
};
