// Lengths of time, and when days and weeks of the game begin. They follow the clock of the players, who live in Korea.
// Days and weeks are numbered from the beginning of 1970.
#pragma once

#include "protocol/Limits.h"

#include <cstdint>

namespace Server::Days {

constexpr uint32_t Minute = 60, Hour = 60 * Minute, Day = 24 * Hour; // in seconds

constexpr uint32_t Korea = Limits::KoreaAhead * Hour; // how far the clock in Korea is ahead of UTC

constexpr uint32_t OfPlayers(uint32_t clock) { // days of players begin at Limits::DayBegins
    return Limits::DayAt(clock);
}
constexpr uint32_t StartForPlayers(uint32_t day) {
    return day * Day + Limits::DayBegins * Hour - Korea;
}
constexpr uint32_t OfClans(uint32_t clock) { // days of clans begin at Limits::ClanDayBegins
    return (clock + Korea - Limits::ClanDayBegins * Hour) / Day;
}
constexpr uint32_t StartForClans(uint32_t day) {
    return day * Day + Limits::ClanDayBegins * Hour - Korea;
}
// How many days of the first week were still in 1969.
constexpr uint32_t DaysOf1969 = (Limits::WeekdayAt(0) + 7 - Limits::WeekBegins) % 7;
constexpr uint32_t WeekOf(uint32_t day) { // weeks begin with Limits::WeekBegins
    return (day + DaysOf1969) / 7;
}
constexpr uint32_t FirstOfWeek(uint32_t week) {
    return 7 * week - DaysOf1969;
}
constexpr uint32_t WeekAt(uint32_t clock) { // that of players
    return WeekOf(OfPlayers(clock));
}
// Whether a player who comes today was away for weeks. before: the day on which he came last; 0 if he is new
constexpr bool IsLongAway(uint32_t before, uint32_t today) {
    constexpr uint32_t Long = 14;
    return before != 0 && today - before >= Long;
}
// For how many days it counts that a player comes today, in everything that rewards coming every day: none if he came
// earlier today. before: as above
constexpr int NewDays(uint32_t before, uint32_t today) {
    return before == today ? 0 : 1;
}
// Whether the player has missed no day since he came last. before: as above; a new one has missed none
constexpr bool ComesOn(uint32_t before, uint32_t today) {
    return before == 0 || before + 1 == today;
}
// The next number of days that count up to a reward: it begins again with 1 after the last one, and, for days in a row,
// also when a day was missed.
constexpr int CountOn(int days, int last, bool comesOn = true) {
    return comesOn && days < last ? days + 1 : 1;
}
// since the clock in Korea last showed that time of day
constexpr uint32_t SecondsSince(uint32_t timeOfDay, uint32_t clock) {
    return (clock + Korea + Day - timeOfDay) % Day;
}

} // namespace Server::Days
