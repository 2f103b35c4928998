// A light, which is on while its component is enabled. Point and spot lights are only seen where the sun is dim.
#pragma once

#include "engine/Component.h"
#include "engine/Math.h"

class Light : public Component {
public:
    enum class Kind { Sun, Point, Spot }; // Sun: its colour tints the whole field
    Kind Shape = Kind::Point;
    Color Tint;
    float Intensity = 1;      // 0 to 1; of point and spot lights
    float Range = 10;         // how far they shine, in units of the world
    float ShadowStrength = 1; // 0 to 1; only kept for whoever asks, since shadows always look the same

    Light() : Component(Steps::None) {}

protected:
    void Enabled() override;
    void Disabled() override;
};
