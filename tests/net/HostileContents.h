// What hostile messages hold: random numbers, of which only the bits of one of these masks are kept. Small numbers and
// flags get further into the handlers than large numbers.
#pragma once

#include <cstdint>

struct HostileContents {
    static constexpr uint64_t AnyNumbers = ~0ull, Zeros = 0, SmallNumbers = 0x0000001F'0000001F,
                              Flags = 0x00000001'00000003;
    static constexpr uint64_t Masks[]{AnyNumbers, Zeros, SmallNumbers, Flags};
};
