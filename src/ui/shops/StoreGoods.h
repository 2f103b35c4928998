// What the stores of NPCs offer the player. Goods are named by their row in the shop table.
#pragma once

#include "engine/Standard.h"

class _TextData_ItemInfo_New;

namespace StoreGoods {
// Everything that he sells, as the table lists it. The older store shows it like that; Of leaves out what is only for
// other classes, and puts first what the player probably wants. So an order for both belongs into SoldBy.
List<int> SoldBy(int npc);
List<int> Of(int npc);
const _TextData_ItemInfo_New* ItemOf(int goods);

enum class Kind { All, Weapon, Armour, Jewelry, Recovery, Book, Charm, Material, Other };
Kind KindOf(int goods); // never All, which is only for tabs
std::string NameOf(Kind kind);
std::string TaxLine(); // "조공 세율 : 10%": what the region takes of prices in coins, in both stores
} // namespace StoreGoods
