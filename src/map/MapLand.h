// Everything that a map's picture shows. It's drawn from the back to the front, so that things hide what is behind
// them.
#pragma once

#include "art/field/GroundLook.h"
#include "map/Coast.h"

class MapPlan;
class Painter;

class MapLand {
public:
    explicit MapLand(const MapPlan& ground); // takes some time for a large map
    void Draw(Painter& painter, Vector2 size) const;

private:
    struct Spot {
        const GroundLook* Look;
        int Lot, Variant; // random numbers that choose the look of the thing there (Lot) and of the ground (Variant)
        Vector2 Center;   // in parts of the picture's size
        std::array<GroundKind, 8> Around;
        uint8_t OpenSides = 0, FreeEnds = 0; // see TileNeighbours
        std::optional<PropKind> Roof;        // a roof above the tile
        float Away = 0;                      // how far back the thing on this tile is
    };
    void AddSpot(const MapPlan& ground, int x, int y, Vector2 center);
    // Looks at the neighbouring tiles: their ground, and on which sides there is no rock.
    static void LookAround(Spot& spot, const MapPlan& ground, int x, int y);

    std::vector<CoastPiece> coast;
    std::vector<Spot> spots;
    std::vector<uint32_t> things; // the numbers of the spots with a thing on them, in the order in which they are drawn
    Vector2 tile;                 // the width and height of a tile on the picture
};
