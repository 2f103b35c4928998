// How a party dungeon ended.
#pragma once

#include "ui/dungeons/DungeonResult.h"

class UICon_Confirm_PartyDungeon : public DungeonResult {
public:
    void Confirm_PartyDungeon(int iResult, const RewardThings& things);
};
