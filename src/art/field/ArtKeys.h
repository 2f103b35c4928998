// Drawings are kept, each under a key, such as that of a piece of ground:
//     ArtKey(ArtFamily::Ground, kind, VariantOf({{variant, 16}, {hasDetails, 2}}))
// A figure has a drawing for each step of each pose: KeyOfForm(KeyOf(look), form).
#pragma once

#include "engine/Standard.h"

enum class ArtFamily { Prop, ItemsGlow, Ground, Mark, GroundEdge, WorkTool, Stir, Mount, Block, RocksAround };
constexpr uint64_t ArtKey(ArtFamily family, uint64_t kind, uint64_t variant) {
    return ((static_cast<uint64_t>(family) + 1) << 56 ^ kind << 40 ^ variant) * 0x9E3779B97F4A7C15u;
}
// What tells a piece from others of its kind: numbers from 0 on, each with how many of them there can be.
struct KeyPart {
    int Number, Of;
};
constexpr KeyPart KeyOfSteps(int steps) { // to either side
    constexpr int Most = 2048;
    return {steps + Most, 2 * Most};
}
constexpr uint64_t VariantOf(std::initializer_list<KeyPart> parts) {
    uint64_t variant = 0;
    for (const auto& [number, of] : parts)
        variant = variant * static_cast<uint64_t>(of) + static_cast<uint64_t>(number);
    return variant;
}
// Of a piece that is drawn in many forms, such as a figure in each pose.
constexpr uint64_t KeyOfForm(uint64_t piece, uint64_t form) {
    return piece + form * 0xD6E8FEB86659FD93u; // spreads the forms, so that those of two pieces don't meet
}
