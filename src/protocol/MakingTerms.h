// What making an item costs, how likely it succeeds, how many pieces that gives, and who may make it. The server goes
// by it, and all windows show it.
#pragma once

#include "protocol/Stated.h"

#include <algorithm>
#include <cstdint>

struct MakingTerms {
    static constexpr int Certain = 1'000'000; // the chances are parts of it

    int Coins = 0; // for each try
    int Great = 0, Usual = 0;
    int Pieces = 1, GreatPieces = 1; // how many a usual and a great success give

    constexpr int Success() const { return Great + Usual; }
    constexpr int64_t PriceOf(int tries) const { return int64_t{Coins} * tries; } // of so many at once
};

// By the columns of Harvolen_ItemMakeInfo. What changes the price, the chances or the number of pieces belongs here.
// Terms() of a recipe asks this, in tables/items/TextData_ItemMakeInfo.cpp for the client, and in
// server/items/Making.cpp for the server.
constexpr MakingTerms TermsOfMaking(int price, int greatRate, int rate, int count) {
    const int pieces = std::max(count, 1);
    return {.Coins = price, .Great = greatRate, .Usual = rate, .Pieces = pieces, .GreatPieces = pieces};
}

// What it depends on whether a character may use a recipe. UseOf in ui/make/Recipes.cpp fills it in for the client,
// WhyNot in server/items/Making.cpp for the server. Whether he has the money and the materials is another question.
struct RecipeUse {
    Stated<bool> IsKnown;          // some dishes have to be learned from a scroll first
    Stated<int> Level, LeastLevel; // his own level, and that of the recipe
    Stated<int> Left;              // how often he may still use it in this period
    int Times = 1;                 // how often he wants to
};

// The text that tells why he can't; null if he can. A new condition belongs here. "#" in the text is the recipe's
// level.
constexpr const char* WhyNotMade(const RecipeUse& use) {
    if (!use.IsKnown) return "UI.MAKE.LIMIT.RECIPE";
    if (use.Level < use.LeastLevel) return "UI.MAKE.LIMIT.LEVEL";
    return use.Times > use.Left ? "UI.MAKE.WHY.OFTEN" : nullptr;
}
