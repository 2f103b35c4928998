// Who sells an item, for those who look for it.
#pragma once

#include "engine/Standard.h"

std::string SellerOf(int item); // his name; empty where nobody does
int WayToSeller(int item);      // by its number among the ways; 0 where none leads to him
