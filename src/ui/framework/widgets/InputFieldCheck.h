// Ends an entry by the room it takes: a Korean syllable counts as two letters. Beside the field: with=InputFieldCheck
// iLimitByte=12.
#pragma once

#include "engine/Component.h"

class InputField;

class InputFieldCheck : public Component {
public:
    void StringCheck(); // after each change. What passes the limit is the last that is taken

    Ref<InputField> _InputField; // the one on the same object when left out
    int iLimitByte = 0;

    InputFieldCheck() : Component(Steps::None) {}

protected:
    void Created() override;
};
