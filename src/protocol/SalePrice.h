// The price of goods in the cash shop while they are reduced. The client shows it, and the server charges it.
#pragma once

#include <algorithm>
#include <cstdint>

// One piece, rounded down. percent: how much of the usual price the buyer saves.
constexpr int SalePrice(int usual, int percent) {
    return static_cast<int>(int64_t{usual} * (100 - std::clamp(percent, 0, 100)) / 100);
}
