// The castles that clans and servers fight for, as the newer castle window knows them. The siege of the other windows
// is another one: see Siege.h.
#pragma once

#include "protocol/Forward.h"
#include "protocol/enums/CastleBattles.h"

namespace Server {

class GameServer;
class Session;
struct Clan;
struct DungeonKind;
struct Hero;

namespace Castles {
constexpr int OfTheServer = ServerCastle, OfServers = CastleOfServers;

bool HoldsCastle(const GameServer& server, Hero& hero, int castle); // his clan
bool HoldsNow(GameServer& server, const Session& session);          // that of the server, while it is fought for, too
bool IsInBattle(const Hero& hero);
void TellBattle(GameServer& server, Session& session);                 // to who comes into one
void LeaveBattle(GameServer& server, Session& session);                // which ends it when he leads his clan
bool IsBattleOfServers(const GameServer& server, Hero& hero);          // that he could fight in
uint32_t NextBattle(const GameServer& server, Hero& hero, int castle); // in which he takes part; 0 none
void PassOn(Hero& from, Clan& clan, Hero* to); // to nobody: the clan gets back what it paid for a siege to come

// --- The dungeons below them, which their owners open for their clan. Nothing is against other places, which are
// always open
int ReasonAgainstDungeon(const GameServer& server, Session& session, const DungeonKind& place); // or SUCCESS
int SecondsOpen(const GameServer& server, Hero& hero, const DungeonKind& place);

// --- The castle of all servers in the older windows, which call it the fourth. There players volunteer for the army of
// their server, too
enum class ArmyPart { None, Applied, Fights };
ArmyPart PartInArmy(const GameServer& server, Hero& hero);
int PeopleInArmy();
uint32_t LeaderOfArmy();                                        // his clan
int ChangeArmy(const GameServer& server, Hero& hero, int wish); // an ArmyApplication; says why not, or SUCCESS
void ServeCapital(GameServer& server, Session& session, const CP_CastleProcess& request);
void TellArmiesAsChallengers(GameServer& server, Session& session);
} // namespace Castles

} // namespace Server
