// Money of a clan, or a price that it pays.
#pragma once

#include <cstdint>

namespace Server {

struct Funds {
    int64_t Coins = 0, Rubies = 0;

    static Funds In(bool rubies, int64_t amount) { return rubies ? Funds{0, amount} : Funds{amount, 0}; }
    // A price in the client's tables. `goods` is their column for what a clan pays with: 0 for coins, others for
    // rubies.
    static Funds InTable(int goods, int64_t amount) { return In(goods != 0, amount); }
    bool IsNone() const { return Coins == 0 && Rubies == 0; }
    void operator+=(const Funds& more) {
        Coins += more.Coins;
        Rubies += more.Rubies;
    }
};

} // namespace Server
