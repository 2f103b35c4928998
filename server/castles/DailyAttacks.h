// A castle or strong point that a player's clan has won is attacked each day at the same time. An attack to which no
// player comes counts as withstood.
#pragma once

#include "server/Days.h"

#include <algorithm>

namespace Server {

struct DailyAttacks {
    uint32_t First = 0; // when the first one begins
    uint32_t Over = 0;  // how many are over

    uint32_t StartOf(uint32_t number) const { return First + number * Days::Day; } // number: from 0 on
    // how many have begun at least so long ago, counted or not
    uint32_t BegunBefore(uint32_t now, uint32_t length) const {
        return now < First + length ? 0 : (now - First - length) / Days::Day + 1;
    }
    uint32_t CountBefore(uint32_t day) const { // how many have begun before that day of the players
        return BegunBefore(Days::StartForPlayers(day) - 1, 0);
    }
    bool IsNextOn(uint32_t day) const { return Days::OfPlayers(StartOf(Over)) == day; }
    // When the next one begins, or the present one has begun. `length` is that of an attack.
    uint32_t Next(uint32_t now, uint32_t length) const { return StartOf(std::max(Over, BegunBefore(now, length))); }
};

} // namespace Server
