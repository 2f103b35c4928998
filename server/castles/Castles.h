// The castles that clans and servers fight for, as the newer castle window knows them. The siege of the other windows
// is another one: see Siege.h.
#pragma once

namespace Server {

class GameServer;
class Session;
struct Clan;
struct Hero;

namespace Castles {
constexpr int OfTheServer = 1, OfServers = 2; // the two castles

bool HoldsCastle(const GameServer& server, Hero& hero, int castle); // his clan
bool HoldsNow(const GameServer& server, Hero& hero);                // that of the server, while it is fought for, too
bool IsInBattle(const Hero& hero);
void TellBattle(GameServer& server, Session& session);  // to who comes into one
void LeaveBattle(GameServer& server, Session& session); // which ends it when he leads his clan
void PassOn(Hero& from, Clan& clan, Hero* to); // to nobody: the clan gets back what it paid for a siege to come
} // namespace Castles

} // namespace Server
