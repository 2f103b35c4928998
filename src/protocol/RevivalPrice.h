// What a revival on the spot costs the player this time.
#pragma once

#include "protocol/PacketRecord.h"

namespace PROTOCOL {
constexpr uint16_t SM_REVIVAL_PRICE = 1336;
} // namespace PROTOCOL

// Comes with each death. Clients that haven't heard it go by CP_Resurrection::PriceOnTheSpot.
struct SP_REVIVAL_PRICE : PacketRecord<PROTOCOL::SM_REVIVAL_PRICE> {
    int iDiamonds = 0;
};
