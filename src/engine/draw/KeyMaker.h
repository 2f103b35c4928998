// Makes one number, a key, from all values that decide how something looks. The same values always give the same key,
// which is never one that NewLook returns.
//
//     const uint64_t look = KeyMaker().Add(box).Add(color).Key();
#pragma once

#include "engine/Math.h"

#include <bit>

class KeyMaker {
public:
    KeyMaker& Add(uint32_t number) {
        key = (key ^ number) * 0x9E3779B97F4A7C15u;
        key ^= key >> 31;
        return *this;
    }
    KeyMaker& Add(uint64_t number) {
        return Add(static_cast<uint32_t>(number)).Add(static_cast<uint32_t>(number >> 32));
    }
    KeyMaker& Add(float value) { return Add(std::bit_cast<uint32_t>(value)); }
    KeyMaker& Add(double value) { return Add(std::bit_cast<uint64_t>(value)); }
    KeyMaker& Add(const Rect& box) { return Add(box.X).Add(box.Y).Add(box.Width).Add(box.Height); }
    KeyMaker& Add(const Color& color) { return Add(color.R).Add(color.G).Add(color.B).Add(color.A); }
    KeyMaker& Add(const std::vector<Vector2>& points) {
        for (Vector2 point : points) Add(point.X).Add(point.Y);
        return *this;
    }
    uint64_t Key() const { return key | 1ull << 63; }

private:
    uint64_t key = 0xCBF29CE484222325u;
};
