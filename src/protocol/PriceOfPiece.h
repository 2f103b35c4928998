// What one piece of a sale on the market costs, for the client and the server. A float would be too short for high
// prices: it has seven digits.
#pragma once

#include <algorithm>
#include <cstdint>

constexpr double PriceOfPiece(int64_t price, int64_t pieces) {
    return static_cast<double>(price) / static_cast<double>(std::max<int64_t>(pieces, 1));
}
