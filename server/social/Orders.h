// Orders of operators that take more than a line each.
#pragma once

#include "server/GameServer.h"

namespace Server {

// Brings the character far at once, for whoever tries what comes late in the game. False for any other order; otherwise
// it has been answered.
bool ObeyTester(GameServer& server, Session& session, const CP_GM_Msg& request);

} // namespace Server
