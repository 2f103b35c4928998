// Which words a player says after fights, packed into one number. There are two ways: with the bit EachAlone, the bits
// Win and Loss tell after which fights he speaks. Without it, he speaks after all fights (AllOn) or after none
// (AllOff).
#pragma once

#include <cstdint>

struct FightWords {
    static constexpr uint32_t AllOn = 0, AllOff = 1;
    static constexpr uint32_t Win = 1, Loss = 2, EachAlone = 4;

    static constexpr uint32_t Of(bool afterWins, bool afterLosses) {
        if (afterWins == afterLosses) return afterWins ? AllOn : AllOff;
        return EachAlone | (afterWins ? Win : Loss);
    }
    static constexpr bool SaysAfter(uint32_t outcome, uint32_t switches) {
        return (switches & EachAlone) != 0 ? (switches & outcome) != 0 : switches != AllOff;
    }
};
