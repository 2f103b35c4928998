// How a party dungeon ended.
#pragma once

#include "ui/dungeons/DungeonResult.h"

class UICon_Confirm_PartyDungeon : public DungeonResult {
public:
    void Confirm_PartyDungeon(int iResult, const List<int>& ItemIndexs, const List<bool>& ItemBoundType,
                              const List<int>& ItemCounts);
};
