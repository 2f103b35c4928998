// What a painter has drawn in one place, as "rrggbb".
#pragma once

#include "engine/draw/Painter.h"

inline std::string ColorAt(const Painter& painter, int x, int y) {
    const Color color = painter.PixelAt(x, y);
    const auto channel = [](float value) { return static_cast<int>(value * 255 + 0.5f); };
    return fmt::format("{:02x}{:02x}{:02x}", channel(color.R), channel(color.G), channel(color.B));
}
