// What it counts for that a player has bought something. Missions and quests send players to the stores, so only these
// call it; BuyCashGoods (CashShop.cpp) and BuyFromMarket (Trade.cpp) are where it would count elsewhere, too.
#pragma once

#include "server/GameServer.h"

namespace Server {

void CountPurchase(Player& player, const World& world, const std::map<int, int>& items); // items: how many of each

} // namespace Server
