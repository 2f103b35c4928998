// What holds for all ways on which a player is led somewhere at once: by the map, for a quest or a request, with a
// charm, or to somebody else.
#pragma once

#include "server/Player.h"

namespace Server {

// Not while he is stunned, since nobody gets away from a fight so. Each way can have reasons of its own to refuse him,
// too.
bool MayBeLed(const Player& player, const World& world);
// What he pays, in coins; see protocol/WarpPrice.h. price: what the table says; toMap: only for the named places
int PriceOfWay(const Hero& hero, const World& world, int price, int toMap = 0);

} // namespace Server
