// What the stores of NPCs offer the player. Goods are named by their row in the shop table.
#pragma once

#include "engine/Standard.h"

class _TextData_ItemInfo_New;

namespace StoreGoods {
List<int> Of(int npc); // in the order in which the player probably wants them
const _TextData_ItemInfo_New* ItemOf(int goods);

enum class Kind { All, Weapon, Armour, Jewelry, Recovery, Book, Charm, Material, Other };
Kind KindOf(int goods); // never All, which is only for tabs
std::string NameOf(Kind kind);
} // namespace StoreGoods
