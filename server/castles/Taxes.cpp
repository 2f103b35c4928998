/*
 * Pays out part of the collected taxes on request, and reads the tax rates that apply on a server
 * from its castle owner's settings.
 */
#include "server/castles/Taxes.h"
#include "protocol/Castles.h"
#include "protocol/enums/CastleActions.h"
#include "server/Feature.h"
#include "server/castles/CastleWar.h"
#include "server/castles/Siege.h"
#include "server/clans/Clan.h"
#include "server/clans/Members.h"

namespace Server {

int HandOutTaxes(GameServer& server, Session& session, const CP_CastleProcess& request, Funds& earned) {
    Player& player = *session.Playing;
    const Funds asked{request._i64Value1, request._i32Value2};
    // A negative amount would raise `earned` when it is subtracted below.
    const bool isAny = asked.Coins >= 0 && asked.Rubies >= 0 && !asked.IsNone();
    // Each currency must suffice by itself: with 500 coins and 10 rubies earned, asking for 100
    // and 11 fails and takes nothing.
    const bool isThere = asked.Coins <= earned.Coins && asked.Rubies <= earned.Rubies;
    if (!isAny || !isThere) return ENUM_ALL_ERROR_FAILED;
    earned += {-asked.Coins, -asked.Rubies};
    // Needs a player with a clan, even when he keeps the money himself.
    Clan& clan = *player.Self->OwnClan;
    // The type decides how `_i32Value3` is read: as the way of sharing, or as the receiver.
    if (request._i32Type == CastleAction::PayToMembers)
        ShareInClan(server, clan, asked.Coins, asked.Rubies, request._i32Value3 == TaxShare::ByContribution);
    else if (request._i32Value3 == TaxReceiver::Clan)
        PayIntoClan(server, clan, asked);
    else
        GiveToMember(player, asked);
    return SUCCESS;
}
TaxRates TaxesOn(const GameServer& server, int channel) {
    Hero* const owner = PlayedOwner(server, channel);
    const Siege siege = owner ? owner->Of<Siege>() : Siege(); // clans that no player leads take the usual taxes
    return {siege.Trade, siege.Region, siege.Training};
}
int TaxOnPurchases(const GameServer& server, const Hero& hero) {
    // Depends on the buyer's channel, not his clan.
    return TaxesOn(server, hero.Channel).Region;
}

} // namespace Server
