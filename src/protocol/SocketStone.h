// A stone in a socket of an item. ItemInfo_New::_ui32DetailThree holds the stones of all sockets.
#pragma once

#include "protocol/PackedNumber.h"
#include "protocol/enums/ItemKinds.h"

struct SocketStone {
    static constexpr int Sockets = 3; // as many as the number has room for

    int Number = 0;   // the stone's kind; 0: the socket is empty
    int Strength = 0; // counted from 1

    static SocketStone In(uint32_t stones, int socket) {
        return {NumberIn(socket).In(stones), StrengthIn(socket).In(stones)};
    }
    // Into which groups of equipment stones can be put. Of others, the same bits of their records say something else.
    static constexpr bool FitInto(ItemClassType group) {
        return group == ItemClassType::Weapon || group == ItemClassType::Armour;
    }
    void PutInto(uint32_t& stones, int socket) const {
        NumberIn(socket).Put(Number, stones);
        StrengthIn(socket).Put(Strength, stones);
    }

private:
    static constexpr PackedNumber NumberIn(int socket) { return {10 * socket, 5}; }
    static constexpr PackedNumber StrengthIn(int socket) { return {10 * socket + 5, 5}; }
};
