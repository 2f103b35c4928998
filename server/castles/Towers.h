// The towers of the three servers that fight for the capital. Each server strikes the tower of the one before it, as
// long as its own tower stands. All players fight for the first server and can fell the other towers. A server whose
// tower has fallen has lost, and its people must leave. A clan that has won the capital before has guards there, and a
// stronger tower.
#pragma once

#include "game/rules/SiegeRules.h"
#include "server/Feature.h"

#include <array>

namespace Server::Castles {

// NPCs. The towers of all servers have the numbers from OwnTower on. Behind the wall stands its captain, the last to
// fell.
constexpr int OwnTower = SiegeRules::FirstServerTower, Wall = SiegeRules::WallOfCapital,
              LastToFell = SiegeRules::GateCaptain;
constexpr int Servers = SiegeRules::LastServerTower - OwnTower + 1;
constexpr int OwnServer = 0, Nobody = -1; // who has won: the other servers are 1 and 2, and after a draw it is Nobody

std::array<int, Servers> LivesOfTowers(GameServer& server, const Session& session); // in hundredths of a per cent
// The server that he fights for, as clients count them: OwnServer is 1 there. 0 outside of such a battle.
int TeamOf(const Hero& hero);
int WinnerNow(GameServer& server, const Session& session);  // who would win if this player left now
bool IsDecided(GameServer& server, const Session& session); // the battle is over, and all must leave

} // namespace Server::Castles
