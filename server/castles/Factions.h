// The factions that players can join.
#pragma once

#include <cstdint>

namespace Server {

class GameServer;
class Session;
struct Hero;
struct Player;

int FactionOf(const Hero& hero); // a PCPartisan_2914K; 0 while he has none
bool IsFaction(int side);        // whether this is the number of one of the two: a PCPartisan_2914K
bool MayJoinFaction(GameServer& server, const Session& session);  // whether he can join or change a faction now
void JoinFaction(GameServer& server, Session& session, int side); // joins this faction and leaves the other one

// What a player fells in a disputed zone counts for his faction.
enum class Served { Monster, Player };
void ServeFaction(const Player& player, Served what);

} // namespace Server
