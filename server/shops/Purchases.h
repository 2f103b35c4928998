// What it counts for that a player has bought something. Everything that sells to players tells it here.
#pragma once

#include "server/GameServer.h"

namespace Server {

enum class BoughtIn { Store, CashShop, Market };
// items: how many of each he has bought; times: how often he has bought all of them
void CountPurchase(Player& player, const World& world, BoughtIn where, const std::map<int, int>& items, int times = 1);

} // namespace Server
