// Between which times of the day a dungeon is open, as the tables have it. The client shows it, and the server holds
// players to it.
#pragma once

struct DungeonHours { // both times are on the same day: a dungeon can't stay open over midnight
    int FromHour = 0, FromMinute = 0, ToHour = 0, ToMinute = 0;

    constexpr int From() const { return FromHour * 60 + FromMinute; }
    constexpr int To() const { return ToHour * 60 + ToMinute; }
    constexpr bool AreAllDay() const { return From() == To(); } // the dungeon never closes
    // minute: since midnight, in the time zone of the tables.
    constexpr bool Include(int minute) const { return AreAllDay() || (From() <= minute && minute < To()); }
};
