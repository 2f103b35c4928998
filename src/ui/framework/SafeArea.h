// The part of the screen without cameras, round corners and system bars.
#pragma once

#include "engine/Math.h"

class RectTransform;

struct SafeArea {
    Vector2 Min{0, 0}, Max{1, 1}; // parts of the screen's size, from the lower left corner
    static SafeArea Now();
    void Fit(RectTransform& rectangle) const; // the parent of the rectangle must fill the screen
    float Width() const { return Max.X - Min.X; }
    // The reference size of a canvas whose interface keeps its size within this part.
    Vector2 SizeOfCanvas() const { return {1920 / Width(), 1080}; }
};
