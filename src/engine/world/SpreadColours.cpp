/*
 * Colours or lights the picture from a coarse grid of levels, blending between the corners so that
 * no blocks show. Draw cuts the picture into boxes and asks LookOf for a key to each; a box whose
 * corners would change nothing is left out. For the others the painter gets the key and a call to
 * Spread, which blends the corners down to each row of pixels and hands each block's stretch of
 * that row to DrawRow. The grid must hold a row and a column of corners beyond the last block that
 * is drawn.
 */
#include "engine/world/SpreadColours.h"

#include "engine/ForAllProcessors.h"
#include "engine/draw/KeyMaker.h"
#include "engine/draw/PixelVectors.h"

#include <bit>

namespace {
using Levels = SpreadColours::Levels;

// Levels that change nothing. None if the levels are the colours themselves.
std::optional<Levels> IdleFor(SpreadColours::Use use) {
    constexpr int Full = SpreadColours::FullLight;
    switch (use) {
    case SpreadColours::Shades: return Levels{Full, Full, Full};
    case SpreadColours::Lightens: return Levels{};
    case SpreadColours::Replaces: break;
    }
    // An empty optional equals no levels, so the comparisons with it in Spread and LookOf fail and
    // nothing is skipped.
    return std::nullopt;
}

constexpr int FinerBits = 16; // more than the levels have, for the small steps from pixel to pixel

// One channel of eight pixels, or their levels for it.
using Eight = Vector<int32_t, 8>;
// The level is a share of 256: a channel of 200 at level 128 becomes 200 * 128 >> 8 = 100.
[[gnu::always_inline]] inline void Shade(Eight& channel, const Eight& level) {
    channel = channel * level >> 8; // FullLight leaves it as it is
}
// Adds a share of what the channel lacks to 255, so levels up to 256 can't overflow it: 155 at
// level 128 gains 100 * 128 >> 8 = 50.
[[gnu::always_inline]] inline void Lighten(Eight& channel, const Eight& level) {
    channel += (255 - channel) * level >> 8;
}
[[gnu::always_inline]] inline void PackPixels(Eight& pixels, const Eight& red, const Eight& green, const Eight& blue) {
    // Each channel must be within 0 to 255 here, or its bits would spill into the next one.
    pixels = red << 16 | green << 8 | blue | static_cast<int32_t>(0xFF000000);
}

// Draws some pixels beside each other. `first` are the levels of the first one and `step` is what each further one has
// more, both with FinerBits more bits. `to` has room for a multiple of eight pixels.
FOR_ALL_PROCESSORS void DrawRow(uint32_t* to, int count, const Levels& first, const Levels& step,
                                SpreadColours::Use use) {
    const Eight places{0, 1, 2, 3, 4, 5, 6, 7};
    Eight red = first.Red + step.Red * places, green = first.Green + step.Green * places,
          blue = first.Blue + step.Blue * places;
    for (int i = 0; i < count; i += 8) {
        const Eight levelRed = red >> FinerBits, levelGreen = green >> FinerBits, levelBlue = blue >> FinerBits;
        Eight pixels;
        if (use == SpreadColours::Replaces) {
            PackPixels(pixels, levelRed, levelGreen, levelBlue);
        } else {
            Load(pixels, to + i);
            Eight newRed = pixels >> 16 & 255, newGreen = pixels >> 8 & 255, newBlue = pixels & 255;
            if (use == SpreadColours::Shades) {
                Shade(newRed, levelRed);
                Shade(newGreen, levelGreen);
                Shade(newBlue, levelBlue);
            } else {
                Lighten(newRed, levelRed);
                Lighten(newGreen, levelGreen);
                Lighten(newBlue, levelBlue);
            }
            PackPixels(pixels, newRed, newGreen, newBlue);
        }
        Store(to + i, pixels);
        red += step.Red * 8;
        green += step.Green * 8;
        blue += step.Blue * 8;
    }
}
} // namespace

void SpreadColours::Spread(const PixelArea& area, Use use) const {
    const std::optional<Levels> idle = IdleFor(use);
    // Shifts and masks replace division below, which holds only while Block is a power of two.
    const int bits = std::countr_zero(static_cast<unsigned>(Block));
    for (int y = area.Top; y < area.Bottom; ++y) {
        const Levels* const upper = &At(0, y >> bits);
        const Levels* const lower = upper + Columns;
        const int down = y & (Block - 1);
        const auto levelsAt = [&](int column) {
            const Levels &a = upper[column], &b = lower[column];
            // With a = 100, b = 60 and row 4 of a block of 16, this gives 100 + (-40 * 4 >> 4) =
            // 90.
            return Levels{a.Red + ((b.Red - a.Red) * down >> bits), a.Green + ((b.Green - a.Green) * down >> bits),
                          a.Blue + ((b.Blue - a.Blue) * down >> bits)};
        };
        uint32_t* const to = area.Row(y);
        int column = area.Left >> bits;
        Levels left = levelsAt(column);
        for (int x = area.Left; x < area.Right; x = ++column * Block) {
            const Levels right = levelsAt(column + 1);
            // The right edge of one block is the left edge of the next, so each column of corners
            // is blended once per row.
            const Levels from = std::exchange(left, right);
            if (from == idle && right == idle) continue;
            // From 100 to 120 over 16 pixels, the step is 20 * 65536 / 16 = 81920, or 1.25 levels
            // a pixel. Without the finer bits it would be cut to 1.
            const Levels step{(right.Red - from.Red) << FinerBits >> bits,
                              (right.Green - from.Green) << FinerBits >> bits,
                              (right.Blue - from.Blue) << FinerBits >> bits};
            // Only the first block can begin in its middle, where the area does; `begun` moves the
            // levels on to that pixel.
            const int begun = x - column * Block, end = std::min((column + 1) * Block, area.Right);
            const Levels first{(from.Red << FinerBits) + step.Red * begun,
                               (from.Green << FinerBits) + step.Green * begun,
                               (from.Blue << FinerBits) + step.Blue * begun};
            if ((end - x) % 8 == 0) {
                DrawRow(to + x, end - x, first, step, use);
                continue;
            }
            // DrawRow stores eight pixels at a time and would write beyond `end`. So it works on a
            // copy, of which only the wanted pixels go back.
            uint32_t apart[LargestBlock]; // at the edges of the picture
            std::copy(to + x, to + end, apart);
            DrawRow(apart, end - x, first, step, use);
            std::copy(apart, apart + (end - x), to + x);
        }
    }
}

// A number that stands for the levels in a box. Nothing if none of them changes the picture.
std::optional<uint64_t> SpreadColours::LookOf(const PixelBox& box, Use use) const {
    constexpr int LevelBits = 9; // of the largest level, which is FullLight
    static_assert(FullLight < (1 << LevelBits));
    const std::optional<Levels> idle = IdleFor(use);
    KeyMaker look;
    look.Add(static_cast<uint32_t>(Block)).Add(static_cast<uint32_t>(use));
    bool isIdle = true;
    // Includes the corners below and to the right of the last pixel, as Spread reads them too:
    // rows 64 to 127 with blocks of 16 use corner rows 4 to 8.
    for (int row = box.Top / Block; row <= (box.Bottom - 1) / Block + 1; ++row)
        for (int column = box.Left / Block; column <= (box.Right - 1) / Block + 1; ++column) {
            const Levels& corner = At(column, row);
            // Nine bits for each channel make 27, so different levels from 0 to FullLight never
            // share a number.
            look.Add(static_cast<uint32_t>(corner.Red << 2 * LevelBits ^ corner.Green << LevelBits ^ corner.Blue));
            isIdle = isIdle && corner == idle;
        }
    return isIdle ? std::nullopt : std::optional(look.Key());
}

void SpreadColours::Draw(Painter& painter, Use use) const {
    // A changed corner alters only the keys of the boxes it touches.
    constexpr int width = 256, height = 64;
    for (int top = 0; top < painter.Height(); top += height)
        for (int left = 0; left < painter.Width(); left += width) {
            const PixelBox box{left, top, std::min(left + width, painter.Width()),
                               std::min(top + height, painter.Height())};
            if (const std::optional<uint64_t> look = LookOf(box, use))
                painter.DrawPixels(
                    *look, use == Replaces, [this, use](const PixelArea& area) { Spread(area, use); }, box);
        }
}
