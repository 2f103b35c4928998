// What SP_CastleSchedules tells beside the phases of a siege: the first word names the kind of castle, the second one
// what is near.
#pragma once

#include <cstdint>

namespace SiegeNews {
enum : uint32_t { OfStrongPoints = 2, OfCastle = 3, OfServersCastle = 5 };
// A start is counted down for who defends the castle, for who attacks it, and where nobody holds it.
enum : uint32_t { Soon = 1, StartsForOwner = 2, StartsForOthers = 3, StartsForAll = 4, WayBack = 5 };
} // namespace SiegeNews

// What has become of a sacred object, in the lower half of a message's kind.
enum class ObjectNews : uint32_t { Taken = 1, Stolen = 2, Back = 3, Challenged = 4 };
