// What it costs in coins to be led somewhere: to the named places of the map, for a quest or a request, and to training
// centres. The client shows it, and the server charges it.
#pragma once

#include <algorithm>
#include <cstdint>

// What it depends on. WarpRules::PriceOfWay (game/rules/) fills it in for the client, and PriceOfWay in
// server/field/Ways.cpp for the server.
struct PaidWay {
    int Price = 0;        // what the table says
    int Discount = 0;     // the player's, in percent
    bool IsOnMap = false; // the way leads to a named place on the map where the player already is
};
constexpr int WarpPrice(const PaidWay& way) {
    return way.IsOnMap ? 0 : static_cast<int>(int64_t{way.Price} * (100 - std::clamp(way.Discount, 0, 100)) / 100);
}
