// Which items a player can give up, so that another one turns into a better one. The client offers them, and the server
// takes them.
#pragma once

#include "protocol/enums/Items.h"

// A legendary main item needs others of the same kind; for lower ranks, any item of the same rank and part will do.
constexpr bool CanBeGivenFor(int mainRank, int rank, bool isSameItem, bool isSamePart) {
    return mainRank >= static_cast<int>(enum_ItemRank_Harvolen::Legend) ? isSameItem : rank == mainRank && isSamePart;
}
