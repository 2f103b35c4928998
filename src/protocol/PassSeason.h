// The season of a pass. Only while it goes on, the client shows the pass, and the server counts its missions and gives
// its rewards.
#pragma once

#include <cstdint>

struct PassSeason {
    int Number = 0;              // a player begins each season anew; what he hasn't taken in the one before is lost
    uint32_t Start = 0, End = 0; // server times; an End of 0: it doesn't end

    constexpr bool IsOn(uint32_t now) const { return Start < now && (End == 0 || now < End); }
};

// The rewards of each step come in so many grades, which are bought one by one: at most 3, for which the records and
// the tables have room.
constexpr int PassGrades = 2;
