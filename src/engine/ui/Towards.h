// The way in which a slider or a scroll bar grows.
#pragma once

#include "engine/NamedValue.h"

#include <optional>

class RectTransform;
struct Vector2;

enum class Towards { Right, Left, Up, Down };
std::span<const NamedValue> MembersOf(Towards);

inline bool IsSideways(Towards way) {
    return way == Towards::Right || way == Towards::Left;
}
inline bool IsBackwards(Towards way) {
    return way == Towards::Left || way == Towards::Down;
}
// How far along a track a point of the screen lies: 0 at its start, 1 at its end. None for a track without a length.
std::optional<float> PartAlong(const RectTransform& track, Towards way, Vector2 screenPoint);
