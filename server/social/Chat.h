// Messages to all players of a server, what players write for others, and players who may not speak.
#pragma once

#include "server/GameServer.h"
#include "server/social/Ban.h"

namespace Server {

template <typename Record>
void ToServer(const GameServer& server, int channel, const Record& record) {
    for (Session* session : server.Players())
        if (session->Channel == channel) session->Send(record);
}

// What a player has typed for others to read, as they get it: lines of the chat, letters, the texts of clans, factions
// and training centres, what he says after fights, and the names of his clones. A rule for all of that belongs here. An
// error that is thrown here refuses the request before it has changed anything.
std::string Typed(std::string_view words);

// A character's ban from speaking. His lines aren't sent, and he is told the reason.
struct Silence {
    Ban Given;
    void ReadOlder(const Json& from) { // older servers have saved the ban's own fields here
        if (!from.Has("Given")) Keeping::Read(from, Given);
    }
};
void TellSilence(Session& session);

} // namespace Server
