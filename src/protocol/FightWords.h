// Which words are said after a fight. The word of switches has two forms: 1 alone means that nobody says anything, and
// with EachAlone in it wins and losses have a bit each.
#pragma once

#include <cstdint>

struct FightWords {
    static constexpr uint32_t AllOff = 1;
    static constexpr uint32_t Win = 1, Loss = 2, EachAlone = 4;

    static constexpr bool SaysAfter(uint32_t outcome, uint32_t switches) {
        return (switches & EachAlone) != 0 ? (switches & outcome) != 0 : switches != AllOff;
    }
};
