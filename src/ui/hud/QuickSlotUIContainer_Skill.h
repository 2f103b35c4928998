// The bar of skill shortcuts.
#pragma once

#include "engine/Component.h"

class QuickSlotUIContainer_Skill : public Component {
public:
    void SetCool(); // of every button
};
