// Who sells an item, or which monster drops it.
#pragma once

#include "engine/Standard.h"

// How all texts and windows name somebody who sells or leaves items, by his number in the NPC table. The second one
// adds where a seller stands, if a warp leads to him: "대장장이 무쇠 (청운촌)".
std::string GiverText(int npc);
std::string GiverWithPlace(int npc);

std::string SellerOf(int item);  // the name of the first seller; empty if nobody sells it
std::string SellersOf(int item); // the names of all sellers of the first goods with this item
std::string LeftBy(int item);    // the only monster that drops it; empty if no monster or several do
std::string WhereFrom(int item); // "몬스터 (박쥐 여왕), 상점 (대장장이 무쇠)"
