// The outline and the shadow of a text.
#pragma once

#include "engine/Math.h"

struct TextEffect {
    float Outline = 0; // width in the painter's units
    Color OutlineColor = Color::Black;
    Vector2 Shadow; // offset of the shadow; without one there is no shadow
    Color ShadowColor = {0, 0, 0, 0.6f};
    bool HasShadow() const { return Shadow != Vector2() && ShadowColor.A > 0; }
    bool operator==(const TextEffect&) const = default;
};
