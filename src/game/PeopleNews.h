// News about single players, for those who show them. A class that wants to hear of them adds a handler in its own
// source file. News of friends and of blocked players come by game/News.h.
#pragma once

#include "engine/Handlers.h"
#include "protocol/Forward.h"

struct PeopleNews {
    // Raised after the lists of friends have taken over the new name.
    static inline constinit Handlers<const SP_ChangeUserAppear&> Renamed;
};
