// The factions that players go with.
#pragma once

#include <cstdint>

namespace Server {

class GameServer;
class Session;
struct Hero;

bool MayJoinFaction(GameServer& server, const Session& session);  // or change it; the client says why not
void JoinFaction(GameServer& server, Session& session, int side); // he goes with that one from now on

// What he has felled in a disputed zone counts for his faction.
enum class Served { Monster, Player };
void ServeFaction(Hero& hero, uint32_t clock, Served what);

} // namespace Server
