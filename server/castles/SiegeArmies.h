// The armies of a siege: volunteers, and those who raise an army.
#pragma once

#include "server/castles/CastleWorks.h"
#include "server/castles/SiegePhases.h"
#include "server/clans/ClanBanner.h"

#include <optional>

namespace Server {

class GameServer;
class Session;
struct Hero;

// --- Volunteers, who fight for another clan than theirs (SiegeArmies_Volunteers.cpp)
// castles are numbered as in the older windows
// Masters whose clan could pay a declaration of war fight with their own clan. All others can volunteer, and stay in
// the army if their clan gets that rich meanwhile.
bool CouldDeclare(const Hero& hero);
// The next battle for which he can volunteer now, by its start; 0 none.
uint32_t BattleToJoin(GameServer& server, Hero& hero, int castle = OlderCastle::Main);
// the clan for which he fights as a volunteer
ClanBanner HiredBy(GameServer& server, Hero& hero, int castle = OlderCastle::Main);
bool IsCalled(GameServer& server, Hero& hero, int castle);    // he can go to his battle now
int PayThatWaits(GameServer& server, Hero& hero, int castle); // coins that he has earned and can fetch; 0 none
// The phase of his battle, from his application until the battle is over. None for players who aren't volunteers.
std::optional<SiegePhase> PhaseOfService(GameServer& server, Hero& hero, int castle);
struct BattleTimes {
    uint32_t Start, End;
};
std::optional<BattleTimes> TimesOfService(GameServer& server, Hero& hero, int castle);

// --- Those who raise an army (SiegeArmies.cpp)
// how many volunteers a player's clan has taken in, who fight for it at that castle
int VolunteersOf(const GameServer& server, ClanBanner clan, int castle);
// remembers which castle's armies he looks at, since he asks for them next
void LookAtArmies(GameServer& server, Hero& hero, int castle);

} // namespace Server
