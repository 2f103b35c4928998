// Whoever holds a button that counts, such as "+" or "-10", goes on counting, ever faster.
#pragma once

#include "engine/Component.h"

class Button;

class CountingButtons : public Component {
protected:
    void Step() override;

private:
    Ref<Button> held;
    float next = 0, since = 0; // in real time: when it counts again, and when it was pressed
};
