// The places where windows cover the rest of the interface at present. A window is known by its background, which its
// layout names as one (`background` in engine/template/Templates.h).
#pragma once

#include "engine/Math.h"

class SceneObject;

class WindowsInSight {
public:
    static const WindowsInSight& Now(); // valid until the interface changes

    static bool IsScreenDimmed() { return Now().isDimmed; } // whether a window dims everything behind it
    // The part of the screen that the largest window covers, 0 to 1. It is 1 when a window dims the whole screen.
    float Largest() const { return isDimmed ? 1 : largest; }
    // Whether a window covers something that an object shows, by more than `edge` pixels.
    bool Covers(const SceneObject& part, float edge = Edge) const;
    static constexpr float Edge = 3; // pixels; windows that only touch something don't cover it

private:
    static WindowsInSight Look();

    struct Ground {
        size_t Node;
        Rect Box;
    };
    std::vector<Ground> grounds; // backgrounds of windows, the lowest first
    float largest = 0;           // part of the screen that the largest of them covers
    bool isDimmed = false;       // a window dims the whole screen
};
