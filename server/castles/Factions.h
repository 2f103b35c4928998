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
// Why he can't join a faction now or change to the other one, or SUCCESS. The client asks before it lets him choose.
int WhyNotJoinFaction(GameServer& server, const Session& session);
void JoinFaction(GameServer& server, Session& session, int side); // joins this faction and leaves the other one

// What a player fells in a disputed zone counts for his faction.
enum class Served { Monster, Player };
void ServeFaction(const Player& player, Served what);

} // namespace Server
