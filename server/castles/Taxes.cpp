#include "server/castles/Taxes.h"
#include "protocol/Castles.h"
#include "protocol/enums/CastleActions.h"
#include "server/Feature.h"
#include "server/clans/Clan.h"
#include "server/clans/Members.h"

namespace Server {

int HandOutTaxes(GameServer& server, Session& session, const CP_CastleProcess& request, int64_t& coins, int64_t& gold) {
    Player& player = *session.Playing;
    const int64_t coinsAsked = request._i64Value1, goldAsked = request._i32Value2;
    const bool isAny = coinsAsked >= 0 && goldAsked >= 0 && coinsAsked + goldAsked > 0;
    const bool isThere = coinsAsked <= coins && goldAsked <= gold;
    if (!player.Self->LeadsClan() || !isAny || !isThere) return ENUM_ALL_ERROR_FAILED;
    coins -= coinsAsked;
    gold -= goldAsked;
    Clan& clan = *player.Self->OwnClan;
    if (request._i32Type == CastleAction::PayToMembers) {
        ShareInClan(server, clan, coinsAsked, goldAsked, request._i32Value3 == TaxShare::ByContribution);
    } else if (request._i32Value3 == TaxShare::ToClan) {
        clan.Give({coinsAsked, goldAsked});
    } else {
        GiveMoney(player, coinsAsked);
        GiveRubies(player, static_cast<int>(goldAsked));
    }
    session.Send(clan.Treasury());
    return SUCCESS;
}

} // namespace Server
