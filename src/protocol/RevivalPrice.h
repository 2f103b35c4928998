// What a revival on the spot costs the player, and whether he can have one.
#pragma once

#include "protocol/PacketRecord.h"

namespace PROTOCOL {
constexpr uint16_t SM_REVIVAL_PRICE = 1336;
} // namespace PROTOCOL

// Sent with each death. Without this message, the price is CP_Resurrection::PriceOnTheSpot.
struct SP_REVIVAL_PRICE : PacketRecord<PROTOCOL::SM_REVIVAL_PRICE> {
    static constexpr int NotPossible = -1; // this time he can't come back to life on the spot

    int iDiamonds = 0; // the price, or NotPossible
};
