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
// for the answer. The caller has asked WhyNotOrder.
int HandOutTaxes(GameServer& server, Session& session, const CP_CastleProcess& request, Funds& earned);
// The taxes on that server of the list, in percent, see CastleTax::Trade. The clan that holds its castle sets them for
// everybody there.
struct TaxRates {
    int Trade, Region, Training;
};
TaxRates TaxesOn(const GameServer& server, int channel);
// The tax on what this player buys from NPCs, in percent. His client is told of it.
int TaxOnPurchases(const GameServer& server, const Hero& hero);

} // namespace Server
