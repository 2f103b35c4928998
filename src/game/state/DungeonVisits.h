// What the client keeps of the player's visits to dungeons beside DungeonState.
#pragma once

#include "engine/Containers.h"
#include "engine/Standard.h"

// How often the player can still enter a boss raid today, as the server has last sent it. EntriesInto tells it for all
// kinds of places (game/rules/PlaceRules.h).
struct RaidEntries {
    int Left = 0, OfAll = 0; // both 0: not known yet
};

// The daily dungeons: how often the player can enter them, and how his present visit goes.
struct DailyDungeon {
    Dictionary<int, int> dic_LimitDailyDungeon; // by dungeon: how often he can still enter it today
    int iDungeonTalkIndex = 0;                  // the talk at the end of the floor that he has chosen last; 0: none
    bool HasWon = false;                        // he is still there, and leaves after that talk
    // He has left after a victory. The client asks for his reward when the next map is there; see
    // SceneProcess::DailyDungeonCheck.
    bool bDungeonClearCheck = false;
    void Dungeon_Setting() { bDungeonClearCheck = true; }
};

// The party dungeon that the player has left last, until he has been asked about its reward. That waits for the map to
// which he returns: SceneProcess::PartyDungeonCheck asks him there.
struct LeftPartyDungeon {
    int _i32_ID = 0, _i32_Difficulty = 0;
    bool bPartyDungeonEndCheck = false; // despite its name: he still has to be asked
};
