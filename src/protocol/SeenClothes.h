// Which pieces of his equipment somebody shows, in the order of PC_Info::ItemLiveData. The server tells others by this,
// and the client shows the player's own character by it.
#pragma once

#include "protocol/enums/Items.h"

#include <array>

inline constexpr std::array SeenClothes{ItemEquipPos_New::ITEM_POS_CAP,      ItemEquipPos_New::ITEM_POS_TOP,
                                        ItemEquipPos_New::ITEM_POS_BOTTOM,   ItemEquipPos_New::ITEM_POS_SHOES,
                                        ItemEquipPos_New::ITEM_POS_WEAPON,   ItemEquipPos_New::ITEM_POS_SUB_WEAPON,
                                        ItemEquipPos_New::ITEM_POS_SHOULDER, ItemEquipPos_New::ITEM_POS_GLOVE};
