// Gives a field the limit of names, of which a Korean syllable takes two letters: with=InputFieldCheck. Other texts
// that count like that have iLimitByte=20 beside it. The field itself keeps to its limit.
#pragma once

#include "engine/Component.h"
#include "protocol/Limits.h"

class InputField;

class InputFieldCheck : public Component {
public:
    void StringCheck(); // cuts what the field holds; only needed when iLimitByte has changed

    Ref<InputField> _InputField; // if the layout names none, the one on the same object
    int iLimitByte = Limits::NameLetters;

    InputFieldCheck() : Component(Steps::None) {}

protected:
    void Created() override;
};
