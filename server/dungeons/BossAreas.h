// The field's bosses take turns at their lairs.
#pragma once

#include "server/World.h"

namespace Server {

constexpr int64_t BossTurn = 10 * 60 * 1000; // until the next one comes, in milliseconds

List<int> BossesAt(const World& world, int map, Spot lair); // none for other places

} // namespace Server
