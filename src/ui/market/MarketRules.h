// Whom the two markets let in, what they take, and what the player has marked there.
#pragma once

#include "engine/Containers.h"
#include "protocol/Limits.h"

enum class ZoneTab : int32_t;

namespace MarketRules {
int LeastLevel(); // of the player, as the table of levels has it for the window
inline constexpr int LeastWorldRank = Limits::LeastWorldRank; // of what the market of all servers takes
inline constexpr int MostFavorites = Limits::MarketFavorites; // in each market

bool IsTraded(ZoneTab market, int item, bool isBound);
const List<int>& FavoritesOf(ZoneTab market);
} // namespace MarketRules
