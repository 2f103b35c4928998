// Ground that reaches equally far to each side of its middle: what a big monster stands on, or what a blow hits.
#pragma once

#include "map/StepsBetween.h"

struct SquareOfTiles {
    Int3 Middle;
    int Reach = -1; // tiles between the middle and its edge, 0 for a single tile; below 0 there is no such ground

    bool IsThere() const { return Reach >= 0; }
    bool Has(const Int3& tile) const { return StepsBetween(tile, Middle) <= Reach; }
    // Calls `act` with each of its tiles.
    template <typename Act>
    void Each(Act act) const {
        for (int x = Middle.X - Reach; x <= Middle.X + Reach; ++x)
            for (int y = Middle.Y - Reach; y <= Middle.Y + Reach; ++y) act(Int3(x, y));
    }
};
