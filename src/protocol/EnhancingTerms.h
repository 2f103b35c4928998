// What an attempt to enhance an item costs, and how likely each outcome is. The server charges and draws by it, and all
// windows show it.
#pragma once

#include "protocol/HuntingGrounds.h"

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
// Plan::Terms in server/items/Enhancing.cpp for the server; everything else asks these two. Both know the very item, so
// its quality, or how often it has failed, can be a field here.
struct EnhancingAttempt {
    EnhancingTerms OfTable; // what Harvolen_ItemEnchantInfo says
    int Level = 0;          // from which one can wear the item
    bool IsProtected = false;
};

// The table has one fee for all equipment of a colour, which fits the middle level of that colour. The fee for other
// levels follows what an hour of hunting brings there, so that lower equipment costs less.
constexpr int64_t EnhancingFee(int64_t ofTable, int level) {
    // From must agree with the levels at which the ranks of equipment begin in Harvolen_ItemInfo.
    constexpr struct {
        int From, Middle; // levels: where the colour begins, and for which the table's fee is right
    } colours[]{{110, 130}, {70, 85}, {40, 50}};
    const int64_t tier = GroundForLevel(level);
    for (const auto& colour : colours)
        if (tier >= colour.From) return ofTable * tier * tier / (colour.Middle * colour.Middle);
    return ofTable;
}

// Whatever changes the price, the charms or the chances belongs here.
constexpr EnhancingTerms TermsOf(const EnhancingAttempt& attempt) {
    EnhancingTerms terms = attempt.OfTable;
    terms.Coins = EnhancingFee(terms.Coins, attempt.Level);
    // Charms let every failure leave the item as it is.
    if (attempt.IsProtected)
        terms.Chances = {.Rises = terms.Chances.Rises,
                         .RisesMore = terms.Chances.RisesMore,
                         .Kept = EnhancingChances::Certain - terms.Chances.Success()};
    return terms;
}
