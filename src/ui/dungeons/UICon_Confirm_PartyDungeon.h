// Tells how a party dungeon ended. Its source is DungeonResult.cpp.
#pragma once

#include "ui/dungeons/DungeonResult.h"

class UICon_Confirm_PartyDungeon : public DungeonResult {
public:
    void Confirm_PartyDungeon(int iResult, const RewardThings& things); // iResult: SUCCESS if it was won
};
