// The towers of the three servers in their battle. The player's own is attacked again and again; whoever slays what
// stands on the battlefield holds the attackers off, and a castle's defenders of a higher level do so longer.
#pragma once

#include <array>

namespace Server {

class GameServer;
class Session;
struct Hero;

namespace Castles {
constexpr int OwnTeam = 0, Draw = -1;

// Hundredths of a per cent, the own tower first.
std::array<int, 3> TowersOf(const GameServer& server, Hero& hero);
int WinnerBy(const std::array<int, 3>& towers); // the team, or Draw
} // namespace Castles

} // namespace Server
