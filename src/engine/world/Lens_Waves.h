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
// Calls a function for the parts of a row that a wave touches. A wave is a ring, so there can be two, and nothing
// changes inside the ring.
template <typename Call>
void EachPartOfRow(const ScreenEffects::Wave& wave, float y, Call call) {
    const float reach = wave.Reach + wave.Width, within = std::max(wave.Reach - wave.Width, 0.f),
                up = (y - wave.At.Y) / wave.Flatness;
    if (std::abs(up) >= reach) return;
    const float half = std::sqrt(reach * reach - up * up) + 1,
                gap = std::sqrt(std::max(within * within - up * up, 0.f)) - 1;
    if (gap <= 0) return call(wave.At.X - half, wave.At.X + half);
    call(wave.At.X - half, wave.At.X - gap);
    call(wave.At.X + gap, wave.At.X + half);
}
// The colour of a pixel that a wave makes lighter or darker.
inline uint32_t Lit(uint32_t color, float light) {
    if (light == 0) return color;
    const int part = static_cast<int>(std::clamp(light * 1.3f, -1.f, 1.f) * 256);
    const auto lit = [part](uint32_t value) {
        const int from = static_cast<int>(value);
        return static_cast<uint32_t>(from + (part > 0 ? 255 - from : from) * part / 256);
    };
    return PixelOf(lit(RedOf(color)), lit(GreenOf(color)), lit(BlueOf(color)));
}
} // namespace LensWaves
