// The haze of a place: what lies further away than its start fades into its colour, and from its end on nothing else is
// seen.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class Fog : public Component {
public:
    Color Tint{0.5f, 0.5f, 0.5f, 1};
    float Start = 0, End = 150; // distances from the camera

    Fog() : Component(Steps::None) {}

protected:
    void Enabled() override;
    void Disabled() override;
};
