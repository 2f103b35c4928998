// The outline and the shadow of a text.
#pragma once

#include "engine/Math.h"

struct TextEffect {
    float Outline = 0; // width in units
    Color OutlineColor = Color::Black;
    Vector2 Shadow; // where it falls; none at 0, 0
    Color ShadowColor = {0, 0, 0, 0.6f};
    bool operator==(const TextEffect&) const = default;
};
