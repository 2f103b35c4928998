// What the answers of an NPC's store do to the bag, whichever window has asked.
#pragma once

#include "engine/Containers.h"
#include "protocol/Forward.h"
#include "ui/shops/DealItem.h"

namespace StoreDeals {
bool IsBought(int result);               // tells the player, also why not
void TakeIn(const ItemInfo_New& bought); // as it is now: a new thing, or a stack that has grown
void TakeBought(const SP_SHOPBUY_ALL& answer);
void TakeSold(const List<DealItem>& sold);
} // namespace StoreDeals
