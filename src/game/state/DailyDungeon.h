// The daily dungeons: how often the player can enter them, and how his present visit goes.
#pragma once

#include "engine/Containers.h"

struct DailyDungeon {
    Dictionary<int, int> dic_LimitDailyDungeon; // by dungeon: how often he can still enter it today
    int iDungeonTalkIndex = 0;                  // the talk at the end of the floor that he has chosen last; 0: none
    bool HasWon = false;                        // he is still there, and leaves after that talk
    // He has left after a victory. The client asks for his reward when the next map is there; see
    // SceneProcess::DailyDungeonCheck.
    bool bDungeonClearCheck = false;
    void Dungeon_Setting() { bDungeonClearCheck = true; }
};
