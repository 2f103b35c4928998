// What several windows ask and write about the two newer castles: HomeCastle, for which the clans of this server fight,
// and CastleOfServers, the capital. Older sieges number their castles in another way: see OlderSieges.h.
#pragma once

#include "engine/Standard.h"
#include "protocol/enums/CastleBattles.h"

enum class CASTLE_TIME_STATE : int32_t;
enum class WORLD_CASTLE_TIME_STATE : int32_t;
struct CastleInfoData;
struct CastleState;

namespace CastleViews {
const CastleState& Told();                                       // what the server has sent so far about castles
const std::shared_ptr<CastleInfoData>& InfoOfCastle(int castle); // null until the server has sent this one

// --- How far the siege for each of them is: LOADING until the server has sent the castle
CASTLE_TIME_STATE StepAtHome();
WORLD_CASTLE_TIME_STATE StepAtCapital();

// --- The player's part
bool HasDeclared(); // his clan attacks the castle of this server
bool LeadsArmy();   // he is the master of the clan that raises this server's army for the capital

// --- Texts
std::string Life(int hundredths);     // what a building has left, such as "50.50%"; hundredths: of a percent
std::string FightersText(int count);  // how many fight in an army: a PeopleText with its unit
std::string NameOfServer(int number); // of one whose army fights for the capital; number: from 0
} // namespace CastleViews
