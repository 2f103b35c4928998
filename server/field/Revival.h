// The price of coming back to life.
#pragma once

namespace Server {

struct Player;

// The price of rising where the player fell, in diamonds. The client is told of it with each death, and it is charged
// when he rises, so both ask here. Everybody pays the same.
int PriceOnTheSpot(const Player& fallen);

} // namespace Server
