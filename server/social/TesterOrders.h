// Orders of operators for testing (TesterOrder): more prey and drops, enhanced gear, skills and other things that would
// take long to get.
#pragma once

#include "server/GameServer.h"

namespace Server {

// Carries out such an order, and answers it. False for all other orders.
bool ObeyTester(GameServer& server, Session& session, const CP_GM_Msg& request);

} // namespace Server
