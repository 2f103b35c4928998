// Ends an entry that fills its room: a plain letter takes one place and any other, such as a syllable, two. The letter
// that reaches the end is kept.
#pragma once

#include "engine/Component.h"

class InputField;

class InputFieldCheck : public Component {
public:
    void StringCheck(); // for the field's changes

    Ref<InputField> _InputField;
    int iLimitByte = 0;

    InputFieldCheck() : Component(Steps::None) {}
};
