// The eight stones.
#pragma once

#include "ui/framework/UICon.h"

class UICon_EightStone : public UICon {
public:
    void UpdateEightStone_Badge(); // the dots of its tabs
};
