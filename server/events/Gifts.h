// What the events of the event window give, and what the exchange sells for beads.
#pragma once

#include "protocol/KnownNumbers.h"
#include "protocol/enums/GrowthLimits.h"
#include "protocol/enums/ItemKinds.h"
#include "server/events/Events.h"

namespace Server {

namespace EventGift {
enum : int {
    LifePotion = 2001, // the smallest; the larger ones have the next numbers
    LargerLifePotion = 2002,
    StrongLifePotion = 2004,
    BestLifePotion = 2005,
    Meal = 2073,
    Parcel = 2081,
    FeastStone = KnownItem::FeastStone,
    Protection = 3911, // protects an item that is enhanced
    ReforgingStone = 3935,
    ShiningReforgingStone = 3936,
    Incense = 3951,
    BoardTicket = 3995,
    MatchTicket = 3996,
    Pouch = KnownItem::LuckyPouch
};
} // namespace EventGift

EventInfo_2 RewardOfThings(int item, int count);
// more at higher levels: `told` is the amount for the first ones
EventInfo_2 RewardOfCoins(const Session& session, int told);

} // namespace Server
