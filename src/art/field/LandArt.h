// The land as the slanted camera sees it: the ground, what stands on it, such as trees and buildings, and what lies
// there.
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
    Wall, // as Fence it runs from the upper left to the lower right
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
    Roof, // of a pavilion with posts on four tiles, by the nearest of them
    Palisade,
    PalisadeAcross,
    Boat,
    Banner,
    CloudBank,
    DeadTree,
    GateAcross,
    Masonry, // fill their tiles, as Cliff does
    Bank
};
// Where kinds meet, the later one lies over the earlier one.
enum class GroundKind { Cloud, Water, Paddy, Cave, Earth, Sand, Stone, Wood, Soil, Waste, Grass, Snow };
// Where the ground is snow, there is some on everything that faces up. What runs on from tile to tile meets the next
// piece. The shadow of what stands on a block stays on it, as the next block is drawn over it.
void DrawProp(Painter& painter, PropKind kind, int variant, Vector2 foot, float scale = 1, const Color& tint = {},
              GroundKind ground = GroundKind::Grass, const TileNeighbours& beside = {}, bool isOnBlock = false);
// Blades of grass that a gust bends, or a glint on water, in the steps of GroundLook::SwayAt.
void DrawStir(Painter& painter, GroundKind ground, int variant, uint8_t sway, Vector2 center, float scale);
bool FillsTile(PropKind kind); // a block, whose neighbours go on with it
Color GroundColor(GroundKind kind);
Color BlockTopColor(GroundKind ground);
constexpr float BlockHeight = 60; // at a scale of 1
// To which neighbour it runs on, in tiles along x and y; none for what stands alone.
Vector2 WayOf(PropKind kind);
// Half the width and the height of what hides others; none for low and open things.
Vector2 CoverOf(PropKind kind);
// The light of what shines by itself.
std::optional<Color> ShineOf(PropKind kind, int variant);

// An item lying on the ground, under the sprite of its icon, with a glow in the colour of its grade.
void DrawGroundItem(Painter& painter, std::string_view sprite, const Color& grade, Vector2 place, float phase,
                    float scale = 1);

// One tile as a diamond of that size around its centre. `variant` varies the blades and pebbles, which are its details.
void DrawGround(Painter& painter, GroundKind kind, int variant, Vector2 center, float width, float height,
                bool hasDetails = true);
// Where the ground around a tile reaches into it, in the order of TilesAround; to be drawn after all tiles.
void DrawGroundEdges(Painter& painter, GroundKind kind, const std::array<GroundKind, 8>& neighbours, int variant,
                     Vector2 center, float width, float height);
// A ring under the feet of a chosen figure.
void DrawMark(Painter& painter, Vector2 feet, const Color& color, float radius, float phase = 0);
