// Draws the land as the slanted camera sees it: the ground, things such as trees and buildings, and items on the
// ground.
//
// Each kind of thing is drawn by one function. The row below it, at the end of the same file, has its name and all of
// its measures. If it gives off light, LightOf in LandArt_Things.cpp tells which.
//
//   trees       LandArt_Trees.cpp
//   buildings   LandArt_Buildings.cpp
//   walls       LandArt_Walls.cpp, also fences and palisades
//   rocks       LandArt_Blocks.cpp, for what fills whole tiles
//   the rest    LandArt_Things.cpp: lanterns, flowers, tents …
//   the ground  LandArt_Ground.cpp
//
// A new one needs an entry at the end of PropKind, too; the numbers of the others choose details of their drawings. To
// see one, give its name to art_sheet, such as "#Pine" (tests/art_sheet/main.cpp).
#pragma once

#include "engine/Art.h"

#include <optional>

class Painter;

enum class PropKind {
    Pine,
    Tree,
    BlossomTree,
    Bamboo,
    Bush,
    Rock,
    House,
    Gate,
    Tower,
    Stall,
    Lantern,
    Well,
    Jar,
    Fence,
    Grave,
    Warp,
    Wall, // like Fence, from the upper left to the lower right; the kinds with "Across" run the other way
    WallAcross,
    FenceAcross,
    Cliff,
    Brazier,
    Crystal,
    Flowers,
    Reeds,
    Totem,
    Pillar,
    Bones,
    Lily,
    Pavilion,
    Pagoda,
    Tent,
    Haystack,
    Scarecrow,
    Signpost,
    Log,
    Cavern,
    Post,
    Roof, // the roof of a pavilion whose four posts are on other tiles; it belongs to the nearest one
    Palisade,
    PalisadeAcross,
    Boat,
    Banner,
    CloudBank,
    DeadTree,
    GateAcross,
    Masonry, // Masonry and Bank are blocks that fill their tiles, like Cliff
    Bank,
    Count
};
std::optional<PropKind> PropNamed(std::string_view name); // such as "Pine"
// Where two kinds of ground meet, the later one in this list covers the edge of the other.
enum class GroundKind { Cloud, Water, Paddy, Cave, Earth, Sand, Stone, Wood, Soil, Waste, Grass, Snow };
// What moves a thing; the column Stirs of its row says it (LandArt_Parts.h).
enum class Stirring : uint8_t {
    Nothing,
    Gusts, // bend a plant
    Breeze // makes cloth wave all the time
};
Stirring StirringOf(PropKind kind);
// How something moves at a moment. Each of these has a picture of its own; GroundLook::MovementAt chooses it.
enum class LandMovement : uint8_t {
    Rests,
    // Plants in a gust, and the grass of the ground
    Leans,
    Bends,
    SwingsBack, // a little too far
    // Light on water
    Glints,
    Shines,
    // The cloth of a banner, which also has the picture at rest: how far a wave has run along it
    WavesQuarter,
    WavesHalf,
    WavesThreeQuarters,
};
// Where a thing stands, as far as that changes its look.
struct PropPlace {
    GroundKind Ground = GroundKind::Grass; // on snowy ground, there is snow on top of the thing as well
    TileNeighbours Beside = {};            // walls, fences and blocks join those on the tiles beside them
    bool IsOnBlock = false;                // its shadow is small, because the next block would cover a larger one
    LandMovement Movement{};
};
void DrawProp(Painter& painter, PropKind kind, int variant, Vector2 foot, float scale = 1, const Color& tint = {},
              const PropPlace& place = {});
// Draws that movement on ground where nothing stands: grass or water.
void DrawStir(Painter& painter, int variant, LandMovement movement, Vector2 center, float scale);
bool FillsTile(PropKind kind); // for blocks, which join their neighbours
Color GroundColor(GroundKind kind);
Color BlockTopColor(GroundKind ground);
constexpr float BlockHeight = 60; // at scale 1
// The direction in which a wall or fence runs, as a step to the next tile; 0, 0 for single things.
TileStep WayOf(PropKind kind);
// Where the thing can hide people behind it.
CoveredArea CoverOf(PropKind kind);
// The light that a thing gives off.
struct PropLight {
    Color Around; // falls on what is near, where it is dark
    // Shines around its flame in the picture of the thing, so far above its foot. A warp has none, since its light lies
    // on it.
    Color Glow = {};
    float Up = 0, Radius = 0;
};
std::optional<PropLight> LightOf(PropKind kind, int variant); // none if it gives off no light

// An item on the ground: the sprite of its icon, with a glow around it.
void DrawGroundItem(Painter& painter, std::string_view sprite, const Color& light, Vector2 place, float phase,
                    float scale = 1);

// Draws a tile as a diamond of that size. `variant` chooses its blades of grass and pebbles, which hasDetails switches
// on.
void DrawGround(Painter& painter, GroundKind kind, int variant, Vector2 center, float width, float height,
                bool hasDetails = true);
// Draws where the ground of the tiles around reaches into this one. The neighbours are in the order of TilesAround.
// Must be called after all tiles are drawn.
void DrawGroundEdges(Painter& painter, GroundKind kind, const std::array<GroundKind, 8>& neighbours, int variant,
                     Vector2 center, float width, float height);
// A ring around the feet of a chosen figure.
void DrawMark(Painter& painter, Vector2 feet, const Color& color, float radius, float phase = 0);
