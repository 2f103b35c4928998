// Arranges the options of an item before they are exchanged.
#pragma once

#include "ui/framework/UICon.h"

class UpgradeCon_OptionTrade;

class OptionTrade_ArrayCon : public UICon {
public:
    using UICon::Open;
    void Open(const Ref<UpgradeCon_OptionTrade>& optionTrade);
    void Temp_UIOff();
};
