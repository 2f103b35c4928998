// On an input field: tells when backspace is pressed and the field is already empty. The press that deletes the last
// letter doesn't count.
#pragma once

#include "engine/Component.h"
#include "engine/Handlers.h"

class InputField;

class CheckBackSpaceOnEmpty : public Component {
public:
    Ref<InputField> _InputField_Target; // if the layout names none, the one on the same object
    Handlers<const Ref<InputField>&> Event_BackSpaceOnEmpty;

protected:
    void Created() override;
    void LateStep() override;

private:
    bool wasEmpty = true;
};
