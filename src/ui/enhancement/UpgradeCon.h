// Enhances one item by one step at a time.
#pragma once

#include "ui/enhancement/UpgradeCon_Base.h"

class UpgradeCon : public UpgradeCon_Base {
public:
    void EnchantCancel(); // after the attempt's show has closed
};
