// What all players of a server hear.
#pragma once

#include "server/GameServer.h"

namespace Server {

template <typename Record>
void ToServer(const GameServer& server, int channel, const Record& record) {
    for (Session* session : server.Players())
        if (session->Channel == channel) session->Send(record);
}

} // namespace Server
