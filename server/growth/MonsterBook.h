// Counts kills for the monster book.
#pragma once

#include "server/Player.h"

namespace Server {

// Enough kills raise the monster's level, and the grade of its group in the season, which may also bring items.
void CountKills(Player& player, const World& world, int npc, int kills);

} // namespace Server
