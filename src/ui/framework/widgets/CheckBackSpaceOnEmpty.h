// Beside an input field: tells of a backspace in the empty field. The one that empties it doesn't count.
#pragma once

#include "engine/Component.h"
#include "engine/Handlers.h"

class InputField;

class CheckBackSpaceOnEmpty : public Component {
public:
    Ref<InputField> _InputField_Target; // the one beside it, unless the layout says otherwise
    Handlers<const Ref<InputField>&> Event_BackSpaceOnEmpty;

protected:
    void Created() override;
    void LateStep() override;

private:
    bool wasEmpty = true;
};
