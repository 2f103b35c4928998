// A light; its component's switch turns it on and off. Where the sun is dim, others are seen.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class Light : public Component {
public:
    enum class Kind { Sun, Point, Spot };
    Kind Shape = Kind::Point;
    Color Tint;
    float Intensity = 1, Range = 10;
    float ShadowStrength = 1;

    Light() : Component(Steps::None) {}

protected:
    void Enabled() override;
    void Disabled() override;
};
