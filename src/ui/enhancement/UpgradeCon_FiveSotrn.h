// Engraves stones of the five elements.
#pragma once

#include "ui/enhancement/UpgradeCon_Base.h"

struct ItemInfo_New;

class UpgradeCon_FiveSotrn : public UpgradeCon_Base {
public:
    void NetworkResult(int result, const ItemInfo_New& item);
};
