// Which raids on bosses take turns for a level, the highest first. They grow with it (Grown.cpp).
#pragma once

#include "server/World.h"

namespace Server::Places {

constexpr int AnyDay = 0x7F; // from Sunday on a bit each

List<int> RaidsFor(const World& world, int level, int days = AnyDay);

} // namespace Server::Places
