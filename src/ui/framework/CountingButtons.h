// While the player holds a button such as "+" or "-10", it is pressed again and again, faster after a while.
//
// Such a button is known by what it shows: only its ground and the sign, or a label and the sign. If it gets another
// picture, such as a red dot, it doesn't go on any more.
#pragma once

#include "engine/Component.h"

class Button;

class CountingButtons : public Component {
protected:
    void Step() override;

private:
    Ref<Button> held;
    float next = 0, since = 0; // real times: when the button is pressed again, and when the player pressed it
};
