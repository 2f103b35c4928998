// How the guide stands, as the server has told it last.
#pragma once

#include <cstdint>

struct GuideWeeks {
    bool IsOn = false;      // there is one for this kind of player, these days
    uint32_t NextOpens = 0; // when the first week does that is still shut; 0: not told yet
};
