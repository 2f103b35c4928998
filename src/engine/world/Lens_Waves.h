// How waves that run over the picture of the field move its pixels, for Lens.cpp.
#pragma once

#include "engine/draw/PixelColours.h"
#include "engine/world/ScreenEffects.h"

namespace LensWaves {
// The place that a pixel shows, relative to the middle of the picture, and how much lighter it becomes.
struct Pushed {
    Vector2 From;
    float Light = 0;
};
// Moves a place by a wave. The wave's outer side is lighter, and its inner side darker.
inline void Push(Pushed& place, const ScreenEffects::Wave& wave, Vector2 middle) {
    const Vector2 from = place.From,
                  way{from.X + middle.X - wave.At.X, (from.Y + middle.Y - wave.At.Y) / wave.Flatness};
    const float most = wave.Reach + wave.Width, squared = way.X * way.X + way.Y * way.Y;
    if (squared >= most * most || squared < 1) return;
    const float far = std::sqrt(squared), beside = (far - wave.Reach) / wave.Width;
    if (std::abs(beside) >= 1) return;
    const float crest = (1 - beside * beside) * (1 - beside * beside), push = std::min(wave.Push * crest, far) / far;
    place = {{from.X - way.X * push, from.Y - way.Y * push * wave.Flatness}, place.Light + beside * crest};
}
// Whether a wave may move a place on the line between two places, from the upper left corner.
inline bool Touches(const ScreenEffects::Wave& wave, Vector2 from, Vector2 to) {
    const Vector2 way{(from.X + to.X) / 2 - wave.At.X, ((from.Y + to.Y) / 2 - wave.At.Y) / wave.Flatness};
    const float half = (std::abs(to.X - from.X) + std::abs(to.Y - from.Y) / wave.Flatness) / 2,
                least = std::max(wave.Reach - wave.Width - half, 0.f), most = wave.Reach + wave.Width + half,
                squared = way.X * way.X + way.Y * way.Y;
    return squared >= least * least && squared < most * most;
}
// The colour of a pixel that a wave makes lighter or darker.
inline uint32_t Lit(uint32_t color, float light) {
    const auto part = static_cast<uint32_t>(std::min(std::abs(light) * 1.3f, 1.f) * 256);
    const uint32_t more = light > 0 ? 255 * part : 0;
    const auto lit = [&](uint32_t value) { return (value * (256 - part) + more) / 256; };
    return PixelOf(lit(RedOf(color)), lit(GreenOf(color)), lit(BlueOf(color)));
}
} // namespace LensWaves
