// Works a stone into a ring.
#pragma once

#include "ui/enhancement/UpgradeCon_Base.h"

struct ItemInfo_New;

class UpgradeCon_Ring : public UpgradeCon_Base {
public:
    void NetworkResult(int result, const ItemInfo_New& item);
};
