// What other parts of the server ask of the cash shop.
#pragma once

#include "server/GameServer.h"

namespace Server {

bool HasBought(const GameServer& server, const Session& session, int goods);
int DrawFrom(GameServer& server, int group); // of the client's table of draws
// Draws as often as the goods say, and keeps it. The client knows the draw by that number.
void DrawFor(GameServer& server, Session& session, int number, const CashGoods& goods);

} // namespace Server
