// What awakening can bring.
#pragma once

#include "ui/framework/UICon.h"

class UICon_Confirm_AwakenOption_List : public UICon {
public:
    using UICon::Open;
    void Open(int iType, int iIndex);
};
