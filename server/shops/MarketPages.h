// What the windows of the markets are told.
#pragma once

#include "server/GameServer.h"
#include "server/shops/Market.h"

namespace Server {

Market& MarketOf(GameServer& server); // it opens with whoever asks first
Trades& TradesOf(GameServer& server, const std::string& account);
int WholeFee(GameServer& server, Hero& hero, ZoneTab market); // in percent
// What a request wants to see. False when it wants something else.
bool ShowMarket(GameServer& server, Session& session, const CP_Trade_Process& request);
void TellFavorites(GameServer& server, Session& session, ZoneTab market);

} // namespace Server
