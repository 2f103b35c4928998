// What the stores of NPCs offer the player. Goods are named by their row in the shop table.
#pragma once

#include "engine/Standard.h"

class _TextData_ItemInfo_New;

namespace StoreGoods {
List<int> SoldBy(int npc); // in the order of the table
const _TextData_ItemInfo_New* ItemOf(int goods);
std::string TaxLine(); // "조공 세율 : 10%": what the region takes of prices in coins, in both stores
} // namespace StoreGoods
