// The direction in which the value of a slider or a scroll bar grows.
#pragma once

#include "engine/EnumMember.h"

#include <optional>

class RectTransform;
struct Vector2;

enum class Towards { Right, Left, Up, Down };
EnumMembers MembersOf(Towards);

inline bool IsSideways(Towards way) {
    return way == Towards::Right || way == Towards::Left;
}
inline bool IsBackwards(Towards way) {
    return way == Towards::Left || way == Towards::Down;
}
// The place of a point of the screen along a track: 0 is its start, 1 its end. Nothing if the track has no length.
std::optional<float> PartAlong(const RectTransform& track, Towards way, Vector2 screenPoint);
