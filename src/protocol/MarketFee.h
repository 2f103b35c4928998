// What the markets keep of a sale, in percent of its price, for the client, which shows it, and the server.
#pragma once

#include "protocol/enums/Shops.h"

#include <algorithm>

namespace MarketFee {

// The market of all servers keeps just that. In the own server's who holds the castle sets the whole, of which this is
// a part.
constexpr int Basic(ZoneTab market) {
    return market == ZoneTab::World ? 5 : 2;
}
// The other part, which clients name apart.
constexpr int OfCastle(ZoneTab market, int whole) {
    return market == ZoneTab::World ? 0 : std::max(whole - Basic(market), 0);
}
// What is left for the seller.
constexpr int Proceeds(int price, int whole) {
    return price - static_cast<int>(int64_t{price} * whole / 100);
}

} // namespace MarketFee
