#include "ui/framework/widgets/InputFieldCheck.h"

#include "engine/TextTools.h"
#include "engine/template/Optional.h"
#include "engine/ui/InputField.h"

COMPONENT(InputFieldCheck, Component, FIELDS(_InputField, iLimitByte), ACTIONS(StringCheck))
OPTIONAL(InputFieldCheck, StringCheck) // for layouts to bind

void InputFieldCheck::StringCheck() {
    const std::u16string text = ToUtf16(_InputField->GetText());
    int taken = 0;
    for (size_t end = 1; end <= text.size(); ++end) {
        const char16_t unit = text[end - 1];
        taken += unit < 0x80 ? 1 : 2;
        const bool isHalf = unit >= 0xD800 && unit < 0xDC00; // the other half belongs to it
        if (taken < iLimitByte || isHalf) continue;
        _InputField->Limit = static_cast<int>(end);
        _InputField->SetText(ToUtf8(std::u16string_view(text).substr(0, end)));
        return;
    }
    _InputField->Limit = 0;
}
