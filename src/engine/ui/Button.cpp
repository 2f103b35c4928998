/*
 * Sends presses by the pointer and described Click actions through the same method, which either
 * fires the handlers or tells why the button is dead.
 */
#include "engine/ui/Button.h"

#include "engine/ClassInfo.h"
#include "engine/ui/FirstMoment.h"

COMPONENT(Button, Control, FIELDS(), ACTIONS(Click))

void Button::Click() {
    // Must come first: IsUsable is also false for a button that is dead for a reason.
    if (IsDeadForAReason())
        TellWhyDead();
    else if (IsUsable() && !FirstMoment::IsOn(Object()))
        OnClick.Fire();
}
void Button::OnPointerClick(PointerData& pointer) {
    if (pointer.Button == PointerButton::Left) Click();
}
void Button::CopiedFrom(const Component& original, const CopyMap& copies) {
    Control::CopiedFrom(original, copies);
    OnClick.CopyBound(static_cast<const Button&>(original).OnClick, copies);
}
