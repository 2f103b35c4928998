// The keys under which finished drawings are kept, so that each is drawn only once. A key stands for everything that
// decides how the drawing looks, apart from its size:
//     ArtKey(ArtFamily::Ground, kind, variant, hasDetails)
#pragma once

#include "engine/Standard.h"

#include <bit>

// A key for everything that `key` stands for, and one value more: a number, a truth value or an enumeration.
template <typename Value>
constexpr uint64_t KeyWith(uint64_t key, Value value) {
    if constexpr (std::is_floating_point_v<Value>)
        key ^= std::bit_cast<uint32_t>(static_cast<float>(value) + 0.f); // -0 becomes 0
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

enum class ArtFamily { Prop, ItemsGlow, Ground, Mark, GroundEdge, WorkTool, Stir, Figure, Mount, Block, RocksAround };
template <typename... Values>
constexpr uint64_t ArtKey(ArtFamily family, Values... values) {
    return KeyOfAll(family, values...);
}
