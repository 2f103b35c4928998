// A light, which is on while its component is enabled. Point and spot lights are only seen where the sun is dim.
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
