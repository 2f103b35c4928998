// Draws the field as the main camera sees it: the ground, then figures, things and effects by their distance, and the
// labels over everything. The picture is the same with and without a window.
//
// The ground comes from the tile maps with IsSeen. If a terrain has none, it is grass. Figures draw themselves: see
// engine/world/FieldThing.h.
#pragma once

#include "engine/Math.h"

class Painter;

class FieldView {
public:
    // How detailed the field is: from 0, for weak devices, to Finest, which shows everything.
    static constexpr int Finest = 2;
    static void SetQuality(int quality);

    // Draws into the painter's whole picture. Without a camera it only clears it.
    static void Draw(Painter& painter);

    struct Counts {
        int Figures = 0, Props = 0, Effects = 0, Labels = 0;
        int Pieces = 0; // parts of the ground that are kept in memory
    };
    static const Counts& Drawn(); // in the last call of Draw
};
