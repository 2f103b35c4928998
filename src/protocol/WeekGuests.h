// The guests of the week: each weekday has its own, who comes to the hunting grounds. The first guest that the player
// beats on a day leaves a lantern. Seven lanterns bring the player a guardian who stays with him. The client tells
// beforehand which guest comes.
#pragma once

#include "protocol/Limits.h"

#include <cstdint>
#include <iterator>

namespace WeekGuests {

// The NPC numbers of the guests.
constexpr int Each[]{
    2113, // Sunday: the raven that carries the sun
    2101, // the rabbit from the moon
    2097, // the bird that sheds embers
    2116, // the tortoise in the ice
    2111, // the hatched phoenix
    2109, // the prankster with a club
    2089  // Saturday: the wrestling bear
};
constexpr int Lantern = 3665, Lanterns = 7; // the item, and how many bring a guardian
constexpr int Followers[]{702, 703};        // the guardians; the lanterns bring them in turn
constexpr int FirstLevel = 20;

// The guest changes when a day of players begins, not at midnight like Limits::WeekdayAt, since each of those days can
// bring a lantern. clock: seconds since 1970
constexpr int On(uint32_t clock) {
    constexpr uint32_t Thursday = 4; // 1970 began on a Thursday
    return Each[(Limits::DayAt(clock) + Thursday) % std::size(Each)];
}

} // namespace WeekGuests
