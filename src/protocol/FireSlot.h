// A slot of a soul fire: each stands for a step of the fire, and is refined level by level once the fire is complete.
// For the client and the server.
#pragma once

#include "protocol/enums/GrowthLimits.h"

struct FireSlot {
    int Fire = 1, Step = 1; // numbered from 1, as in tables and messages

    int Place() const { return Step - 1; } // among the slots of its fire, from 0
    // Among those of all fires, from 0: so SP_SOULFIRE_INFO lists their levels.
    int Index() const { return (Fire - 1) * Limits::RoomForFireSteps + Place(); }
};
