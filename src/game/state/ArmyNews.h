// Raised when the server has told something of the armies of older sieges, after the game's state has it. The number is
// that of the castle, see OlderCastle.
#pragma once

#include "engine/Handlers.h"

struct SP_Mercenary_RequestList;

struct ArmyNews {
    static inline Handlers<int> SoldiersTold; // who is in the army that the player leads or has joined
    static inline Handlers<int> IsMissing;    // there is none, or he isn't in it; 0: the server hasn't named the castle
    static inline Handlers<> ArmiesTold;      // all armies that take volunteers
    static inline Handlers<int> PayTold;      // what the soldiers get for the last battle
    static inline Handlers<const SP_Mercenary_RequestList&> VolunteersTold; // who asks to join; no state keeps them
};
