// The field's bosses take turns at their lairs.
#pragma once

#include "server/World.h"

namespace Server {

struct BossTurn {
    int Npc = 0;
    int RestMs = 0; // from its fall until the next one comes
};
List<BossTurn> BossesAt(const World& world, int map, Spot lair); // empty when there is no lair

} // namespace Server
