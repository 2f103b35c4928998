// Draws a picture slightly blurred: each pixel is the mean of the square around it. The pixels between the corners of
// SpreadColours would need more work where the corners are so close to each other.
#pragma once

#include "engine/draw/Painter.h"
#include "engine/draw/PixelSteps.h"

class SlightBlur {
public:
    static constexpr int Farthest = 4; // from there on, SpreadColours needs less work

    // The square reaches so many pixels to each side. It is a power of two, at most Farthest. The picture is opaque.
    SlightBlur(const Painter& picture, int reach);
    void operator()(const PixelArea& area) const;

private:
    const uint8_t* RowAt(int y) const;

    const uint8_t* pixels;
    size_t perRow; // in bytes
    int width, height, reach;
};
