// Draws the field as the main camera sees it: the ground, figures with their shadows, things lying about, effects and
// name plates. The picture is the same with and without a window.
#pragma once

#include "engine/Math.h"

class Painter;

class FieldView {
public:
    // Fills the painter's whole picture. Without a camera it only clears it.
    static void Draw(Painter& painter);

    struct Counts {
        int Tiles = 0, Figures = 0, Effects = 0, Labels = 0;
    };
    static const Counts& Drawn(); // by the last call
};
