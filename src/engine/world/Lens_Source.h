// The picture of the field from which a lens reads. It can also give colours between the pixels. Places are in pixels
// from the middle of the picture. Outside of the picture, the colours of its edges continue.
#pragma once

#include "engine/draw/Painter.h"
#include "engine/draw/PixelColours.h"
#include "engine/world/Lens_Wide.h"

class LensSource {
public:
    explicit LensSource(const Painter& field)
        : Pixels(reinterpret_cast<const uint32_t*>(field.Pixels())),
          PerRow(static_cast<size_t>(field.BytesPerRow()) / 4), Width(field.Width()), Height(field.Height()),
          Middle(static_cast<float>(Width) / 2, static_cast<float>(Height) / 2) {}

    const uint32_t* const Pixels;
    const size_t PerRow;
    const int Width, Height;
    const Vector2 Middle;

    // The pixel nearest to a place. With `part`, the place is moved towards the middle: 0 would be the middle itself.
    uint32_t Nearest(Vector2 from, float part = 1) const {
        return At(static_cast<int>(Middle.X + from.X * part + 0.5f), static_cast<int>(Middle.Y + from.Y * part + 0.5f));
    }
    // Mixes the four pixels around a place.
    uint32_t Mixed(Vector2 from) const {
        return Mixed(static_cast<int>((Middle.X + from.X) * 256), static_cast<int>((Middle.Y + from.Y) * 256));
    }
    // The average colour on the way from a place towards the middle. `smear` is the part of that way.
    uint32_t Smeared(Vector2 from, float smear) const {
#if defined(__x86_64__)
        static const bool isWide = __builtin_cpu_supports("avx2");
        if (isWide) return SmearWidely(Pixels, static_cast<int>(PerRow), Width, Height, Middle, from, smear);
#endif
        constexpr int steps = 8;
        uint32_t red = 0, green = 0, blue = 0;
        for (int i = 0; i < steps; ++i) {
            const uint32_t color = Nearest(from, 1 - smear * static_cast<float>(i) / steps);
            red += RedOf(color);
            green += GreenOf(color);
            blue += BlueOf(color);
        }
        return PixelOf(red / steps, green / steps, blue / steps);
    }

    // --- The same for LineLength neighbouring pixels, which show places on a line between two points
    LensLine LineToMix(Vector2 from, Vector2 to) const {
        return Line(from, to, 0);
    }
    LensLine LineToNearest(Vector2 from, Vector2 to) const {
        return Line(from, to, 0.5f);
    }
    uint32_t Nearest(const LensLine& line, int i) const {
        return At((line.X + line.StepX * i) >> 16, (line.Y + line.StepY * i) >> 16);
    }
    void Mix(uint32_t* to, int count, const LensLine& line) const {
        int i = 0;
#if defined(__x86_64__)
        static const bool isWide = __builtin_cpu_supports("avx2");
        if (isWide) i = MixWidely(to, count, line, Pixels, static_cast<int>(PerRow), Width, Height);
#endif
        for (; i < count; ++i) to[i] = Mixed((line.X + line.StepX * i) >> 8, (line.Y + line.StepY * i) >> 8);
    }

private:
    uint32_t At(int x, int y) const {
        return Pixels[static_cast<size_t>(std::clamp(y, 0, Height - 1)) * PerRow +
                      static_cast<size_t>(std::clamp(x, 0, Width - 1))];
    }
    LensLine Line(Vector2 from, Vector2 to, float more) const {
        const auto fixed = [more](float place, float middle) {
            constexpr float One = 1 << 16;
            return static_cast<int>(std::clamp((middle + place + more) * One, -2e9f, 2e9f));
        };
        const int x = fixed(from.X, Middle.X), y = fixed(from.Y, Middle.Y);
        return {x, y, (fixed(to.X, Middle.X) - x) / LineLength, (fixed(to.Y, Middle.Y) - y) / LineLength};
    }

    // The channels of two neighbouring pixels, and how much both count for a place between them.
    using Channels = uint16_t __attribute__((vector_size(16)));
    using ChannelsInBytes = uint8_t __attribute__((vector_size(8)));
    static inline const std::array<Channels, 256> sharesOfPair = [] {
        std::array<Channels, 256> shares{};
        for (size_t right = 0; right < shares.size(); ++right)
            for (size_t i = 0; i < 8; ++i) shares[right][i] = static_cast<uint16_t>(i < 4 ? 256 - right : right);
        return shares;
    }();
    __attribute__((always_inline)) uint32_t Mixed(int x, int y) const { // from the upper left corner, in parts of 256
        x = std::clamp(x, 0, (Width - 1) * 256 - 1);
        y = std::clamp(y, 0, (Height - 1) * 256 - 1);
        const uint32_t* const upper = Pixels + static_cast<size_t>(y >> 8) * PerRow + (x >> 8);
        const auto pair = [](const uint32_t* from) __attribute__((always_inline)) {
            ChannelsInBytes two;
            std::memcpy(&two, from, sizeof two);
            return __builtin_convertvector(two, Channels);
        };
        const auto down = static_cast<uint16_t>(y & 255);
        const Channels both = (pair(upper) * static_cast<uint16_t>(256 - down) + pair(upper + PerRow) * down) >> 8,
                       shared = both * sharesOfPair[static_cast<size_t>(x & 255)],
                       mixed = (shared + __builtin_shufflevector(shared, shared, 4, 5, 6, 7, 0, 1, 2, 3)) >> 8;
        const auto bytes = __builtin_convertvector(mixed, ChannelsInBytes);
        uint32_t color;
        std::memcpy(&color, &bytes, sizeof color);
        return color;
    }
};
