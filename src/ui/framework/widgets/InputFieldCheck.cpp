/*
 * Passes a limit on to an input field, at creation and at each call of StringCheck.
 */
#include "ui/framework/widgets/InputFieldCheck.h"

#include "engine/template/Optional.h"
#include "engine/ui/InputField.h"

COMPONENT(InputFieldCheck, Component, FIELDS(_InputField, iLimitByte), ACTIONS(StringCheck))
OPTIONAL(InputFieldCheck, _InputField, StringCheck)

void InputFieldCheck::Created() {
    if (!_InputField) _InputField = GetComponent<InputField>();
    if (_InputField) StringCheck();
}

void InputFieldCheck::StringCheck() {
    _InputField->WideCountTwice = true;
    _InputField->Limit = iLimitByte;
    // The limit is set before this, so that the text already there is measured by it.
    _InputField->SetText(_InputField->GetText());
}
