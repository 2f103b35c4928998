// Texts and questions that several windows about castles need.
#pragma once

#include "engine/Standard.h"
#include "protocol/enums/CastleBattles.h"

enum class enum_CastleState : int32_t;
enum class enum_CastleType : int32_t;
struct CastleInfoData;
struct CastleState;

namespace CastleViews {
bool AreOff(); // whether the server says that it runs without castles
bool AreOn();  // whether it says that it has them; some servers say neither

std::string Life(int hundredths); // hundredths: of a percent; the text is like "50.50%"
const CastleState& Told();        // what the server has sent so far about castles
// One of them: HomeCastle or CastleOfServers. Null until the server has sent it.
const std::shared_ptr<CastleInfoData>& InfoOfCastle(int castle);
// How far the siege is: a CASTLE_TIME_STATE, or for the castle of servers a WORLD_CASTLE_TIME_STATE. 0 if the server
// hasn't sent the castle yet.
int StateOf(const std::shared_ptr<CastleInfoData>& castle);
std::string FightersText(int count);  // how many fight in an army: a PeopleText with its unit
std::string NameOfServer(int number); // of one whose army fights for the castle of servers; number: from 0
bool IsOwnMaster();
bool HasDeclared(); // whether the player's clan attacks the castle of this server
bool LeadsArmy();   // whether the player leads the clan that fights for this server
// The siege as the older windows show it. They number the castles from 1 to 4; 2 and 3 are strong points.
enum_CastleType TypeOf(int castleID);
enum_CastleState SiegeOf(enum_CastleType type);
uint32_t SiegeEndOf(enum_CastleType type); // in the server's time
bool IsInFightForPoint();                  // whether the player is where a strong point is fought for now
bool AreAllTold();                         // whether the server has sent the state of every castle
} // namespace CastleViews
