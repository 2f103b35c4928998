// The picture of the field from which a lens reads, for a few neighbouring pixels at a time. Outside of the picture,
// the colours of its edges continue.
#pragma once

#include "engine/draw/Painter.h"

class LensSource {
public:
    explicit LensSource(const Painter& field)
        : Width(field.Width()), Height(field.Height()),
          Middle(static_cast<float>(Width) / 2, static_cast<float>(Height) / 2),
          pixels(reinterpret_cast<const uint32_t*>(field.Pixels())), perRow(field.BytesPerRow() / 4) {}

    const int Width, Height;
    const Vector2 Middle;

    ptrdiff_t IndexOf(int x, int y) const { return static_cast<ptrdiff_t>(y) * perRow + x; }
    void Copy(uint32_t* to, int count, int x, int y) const { std::copy_n(pixels + IndexOf(x, y), count, to); }

    // The places that neighbouring pixels show, in pixels from the upper left corner. They are on a straight line.
    struct Line {
        Vector2 First, Step;
    };
    // The line from the place of one pixel to that of another one, `length` pixels further on. Both are relative to the
    // middle of the picture.
    Line Between(Vector2 from, Vector2 to, int length) const {
        return {from + Middle, (to - from) * (1 / static_cast<float>(length))};
    }

    // These write `count` pixels, Longest at most. `to` has room for a multiple of eight.
    static constexpr int Longest = 32;
    // Mixes the four pixels around each place.
    void Mix(uint32_t* to, int count, const Line& line) const;
    // The average colours on the ways from one line to another. If the ways are long, two pixels share a colour.
    void Smear(uint32_t* to, int count, const Line& from, const Line& until, bool isLong) const;
    // Replaces red and blue by those of other places.
    void Fringe(uint32_t* to, int count, const Line& red, const Line& blue) const;

private:
    const uint32_t* const pixels;
    const int perRow;

    struct Reader;
};
