// Messages to all players of a server, and players who may not speak.
#pragma once

#include "server/GameServer.h"
#include "server/social/Ban.h"

namespace Server {

template <typename Record>
void ToServer(const GameServer& server, int channel, const Record& record) {
    for (Session* session : server.Players())
        if (session->Channel == channel) session->Send(record);
}

// A character's ban from speaking. His lines aren't sent, and he is told the reason.
struct Silence {
    Ban Given;
    void ReadOlder(const Json& from) { // older servers have saved the ban's own fields here
        if (!from.Has("Given")) Keeping::Read(from, Given);
    }
};
void TellSilence(Session& session);

} // namespace Server
