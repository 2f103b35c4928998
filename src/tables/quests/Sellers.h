// Who sells an item or leaves it, for those who look for it.
#pragma once

#include "engine/Standard.h"

std::string SellerOf(int item);  // the name of the first who does; empty where nobody does
std::string SellersOf(int item); // the names of all, as of who stands in the village and who goes along to hunt
std::string LeftBy(int item);    // the monster that alone leaves it; empty where it is none, or several
std::string WhereFrom(int item); // "몬스터 (박쥐 여왕), 상점 (대장장이 무쇠)"
int WayToSeller(int item);       // by its number among the ways; 0 where none leads to him
