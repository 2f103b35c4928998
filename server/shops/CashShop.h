// What other parts of the server need of the cash shop.
#pragma once

#include "server/GameServer.h"

namespace Server {

// Whether these goods were bought in their present period: once for good when their limit never begins anew, as that of
// season passes.
bool HasBought(const GameServer& server, const Session& session, int goods);
int DrawFrom(GameServer& server, int group); // draws one outcome of a group in the client's table of draws
// Whether the player can keep what the goods' draw brings: the list of his gems has no room for more than Limits::Gems.
bool HasRoomForDraw(const Hero& hero, const CashGoods& goods);
// Draws as many pieces as the goods say, and gives them to the player. `number` tells the client which draw it was.
void DrawFor(GameServer& server, Session& session, int number, const CashGoods& goods);

} // namespace Server
