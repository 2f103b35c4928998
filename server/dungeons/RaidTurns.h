// The raids on bosses that take turns for a level, the highest first (RaidSteps.cpp). Their bosses grow with the level
// (Grown.cpp).
#pragma once

#include "server/World.h"

namespace Server::Places {

// weekday: only those that are open then, see OpensOn
List<int> RaidsFor(const World& world, int level, std::optional<uint32_t> weekday = std::nullopt);

} // namespace Server::Places
