// How long somebody lies there who has fallen in a siege. The server decides it: WarFighter::RestNow.
#pragma once

#include "protocol/PacketRecord.h"

namespace PROTOCOL {
constexpr uint16_t SM_SIEGE_REST = 1352;
} // namespace PROTOCOL

// Sent with each death in a siege.
struct SP_SIEGE_REST : PacketRecord<PROTOCOL::SM_SIEGE_REST> {
    static constexpr int Usual = 10; // also without this message

    int iSeconds = Usual; // until his client brings him back by itself
};
