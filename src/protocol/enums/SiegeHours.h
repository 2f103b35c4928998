// The phases of a siege, counted back from its end. With each of them the server tells the time at which the siege
// would be over if all phases took their usual hours (SP_CastleSchedules::uVarT), and clients reckon from there how long
// the present one lasts.
#pragma once

#include <cstdint>

namespace SiegeHours {
constexpr uint32_t Minute = 60, Hour = 60 * Minute;
// Seconds before that time.
constexpr uint32_t DeclaringBegins = 40 * Hour, DeclaringEnds = 16 * Hour, RecruitingBegins = 2 * Hour,
                   RecruitingEnds = 75 * Minute, BattleBegins = 60 * Minute;
} // namespace SiegeHours
