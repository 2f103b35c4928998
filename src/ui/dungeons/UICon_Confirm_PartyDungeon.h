// How a party dungeon ended.
#pragma once

#include "engine/Containers.h"
#include "ui/framework/UICon.h"

class UICon_Confirm_PartyDungeon : public UICon {
public:
    void Confirm_PartyDungeon(int iResult, const List<int>& ItemIndexs, const List<bool>& ItemBoundType,
                              const List<int>& ItemCounts);
};
