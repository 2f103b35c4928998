// A castle or strong point that a player's clan has won is attacked each day at the same time. An attack to which no
// player comes counts as withstood.
#pragma once

#include "engine/Json.h"
#include "server/Days.h"

#include <algorithm>

namespace Server {

struct DailyAttacks {
    uint32_t First = 0;   // when the first one begins
    uint32_t Counted = 0; // how many the owner has withstood, as far as that was counted

    // --- By the clock alone. `length` is that of an attack
    uint32_t StartOf(uint32_t number) const { return First + number * Days::Day; } // from 0 on
    uint32_t BegunBy(uint32_t time) const {                                        // how many have begun by then
        return time < StartOf(0) ? 0 : (time - StartOf(0)) / Days::Day + 1;
    }
    uint32_t EndedBy(uint32_t time, uint32_t length) const { return BegunBy(time - length); }

    // When the next one begins, or the present one has begun. One that was decided early is counted before its end.
    uint32_t Next(uint32_t now, uint32_t length) const { return StartOf(std::max(Counted, EndedBy(now, length))); }

    // Counts the first so many as withstood. Returns how many of them weren't counted yet.
    uint32_t Count(uint32_t number) {
        const uint32_t before = Counted;
        Counted = std::max(before, number);
        return Counted - before;
    }

    void ReadOlder(const Json& from) { // older servers have called it Over
        if (from.Has("Over")) Counted = static_cast<uint32_t>(from["Over"].Long());
    }
};

} // namespace Server
