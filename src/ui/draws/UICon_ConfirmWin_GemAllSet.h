// All sets of gems.
#pragma once

#include "ui/framework/UICon.h"

class UICon_ConfirmWin_GemAllSet : public UICon {
public:
    using UICon::Open;
    void Open(int curPageIdx);
};
