// Declares a siege.
#pragma once

#include "ui/framework/UICon.h"

// Offers the inherited Open beside one for castle and counts.
class UICon_Confirm_Proclamation : public UICon {
public:
    using UICon::Open;
    void Open(int iCastleIndex, int iCurrentCount, int iMaxCount);
};
