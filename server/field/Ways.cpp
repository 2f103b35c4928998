/*
 * Refuses instant travel to the dead, the stunned and the exiled, and prices it with the hero's
 * current warp discount.
 */
#include "server/field/Ways.h"

#include "protocol/WarpPrice.h"
#include "protocol/enums/Items.h"
#include "server/field/Villains.h"
#include "server/growth/Bonuses.h"

namespace Server {

bool MayBeLed(const Player& player, const World& world) {
    return player.IsAlive() && !IsStunned(player, world) && !IsExiled(*player.Self);
}
int PriceOfWay(const Hero& hero, const World& world, int price, int toMap) {
    // Without a named place toMap is 0, so IsOnMap stays false on whatever map.
    return WarpPrice({.Price = price,
                      .Discount = Bonuses(hero, world).Of(Item_Option::ITO_WARP_DISCOUNT),
                      .IsOnMap = toMap != 0 && toMap == hero.Map});
}

} // namespace Server
