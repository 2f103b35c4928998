// The blessing of Dangun. Talismans give points of it. Each kill uses one point and brings twice as much, and floors of
// the training cave cost some.
#pragma once

#include "server/Player.h"

namespace Server {

struct Blessing {
    int Points = 0;
};
void GiveBlessing(Player& player, int points); // negative points are taken away
bool SpendBlessing(Player& player);            // uses a point for a kill; false when he has none

} // namespace Server
