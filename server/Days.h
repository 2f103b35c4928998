// How long times are, and when a new day begins for the players, who live in Korea. Days and weeks have numbers, which
// count from the beginning of 1970.
#pragma once

#include "protocol/Limits.h"

#include <cstdint>

namespace Server::Days {

constexpr uint32_t Minute = 60, Hour = 60 * Minute, Day = 24 * Hour; // in seconds

constexpr uint32_t Korea = Limits::KoreaAhead * Hour;             // so far ahead is its clock
constexpr uint32_t ForPlayers = Korea - Limits::DayBegins * Hour; // and that of a day which begins in the morning

constexpr uint32_t OfPlayers(uint32_t clock) {
    return (clock + ForPlayers) / Day;
}
constexpr uint32_t StartForPlayers(uint32_t day) {
    return day * Day - ForPlayers;
}
constexpr uint32_t OfClans(uint32_t clock) { // from midnight
    return (clock + Korea) / Day;
}
constexpr uint32_t StartForClans(uint32_t day) {
    return day * Day - Korea;
}
constexpr uint32_t WeekOf(uint32_t day) {
    return (day + 3) / 7; // a week begins with its Monday, and 1970 began with a Thursday
}
constexpr uint32_t FirstOfWeek(uint32_t week) {
    return 7 * week - 3;
}
constexpr uint32_t DayOfWeek(uint32_t clock) { // in Korea, 0 for Sunday
    return (OfClans(clock) + 4) % 7;
}
constexpr uint32_t SecondsSince(uint32_t timeOfDay, uint32_t clock) { // since it was that time the last time
    return (clock + Korea + Day - timeOfDay) % Day;
}

} // namespace Server::Days
