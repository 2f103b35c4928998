// The button on the main screen that leads out of a quiz's map.
#pragma once

#include "engine/Component.h"

class Button_QuizWarp : public Component {
public:
    void ClickWarp();
};
