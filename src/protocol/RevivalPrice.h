// What the next revival on the spot costs the player.
#pragma once

#include "protocol/PacketRecord.h"

namespace PROTOCOL {
constexpr uint16_t SM_REVIVAL_PRICE = 1336;
} // namespace PROTOCOL

// Sent with each death. Without this message, the price is CP_Resurrection::PriceOnTheSpot.
struct SP_REVIVAL_PRICE : PacketRecord<PROTOCOL::SM_REVIVAL_PRICE> {
    int iDiamonds = 0;
};
