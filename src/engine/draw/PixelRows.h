// Works on rows of pixels, of which every frame consists: fills them, lays them over each other and stretches them. The
// colours are multiplied by their alpha.
#pragma once

#include "engine/Standard.h"
#include "engine/draw/PixelColours.h"

constexpr float Faintest = 0.002f; // the smallest alpha that can change a pixel

// A place in a row, or a step between two places, as a whole number. It is split into a pixel and the way from there to
// the next one.
struct RowPlace {
    static constexpr int Point = 32;            // number of bits behind the point
    static constexpr int PartBits = 7;          // those that count for the way to the next pixel
    static constexpr int Whole = 1 << PartBits; // parts in the way from one pixel to the next
    static int64_t Of(double place) {
        return static_cast<int64_t>(std::floor(place * static_cast<double>(int64_t{1} << Point)));
    }
    static int PixelOf(int64_t place) { return static_cast<int>(place >> Point); }
    static int TowardsNext(int64_t place) { return static_cast<int>(place >> (Point - PartBits) & (Whole - 1)); }
};
// The same for a tile, which has 256 pixels in a row.
struct TilePlace {
    static constexpr int Point = 16, PartBits = 4, Whole = 1 << PartBits, LastPixel = 255;
    static int PixelOf(int32_t place) { return place >> Point; }
    static int TowardsNext(int32_t place) { // 0 for the last pixel, as it has no next one
        return PixelOf(place) < LastPixel ? place >> (Point - PartBits) & (Whole - 1) : 0;
    }
};

// The same for turned pixels, which are read at places in two directions.
struct TurnPlace {
    static constexpr int Point = 16, PartBits = 8, Whole = 1 << PartBits;
    static int64_t Of(double place) { return static_cast<int64_t>(std::floor(place * (1 << Point))); }
    static int PixelOf(int64_t place) { return static_cast<int>(place >> Point); }
    static uint32_t TowardsNext(int64_t place) {
        return static_cast<uint32_t>(place >> (Point - PartBits) & (Whole - 1));
    }
};

class PixelRows {
public:
    // Both draw over the `count` pixels from `to` on, which show through as far as the new ones are transparent.
    static void Fill(uint32_t* to, int count, uint32_t color);
    static void Lay(uint32_t* to, int count, const uint32_t* over);
    static void Tint(uint32_t* row, int count, uint32_t color); // multiplies each channel by that of the colour
    // Tints a row and lays it over the pixels from `to` on. The row itself changes.
    static void LayTinted(uint32_t* to, int count, uint32_t* row, uint32_t color) {
        if (color != OpaqueWhite) Tint(row, count, color);
        Lay(to, count, row);
    }
    // Draws in one colour. The mask says how opaque it is at each pixel.
    static void Colour(uint32_t* to, int count, const uint8_t* mask, uint32_t color);

    // Two neighbouring rows of pixels, and a place between them from which to read. A row that is null counts as
    // transparent.
    struct Pair {
        const uint8_t *Upper, *Lower;
        int Width;
        int Down; // the way from the upper row to that place; it is RowPlace::Whole to the lower one
    };
    // Writes `count` pixels, which are read from the rows at places that begin with `from` and are `step` apart (see
    // RowPlace). Beside the rows everything is transparent.
    static void Stretch(uint32_t* to, int count, const Pair& rows, int64_t from, int64_t step);
    static void StretchMask(uint8_t* to, int count, const Pair& rows, int64_t from, int64_t step);

    // The same for tiles, where `from` and `step` are as in TilePlace, and the way down is TilePlace::Whole to the
    // lower row. The last pixel of a tile has no neighbour, but 16 more pixels behind it must be readable.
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
