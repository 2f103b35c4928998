#include "server/field/Ways.h"

#include "protocol/WarpPrice.h"
#include "server/field/Villains.h"

namespace Server {

bool MayBeLed(const Player& player) {
    return player.IsAlive() && !IsExiled(*player.Self);
}
int PriceOfWay(const Hero& hero, int price, int toMap) {
    return WarpPrice({.Price = price, .IsOnMap = toMap != 0 && toMap == hero.Map});
}

} // namespace Server
