// Messages that SP_CastleSchedules can bring instead of the phase of a siege: uVar is an About, and uVarT a What.
#pragma once

#include <cstdint>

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
