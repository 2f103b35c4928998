// The fog of a place. From the distance Start on, everything fades into its colour, and beyond End only the colour is
// left.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class Fog : public Component {
public:
    Color Tint{0.5f, 0.5f, 0.5f, 1};
    float Start = 0, End = 150; // distances from the camera, in units of the world

    Fog() : Component(Steps::None) {}

protected:
    void Enabled() override;
    void Disabled() override;
};
