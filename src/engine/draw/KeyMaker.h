// Makes one number, a key, from all values that decide how something looks. The same values always give the same key.
#pragma once

#include "engine/Math.h"

#include <bit>

// A key for everything that `key` stands for, and one value more: a number, a truth value or an enumeration.
template <typename Value>
constexpr uint64_t KeyWith(uint64_t key, Value value) {
    if constexpr (std::is_same_v<Value, double>)
        key ^= std::bit_cast<uint64_t>(value + 0.); // -0 becomes 0
    else if constexpr (std::is_floating_point_v<Value>)
        key ^= std::bit_cast<uint32_t>(value + 0.f);
    else
        key ^= static_cast<uint64_t>(value);
    key *= 0x9E3779B97F4A7C15u;
    return key ^ key >> 32;
}
template <typename... Values>
constexpr uint64_t KeyOfAll(Values... values) {
    uint64_t key = 1;
    ((key = KeyWith(key, values)), ...);
    return key;
}

// For keys that are made step by step. They are never one that NewLook returns.
//
//     const uint64_t look = KeyMaker().Add(box).Add(color).Key();
class KeyMaker {
public:
    KeyMaker& Add(uint32_t number) { return AddValue(number); }
    KeyMaker& Add(uint64_t number) { return AddValue(number); }
    KeyMaker& Add(float value) { return AddValue(value); }
    KeyMaker& Add(double value) { return AddValue(value); }
    KeyMaker& Add(const Rect& box) { return Add(box.X).Add(box.Y).Add(box.Width).Add(box.Height); }
    KeyMaker& Add(const Color& color) { return Add(color.R).Add(color.G).Add(color.B).Add(color.A); }
    KeyMaker& Add(const std::vector<Vector2>& points) {
        for (Vector2 point : points) Add(point.X).Add(point.Y);
        return *this;
    }
    uint64_t Key() const { return key | 1ull << 63; }

private:
    template <typename Value>
    KeyMaker& AddValue(Value value) {
        key = KeyWith(key, value);
        return *this;
    }
    uint64_t key = 1;
};
