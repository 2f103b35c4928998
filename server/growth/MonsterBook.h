// The kills that the monster book counts.
#pragma once

#include "server/Player.h"

namespace Server {

// Enough of them raise the monster, and its group in the season, which may bring items.
void CountKills(Player& player, const World& world, int npc, int kills);

} // namespace Server
