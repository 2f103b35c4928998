/*
 * Reads the toggle on its own object whenever OnValueChanged is called and colours the target to
 * match; without a toggle or target nothing happens.
 */
#include "map/ToggleTextColorSetter.h"

#include "engine/SceneObject.h"
#include "engine/template/Optional.h"
#include "engine/ui/Graphic.h"
#include "engine/ui/Toggle.h"

COMPONENT(ToggleTextColorSetter, Component, FIELDS(_target, _onColor, _offColor), ACTIONS(OnValueChanged))
OPTIONAL(ToggleTextColorSetter, OnValueChanged) // for layouts to bind

void ToggleTextColorSetter::OnValueChanged() {
    const Ref<Toggle> toggle = GetComponent<Toggle>();
    if (toggle && _target) _target->SetColor(toggle->IsOn() ? _onColor : _offColor);
}
