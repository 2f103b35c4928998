// Which words are said after a fight, in one number. It has two forms: without EachAlone it is AllOff, or 0 for all
// words; with EachAlone it also has Win and Loss for those that are said.
#pragma once

#include <cstdint>

struct FightWords {
    static constexpr uint32_t AllOff = 1;
    static constexpr uint32_t Win = 1, Loss = 2, EachAlone = 4;

    static constexpr bool SaysAfter(uint32_t outcome, uint32_t switches) {
        return (switches & EachAlone) != 0 ? (switches & outcome) != 0 : switches != AllOff;
    }
};
