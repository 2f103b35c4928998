// What frames consist of in the end: rows of pixels that are filled, laid over each other and stretched. Colours are
// multiplied by their alpha.
#pragma once

#include "engine/Standard.h"

constexpr float Faintest = 0.002f; // the least alpha that makes a difference to a pixel

class PixelRows {
public:
    static void Fill(uint32_t* to, int count, uint32_t color);
    static void Lay(uint32_t* to, int count, const uint32_t* over);
    static void Tint(uint32_t* row, int count, uint32_t color); // multiplies each channel
    // A colour as strong as a mask says.
    static void Colour(uint32_t* to, int count, const uint8_t* mask, uint32_t color);

    // Two rows of pixels one above the other, and how much of the lower one shows between them. A missing one is empty.
    struct Pair {
        const uint8_t *Upper, *Lower;
        int Width;
        static constexpr int Parts = 128; // of the way from the upper to the lower one
        int Down;                         // so many of them
    };
    // A place in a row, or a step from one to the next, with 32 bits behind the point.
    static int64_t Fixed(double place) { return static_cast<int64_t>(std::floor(place * 4294967296.)); }
    // `from` and `step` are Fixed. What lies beside the rows is empty.
    static void Stretch(uint32_t* to, int count, const Pair& rows, int64_t from, int64_t step);
    static void StretchMask(uint8_t* to, int count, const Pair& rows, int64_t from, int64_t step);

    // Stretches with sixteenths and 16 bits, for tiles of 256 pixels, of which the last has no neighbour. Behind them
    // lie 16 more that may be read.
    static void StretchTile(uint32_t* to, int count, const uint32_t* upper, const uint32_t* lower, int down,
                            int32_t from, int32_t step);

    // Lays pixels over the row that may be turned and slanted. A way tells which place in them each pixel shows.
    struct Way {
        double X, Y;                           // that of pixel 0, 0
        std::pair<double, double> Right, Down; // from there to the next
        Way From(int x, int y) const {
            return {X + Right.first * x + Down.first * y, Y + Right.second * x + Down.second * y, Right, Down};
        }
    };
    static void Turn(uint32_t* to, int count, const struct KeptPixels& from, const Way& way, uint32_t color);
};
