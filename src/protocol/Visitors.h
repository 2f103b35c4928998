// Visitors come to a hunting ground for a while. A visitor leaves early when the moves that he announces have hit the
// player several times in a row.
#pragma once

#include "protocol/PacketRecord.h"

namespace PROTOCOL {
constexpr uint16_t SM_HITS_UNTIL_GONE = 1320;
} // namespace PROTOCOL

// How many more hits it takes until the visitor leaves. Sent before each move that he announces.
struct SP_HITS_UNTIL_GONE : PacketRecord<PROTOCOL::SM_HITS_UNTIL_GONE> {
    uint32_t uFieldUnique = 0;
    int iLeft = 0;
};
