// Chooses colours in which texts can be read. The interface is dark, but some colours of grades, states and prices were
// made for light grounds.
#pragma once

#include "engine/Math.h"

class Ink {
public:
    static constexpr float Least = 4.5f; // the least contrast with which a text can be read easily
    static const Color Ground; // the colour of a row in a list, which is the lightest ground that texts usually have

    // The contrast of two colours: 1 for equal ones, 21 for black and white.
    static float Contrast(const Color& one, const Color& other);
    // The colour itself, or a lighter one of the same hue if it can't be read on Ground. Nearly black colours stay,
    // since they are meant for light paper.
    static Color Readable(const Color& wanted);
};
