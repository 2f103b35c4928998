// Light and blur change only little from pixel to pixel. So they are only calculated for the corners of square blocks,
// and the pixels between them get values in between:
//
//     static SpreadColours light;
//     light.Fit(painter.Width(), painter.Height(), 16); // pixels between two corners
//     for (SpreadColours::Levels& corner : light.All) corner = ...;
//     light.Draw(painter, unchanged, [](uint32_t pixel, int red, int green, int blue) { return ...; });
#pragma once

#include "engine/draw/Painter.h"
#include "engine/draw/PixelSteps.h"

#include <bit>

// Mixes a value into a number that stands for a look: see Painter::DrawPixels.
inline uint64_t LookWith(uint64_t look, int value) {
    look = (look ^ static_cast<uint32_t>(value)) * 0x9E3779B97F4A7C15u;
    return look ^ look >> 32;
}

struct SpreadColours {
    struct Levels { // the caller chooses the scale
        int Red, Green, Blue;
        bool operator==(const Levels&) const = default;
    };

    int Block = 1; // a power of two, as dividing by any number would take most of the time
    int Columns = 0, Rows = 0;
    std::vector<Levels> All; // of all corners, row by row

    // Adapts the number of corners to the size of a picture. False if nothing had to change; the old levels are still
    // there then.
    bool Fit(int width, int height, int block) {
        const int columns = width / block + 2, rows = height / block + 2;
        if (block == Block && columns == Columns && rows == Rows) return false;
        Block = block;
        Columns = columns;
        Rows = rows;
        All.resize(static_cast<size_t>(columns) * static_cast<size_t>(rows));
        return true;
    }
    Levels& At(int column, int row) { return All[PlaceOf(column, row)]; }
    const Levels& At(int column, int row) const { return All[PlaceOf(column, row)]; }

    // `make` calculates each pixel from the old one and the levels at its place. Pixels with the levels `idle` stay
    // unchanged, and `make` isn't called for them. If `idle` is empty, `make` must not use the old pixel, which may not
    // exist. The corners must not change until somebody has looked at the picture.
    template <typename MakePixel>
    void Draw(Painter& painter, const std::optional<Levels>& idle, MakePixel make) const;

    // Does the same at once, for the pixels of an area.
    template <typename MakePixel>
    void Spread(const PixelArea& area, const std::optional<Levels>& idle, MakePixel make) const;

private:
    size_t PlaceOf(int column, int row) const {
        return static_cast<size_t>(row) * static_cast<size_t>(Columns) + static_cast<size_t>(column);
    }
    int BlockBits() const { return std::countr_zero(static_cast<unsigned>(Block)); }
    // `part` of the way from one to the other, which has 2 to the power of `bits` parts.
    static Levels Between(const Levels& a, const Levels& b, int part, int bits) {
        return {a.Red + ((b.Red - a.Red) * part >> bits), a.Green + ((b.Green - a.Green) * part >> bits),
                a.Blue + ((b.Blue - a.Blue) * part >> bits)};
    }
    // A number that stands for the levels in a box. Nothing if all its corners are idle.
    std::optional<uint64_t> LookOf(const PixelBox& box, const std::optional<Levels>& idle) const {
        auto look = static_cast<uint64_t>(Block);
        bool isIdle = true;
        for (int row = box.Top / Block; row <= (box.Bottom - 1) / Block + 1; ++row)
            for (int column = box.Left / Block; column <= (box.Right - 1) / Block + 1; ++column) {
                const Levels& corner = At(column, row);
                look = LookWith(look, corner.Red << 18 ^ corner.Green << 9 ^ corner.Blue);
                isIdle = isIdle && corner == idle;
            }
        return isIdle ? std::nullopt : std::optional(look);
    }
};

template <typename MakePixel>
void SpreadColours::Spread(const PixelArea& area, const std::optional<Levels>& idle, MakePixel make) const {
    constexpr int Finer = 16; // more bits than the levels have, for the small steps from pixel to pixel
    const int bits = BlockBits();
    for (int y = area.Top; y < area.Bottom; ++y) {
        const Levels* const upper = &At(0, y >> bits);
        const Levels* const lower = upper + Columns;
        const auto levelsAt = [&](int column) { return Between(upper[column], lower[column], y & (Block - 1), bits); };
        uint32_t* const to = area.Row(y);
        int column = area.Left >> bits;
        Levels left = levelsAt(column);
        for (int x = area.Left; x < area.Right; x = ++column * Block) {
            const Levels right = levelsAt(column + 1);
            if (left == idle && right == idle) continue;
            const int moreRed = (right.Red - left.Red) << Finer >> bits,
                      moreGreen = (right.Green - left.Green) << Finer >> bits,
                      moreBlue = (right.Blue - left.Blue) << Finer >> bits;
            const int begun = x - column * Block, end = std::min((column + 1) * Block, area.Right);
            int red = (left.Red << Finer) + moreRed * begun, green = (left.Green << Finer) + moreGreen * begun,
                blue = (left.Blue << Finer) + moreBlue * begun;
            for (int at = x; at < end; ++at, red += moreRed, green += moreGreen, blue += moreBlue)
                to[at] = make(to[at], red >> Finer, green >> Finer, blue >> Finer);
            left = right;
        }
    }
}

// Draws in boxes, each with its own look. So only those boxes are drawn again in which something has changed.
template <typename MakePixel>
void SpreadColours::Draw(Painter& painter, const std::optional<Levels>& idle, MakePixel make) const {
    constexpr int width = 256, height = 64;
    for (int top = 0; top < painter.Height(); top += height)
        for (int left = 0; left < painter.Width(); left += width) {
            const PixelBox box{left, top, std::min(left + width, painter.Width()),
                               std::min(top + height, painter.Height())};
            if (const std::optional<uint64_t> look = LookOf(box, idle))
                painter.DrawPixels(
                    *look, !idle, [this, idle, make](const PixelArea& area) { Spread(area, idle, make); }, box);
        }
}
