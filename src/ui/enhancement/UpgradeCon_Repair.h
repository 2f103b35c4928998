// Repairs an item.
#pragma once

#include "ui/enhancement/UpgradeCon_Base.h"

class UpgradeCon_Repair : public UpgradeCon_Base {
public:
    bool ClickEquipItem(uint64_t equipUnique) override;
    void NetworkResult(int result);
};
