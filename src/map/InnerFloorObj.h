// A roof, which opens for who walks under it.
#pragma once

#include "engine/Component.h"

class InnerFloorObj : public Component {
public:
    void Enter();
    void Out();
};
