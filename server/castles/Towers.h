// The towers of the three servers that fight for the castle of all. Each is battered by the next server as long as that
// one's own tower stands; players, who all fight for the first, can fell the others. Whoever loses the own tower has
// lost and must leave. Whoever has won the castle before has guards there, and a stronger tower.
#pragma once

#include "server/Feature.h"

#include <array>

namespace Server::Castles {

constexpr int Servers = 3;
constexpr int OwnTower = 981, Wall = 984, LastToFell = 985; // first the towers; the last is the captain of the wall
constexpr int OwnServer = 0, Nobody = -1;                   // who wins: the others are 1 and 2, and nobody wins a draw

std::array<int, Servers> LivesOfTowers(GameServer& server, const Session& session); // in hundredths of a per cent
int TeamOf(const Hero& hero);                               // that he fights for, from 1 on; 0 elsewhere
int WinnerNow(GameServer& server, const Session& session);  // when somebody leaves by now
bool IsDecided(GameServer& server, const Session& session); // all must leave

} // namespace Server::Castles
