// The next battles for castles in which the player can take part, as the server has told them: the next one first.
#pragma once

#include "engine/Containers.h"
#include "engine/Handlers.h"
#include "protocol/WarsAhead.h"

struct WarsAhead {
    static inline Handlers<> Changed;

    List<stWarAhead> Wars;
};
