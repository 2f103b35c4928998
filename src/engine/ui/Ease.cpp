#include "engine/ui/Ease.h"

#include <cmath>
#include <numbers>

namespace {
// The curves from InSine to InOutBack come in groups of three: In, Out and InOut. For each group there is one formula,
// which describes the slow start. A slow end is the same curve mirrored.
float SetOut(Ease family, float t) {
    switch (family) {
    case Ease::InSine: return 1 - std::cos(t * std::numbers::pi_v<float> / 2);
    case Ease::InQuad: return t * t;
    case Ease::InCubic: return t * t * t;
    case Ease::InQuart: return t * t * t * t;
    case Ease::InExpo: return t <= 0 ? 0 : std::exp2(10 * (t - 1));
    default: return t * t * (2.70158f * t - 1.70158f); // InBack
    }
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
} // namespace

float Eased(Ease ease, float t) {
    if (!(t > 0)) return 0;
    if (t >= 1) return 1;
    switch (ease) {
    case Ease::Linear: return t;
    case Ease::OutBounce: return Bounce(t);
    case Ease::OutElastic:
        return std::exp2(-10 * t) * std::sin((t - 0.075f) * 2 * std::numbers::pi_v<float> / 0.3f) + 1;
    default: break;
    }
    enum Way { In, Out, InOut, Ways }; // the order in each group
    const int way = (static_cast<int>(ease) - static_cast<int>(Ease::InSine)) % Ways;
    const Ease family = static_cast<Ease>(static_cast<int>(ease) - way); // a group is named after its first member
    switch (way) {
    case In: return SetOut(family, t);
    case Out: return 1 - SetOut(family, 1 - t);
    default: return t < 0.5f ? SetOut(family, 2 * t) / 2 : 1 - SetOut(family, 2 - 2 * t) / 2;
    }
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
