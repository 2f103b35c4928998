// Hunting that goes on after the player has quit.
#pragma once

#include "server/Days.h"

namespace Server {

struct Away {
    uint32_t Since = 0;       // when the hunting began, in seconds since 1970; 0 once he has got what it has brought
    bool HasReturned = false; // he has signed in again since then
    // The longest that this hunting can last, in seconds. Older servers haven't saved it.
    uint32_t Most = Days::Day;
    int Waits = 0; // seconds from the sign-in until he gets the news: at first the client still closes all windows
};

} // namespace Server
