// Chances of exchanged options.
#pragma once

#include "ui/framework/UICon.h"

class UICon_ConfirmWin_OptionTradeProb : public UICon {
public:
    using UICon::Open;
    void Open(int itemIndex);
};
