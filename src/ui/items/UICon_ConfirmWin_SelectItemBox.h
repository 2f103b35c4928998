// The choice of what a box gives.
#pragma once

#include "ui/framework/UICon.h"

class UICon_ConfirmWin_SelectItemBox : public UICon {
public:
    void Set(uint64_t unique, int boxIndex, int count);
};
