/*
 * Keeps three deadlines in real time, from which it tells whether a part may stay a moment longer.
 * Note moves them on while the part is still in view; the two questions only compare them with the
 * clock. Once the part is away both answer no, so the hand can delay its going but can't bring it
 * back.
 */
#include "ui/framework/widgets/HandOnPart.h"

#include "engine/Clock.h"
#include "engine/SceneObject.h"
#include "engine/ui/Control.h"
#include "engine/ui/Input.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/WindowsInSight.h"
#include "ui/framework/widgets/GivesWay.h"

void HandOnPart::Note(const GivesWay& part, bool isOverFight, bool isCovered) {
    constexpr double Ring = 0.8, Shrinks = 0.3, Aims = 2; // seconds
    // Zero lets the next fight set its own two seconds; during a fight they aren't renewed.
    if (!isOverFight) aimedUntil = 0;
    const bool hasToGo = isOverFight || isCovered;
    if (!hasToGo || part.IsAway()) return; // a hidden part can't be pressed or pointed at
    const double now = Clock::ExactRealTime();
    if (isOverFight && aimedUntil == 0) aimedUntil = now + Aims;
    for (const Ref<Control>& control : part.Object().GetComponentsInChildren<Control>()) {
        if (control->IsPressed()) heldUntil = now + Ring;
        if (control->IsPointedAt()) grownUntil = now + Shrinks;
    }
}
bool HandOnPart::KeepsOverFight(const GivesWay& part) const {
    if (part.IsAway()) return false;
    const double now = Clock::ExactRealTime();
    return now < heldUntil || (now < aimedUntil && part.Object().Rectangle()->Contains(Input::MousePosition()));
}
bool HandOnPart::KeepsBeside(const GivesWay& part, const WindowsInSight& windows) const {
    constexpr float Grown = 0.012f; // of the screen's height
    if (part.IsAway()) return false;
    const double now = Clock::ExactRealTime();
    const auto isCoveredWhenSmall = [&] {
        // On a screen 1000 high this adds 12 to the edge.
        return windows.Covers(part.Object(), WindowsInSight::Edge + Grown * Input::ScreenSize().Y);
    };
    return now < heldUntil || (now < grownUntil && !isCoveredWhenSmall());
}
