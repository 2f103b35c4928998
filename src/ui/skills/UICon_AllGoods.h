// Lists every kind of money that the player has.
#pragma once

#include "ui/framework/UICon.h"

class UICon_AllGoods : public UICon {
public:
    void UpdateGoods(int row);
};
