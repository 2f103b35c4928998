/*
 * Shifts the button down by pressDistance on a press and puts it back on release; isDown keeps a
 * second press from noting the shifted place as the original one.
 */
#include "ui/framework/widgets/BasescreenButtonPressEff.h"

#include "engine/ui/RectTransform.h"

COMPONENT(BasescreenButtonPressEff, Component, FIELDS(pressDistance), ACTIONS())

void BasescreenButtonPressEff::OnPointerDown(PointerData&) {
    if (std::exchange(isDown, true)) return;
    originPos = Object().Rectangle()->AnchoredPosition();
    Object().Rectangle()->SetAnchoredPosition(originPos - Vector2{0, pressDistance});
}
void BasescreenButtonPressEff::OnPointerUp(PointerData&) {
    // The first finger that leaves lifts the button; further releases change nothing.
    if (!std::exchange(isDown, false)) return;
    Object().Rectangle()->SetAnchoredPosition(originPos);
}
