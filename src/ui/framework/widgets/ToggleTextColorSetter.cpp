/*
 * Gives a text one of two colours, by the state of the toggle at the moment of the call. Without a
 * toggle or a target nothing changes.
 */
#include "ui/framework/widgets/ToggleTextColorSetter.h"

#include "engine/template/Optional.h"
#include "engine/ui/Text.h"
#include "engine/ui/Toggle.h"

COMPONENT(ToggleTextColorSetter, Component, FIELDS(_target, _onColor, _offColor), ACTIONS(OnValueChanged))
OPTIONAL(ToggleTextColorSetter, OnValueChanged) // for layouts

void ToggleTextColorSetter::OnValueChanged() {
    const auto toggle = GetComponent<Toggle>();
    if (toggle && _target) _target->SetColor(toggle->IsOn() ? _onColor : _offColor);
}
