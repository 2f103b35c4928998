// What a castle or a strong point brings. The master of the clan that holds it sets the taxes, and hands out the money
// that has come in.
#pragma once

#include "protocol/Forward.h"

namespace Server {

class GameServer;
class Session;
struct Funds;
struct Hero;

// Hands out money to the master himself, to the clan, or to its members, and takes it from `earned`. Returns the result
// for the answer.
int HandOutTaxes(GameServer& server, Session& session, const CP_CastleProcess& request, Funds& earned);
// The tax on what this player buys from NPCs, in percent. His client is told of it.
int TaxOnPurchases(const GameServer& server, Hero& hero);

} // namespace Server
