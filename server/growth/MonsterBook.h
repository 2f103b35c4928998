// The kills of the season, which the monster book counts.
#pragma once

#include "server/Player.h"

namespace Server {

// A monster was killed; enough of them raise its group, which may bring items.
void CountForSeason(Player& player, const World& world, int npc);

} // namespace Server
