// Who comes to a hunting ground for a while has had his fun after some hits in a row.
#pragma once

#include "protocol/PacketRecord.h"

namespace PROTOCOL {
constexpr uint16_t SM_HITS_UNTIL_GONE = 1320;
} // namespace PROTOCOL

// It comes before each of his announced moves.
struct SP_HITS_UNTIL_GONE : PacketRecord<PROTOCOL::SM_HITS_UNTIL_GONE> {
    uint32_t uFieldUnique = 0;
    int iLeft = 0;
};
