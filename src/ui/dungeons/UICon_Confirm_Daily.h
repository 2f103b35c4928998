// Tells how a daily dungeon ended. Its source is DungeonResult.cpp.
#pragma once

#include "ui/dungeons/DungeonResult.h"

class UICon_Confirm_Daily : public DungeonResult {
public:
    void Confirm_Daily(int iResult, const RewardThings& things); // iResult: SUCCESS if it was won
};
