// What the files that draw trees, houses, walls and similar things have in common.
#pragma once

#include "art/field/LandArt.h"

class ArtPen;
class Lot;
class Painter;

// Puts snow on top of everything that is drawn so far. `depth` is in pixels.
void AddSnow(ArtPen& pen, float depth);

// These return false for kinds that they don't draw.
bool DrawPlant(ArtPen& pen, PropKind kind, int variant, Lot& lot);
bool DrawBuilding(ArtPen& pen, PropKind kind, int variant);
constexpr float BuildingSize = 1.7f;      // so large that people fit under the doors
constexpr Vector2 GateTile{26.8f, 13.4f}; // the step to the next tile in the drawing of a gate
bool DrawScenery(ArtPen& pen, PropKind kind, int variant, const TileNeighbours& beside);
// Draws a block that fills its tile. The middle of the tile is at 0, 0.
void DrawBlock(Painter& painter, PropKind kind, int variant, float scale, const Color& tint, GroundKind ground,
               const TileNeighbours& beside);
void DrawCavern(ArtPen& pen); // the entrance of a cave, three tiles wide, which opens to the lower right
// A wall between two points, in tiles from the middle of its own tile.
void DrawWall(ArtPen& pen, float from, float to, uint8_t freeEnds = 0, bool hasPost = true);
constexpr Vector2 WallTile{47, 47 * 0.64f}; // the step to the next tile in the drawings of walls and fences
// Distorts what is drawn next, so that the neighbouring tile, which is at `drawn` in the drawing, comes to `seen` on
// the screen. Heights are only scaled by `size`.
void LeadTo(ArtPen& pen, Vector2 drawn, Vector2 seen, float size);
