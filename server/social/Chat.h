// Messages to all players of a server, and players who may not speak.
#pragma once

#include "server/GameServer.h"

namespace Server {

template <typename Record>
void ToServer(const GameServer& server, int channel, const Record& record) {
    for (Session* session : server.Players())
        if (session->Channel == channel) session->Send(record);
}

// A ban from speaking, which operators give to a character. His lines aren't sent, and he is told the reason.
struct Silence {
    bool IsForGood = false;
    uint32_t EndsAt = 0;
    std::string Reason;

    bool Holds(uint32_t now) const { return IsForGood || now < EndsAt; }
};
void TellSilence(Session& session);

} // namespace Server
