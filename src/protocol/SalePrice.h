// What goods in the cash shop cost while they are reduced, and the mileage that a purchase brings. The client shows
// both beforehand, and the server charges and gives them.
#pragma once

#include <algorithm>
#include <cstdint>

// One piece, rounded down. percent: how much of the usual price the buyer saves.
constexpr int SalePrice(int usual, int percent) {
    return static_cast<int>(int64_t{usual} * (100 - std::clamp(percent, 0, 100)) / 100);
}

// Several of the same goods that are bought at once. one: the price of one piece, reduced if it is.
constexpr int64_t PriceOfSeveral(int one, int count) {
    return int64_t{one} * count;
}

// Free diamonds bring no mileage. price: of the whole purchase; paid: the part of it that free diamonds don't cover;
// most: the mileage if they cover nothing. Rounded to the nearest number.
constexpr int64_t MileageOf(int64_t price, int64_t paid, int64_t most) {
    return price > 0 ? (paid * most + price / 2) / price : 0;
}
