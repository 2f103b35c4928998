// Chances of the options of records.
#pragma once

#include "ui/framework/UICon.h"

class UICon_ConfirmWin_RecordOptionProb : public UICon {
public:
    using UICon::Open;
    void Open(int groupIndex);
};
