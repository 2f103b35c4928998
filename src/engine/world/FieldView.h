// Draws the field as the main camera sees it: the ground, figures by their distance, things lying about, effects as
// glows, labels above all. The picture is the same with and without a window.
//
// The ground comes from the tile maps marked as seen; a terrain without any is grass. Figures draw themselves, see
// engine/world/FieldThing.h.
#pragma once

#include "engine/Math.h"

class Painter;

class FieldView {
public:
    // How finely it draws: 0 for weak devices, 1, or 2 for everything that there is.
    static void SetQuality(int quality);

    // Fills the painter's whole picture. Without a camera it only clears it.
    static void Draw(Painter& painter);

    struct Counts {
        int Figures = 0, Props = 0, Effects = 0, Labels = 0;
        int Pieces = 0; // of the ground that are kept
    };
    static const Counts& Drawn(); // by the last call
};
