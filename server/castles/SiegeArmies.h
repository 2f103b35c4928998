// The armies of a siege. At first they recruit, and then they fight.
#pragma once

#include "protocol/Forward.h"
#include "protocol/enums/Castles.h"

namespace Server {

class GameServer;
class Session;
struct Clan;
struct Hero;

struct SiegePhase {
    enum_CastleState State;
    uint32_t Until; // when the battle will be over
};
SiegePhase PhaseOf(GameServer& server, Hero& hero);
// The clan for which he fights as a volunteer; 0 none. Castles are numbered as the older windows do it.
uint32_t HiredBy(GameServer& server, Hero& hero, int castle = 1);
bool HasServed(GameServer& server, Hero& hero, int castle);    // and his reward waits, or he has just taken it
void LookAtArmies(GameServer& server, Hero& hero, int castle); // at those of this castle, which he then asks for
// That he has raised; to nobody: the clan gets its bounty back.
void PassOnArmy(const GameServer& server, Hero& from, Clan& clan, Hero* to);
// What its members and its master ask of an army.
void ServeArmy(GameServer& server, Session& session, const CP_CastleProcess& request, SP_CastleProcess& answer);

} // namespace Server
