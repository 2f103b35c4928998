// Colours that change little from pixel to pixel, spread over a picture.
#pragma once

#include "engine/draw/Painter.h"
#include "engine/draw/PixelSteps.h"

namespace SpreadColours {

// Light and blur change so little from pixel to pixel that they are worked out for the corners of blocks.
struct Part {
    int Red, Green, Blue;
    bool operator==(const Part&) const = default;
};
inline Part Between(const Part& a, const Part& b, int part, int of) {
    return {a.Red + (b.Red - a.Red) * part / of, a.Green + (b.Green - a.Green) * part / of,
            a.Blue + (b.Blue - a.Blue) * part / of};
}

// `draw` gets each pixel with the values there, which have 16 more bits. Between corners that are `idle` it would
// change nothing.
template <typename Draw>
void Spread(const PixelArea& area, const std::vector<Part>& corners, int columns, int block, const Part& idle,
            Draw draw) {
    for (int y = area.Top; y < area.Bottom; ++y) {
        const Part* upper = &corners[static_cast<size_t>(y / block) * static_cast<size_t>(columns)];
        const Part* lower = upper + columns;
        uint32_t* to = area.Row(y);
        int column = area.Left / block;
        Part left = Between(upper[column], lower[column], y % block, block);
        for (int x = area.Left; x < area.Right; x = ++column * block) {
            const Part right = Between(upper[column + 1], lower[column + 1], y % block, block);
            if (left == idle && right == idle) continue;
            const int moreRed = ((right.Red - left.Red) << 16) / block,
                      moreGreen = ((right.Green - left.Green) << 16) / block,
                      moreBlue = ((right.Blue - left.Blue) << 16) / block;
            const int begun = x - column * block, end = std::min((column + 1) * block, area.Right);
            int red = (left.Red << 16) + moreRed * begun, green = (left.Green << 16) + moreGreen * begun,
                blue = (left.Blue << 16) + moreBlue * begun;
            for (int at = x; at < end; ++at, red += moreRed, green += moreGreen, blue += moreBlue)
                to[at] = draw(to[at], red >> 16, green >> 16, blue >> 16);
            left = right;
        }
    }
}

// For the look of a part.
inline uint64_t Mix(uint64_t number, int value) {
    number = (number ^ static_cast<uint32_t>(value)) * 0x9E3779B97F4A7C15u;
    return number ^ number >> 32;
}

// In parts that have looks of their own, so that what changes somewhere leaves the rest alone. Without an idle value it
// covers what was there.
constexpr Part NoPart{-1, -1, -1};
template <typename Draw>
void DrawSpread(Painter& painter, const std::vector<Part>& corners, int block, const std::optional<Part>& idle,
                Draw draw) {
    constexpr int width = 256, height = 64;
    const int columns = painter.Width() / block + 2;
    for (int top = 0; top < painter.Height(); top += height)
        for (int left = 0; left < painter.Width(); left += width) {
            const PixelBox box{left, top, std::min(left + width, painter.Width()),
                               std::min(top + height, painter.Height())};
            uint64_t look = static_cast<uint64_t>(block);
            bool isIdle = true;
            for (int row = box.Top / block; row <= (box.Bottom - 1) / block + 1; ++row)
                for (int column = box.Left / block; column <= (box.Right - 1) / block + 1; ++column) {
                    const Part& corner = corners[static_cast<size_t>(row * columns + column)];
                    look = Mix(look, corner.Red << 18 ^ corner.Green << 9 ^ corner.Blue);
                    isIdle = isIdle && corner == idle;
                }
            if (isIdle) continue;
            painter.DrawPixels(
                look, !idle,
                [&corners, columns, block, idle = idle.value_or(NoPart), draw](const PixelArea& area) {
                    Spread(area, corners, columns, block, idle, draw);
                },
                box);
        }
}

} // namespace SpreadColours
