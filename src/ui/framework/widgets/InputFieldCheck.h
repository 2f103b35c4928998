// Limits how much can be typed into a field, where a Korean syllable counts as two letters:
//     Input_Name with=InputFieldCheck                   as long as a name can be
//     Input_Title with=InputFieldCheck iLimitByte=20    up to 20 letters, or ten syllables
#pragma once

#include "engine/Component.h"
#include "protocol/Limits.h"

class InputField;

class InputFieldCheck : public Component {
public:
    void StringCheck(); // for whoever has changed iLimitByte: cuts what stands in the field, if that is too long now

    Ref<InputField> _InputField; // if the layout names none, the one on the same object
    int iLimitByte = Limits::NameLetters;

    InputFieldCheck() : Component(Steps::None) {}

protected:
    void Created() override;
};
