/*
 * Computes each curve by a formula of its own, and lists the curves with their names.
 */
#include "engine/ui/Ease.h"

#include <cmath>
#include <numbers>

float Eased(Ease ease, float t) {
    // Written this way round so that NaN also gives 0.
    if (!(t > 0)) return 0;
    if (t >= 1) return 1;
    const float left = 1 - t;
    switch (ease) {
    case Ease::Linear: return t;
    case Ease::InQuad: return t * t;
    // Halfway through the time this is already 0.75, and OutCubic 0.875.
    case Ease::OutQuad: return 1 - left * left;
    case Ease::OutCubic: return 1 - left * left * left;
    case Ease::InOutSine: return (1 - std::cos(t * std::numbers::pi_v<float>)) / 2;
    }
    return t;
}

EnumMembers MembersOf(Ease) {
    using enum Ease;
    static constexpr EnumMember names[] = {
        {Linear, "Linear"}, {InQuad, "InQuad"}, {OutQuad, "OutQuad"}, {OutCubic, "OutCubic"}, {InOutSine, "InOutSine"}};
    return names;
}
