// The price of coming back to life.
#pragma once

namespace Server {

struct Player;

// The price of rising where the player fell, in diamonds; so far it is the same for everybody. The client gets it with
// each death, shows it, and doesn't ask for the revival when the player can't pay.
int PriceOnTheSpot(const Player& fallen);

} // namespace Server
