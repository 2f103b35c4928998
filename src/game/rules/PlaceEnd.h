// When the place ends where the player is: a dungeon, a raid, a floor of the tower, a battle. The server tells it in
// another way for each kind of place, so whoever wants to know it asks here.
#pragma once

#include "engine/Standard.h"

enum class enum_MapType : int32_t;

// In server time, see CountDown::SecondsUntil. 0: it doesn't end, or the server hasn't said when. Time in a training
// centre isn't bound to a kind of map: trainingEndTempStamp.
uint32_t EndOfPlace();
uint32_t EndOfPlace(enum_MapType kind); // the same for a place of this kind, also while another map loads

// The battle for the castle where the player is.
struct CastleBattle {
    uint32_t Start = 0, End = 0;
    bool IsKnown = false;
    bool HasBegun() const;
};
CastleBattle CurrentBattle();
