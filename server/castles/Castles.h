// The castles that clans and servers fight for in the newer castle window (Castles.cpp, Courses.cpp,
// CastleBattles.cpp, BattleEnds.cpp, CapitalArmies.cpp, CastleDungeons.cpp, OlderCapital.cpp). The other windows have a
// siege of their own: see Siege.h.
#pragma once

#include "protocol/Forward.h"
#include "protocol/enums/CastleBattles.h"
#include "server/clans/ClanBanner.h"

namespace Server {

class GameServer;
class Session;
struct DungeonKind;
struct Hero;

namespace Castles {
bool HoldsCastle(const GameServer& server, Hero& hero, int castle); // whether his clan holds it
// whether his clan holds the server's castle at the moment, also in the middle of a battle for it
bool HoldsNow(GameServer& server, const Session& session);
bool IsInBattle(const Hero& hero);
void TellBattle(GameServer& server, Session& session);        // tells a player who comes into a battle how it stands
void TellBattleRanking(GameServer& server, Session& session); // tells him who holds the castle and how the clans stand
// leaves the battle; if he leads his clan and nobody else of it is there, the battle ends for the clan
void LeaveBattle(GameServer& server, Session& session);
// Adds what he has done in the battle for the capital, since he came there this time, to his record of it. Each way out
// leads through here.
void RecordDeeds(const GameServer& server, Hero& hero);
// whether the battle for that castle in which he could fight is going on
bool IsBattleFor(const GameServer& server, Hero& hero, int castle);
// what a common member has himself ends when he leaves his clan: the result of his last battle, and his service for the
// capital
void EndMembership(Hero& hero);

// --- The dungeons below the castles, which their owners open for their clan. Other places are always open
// returns why he can't go in, or SUCCESS
int ReasonAgainstDungeon(const GameServer& server, Session& session, const DungeonKind& place);
// how long he can stay there before it is shut; the highest int for places that never are
int MostSecondsIn(const GameServer& server, Hero& hero, const DungeonKind& place);

// --- The capital in the older windows, which call it the fourth castle. Volunteers join their server's army
ArmyPart PartInArmy(const GameServer& server, Hero& hero);
int PeopleInArmy();
ClanBanner LeaderOfArmy();                                      // the clan that leads the army
int ChangeArmy(const GameServer& server, Hero& hero, int wish); // wish: an ArmyApplication; returns why not, or SUCCESS
void TellArmiesAsChallengers(GameServer& server, Session& session);
} // namespace Castles

} // namespace Server
