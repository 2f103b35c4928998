// Sets the tax of a castle.
#pragma once

#include "ui/framework/UICon.h"

class UICon_Confirm_Tariff : public UICon {
public:
    using UICon::Open;
    void Open(int iCastleIndex);
};
