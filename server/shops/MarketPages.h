// What the client's market windows show.
#pragma once

#include "server/GameServer.h"
#include "server/shops/Market.h"

namespace Server {

Market& MarketOf(GameServer& server); // makes the market on the first call
Trades& TradesOf(GameServer& server, const std::string& account);
int WholeFee(const GameServer& server, const Hero& hero, ZoneTab market); // the fee for a sale, in percent
void TellTaxRates(GameServer& server, Session& session); // tells him these fees, and the castle's other taxes
// Answers a request that only wants to see something. False for all other requests.
bool ShowMarket(GameServer& server, Session& session, const CP_Trade_Process& request);
void TellFavorites(GameServer& server, Session& session, ZoneTab market);

} // namespace Server
