// Orders of operators that are in a file of their own (TesterOrders.cpp).
#pragma once

#include "server/GameServer.h"

namespace Server {

// Carries out an order that brings the character far at once, and answers it. False for all other orders.
bool ObeyTester(GameServer& server, Session& session, const CP_GM_Msg& request);

} // namespace Server
