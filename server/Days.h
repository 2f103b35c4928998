// How long times are, and when a new day begins for the players, who live in Korea.
#pragma once

#include <cstdint>

namespace Server::Days {

constexpr uint32_t Minute = 60, Hour = 60 * Minute, Day = 24 * Hour; // in seconds

constexpr uint32_t OfPlayers(uint32_t clock) { // from 5 in the morning
    return (clock + 4 * Hour) / Day;
}
constexpr uint32_t StartForPlayers(uint32_t day) {
    return day * Day - 4 * Hour;
}
constexpr uint32_t OfClans(uint32_t clock) { // from midnight
    return (clock + 9 * Hour) / Day;
}
constexpr uint32_t StartForClans(uint32_t day) {
    return day * Day - 9 * Hour;
}
constexpr uint32_t WeekOf(uint32_t day) {
    return (day + 3) / 7; // 1970 began with a Thursday
}
constexpr uint32_t FirstOfWeek(uint32_t week) {
    return 7 * week - 3;
}
constexpr uint32_t DayOfWeek(uint32_t clock) { // in Korea, 0 for Sunday
    return (OfClans(clock) + 4) % 7;
}
constexpr uint32_t SecondsSince(uint32_t timeOfDay, uint32_t clock) { // since it was that time the last time
    return (clock + 9 * Hour + Day - timeOfDay) % Day;
}

} // namespace Server::Days
