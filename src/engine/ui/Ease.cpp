#include "engine/ui/Ease.h"

#include <cmath>
#include <numbers>

namespace {
// Curves that begin slowly. The other ways are made from them: a slow end is the same curve mirrored.
using SlowStart = float (*)(float t);
float Sine(float t) {
    return 1 - std::cos(t * std::numbers::pi_v<float> / 2);
}
float Square(float t) {
    return t * t;
}
float Cube(float t) {
    return t * t * t;
}
float FourthPower(float t) {
    return t * t * t * t;
}
float Exponential(float t) {
    return t <= 0 ? 0 : std::exp2(10 * (t - 1));
}
float StepBack(float t) {
    return t * t * (2.70158f * t - 1.70158f);
}

float SlowEnd(SlowStart curve, float t) {
    return 1 - curve(1 - t);
}
float SlowAtBothEnds(SlowStart curve, float t) {
    return t < 0.5f ? curve(2 * t) / 2 : 1 - curve(2 - 2 * t) / 2;
}

float Bounce(float t) {
    constexpr float height = 7.5625f, width = 2.75f;
    if (t < 1 / width) return height * t * t;
    for (auto [middle, low] : {std::pair{1.5f, 0.75f}, std::pair{2.25f, 0.9375f}})
        if (t < (middle + 0.5f) / width) {
            float from = t - middle / width;
            return height * from * from + low;
        }
    float from = t - 2.625f / width;
    return height * from * from + 0.984375f;
}

// Swings around the goal, less and less.
float Elastic(float t) {
    constexpr float swing = 0.3f; // part of the time that one swing takes
    return std::exp2(-10 * t) * std::sin((t - swing / 4) * 2 * std::numbers::pi_v<float> / swing) + 1;
}
} // namespace

float Eased(Ease ease, float t) {
    if (!(t > 0)) return 0;
    if (t >= 1) return 1;
    switch (ease) {
    case Ease::Linear: return t;
    case Ease::InSine: return Sine(t);
    case Ease::OutSine: return SlowEnd(Sine, t);
    case Ease::InOutSine: return SlowAtBothEnds(Sine, t);
    case Ease::InQuad: return Square(t);
    case Ease::OutQuad: return SlowEnd(Square, t);
    case Ease::InOutQuad: return SlowAtBothEnds(Square, t);
    case Ease::InCubic: return Cube(t);
    case Ease::OutCubic: return SlowEnd(Cube, t);
    case Ease::InOutCubic: return SlowAtBothEnds(Cube, t);
    case Ease::InQuart: return FourthPower(t);
    case Ease::OutQuart: return SlowEnd(FourthPower, t);
    case Ease::InOutQuart: return SlowAtBothEnds(FourthPower, t);
    case Ease::InExpo: return Exponential(t);
    case Ease::OutExpo: return SlowEnd(Exponential, t);
    case Ease::InOutExpo: return SlowAtBothEnds(Exponential, t);
    case Ease::InBack: return StepBack(t);
    case Ease::OutBack: return SlowEnd(StepBack, t);
    case Ease::InOutBack: return SlowAtBothEnds(StepBack, t);
    case Ease::OutBounce: return Bounce(t);
    case Ease::OutElastic: return Elastic(t);
    }
    return t;
}

std::span<const NamedValue> MembersOf(Ease) {
    using enum Ease;
    static constexpr NamedValue names[] = {
        {"Linear", Linear},         {"InSine", InSine},         {"OutSine", OutSine},     {"InOutSine", InOutSine},
        {"InQuad", InQuad},         {"OutQuad", OutQuad},       {"InOutQuad", InOutQuad}, {"InCubic", InCubic},
        {"OutCubic", OutCubic},     {"InOutCubic", InOutCubic}, {"InQuart", InQuart},     {"OutQuart", OutQuart},
        {"InOutQuart", InOutQuart}, {"InExpo", InExpo},         {"OutExpo", OutExpo},     {"InOutExpo", InOutExpo},
        {"InBack", InBack},         {"OutBack", OutBack},       {"InOutBack", InOutBack}, {"OutBounce", OutBounce},
        {"OutElastic", OutElastic}};
    return names;
}
