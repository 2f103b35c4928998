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

// Some letters, such as emojis, take two UTF-16 units. The text must not be cut between them.
static bool BeginsPair(char16_t unit) {
    return unit >= 0xD800 && unit < 0xDC00;
}
void InputFieldCheck::StringCheck() {
    constexpr char16_t FirstWide = 0x80; // everything below this is a Latin letter, a digit or a sign
    const std::u16string text = ToUtf16(_InputField->GetText());
    int taken = 0;
    for (size_t i = 0; i < text.size(); ++i) {
        taken += text[i] < FirstWide ? 1 : 2;
        if (taken < iLimitByte) continue;
        const bool isPair = BeginsPair(text[i]) && i + 1 < text.size();
        const int length = static_cast<int>(i) + (isPair ? 2 : 1);
        _InputField->Limit = length;
        _InputField->SetText(CutText(_InputField->GetText(), length));
        return;
    }
    _InputField->Limit = 0;
}
