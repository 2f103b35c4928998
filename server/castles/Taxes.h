// What a castle or a strong point brings. The master of the clan that holds it sets the taxes, and hands out the money
// that has come in.
#pragma once

#include "protocol/Forward.h"

namespace Server {

class GameServer;
class Session;

// Hands out money to the master himself, to the clan, or to its members, and takes it from `coins` and `gold`. Returns
// the result for the answer.
int HandOutTaxes(GameServer& server, Session& session, const CP_CastleProcess& request, int64_t& coins, int64_t& gold);
void TellTaxRates(GameServer& server, Session& session); // tells what he pays on the market (shops/MarketPages.cpp)

} // namespace Server
