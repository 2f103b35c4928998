// What is told of single players, for whoever shows them. One that wants to hear of it adds itself beside its class.
// Who has become a friend or is blocked is told by game/News.h.
#pragma once

#include "engine/Handlers.h"
#include "protocol/Forward.h"

struct PeopleNews {
    static inline constinit Handlers<const SP_ChangeUserAppear&> Renamed; // the lists of friends have the new name
};
