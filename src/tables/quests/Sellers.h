// Who sells an item, for those who look for it.
#pragma once

#include "engine/Standard.h"

std::string SellerOf(int item);  // his name; empty where nobody does
std::string SellersOf(int item); // the names of all, as where he stands and who goes along to the hunting grounds
std::string WhereFrom(int item); // "몬스터, 상점 (대장장이 무쇠)"
int WayToSeller(int item);       // by its number among the ways; 0 where none leads to him
