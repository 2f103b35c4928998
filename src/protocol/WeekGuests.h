// The guests of the week: each weekday has its own, who comes to the hunting grounds. The first guest that the player
// beats on a day leaves a lantern. Seven lanterns bring the player a guardian who stays with him. The client tells
// beforehand which guest comes.
#pragma once

#include "protocol/Limits.h"

#include <cstdint>
#include <iterator>

namespace WeekGuests {

// The NPC numbers of the guests, from Sunday to Saturday.
constexpr int Each[]{2113, 2101, 2097, 2116, 2111, 2109, 2089};
constexpr int Lantern = 3665, Lanterns = 7; // the item, and how many bring a guardian
constexpr int Followers[]{702, 703};        // the guardians; the lanterns bring them in turn
constexpr int FirstLevel = 20;

constexpr int On(uint32_t clock) { // clock: seconds since 1970, which began on a Thursday
    constexpr uint32_t Thursday = 4;
    return Each[(Limits::DayOf(clock) + Thursday) % std::size(Each)];
}

} // namespace WeekGuests
