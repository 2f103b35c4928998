// Tells somebody who was at a siege how it has ended, and what he has got for it.
#pragma once

#include "protocol/PacketRecord.h"
#include "protocol/Structures.h"

namespace PROTOCOL {
constexpr uint16_t SM_SIEGE_REPORT = 1316;
} // namespace PROTOCOL

struct SP_SIEGE_REPORT : PacketRecord<PROTOCOL::SM_SIEGE_REPORT> {
    WireGap<4> gap12;
    int64_t i64Coins = 0, i64Exp = 0;  // the player already has these
    int i32Item = 0, i32ItemCount = 0; // the player already has these, too
    int i32ArmyPay = 0;                // the part of the coins that the player has got as a volunteer
    WText<41> strHeading;
    WText<61> strDeeds;
};
