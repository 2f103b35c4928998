// Which pieces of his equipment somebody shows. The server tells others by this, and the client shows the player's own
// character by it.
#pragma once

#include "protocol/enums/Items.h"

#include <algorithm>
#include <array>
#include <cstdint>

// The places whose pieces can be seen, in the order of PC_Info::ItemLiveData.
inline constexpr std::array SeenPlaces{ItemEquipPos_New::ITEM_POS_CAP,      ItemEquipPos_New::ITEM_POS_TOP,
                                       ItemEquipPos_New::ITEM_POS_BOTTOM,   ItemEquipPos_New::ITEM_POS_SHOES,
                                       ItemEquipPos_New::ITEM_POS_WEAPON,   ItemEquipPos_New::ITEM_POS_SUB_WEAPON,
                                       ItemEquipPos_New::ITEM_POS_SHOULDER, ItemEquipPos_New::ITEM_POS_GLOVE};

// The ids of the pieces that he shows, in that order; 0: none. `wornAt` gives the id of what he wears in a place.
template <typename Ask>
std::array<uint64_t, SeenPlaces.size()> SeenClothes(Ask wornAt) {
    std::array<uint64_t, SeenPlaces.size()> seen{};
    std::ranges::transform(SeenPlaces, seen.begin(), wornAt);
    return seen;
}
