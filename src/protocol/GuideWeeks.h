// The guide opens a week more with each week.
#pragma once

#include "protocol/PacketRecord.h"

namespace PROTOCOL {
constexpr uint16_t SM_GUIDE_WEEKS = 1318;
} // namespace PROTOCOL

// It comes before the missions of all weeks.
struct SP_GUIDE_WEEKS : PacketRecord<PROTOCOL::SM_GUIDE_WEEKS> {
    uint32_t u32NextOpens = 0; // when the first one does that is still shut
};
