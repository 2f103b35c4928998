// How a daily dungeon ended.
#pragma once

#include "ui/dungeons/DungeonResult.h"

class UICon_Confirm_Daily : public DungeonResult {
public:
    void Confirm_Daily(int iResult, const RewardThings& things);
};
