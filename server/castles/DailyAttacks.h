// A castle or strong point that a player's clan has won is attacked each day at the same time. An attack to which no
// player comes counts as withstood.
#pragma once

#include "server/castles/BattleHours.h"

#include <algorithm>

namespace Server {

struct DailyAttacks {
    uint32_t First = 0; // when the first one begins, if the hours of battles allow that
    uint32_t Over = 0;  // how many are over

    uint32_t StartOf(uint32_t number) const { return BattleHours::From(First) + number * Days::Day; } // from 0 on
    // how many have begun at least so long ago, counted or not
    uint32_t BegunBefore(uint32_t now, uint32_t length) const {
        const uint32_t firstOver = StartOf(0) + length;
        return now < firstOver ? 0 : (now - firstOver) / Days::Day + 1;
    }
    uint32_t BegunUntilEndOf(uint32_t day) const { // the same up to the end of that day of the players
        return BegunBefore(Days::StartForPlayers(day + 1) - 1, 0);
    }
    // When the next one begins, or the present one has begun. `length` is that of an attack.
    uint32_t Next(uint32_t now, uint32_t length) const { return StartOf(std::max(Over, BegunBefore(now, length))); }

    // The first so many are over. Returns how many of them weren't yet: each is an attack that the owner has withstood.
    uint32_t Settle(uint32_t number) {
        const uint32_t before = Over;
        Over = std::max(before, number);
        return Over - before;
    }
};

} // namespace Server
