// Forges an item anew.
#pragma once

#include "ui/enhancement/UpgradeCon_Base.h"

class UpgradeCon_Reforge : public UpgradeCon_Base {
public:
    void NetworkResult(int result, int detail);
};
