// The newcomers' guide, which opens one more week of missions with each week.
#pragma once

#include "protocol/PacketRecord.h"

namespace PROTOCOL {
constexpr uint16_t SM_GUIDE_WEEKS = 1318;
} // namespace PROTOCOL

// This message is sent before the missions of all weeks.
struct SP_GUIDE_WEEKS : PacketRecord<PROTOCOL::SM_GUIDE_WEEKS> {
    static constexpr uint32_t Week = 7 * 24 * 3600; // seconds until one more week opens

    uint32_t u32NextOpens = 0; // the server time at which the next week opens
};
