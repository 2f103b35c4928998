// The raids on bosses that take turns for a level, the highest first (RaidSteps.cpp). Their bosses grow with the level
// (Grown.cpp).
#pragma once

#include "server/World.h"

namespace Server::Places {

constexpr int AnyDay = 0x7F; // a bit for each day, from Sunday on

List<int> RaidsFor(const World& world, int level, int days = AnyDay);

} // namespace Server::Places
