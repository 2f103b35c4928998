// The armies of a siege. At first they recruit, and then they fight.
#pragma once

#include "protocol/Forward.h"
#include "protocol/enums/Castles.h"
#include "server/castles/CastleWorks.h"

#include <optional>

namespace Server {

class GameServer;
class Session;
struct Clan;
struct Hero;

// --- When they recruit and fight (SiegePhases.cpp)
struct SiegePhase {
    enum_CastleState State;
    uint32_t Until; // the end of the siege, from which clients count back: see SiegeHours.h
};
SiegePhase PhaseOf(GameServer& server, Hero& hero);
uint32_t TimeToRecruit();                                              // before an owner's battle of the day
constexpr uint32_t WaitForWar = 15;                                    // seconds between recruiting and any battle
constexpr uint32_t ToChallenge = 10, ToChoose = 2;                     // seconds after a declaration, then it recruits
void TellSiegeNews(Session& session, uint32_t castles, uint32_t what); // see SiegeNews.h

// --- Volunteers, who fight for another clan than theirs (SiegeArmies_Volunteers.cpp). Castles are numbered as the
// older windows do it
bool MayVolunteer(GameServer& server, Hero& hero, int castle = OwnCastle); // if somebody recruits
uint32_t HiredBy(GameServer& server, Hero& hero, int castle = OwnCastle);  // the clan for which he fights; 0 none
bool IsCalled(GameServer& server, Hero& hero, int castle);                 // and his battle begins, or has begun
int PayThatWaits(GameServer& server, Hero& hero, int castle);              // coins that he can fetch; 0 none
int TakePay(GameServer& server, Session& session, int castle);             // gives him these; his report tells of it
// Of his battle, from his application until it is over; none for others.
std::optional<SiegePhase> PhaseOfService(GameServer& server, Hero& hero, int castle);
struct BattleTimes {
    uint32_t Start, End;
};
std::optional<BattleTimes> TimesOfService(GameServer& server, Hero& hero, int castle);
uint32_t LastApplication(int castle, uint32_t battle); // that still counts for it
// When the war for the castle begins, or has begun, that takes in at once who comes by now; 0 none.
uint32_t WarWithRoom(GameServer& server, int channel);

// --- Those who raise an army (SiegeArmies.cpp)
void LookAtArmies(GameServer& server, Hero& hero, int castle); // at those of this castle, which he then asks for
// That he has raised; to nobody: the clan gets its bounty back.
void PassOnArmy(const GameServer& server, Hero& from, Clan& clan, Hero* to);
// What its members and its master ask of an army.
void ServeArmy(GameServer& server, Session& session, const CP_CastleProcess& request, SP_CastleProcess& answer);

} // namespace Server
