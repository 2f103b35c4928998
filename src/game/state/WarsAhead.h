// The next battles for castles in which the player can take part, as the server has told them: the next one first.
#pragma once

#include "engine/Containers.h"
#include "engine/Handlers.h"
#include "protocol/WarsAhead.h"

struct WarsAhead {
    static inline Handlers<> Changed;

    List<stWarAhead> Wars;
    // The next battle for each kind of castle, by enum_CastleType, also where he takes no part. Empty until it is told.
    List<stBattleTimes> Battles;
};

// The fight for a strong point in which the player is now.
struct PointFight {
    static inline Handlers<> Changed;

    SP_POINT_FIGHT Now;
};
