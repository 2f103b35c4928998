// Hunting that goes on after quitting.
#pragma once

#include "server/Days.h"

namespace Server {

constexpr int HoursAway = 8; // a day

struct Away {
    uint32_t Since = 0;                     // 0 while somebody plays
    uint32_t Most = HoursAway * Days::Hour; // seconds that it can go on
    int Waits = 0;                          // seconds until it is told: a client that has just come closes all windows
};

} // namespace Server
