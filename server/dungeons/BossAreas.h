// The field's bosses take turns at their lairs.
#pragma once

#include "server/World.h"

namespace Server {

constexpr int64_t BossTurn = 10 * 60 * 1000; // milliseconds from one boss to the next

List<int> BossesAt(const World& world, int map, Spot lair); // empty when there is no lair

} // namespace Server
