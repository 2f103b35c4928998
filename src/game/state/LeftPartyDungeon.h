// The party dungeon that the player has left last, until he has been asked about its reward. That waits for the map to
// which he returns: SceneProcess::PartyDungeonCheck asks him there.
#pragma once

#include "engine/Standard.h"

struct LeftPartyDungeon {
    int _i32_ID = 0, _i32_Difficulty = 0;
    bool bPartyDungeonEndCheck = false; // he hasn't been asked yet
};
