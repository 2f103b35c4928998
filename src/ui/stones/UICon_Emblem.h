// The emblems.
#pragma once

#include "ui/framework/UICon.h"

class UICon_Emblem : public UICon {
public:
    void RefreshUI();

    bool ReceiveSlotOpen = false, ReceiveOptionGacha = false; // what the next refresh shows
};
