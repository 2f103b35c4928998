// Rules of the two markets, that of the player's server and that of all servers: who may trade there, and which items.
// Also the player's favourites, and with which price a sale begins.
#pragma once

#include "engine/Containers.h"

#include <string>

enum class ZoneTab : int32_t;

namespace MarketRules {
int LeastLevel(); // the level from which the player may use the market
// Why neither of the two windows opens for him now, such as for his level; empty if nothing keeps both closed. What the
// server has switched off they find out themselves, and only the newer one waits for the story.
std::string WhyNotOpen();
int FeeOf(ZoneTab market);                             // the whole fee for a sale as the server has told it, in percent
bool IsTraded(ZoneTab market, int item, bool isBound); // whatever its rank is
bool TakesRank(ZoneTab market, int rank);              // the market of all servers takes only items of higher ranks
const List<int>& FavoritesOf(ZoneTab market);
} // namespace MarketRules
