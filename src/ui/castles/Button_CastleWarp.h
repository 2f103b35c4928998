// The way to a siege on the older main screen, with the time that it lasts.
#pragma once

#include "engine/Component.h"

class Button_CastleWarp : public Component {
public:
    void TimeProgress(); // counts down from now on, or hides the button
};
