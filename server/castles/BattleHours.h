// How often castles and strong points are fought for, if no clan declares it. Only where all is tried out
// (ForTrying::IsWorldReady) the siege of Siege.h comes at once.
#pragma once

#include "server/Days.h"

namespace Server::BattleHours {

// From one war for the castle to the next, and how long after each the strong points are fought for.
constexpr uint32_t EachWar = 30 * Days::Minute, PointsAfterWar = 15 * Days::Minute;
// The battles of Castles.h that no player has brought about: for the home castle when it is nine in the evening in
// Korea, and for the capital so often.
constexpr uint32_t EveningAtHome = 21 * Days::Hour - Days::Korea, EachAtCapital = 6 * Days::Hour;

} // namespace Server::BattleHours
