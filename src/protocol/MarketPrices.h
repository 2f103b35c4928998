// The prices of the market, for the client and the server.
#pragma once

#include "protocol/enums/Shops.h"

#include <algorithm>
#include <cstdint>

// What one piece of a sale costs. A float would be too short for high
// prices: it has seven digits.
constexpr double PriceOfPiece(int64_t price, int64_t pieces) {
    return static_cast<double>(price) / static_cast<double>(std::max<int64_t>(pieces, 1));
}

// The part of a sale's price that the market keeps, in percent.
namespace MarketFee {

// The basic fee. In the server's own market, the owner of the castle sets the whole fee, and the basic fee is a part of
// that. In the market of all servers, the tax of the table Define (iTax_World_Basic) is added to it.
constexpr int Basic(ZoneTab market) {
    return market == ZoneTab::World ? 5 : 2;
}
// The rest of the whole fee, which clients show separately.
constexpr int OfCastle(ZoneTab market, int whole) {
    return market == ZoneTab::World ? 0 : std::max(whole - Basic(market), 0);
}
// What the seller gets.
constexpr int Proceeds(int price, int whole) {
    return price - static_cast<int>(int64_t{price} * whole / 100);
}

} // namespace MarketFee
