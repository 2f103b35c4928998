// How a daily dungeon ended.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class UICon_Confirm_Daily : public UICon {
public:
    void Confirm_Daily(int iResult, const List<int>& ItemIndexs, const List<bool>& ItemBoundType,
                       const List<int>& ItemCounts);
};
