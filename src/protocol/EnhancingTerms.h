// What an attempt to enhance an item costs, and how likely each outcome is. The server charges and draws by it, and all
// windows show it.
#pragma once

#include <cstdint>

struct EnhancingChances {
    static constexpr int Certain = 10'000'000; // 100 percent: all chances are parts of it

    int Rises = 0, RisesMore = 0; // by one step, by two
    // What a failure does: it leaves the item as it is, takes one step, sets it back, destroys it, or damages it.
    int Kept = 0, Lowered = 0, Reset = 0, Broken = 0, Damaged = 0;

    constexpr int Success() const { return Rises + RisesMore; }
    constexpr bool CanWorsen() const { return Lowered > 0 || Reset > 0 || Broken > 0 || Damaged > 0; }
};
struct EnhancingTerms {
    int64_t Coins = 0;
    int Charms = 0; // how many it takes to protect the item
    EnhancingChances Chances;
};

// What the terms depend on. Terms() in tables/items/TextData_ItemEnchantInfo.cpp fills it in for the client, and
// Plan::Terms in server/items/Enhancing.cpp for the server; everything else asks these two.
struct EnhancingAttempt {
    EnhancingTerms OfTable; // what Harvolen_ItemEnchantInfo says
    bool IsProtected = false;
};

constexpr EnhancingTerms TermsOf(const EnhancingAttempt& attempt) {
    EnhancingTerms terms = attempt.OfTable;
    // Charms let every failure leave the item as it is.
    if (attempt.IsProtected)
        terms.Chances = {.Rises = terms.Chances.Rises,
                         .RisesMore = terms.Chances.RisesMore,
                         .Kept = EnhancingChances::Certain - terms.Chances.Success()};
    return terms;
}
