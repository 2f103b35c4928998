// What the windows of castles say and ask alike.
#pragma once

#include "engine/Standard.h"
#include "protocol/enums/CastleBattles.h"

enum class enum_CastleState : int32_t;
enum class enum_CastleType : int32_t;
struct CastleInfoData;
struct CastleState;

namespace CastleViews {
bool AreOff(); // the server can do without castles

std::string Life(int hundredths);                           // of a per cent, as "50.50%"
const CastleState& Told();                                  // what the server has told
int StateOf(const std::shared_ptr<CastleInfoData>& castle); // 0 before the server has told
bool IsOwnMaster();
bool LeadsArmy(); // of the clan that fights for this server
// The siege as the older windows follow it. They know castles 1 to 4; the second and the third are strong points.
enum_CastleType TypeOf(int castleID);
enum_CastleState SiegeOf(enum_CastleType type);
uint32_t SiegeEndOf(enum_CastleType type); // server time
bool AreAllTold();                         // every castle, not only the one that was just fought for
} // namespace CastleViews
