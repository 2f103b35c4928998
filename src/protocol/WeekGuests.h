// Each day of the week has a guest of its own, who comes to the hunting grounds. The first of them that is felled on a
// day leaves a lantern, and so many of them lead somebody to the player who stays with him. The client tells beforehand
// who comes.
#pragma once

#include "protocol/Limits.h"

#include <cstdint>
#include <iterator>

namespace WeekGuests {

constexpr int Each[]{2113, 2101, 2097, 2116, 2111, 2109, 2089}; // characters, from Sunday on
constexpr int Lantern = 3665, Lanterns = 7;                     // the item, and how many it takes
constexpr int Followers[]{702, 703};                            // guardians, who take turns
constexpr int FirstLevel = 20;

constexpr int On(uint32_t clock) {                                 // in seconds since 1970; a day begins in the morning
    constexpr uint32_t Hour = 3600, Day = 24 * Hour, Thursday = 4; // with which 1970 began
    const uint32_t day = (clock + (Limits::KoreaAhead - Limits::DayBegins) * Hour) / Day;
    return Each[(day + Thursday) % std::size(Each)];
}

} // namespace WeekGuests
