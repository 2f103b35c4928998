// All that a map's picture shows, from the back to the front, so that what stands there hides what is behind it.
#pragma once

#include "art/field/GroundLook.h"
#include "map/Coast.h"

class MapPlan;
class Painter;

class MapLand {
public:
    explicit MapLand(const MapPlan& ground); // takes a while for a large map
    void Draw(Painter& painter, Vector2 size) const;

private:
    struct Spot {
        const GroundLook* Look;
        int Lot, Variant; // choose one of many looks for what stands there, and for the ground
        Vector2 Center;   // places are parts of the picture's size
        std::array<GroundKind, 8> Around;
        uint8_t OpenSides = 0, FreeEnds = 0; // see TileNeighbours
        std::optional<PropKind> Roof;        // above it
        float Away = 0;                      // how far back stands what is on it
    };
    void AddSpot(const MapPlan& ground, int x, int y, Vector2 center);
    // What lies around its tile: the grounds that its own one meets, and the sides where nothing stands in the way.
    static void LookAround(Spot& spot, const MapPlan& ground, int x, int y);

    std::vector<CoastPiece> coast;
    std::vector<Spot> spots;
    std::vector<uint32_t> things; // the spots on which something stands, in the order in which that is drawn
    Vector2 tile;                 // its width and height
};
