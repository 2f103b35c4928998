// Visitors come to a hunting ground for a while. One leaves early when his announced moves have hit the player several
// times in a row.
#pragma once

#include "protocol/PacketRecord.h"

namespace PROTOCOL {
constexpr uint16_t SM_HITS_UNTIL_GONE = 1320;
} // namespace PROTOCOL

// How many hits are left until then. It comes before each of those moves.
struct SP_HITS_UNTIL_GONE : PacketRecord<PROTOCOL::SM_HITS_UNTIL_GONE> {
    uint32_t uFieldUnique = 0;
    int iLeft = 0;
};
