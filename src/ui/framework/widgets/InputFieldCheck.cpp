#include "ui/framework/widgets/InputFieldCheck.h"

#include "engine/TextTools.h"
#include "engine/template/Optional.h"
#include "engine/ui/InputField.h"

COMPONENT(InputFieldCheck, Component, FIELDS(_InputField, iLimitByte), ACTIONS(StringCheck))
OPTIONAL(InputFieldCheck, _InputField, StringCheck)

void InputFieldCheck::Created() {
    if (!_InputField) _InputField = GetComponent<InputField>();
    if (_InputField)
        _InputField->OnChanged.Add([self = Ref(this)](const std::string&) {
            if (self) self->StringCheck();
        });
}

void InputFieldCheck::StringCheck() {
    const std::u16string text = ToUtf16(_InputField->GetText());
    int taken = 0;
    for (size_t i = 0; i < text.size(); ++i) {
        taken += text[i] < 0x80 ? 1 : 2;
        if (taken < iLimitByte) continue;
        const bool splits = i + 1 < text.size() && text[i] >= 0xD800 && text[i] < 0xDC00;
        const int length = static_cast<int>(i) + (splits ? 2 : 1);
        _InputField->Limit = length;
        _InputField->SetText(CutText(_InputField->GetText(), length));
        return;
    }
    _InputField->Limit = 0;
}
