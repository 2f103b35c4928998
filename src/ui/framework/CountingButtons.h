// While the player holds a button such as "+" or "-10", it is pressed again and again, faster after a while.
//
// Such a button is known by its caption, which is text= in its layout, or by a picture of the sign. What else lies on
// it doesn't matter.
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
