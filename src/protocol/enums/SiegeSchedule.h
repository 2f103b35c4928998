// The times of sieges, and their news, which SP_CastleSchedules tells, for the client and the server.
#pragma once

#include <cstdint>

namespace SiegeHours {
constexpr uint32_t Minute = 60, Hour = 60 * Minute; // in seconds, as all that follow

// --- When the phases of a siege begin and end, counted back from its end. With each phase, the server tells the time
// at which the siege would end if all phases had their usual length (SP_CastleSchedules::uVarT). From that, clients
// work out how long the present phase lasts.
constexpr uint32_t DeclaringBegins = 40 * Hour, DeclaringEnds = 16 * Hour, RecruitingBegins = 2 * Hour,
                   RecruitingEnds = 75 * Minute, BattleBegins = 60 * Minute;

// --- How long the battles last. The server decides it, and texts of the client tell it.
constexpr uint32_t BattleOfClans = 15 * Minute;   // for the castle with gates and a signboard
constexpr uint32_t LastFight = Minute;            // there, once the board is broken: who has it at the end has won
constexpr uint32_t BattleForPoint = 10 * Minute;  // for a strong point
constexpr uint32_t BattleForCastle = 50 * Minute; // in the newer castle window, such as for the capital
// So long before the battle of clans its fighters can go there.
constexpr uint32_t NoticeOfWar = 10 * Minute;
} // namespace SiegeHours

// Messages that SP_CastleSchedules can bring instead of the phase of a siege: uVar is an About, and uVarT a What.
namespace SiegeNews {
// Which castle it is about. No castle may have one of these numbers as its ScheduleDetail::Kind, since clients tell
// messages from phases by them.
enum About : uint32_t { OfStrongPoints = 2, OfCastle = 3, OfServersCastle = 5 };
// The countdown to a battle has a different text for the castle's owner, for the attackers, and for a castle without an
// owner.
enum What : uint32_t { Soon = 1, StartsForOwner = 2, StartsForOthers = 3, StartsForAll = 4, WayBack = 5 };
} // namespace SiegeNews

// What has happened to a sacred object: SP_CASTLE_SINMUL_BROADCAST::News.
enum class ObjectNews : uint32_t { Taken = 1, Stolen = 2, Back = 3, Challenged = 4 };
