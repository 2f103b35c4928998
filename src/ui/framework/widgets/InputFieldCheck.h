// Ends an entry by the room it takes: a Korean syllable counts as two letters. Beside the field: with=InputFieldCheck,
// and for other texts than names of characters iLimitByte=20.
#pragma once

#include "engine/Component.h"
#include "protocol/Limits.h"

class InputField;

class InputFieldCheck : public Component {
public:
    void StringCheck(); // after each change. What passes the limit is the last that is taken

    Ref<InputField> _InputField; // the one on the same object when left out
    int iLimitByte = Limits::NameLetters;

    InputFieldCheck() : Component(Steps::None) {}

protected:
    void Created() override;
};
