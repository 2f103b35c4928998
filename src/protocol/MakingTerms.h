// What making an item costs, and how likely it succeeds. The server charges and draws by it, and all windows show it.
#pragma once

struct MakingTerms {
    static constexpr int Certain = 1'000'000; // the chances are parts of it

    int Coins = 0; // for each try
    int Great = 0, Usual = 0;

    constexpr int Success() const { return Great + Usual; }
};

// By the columns of Harvolen_ItemMakeInfo. What changes the price or the chances belongs here. Terms() of a recipe asks
// this, in tables/items/TextData_ItemMakeInfo.cpp for the client, and in server/items/Making.cpp for the server.
constexpr MakingTerms TermsOfMaking(int price, int greatRate, int rate) {
    return {.Coins = price, .Great = greatRate, .Usual = rate};
}
