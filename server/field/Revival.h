// What coming back to life costs.
#pragma once

namespace Server {

struct Player;

// In diamonds. The client is told with each death, shows it and refuses by it.
int PriceOnTheSpot(const Player& fallen);

} // namespace Server
