// Equipment that players lose when they die. They can buy it back for a while.
#pragma once

#include "protocol/Structures.h"
#include "server/Player.h"

namespace Server {

struct LostItem {
    OwnedItem Item;
    uint32_t EndsAt = 0;
    bool CanComeBack(const World& world, uint32_t now) const; // not too late, and the tables still have its kind
    RestoreItem Record(const World& world) const;             // contains the prices for buying the item back
};
struct LostItems {
    uint32_t DiedAt = 0;
    List<LostItem> Items; // the newest last
};

// A player who dies again soon after a death loses the newest piece of equipment that he neither wears nor has locked.
// Null when nothing is lost.
const LostItem* LoseItem(Player& player, const World& world);
int BuyBack(Player& player, const World& world, uint64_t unique, bool forDiamonds); // returns a result code

} // namespace Server
