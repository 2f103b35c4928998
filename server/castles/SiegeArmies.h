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
uint32_t HiredBy(GameServer& server, Hero& hero); // the clan for which he fights as a volunteer; 0 none
// That he has raised; to nobody: the clan gets its bounty back.
void PassOnArmy(const GameServer& server, Hero& from, Clan& clan, Hero* to);
// What its members and its master ask of an army.
void ServeArmy(GameServer& server, Session& session, const CP_CastleProcess& request, SP_CastleProcess& answer);

} // namespace Server
