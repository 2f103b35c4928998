/*
 * Answers questions about a castle by passing its number on to the code for that kind: strong
 * points, the two castles of the newer window, or the siege of the main one.
 */
#include "server/castles/HeldCastles.h"

#include "protocol/enums/CastleActions.h"
#include "server/castles/Castles.h"
#include "server/castles/Siege.h"
#include "server/castles/SiegeArmies.h"
#include "server/castles/StrongPointsHeld.h"
#include "server/clans/Clan.h"
#include "tables/ResultCodes.h"

namespace Server {

bool HoldsOlder(const GameServer& server, Hero& hero, int castle) {
    if (StrongPoints::Has(castle)) return StrongPoints::HeldBy(server, hero, castle) != nullptr;
    if (castle == OlderCastle::OfServers) return Castles::HoldsCastle(server, hero, CastleOfServers);
    if (castle == OlderCastle::Keep) return Castles::HoldsCastle(server, hero, HomeCastle);
    // Without a clan the siege isn't even looked up; a number that matches no castle also ends
    // here as false.
    return castle == OlderCastle::Main && hero.OwnClan && SiegeOf(server, hero).Holds();
}
int WhyNotOrder(const GameServer& server, Hero& hero, int castle) {
    // Checked before leadership, so even a clan's leader gets NotHeld at a castle that his clan
    // doesn't hold.
    if (!HoldsOlder(server, hero, castle)) return CastleRefusal::NotHeld;
    return hero.LeadsClan() ? SUCCESS : ENUM_ALL_ERROR_MUNPA_ERROR_POWER;
}
bool IsFoughtFor(GameServer& server, Hero& hero, int castle) {
    if (castle == OlderCastle::OfServers) return Castles::IsBattleFor(server, hero, CastleOfServers);
    if (castle == OlderCastle::Keep) return Castles::IsBattleFor(server, hero, HomeCastle);
    // Unlike in HoldsOlder, every number left over here is answered from the phase of the siege.
    const SiegePhase phase =
        StrongPoints::Has(castle) ? StrongPoints::PhaseOfPoints(server, hero) : PhaseOf(server, hero);
    return phase.State == enum_CastleState::War;
}

} // namespace Server
