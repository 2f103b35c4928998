// How a siege has ended for somebody who was there, and what it has brought him.
#pragma once

#include "protocol/PacketRecord.h"
#include "protocol/Structures.h"

namespace PROTOCOL {
constexpr uint16_t SM_SIEGE_REPORT = 1316;
} // namespace PROTOCOL

struct SP_SIEGE_REPORT : PacketRecord<PROTOCOL::SM_SIEGE_REPORT> {
    int64_t i64Coins = 0, i64Exp = 0;  // he has them already
    int i32Item = 0, i32ItemCount = 0; // also
    int i32ArmyPay = 0;                // of these coins, those that his army has paid a volunteer
    WText<41> strHeading;
    WText<61> strDeeds;
};
