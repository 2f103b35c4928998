// How a floor of the tower ended.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class UICon_Confirm_InfinityTower : public UICon {
public:
    void Confirm_InfinityTower(int iResult, const List<int>& itemID, const List<int>& itemCount,
                               const List<bool>& itemBoundType, int64_t iEXP);
};
