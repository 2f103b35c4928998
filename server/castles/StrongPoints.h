// The strong points, the third kind of castle, which only the older windows know. Whoever leads a clan declares for
// one, and a minute and a half later its members can go there. When its guardian tower falls within ten minutes, the
// strong point is theirs; else it stays with its owner. Invented clans send soldiers there: those who hold one defend
// it, and once a day its former lords want back what a player's clan has won. Volunteers fight for either side.
#pragma once

#include "game/rules/SiegeRules.h"
#include "server/castles/Siege.h"
#include "server/castles/SiegeArmies.h"

namespace Server {

namespace StrongPoints {
constexpr int Both[]{2, 3}; // as the older windows number them
constexpr bool Has(int castle) {
    return castle == Both[0] || castle == Both[1];
}
constexpr int Tower = SiegeRules::TowerOfPoint;
CastleOwner OwnerOf(const GameServer& server, int channel, int castle);
uint32_t AttackerOf(const GameServer& server, int channel, int castle);          // the clan that wants it most
bool HasEndedSince(GameServer& server, int channel, int castle, uint32_t since); // a fight that began from then on
SiegePhase PhaseOfPoints(GameServer& server, Hero& hero);                        // of all of them, as clients have it
void Tell(GameServer& server, Session& session);
void TellChallengers(GameServer& server, Session& session, int castle);
void Serve(GameServer& server, Session& session, const CP_CastleProcess& request);
// The next fight in which he takes part, or the one that is under way.
struct Fight {
    int Castle = 0;
    uint32_t Start = 0, End = 0;
};
std::optional<Fight> FightAhead(GameServer& server, Hero& hero);
int FightNow(GameServer& server, Hero& hero);           // where he can go to fight, or does so; 0 nowhere
int SideAt(GameServer& server, Hero& hero, int castle); // as in the war for the castle
int FoughtFor(Hero& hero);                              // by him; 0 none
uint32_t ClanFor(Hero& hero);                           // for which he does it; 0 none
void Leave(Hero& hero);                                 // he goes elsewhere on the map of castles
void PassOn(Hero& from, Clan& clan, Hero* to);          // what he has declared
} // namespace StrongPoints

} // namespace Server
