// The keys under which finished drawings are kept, so that each is drawn only once. The key of a piece of ground:
//     ArtKey(ArtFamily::Ground, kind, VariantOf({{variant, 16}, {hasDetails, 2}}))
// A figure has a drawing for each step of each pose: KeyOfForm(KeyOf(look), form).
#pragma once

#include "engine/Standard.h"

enum class ArtFamily { Prop, ItemsGlow, Ground, Mark, GroundEdge, WorkTool, Stir, Mount, Block, RocksAround };
constexpr uint64_t ArtKey(ArtFamily family, uint64_t kind, uint64_t variant) {
    return ((static_cast<uint64_t>(family) + 1) << 56 ^ kind << 40 ^ variant) * 0x9E3779B97F4A7C15u;
}
// One property of a drawing: its number, counted from 0, and how many different ones there can be. A number that isn't
// below `Of` takes the key of another drawing, so cut larger ones off before (`variant &= 15`).
struct KeyPart {
    int Number, Of;
};
constexpr KeyPart KeyOfSteps(int steps) { // for numbers that can also be negative
    constexpr int Most = 2048;
    return {steps + Most, 2 * Most};
}
constexpr uint64_t VariantOf(std::initializer_list<KeyPart> parts) {
    uint64_t variant = 0;
    for (const auto& [number, of] : parts)
        variant = variant * static_cast<uint64_t>(of) + static_cast<uint64_t>(number);
    return variant;
}
// A key for everything that `key` stands for, and one value more.
constexpr uint64_t KeyWith(uint64_t key, uint64_t value) {
    key = (key ^ value) * 0x9E3779B97F4A7C15u;
    return key ^ key >> 32;
}
template <typename... Values>
constexpr uint64_t KeyOfAll(Values... values) {
    uint64_t key = 1;
    for (const uint64_t value : {static_cast<uint64_t>(values)...}) key = KeyWith(key, value);
    return key;
}
// The key of one form of a drawing that has many, such as a pose of a figure.
constexpr uint64_t KeyOfForm(uint64_t piece, uint64_t form) {
    // A large odd number, so that forms of two drawings don't get the same key.
    return piece + form * 0xD6E8FEB86659FD93u;
}
