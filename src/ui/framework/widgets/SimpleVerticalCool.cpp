/*
 * Empties an image's fill while a clock runs: ActiveSet starts the clock and draws at once, then
 * Step redraws until the fill is 0.
 */
#include "ui/framework/widgets/SimpleVerticalCool.h"

#include "engine/ui/Image.h"
#include "ui/framework/CoolDown.h"

COMPONENT(SimpleVerticalCool, Component, FIELDS(), ACTIONS())

void SimpleVerticalCool::ActiveSet(float _fCurrentCool, float _fMaxCool) {
    if (!Image_Cool) Image_Cool = GetComponent<Image>();
    cooling.Begin(_fCurrentCool, _fMaxCool);
    FillCover(Image_Cool, cooling.PartLeft(), 1);
}

void SimpleVerticalCool::Step() {
    if (!Image_Cool || Image_Cool->FillAmount() == 0) return;
    constexpr float TooThin = 0.05f;
    const float left = cooling.PartLeft();
    // Of 10 seconds, the last half second shows no cover.
    FillCover(Image_Cool, left <= TooThin ? 0 : left, 1);
}
