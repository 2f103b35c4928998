// Buys more places for items.
#pragma once

#include "ui/framework/UICon.h"

class UICon_SlotAdd : public UICon {
public:
    using UICon::Open;
    void Open(int type); // 0 of the inventory, 1 of the storage
};
