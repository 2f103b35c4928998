// The blessing of Dangun. A talisman brings points of it; each kill takes one and brings twice as much, and the floors
// of the training cave take some.
#pragma once

#include "server/Player.h"

namespace Server {

struct Blessing {
    static constexpr int Most = 9'999;
    int Points = 0;
};
void GiveBlessing(Player& player, int points); // or takes them
bool SpendBlessing(Player& player);            // a point for a kill; false when he has none

} // namespace Server
