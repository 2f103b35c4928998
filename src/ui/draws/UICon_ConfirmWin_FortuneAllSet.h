// All sets of a fortune.
#pragma once

#include "ui/framework/UICon.h"

class UICon_ConfirmWin_FortuneAllSet : public UICon {
public:
    using UICon::Open;
    void Open(int iFortuneIndex);
};
