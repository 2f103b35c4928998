// What a castle or a strong point brings. The master of the clan that holds it sets its taxes, and hands out what has
// come in.
#pragma once

#include "protocol/Forward.h"

namespace Server {

class GameServer;
class Session;

enum class Tax { Trade, Region, Training }; // on the market, in its region, on training centres; strong points: Trade
int PercentSet(const CP_CastleProcess& request, Tax tax);
// To himself, to the clan, or to its members: taken from what there is of both. The answer's result.
int HandOutTaxes(GameServer& server, Session& session, const CP_CastleProcess& request, int64_t& coins, int64_t& gold);
void TellTaxRates(GameServer& server, Session& session); // that he pays on the market (shops/Trade.cpp)

} // namespace Server
