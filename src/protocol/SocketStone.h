// A stone in a socket of an item. ItemInfo_New::_ui32DetailThree holds the stones of all sockets.
#pragma once

#include <cstdint>

struct SocketStone {
    static constexpr int Sockets = 3; // as many as the number has room for
    int Number = 0;   // the stone's kind; 0: the socket is empty
    int Strength = 0; // counted from 1

    static SocketStone In(uint32_t stones, int socket) {
        const uint32_t bits = stones >> Bits * socket & All;
        return {static_cast<int>(bits & NumberBits), static_cast<int>(bits >> StrengthFrom)};
    }
    void PutInto(uint32_t& stones, int socket) const {
        stones &= ~(All << Bits * socket);
        stones |= static_cast<uint32_t>(Number | Strength << StrengthFrom) << Bits * socket;
    }

private:
    // Each socket takes 10 bits, and its Strength begins at bit 5 of them.
    static constexpr int Bits = 10, StrengthFrom = 5;
    static constexpr uint32_t All = 1023, NumberBits = 31;
};
