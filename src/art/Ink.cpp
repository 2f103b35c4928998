#include "art/Ink.h"

const Color Ink::Ground{0.29f, 0.192f, 0.145f, 1};

namespace {
float Light(const Color& color) {
    const auto linear = [](float part) {
        return part <= 0.04045f ? part / 12.92f : std::pow((part + 0.055f) / 1.055f, 2.4f);
    };
    return 0.2126f * linear(color.R) + 0.7152f * linear(color.G) + 0.0722f * linear(color.B);
}

Color Lighten(const Color& wanted) {
    constexpr float DarkInk = 0.1f, Strong = 0.3f;
    const auto [darkest, lightest] = std::minmax({wanted.R, wanted.G, wanted.B});
    if (Light(wanted) < DarkInk && lightest - darkest < Strong) return wanted;
    Color color = wanted;
    for (float white = 0; Ink::Contrast(color, Ink::Ground) < Ink::Least; white += 0.02f)
        color = {Lerp(wanted.R, 1, white), Lerp(wanted.G, 1, white), Lerp(wanted.B, 1, white), 1};
    return color;
}

// Makes pure greens and blues duller: on a dark ground they would be brighter than all other text.
Color Calm(const Color& color) {
    constexpr float Pure = 0.85f, White = 0.42f, Strength = 0.9f;
    const auto [darkest, lightest] = std::minmax({color.R, color.G, color.B});
    const bool hasRed = color.R > darkest + 0.01f;
    if (hasRed || lightest - darkest < Pure) return color;
    const auto mix = [](float part) { return Lerp(part, 1, White) * Strength; };
    return {mix(color.R), mix(color.G), mix(color.B), 1};
}
} // namespace

float Ink::Contrast(const Color& one, const Color& other) {
    const float a = Light(one) + 0.05f, b = Light(other) + 0.05f;
    return std::max(a, b) / std::min(a, b);
}

// The results are kept, since this is asked for every text of a frame, but only for a few colours.
Color Ink::Readable(const Color& wanted) {
    struct Known {
        Color Wanted{-1, -1, -1, 1}, Drawn;
    };
    static thread_local std::array<Known, 64> known;
    const Color solid = wanted.WithAlpha(1);
    const auto step = [](float part) { return static_cast<size_t>(part * 255); };
    Known& entry = known[(step(solid.R) * 7 + step(solid.G) * 31 + step(solid.B) * 13) % known.size()];
    if (entry.Wanted != solid) entry = {solid, Calm(Lighten(solid))};
    return entry.Drawn.WithAlpha(wanted.A);
}
