// The board of the eight stones and what it gives.
#pragma once

#include "engine/Component.h"

class Control_EightStone_Result : public Component {
public:
    void EightStoneResult();
    void ReceiveWhite();
    void ReceiveBlack();
};
