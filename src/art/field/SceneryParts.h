// What the files share that draw trees, houses, walls and the like.
#pragma once

#include "art/field/LandArt.h"

class ArtPen;
class Lot;
class Painter;

// Puts snow on what has been drawn so far, so many pixels high.
void AddSnow(ArtPen& pen, float depth);

// These are false when the thing is drawn elsewhere.
bool DrawPlant(ArtPen& pen, PropKind kind, int variant, Lot& lot);
bool DrawBuilding(ArtPen& pen, PropKind kind, int variant);
constexpr float BuildingSize = 1.7f;      // doors leave room for the people beneath them
constexpr Vector2 GateTile{26.8f, 13.4f}; // from one tile to the next, as a gate is drawn
bool DrawScenery(ArtPen& pen, PropKind kind, int variant, const TileNeighbours& beside);
// What fills its tile; its middle is at 0, 0.
void DrawBlock(Painter& painter, PropKind kind, int variant, float scale, const Color& tint, GroundKind ground,
               const TileNeighbours& beside);
void DrawCavern(ArtPen& pen); // opens to the lower right, three tiles wide
// A wall between two places, in tiles from the middle of this one.
void DrawWall(ArtPen& pen, float from, float to, uint8_t freeEnds = 0, bool hasPost = true);
constexpr Vector2 WallTile{47, 47 * 0.64f}; // from one tile to the next, as walls and fences are drawn
// From here on the next tile, which lies at `drawn` in the drawing, is seen at `seen`. Heights only change their size.
void LeadTo(ArtPen& pen, Vector2 drawn, Vector2 seen, float size);
