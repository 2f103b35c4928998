// Rules of the two markets, that of the player's server and that of all servers: who may trade there, and which items.
// Also the player's favourites.
#pragma once

#include "engine/Containers.h"
#include "protocol/Limits.h"

enum class ZoneTab : int32_t;

namespace MarketRules {
int LeastLevel(); // the level from which the player may use the market
// The lowest item rank that the market of all servers takes.
inline constexpr int LeastWorldRank = Limits::LeastWorldRank;
inline constexpr int MostFavorites = Limits::MarketFavorites; // in each of the two markets

int FeeOf(ZoneTab market); // the whole fee for a sale as the server has told it, in percent
bool IsTraded(ZoneTab market, int item, bool isBound);
const List<int>& FavoritesOf(ZoneTab market);
} // namespace MarketRules
