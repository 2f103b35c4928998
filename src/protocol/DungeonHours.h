// On which days and between which times a dungeon is open, as the tables have it. The client shows it, and the server
// holds players to it.
#pragma once

#include <cstdint>

// days: a bit for each day of the week on which it opens. weekday: from 0, for Sunday, to 6.
constexpr bool OpensOn(uint32_t days, uint32_t weekday) {
    return (days >> weekday & 1) != 0;
}

struct DungeonHours { // both times are on the same day: a dungeon can't stay open over midnight
    int FromHour = 0, FromMinute = 0, ToHour = 0, ToMinute = 0;

    constexpr int From() const { return FromHour * 60 + FromMinute; }
    constexpr int To() const { return ToHour * 60 + ToMinute; }
    constexpr bool AreAllDay() const { return From() == To(); } // the dungeon never closes
    // minute: since midnight, in the time zone of the tables.
    constexpr bool Include(int minute) const { return AreAllDay() || (From() <= minute && minute < To()); }
};
