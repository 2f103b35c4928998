/*
 * Counts a purchase once toward the missions, however many items it holds, and toward the quests
 * item by item with amounts.
 */
#include "server/shops/Purchases.h"

#include "protocol/enums/Quests.h"
#include "server/quests/Missions.h"
#include "server/quests/Quests.h"

namespace Server {

void CountPurchase(Player& player, const World& world, const std::map<int, int>& items) {
    CountMission(player, world, enum_Achievement_Goal::Item_Buy);
    for (const auto& [item, count] : items) Count(player, world, GoalType::Buy, item, count);
}

} // namespace Server
