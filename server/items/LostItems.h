// Equipment that players lose when they die. They can buy it back for a while.
#pragma once

#include "protocol/Structures.h"
#include "server/Player.h"

namespace Server {

struct LostItem {
    OwnedItem Item;
    uint32_t EndsAt = 0;
    RestoreItem Record(const World& world) const; // contains the prices for buying the item back
};
struct LostItems {
    uint32_t DiedAt = 0;
    List<LostItem> Items; // the newest last
};

// How often the player can restore lost experience for free, besides the free times of each day.
struct MoreRestores {
    static constexpr int Charm = 2814; // the item that gives one more time
    int Left = 0;
};

// A player who dies again soon after a death loses the newest piece of equipment that he neither wears nor has locked.
// Null when nothing is lost.
const LostItem* LoseItem(Player& player, const World& world);
int BuyBack(Player& player, const World& world, uint64_t unique, bool forDiamonds); // returns a result code

} // namespace Server
