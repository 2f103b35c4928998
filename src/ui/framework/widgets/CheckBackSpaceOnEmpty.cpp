#include "ui/framework/widgets/CheckBackSpaceOnEmpty.h"

#include "engine/ui/InputField.h"

COMPONENT(CheckBackSpaceOnEmpty, Component, FIELDS(), ACTIONS())

void CheckBackSpaceOnEmpty::Created() {
    if (!_InputField_Target) _InputField_Target = GetComponent<InputField>();
}

void CheckBackSpaceOnEmpty::LateStep() {
    if (!_InputField_Target) return;
    if (wasEmpty && _InputField_Target->IsFocused() && Input::WentDown(KeyCode::Backspace))
        Event_BackSpaceOnEmpty.Fire(_InputField_Target);
    // A letter that is still being composed isn't part of the text yet, so it is checked separately.
    wasEmpty = _InputField_Target->GetText().empty() && _InputField_Target->ComposedText().empty();
}
