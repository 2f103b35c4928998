// What is earned in the hunting ground of all servers, and what its merchant takes.
#pragma once

#include "server/GameServer.h"

namespace Server {

struct HuntingTokens {
    static constexpr int Currency = 8; // of stores

    int Held = 0;
};
void TellTokens(Session& session);
// The panel of the ground; what was slain since the last time brings tokens.
void TellHunt(const GameServer& server, Session& session, bool isBeginning);

} // namespace Server
