// What the files that draw trees, houses, walls and similar things have in common. At its end, each of them has a list
// with a row for every kind that it draws.
#pragma once

#include "art/field/LandArt.h"

class ArtPen;
class Lot;

// Which of its forms a thing has.
struct PropForm {
    int Variant;      // from 0 to 7
    Lot& Random;      // always gives the same numbers for the same variant
    uint8_t FreeEnds; // of a wall: those that join nothing, as bits of FreeEnd
    LandMovement Movement;
};

// How large a thing is drawn.
struct PropSize {
    float Enlarged;        // buildings and trees are, so that people fit under doors and branches
    float Aside, Up, Down; // the space that the drawing needs around its foot, before it is enlarged
    Vector2 Shadow = {};   // none for things that cast no shadow
};
constexpr Vector2 LittleShadow{50, 20}, LargeShadow{120, 56};
constexpr float TreeSize = 1.35f, BuildingSize = 1.7f;
constexpr PropSize SmallThing{1, 62, 136, 46, LittleShadow}, WideThing{1, 88, 136, 46, LittleShadow},
    FlatThing{1, 62, 136, 46}, SlimTree{TreeSize, 62, 136, 46, LittleShadow},
    BroadTree{TreeSize, 88, 136, 46, LittleShadow}, Building{BuildingSize, 130, 210, 70, LargeShadow},
    OpenBuilding{BuildingSize, 130, 210, 70};

// The steps to the next tile in the drawings of walls and fences, and in that of a gate.
constexpr float WallSlant = 0.64f;
constexpr Vector2 WallTile{47, 47 * WallSlant}, GateTile{26.8f, 13.4f};

// All that has to be known of a kind of thing.
struct PropLook {
    PropKind Kind;
    std::string_view Name;                           // the word for it in the name of a tile
    void (*Draw)(ArtPen& pen, const PropForm& form); // null for blocks, which DrawBlock draws
    PropSize Size;
    CoveredArea Cover = {};
    TileStep Way = {};       // see WayOf; a thing with WayAcross is drawn as the mirror image of one with WayOfWall
    Vector2 Tile = WallTile; // of a thing with a way: the step to the next tile in its drawing
    bool HasEnds = false;    // it looks different where it joins nothing, see PropForm::FreeEnds
    bool BearsSnow = true;
    Stirring Stirs = Stirring::Nothing; // its drawing looks different with each LandMovement of that kind
};
constexpr TileStep WayOfWall{0, -1}, WayAcross{-1, 0};
constexpr bool Roofed = true; // for Cover; walls can end at what has a roof
extern const std::vector<PropLook> treeLooks, buildingLooks, wallLooks, thingLooks, blockLooks;

// A bit for each of the eight tiles around a tile, in the order of TilesAround. The names say where they are on the
// screen:
//                Back
//      BackLeft   /\   BackRight
//          Left  <  >  Right
//     FrontLeft   \/   FrontRight
//                Front
enum Beside : uint8_t {
    BackRight = 1,
    Back = 2,
    BackLeft = 4,
    Left = 8,
    FrontLeft = 16,
    Front = 32,
    FrontRight = 64,
    Right = 128
};
// The sides of a tile, counterclockwise as it is seen.
struct TileSide {
    Vector2 Out;               // the direction out of the tile, as in TilesAround
    Beside Tile, BeyondCorner; // the tiles beyond this side, and beyond the corner between it and the next one
    bool IsBehind() const { return Tile == BackRight || Tile == BackLeft; }
};
constexpr TileSide tileSides[]{
    {{1, 0}, BackRight, Back}, {{0, 1}, BackLeft, Left}, {{-1, 0}, FrontLeft, Front}, {{0, -1}, FrontRight, Right}};

// Draws a block that fills its tile. The middle of the tile is at 0, 0.
void DrawBlock(Painter& painter, PropKind kind, int variant, float scale, const Color& tint, GroundKind ground,
               const TileNeighbours& beside);
// Puts snow on top of everything that is drawn so far. `depth` is in pixels.
void AddSnow(ArtPen& pen, float depth);

// --- Walls, and other things with straight sides (LandArt_Walls.cpp)

// A point on the screen: `right` runs along the ground to the lower right, `left` to the lower left, `up` is the
// height.
inline Vector2 Corner(float right, float left, float up) {
    return {right - left, (right + left) * WallSlant - up};
}
void Surface(ArtPen& pen, std::initializer_list<Vector2> corners, const Color& color);
// A wall between two points, in tiles from the middle of its own tile.
void DrawWall(ArtPen& pen, float from, float to, uint8_t freeEnds = 0, bool hasPost = true);
// Distorts what is drawn next, so that the neighbouring tile, which is at `drawn` in the drawing, comes to `seen` on
// the screen. Heights are only scaled by `size`.
void LeadTo(ArtPen& pen, Vector2 drawn, Vector2 seen, float size);
