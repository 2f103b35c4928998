// Limits how much can be typed into a field. A Korean syllable counts as two letters. Beside the field:
// with=InputFieldCheck, and for other texts than names of characters iLimitByte=20.
#pragma once

#include "engine/Component.h"
#include "protocol/Limits.h"

class InputField;

class InputFieldCheck : public Component {
public:
    void StringCheck(); // called after each change; the letter that reaches the limit is the last one that stays

    Ref<InputField> _InputField; // if the layout names none, the one on the same object
    int iLimitByte = Limits::NameLetters;

    InputFieldCheck() : Component(Steps::None) {}

protected:
    void Created() override;
};
