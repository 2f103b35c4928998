// Works on rows of pixels, of which every frame consists: fills them, lays them over each other and stretches them. The
// colours are multiplied by their alpha.
#pragma once

#include "engine/Standard.h"

constexpr float Faintest = 0.002f; // the smallest alpha that can change a pixel

class PixelRows {
public:
    // Both draw over the `count` pixels from `to` on, which show through as far as the new ones are transparent.
    static void Fill(uint32_t* to, int count, uint32_t color);
    static void Lay(uint32_t* to, int count, const uint32_t* over);
    static void Tint(uint32_t* row, int count, uint32_t color); // multiplies each channel by that of the colour
    // Draws in one colour. The mask says how opaque it is at each pixel.
    static void Colour(uint32_t* to, int count, const uint8_t* mask, uint32_t color);

    // Two neighbouring rows of pixels, and a place between them from which to read. A row that is null counts as
    // transparent.
    struct Pair {
        const uint8_t *Upper, *Lower;
        int Width;
        static constexpr int Parts = 128; // parts in the way from the upper row to the lower one
        int Down;                         // the place between them, in these parts
    };
    // Converts a place in a row, or a step between two places, to a whole number with 32 bits behind the point.
    static int64_t Fixed(double place) { return static_cast<int64_t>(std::floor(place * 4294967296.)); }
    // Writes `count` pixels, which are read from the rows at places that begin with `from` and are `step` apart. Both
    // are numbers from Fixed. Beside the rows everything is transparent.
    static void Stretch(uint32_t* to, int count, const Pair& rows, int64_t from, int64_t step);
    static void StretchMask(uint8_t* to, int count, const Pair& rows, int64_t from, int64_t step);

    // The same for tiles of 256 pixels, with `down` in sixteenths, and `from` and `step` with 16 bits behind the point.
    // The last pixel of a tile has no neighbour, but 16 more pixels behind it must be readable.
    static void StretchTile(uint32_t* to, int count, const uint32_t* upper, const uint32_t* lower, int down,
                            int32_t from, int32_t step);

    // Lays turned or slanted pixels over a row. A Way says which place in these pixels each pixel of the picture shows.
    struct Way {
        double X, Y; // the place that pixel 0, 0 shows
        // The steps from there to the next pixel on the right and to the next one below.
        std::pair<double, double> Right, Down;
        Way From(int x, int y) const {
            return {X + Right.first * x + Down.first * y, Y + Right.second * x + Down.second * y, Right, Down};
        }
    };
    static void Turn(uint32_t* to, int count, const struct KeptPixels& from, const Way& way, uint32_t color);
};
