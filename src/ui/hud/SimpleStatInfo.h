// Life, energy and standing of the own character on the main screen.
#pragma once

#include "engine/Component.h"

class SimpleStatInfo : public Component {
public:
    void UpdateInfo();
    void SetTendency();
    void AlarmLossHp();
    void Update_UsingPotion(); // how many of the main potions are left
};
