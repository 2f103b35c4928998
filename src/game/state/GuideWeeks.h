// The guide quest as the server has last sent it.
#pragma once

#include <cstdint>

struct GuideWeeks {
    bool IsOn = false;      // there is a guide quest for this player now
    uint32_t NextOpens = 0; // server time when the next week's missions open; 0: not known yet
};
