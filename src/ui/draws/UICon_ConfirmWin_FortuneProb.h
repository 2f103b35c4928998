// Chances of a fortune.
#pragma once

#include "ui/framework/UICon.h"

class UICon_ConfirmWin_FortuneProb : public UICon {
public:
    using UICon::Open;
    void Open(int iFortuneIndex);
};
