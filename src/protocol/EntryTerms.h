// Who may enter a dungeon, a raid and the like, when, and at what price. The client shows it, and the server holds
// players to it.
#pragma once

#include "protocol/Limits.h"

#include <cstdint>

// ofTable: the level that the table of the place names
constexpr bool IsGrownForPlace(int ofTable, int level) {
    return level >= ofTable;
}

constexpr int EntryPrice(int ofTable) { // ofTable: the price in the table of the place
    return ofTable;
}

// On which days and between which times a dungeon is open, as the tables have it.
// days: a bit for each day of the week on which it opens. weekday: from 0, for Sunday, to 6.
constexpr bool OpensOn(uint32_t days, uint32_t weekday) {
    return (days >> weekday & 1) != 0;
}

struct DungeonHours { // both times are on the same day: a dungeon can't stay open over midnight
    int iStartHours = 0, iStartMins = 0, iEndHours = 0, iEndMins = 0;

    constexpr int From() const { return iStartHours * 60 + iStartMins; }
    constexpr int To() const { return iEndHours * 60 + iEndMins; }
    // The dungeon never closes: tables write that as 0 to 0 o'clock, or 0 to 24.
    constexpr bool AreAllDay() const { return (To() - From()) % (24 * 60) == 0; }
    constexpr bool Include(uint32_t clock) const { // clock: of the server, in seconds since 1970
        const int minute = Limits::MinuteAt(clock);
        return AreAllDay() || (From() <= minute && minute < To());
    }
};
