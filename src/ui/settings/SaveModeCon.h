// The dark screen that saves the battery.
#pragma once

#include "engine/Component.h"

class SaveModeCon : public Component {
public:
    void SetDie(); // the own character has died
};
