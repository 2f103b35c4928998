// When the phases of a siege begin and end, counted back from the end of the siege. With each phase, the server tells
// the time at which the siege would end if all phases had their usual length (SP_CastleSchedules::uVarT). From that,
// clients work out how long the present phase lasts.
#pragma once

#include <cstdint>

namespace SiegeHours {
constexpr uint32_t Minute = 60, Hour = 60 * Minute;
// Seconds before that end.
constexpr uint32_t DeclaringBegins = 40 * Hour, DeclaringEnds = 16 * Hour, RecruitingBegins = 2 * Hour,
                   RecruitingEnds = 75 * Minute, BattleBegins = 60 * Minute;

// How long the battles last: for the castle of clans, for a strong point, and in the newer castle window.
constexpr uint32_t BattleOfClans = 15 * Minute, BattleForPoint = 10 * Minute, BattleForCastle = 50 * Minute;
} // namespace SiegeHours
