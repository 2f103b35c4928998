// The dark screen that saves the battery.
#pragma once

#include "engine/Component.h"

class SaveModeCon : public Component {
public:
    void SetDie(); // the own character has died
    void SetExp(); // shows what was gained
    void GetItem(int index, bool boundType);

    float earnExp = 0; // since it is dark
};
