// What all players of a server hear, and who may not speak.
#pragma once

#include "server/GameServer.h"

namespace Server {

template <typename Record>
void ToServer(const GameServer& server, int channel, const Record& record) {
    for (Session* session : server.Players())
        if (session->Channel == channel) session->Send(record);
}

// An operator has silenced him, for a time or for good. His lines reach nobody, and he is told why.
struct Silence {
    bool IsForGood = false;
    uint32_t EndsAt = 0;
    std::string Reason;

    bool Holds(uint32_t now) const { return IsForGood || now < EndsAt; }
};
void TellSilence(Session& session);

} // namespace Server
