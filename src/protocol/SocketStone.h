// A stone that was worked into a socket of an item. Those of all sockets lie packed in ItemInfo_New::_ui32DetailThree.
#pragma once

#include <cstdint>

struct SocketStone {
    int Number = 0;   // of the work; 0: the socket is free
    int Strength = 0; // from 1

    static SocketStone In(uint32_t stones, int socket) {
        const uint32_t bits = stones >> Bits * socket & All;
        return {static_cast<int>(bits & NumberBits), static_cast<int>(bits >> StrengthFrom)};
    }
    void PutInto(uint32_t& stones, int socket) const {
        stones &= ~(All << Bits * socket);
        stones |= static_cast<uint32_t>(Number | Strength << StrengthFrom) << Bits * socket;
    }

private:
    static constexpr int Bits = 10, StrengthFrom = 5; // of a socket
    static constexpr uint32_t All = 1023, NumberBits = 31;
};
