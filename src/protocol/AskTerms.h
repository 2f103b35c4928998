// Whether a player can ask something of the server now, whatever it is: such as only from a level on, at some hours or
// on some days. The client tells him why not and doesn't ask, and the server refuses. What a table has for it, and what
// depends on more than this, has a home of its own, such as RelicUse.h.
#pragma once

#include "protocol/PacketRecord.h"

// IsForbidden in requests/NetworkMain.cpp fills it in for the client, MayAsk in server/GameServer.cpp for the server.
struct Asking {
    const SIOCPPacket& Request; // what its record has can matter, too
    int Level = 1;              // the player's own
    uint32_t Clock = 0;         // the server's; Limits::HourAt and WeekdayAt tell what time that is
};
// The key of the text that tells why he can't; null if he can. A rule for a request belongs here:
//
//     if (asking.Request.m_Header.wID[0] == CP_GYEONGMAEK::ProtocolId && asking.Level < 60) return "UI...";
constexpr const char* WhyNotAsk(const Asking& /*asking*/) {
    return nullptr;
}
