// The castles that clans and servers fight for, as the newer castle window knows them. The siege of the other windows
// is another one: see Siege.h.
#pragma once

namespace Server {

class GameServer;
class Session;
struct Clan;
struct Hero;

namespace Castles {
bool HoldsCastle(const GameServer& server, Hero& hero);     // his clan
bool HasWonForServer(const GameServer& server, Hero& hero); // his clan, which has led the army of the server
bool HoldsNow(const GameServer& server, Hero& hero);        // while it is fought for, too
bool IsInBattle(const Hero& hero);
void TellBattle(GameServer& server, Session& session);  // to who comes into one
void LeaveBattle(GameServer& server, Session& session); // which ends it when he leads his clan
void PassOn(Hero& from, Clan& clan, Hero* to); // to nobody: the clan gets back what it paid for a siege to come
} // namespace Castles

} // namespace Server
