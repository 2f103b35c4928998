// The part of the screen that nothing takes: no cameras, no round corners, no bars of the system.
#pragma once

#include "engine/Math.h"

class RectTransform;

struct SafeArea {
    Vector2 Min{0, 0}, Max{1, 1}; // in parts of the screen, from its lower left corner
    static SafeArea Now();
    void Fit(RectTransform& rectangle) const; // whose parent fills the screen
    float Width() const { return Max.X - Min.X; }
};
