// The colours in which texts are drawn. The grounds of the interface are dark, while grades, states and prices have
// colours that are partly made for light ones.
#pragma once

#include "engine/Math.h"

class Ink {
public:
    static constexpr float Least = 4.5f; // what a text needs to be read with ease
    static const Color Ground;           // the lightest on which texts usually stand: that of a row

    // How much one stands out from the other: 1 for the same, 21 for black and white.
    static float Contrast(const Color& one, const Color& other);
    // The colour itself, or a lighter one of the same hue that can be read on the ground. The nearly black ink of light
    // papers stays.
    static Color Readable(const Color& wanted);
};
