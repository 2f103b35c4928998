// Chances of a draw.
#pragma once

#include "ui/framework/UICon.h"

class UICon_Confirm_GachaProb : public UICon {
public:
    using UICon::Open;
    void Open(int index);
};
