// What a painter has painted, to be compared and counted.
#pragma once

#include "engine/draw/Painter.h"

inline std::string PixelsOf(const Painter& painter) {
    return {reinterpret_cast<const char*>(painter.Pixels()),
            static_cast<size_t>(painter.BytesPerRow()) * static_cast<size_t>(painter.Height())};
}

// How much is covered; a quarter of the pixels is looked at.
inline int InkOf(const Painter& painter) {
    constexpr int Least = 255 / 5; // of the opacity
    int count = 0;
    for (int y = 0; y < painter.Height(); y += 2) {
        const uint8_t* const row = painter.Pixels() + y * painter.BytesPerRow();
        for (int x = 0; x < painter.Width(); x += 2) count += row[4 * x + 3] > Least;
    }
    return count;
}
