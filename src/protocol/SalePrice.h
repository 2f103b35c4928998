// What goods in the cash shop cost while they are reduced, which diamonds pay for that, and the mileage that a purchase
// brings. The client shows all of it beforehand, and the server charges and gives it.
#pragma once

#include <algorithm>
#include <cstdint>

// Pieces of the same goods that are bought at once. PriceOfSeveral in ui/shops/GoodsKinds.cpp fills it in for all
// windows, and PayCash in server/shops/CashShop.cpp for the server. Of several draws the server charges each by
// itself, as the client sends a request for each.
struct CashPurchase {
    int UsualPrice = 0;   // of one piece, as Harvolen_CashStoreInfo has it
    int SavedPercent = 0; // while the goods are reduced
    int Count = 1;
};
// What the shop takes for all of them. The price of each single piece is rounded down.
constexpr int64_t SalePrice(const CashPurchase& purchase) {
    const int64_t one = int64_t{purchase.UsualPrice} * (100 - std::clamp(purchase.SavedPercent, 0, 100)) / 100;
    return one * purchase.Count;
}

// The mileage that so many pieces bring at most. ofOne: as Harvolen_CashStoreInfo has it.
constexpr int64_t MostMileage(int ofOne, int count = 1) {
    return int64_t{ofOne} * count;
}
// How many bought diamonds any price in diamonds takes: free ones are spent first, as far as there are some.
constexpr int64_t BoughtPart(int64_t price, int64_t free) {
    return price - std::clamp<int64_t>(free, 0, std::max<int64_t>(price, 0));
}
// Free diamonds bring no mileage. price: of the whole purchase; paid: the part of it that free diamonds don't cover;
// most: the mileage if they cover nothing. Rounded to the nearest number.
constexpr int64_t MileageOf(int64_t price, int64_t paid, int64_t most) {
    return price > 0 ? (paid * most + price / 2) / price : 0;
}
