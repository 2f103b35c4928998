/*
 * Names the directions and converts a point of the screen into a part of a track.
 */
#include "engine/ui/Towards.h"

#include "engine/ui/RectTransform.h"

EnumMembers MembersOf(Towards) {
    using enum Towards;
    static constexpr EnumMember names[] = {{Right, "Right"}, {Left, "Left"}, {Up, "Up"}, {Down, "Down"}};
    return names;
}

std::optional<float> PartAlong(const RectTransform& track, Towards way, Vector2 screenPoint) {
    const std::optional<Vector2> point = track.ToLocalPoint(screenPoint);
    const Rect area = track.Area();
    const float length = IsSideways(way) ? area.Width : area.Height;
    if (!point || length <= 0) return std::nullopt;
    const float part = (IsSideways(way) ? point->X - area.X : point->Y - area.Y) / length;
    // On a track from -50 with a length of 200, a point at 0 gives 0.25, or 0.75 backwards. Points
    // beyond the ends aren't clamped.
    return IsBackwards(way) ? 1 - part : part;
}
