// Equipment that deaths have cost. It can be bought back for a while.
#pragma once

#include "protocol/Structures.h"
#include "server/Player.h"

namespace Server {

struct LostItem {
    OwnedItem Item;
    uint32_t EndsAt = 0;
    RestoreItem Record(const World& world) const; // with what it costs
};
struct LostItems {
    uint32_t DiedAt = 0;
    List<LostItem> Items; // the newest last
};

// How often experience comes back for nothing beside the free times of a day.
struct MoreRestores {
    static constexpr int Charm = 2814; // brings one
    int Left = 0;
};

// Whoever falls again before long leaves a piece behind that he neither wears nor has locked. Null without one.
const LostItem* LoseItem(Player& player, const World& world);
int BuyBack(Player& player, const World& world, uint64_t unique, bool forDiamonds); // the result

} // namespace Server
