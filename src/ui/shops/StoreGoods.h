// What the stores of NPCs have for the player. Goods go by their rows in the table of all stores.
#pragma once

#include "engine/Standard.h"

class _TextData_ItemInfo_New;

namespace StoreGoods {
List<int> Of(int npc); // in the order in which the player may want them
const _TextData_ItemInfo_New* ItemOf(int goods);

enum class Kind { All, Weapon, Armour, Jewelry, Recovery, Book, Charm, Material, Other };
Kind KindOf(int goods); // never All, which is for lists
std::string NameOf(Kind kind);
} // namespace StoreGoods
