// Chances of a tablet to evolve.
#pragma once

#include "ui/framework/UICon.h"

class UICon_ConfirmWin_MapaeProb : public UICon {
public:
    using UICon::Open;
    void Open(int curLevel, int curGrade);
};
