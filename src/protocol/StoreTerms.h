// The stores of NPCs: what they sell, whether to a player, and at what price. The client shows it, and the server goes
// by it.
#pragma once

#include <algorithm>
#include <array>
#include <cstdint>

// Whether an NPC has some goods at all. sellers: as Harvolen_NPCShopInfo has them; 0: none. A rule for all stores
// belongs here.
constexpr bool IsOffered(int npc, const std::array<int, 3>& sellers) {
    return std::ranges::find(sellers, npc) != sellers.end();
}

// The text that tells why they aren't sold to a player; null if they are. Whether he can pay and carry them is another
// question. left: how many of them he may still buy; count: how many he wants. A new condition belongs here.
constexpr const char* WhyNotSold(int left, int count) {
    constexpr const char* IsUsedUp = "UI.SHOP.ERROR.MSG.4";
    return count > left ? IsUsedUp : nullptr;
}

// Pieces of the same goods that the player buys. GetNpcShop_PriceWithTax in tables/quests/TextData_NPCShopInfo.cpp
// fills it in for the client, and BillFor in server/shops/Stores.cpp for the server; everything else asks these two.
struct BoughtThings {
    int64_t PriceOfOne = 0; // as Harvolen_NPCShopInfo has it
    int Count = 1;
    int TaxPercent = 0;     // of the region
    bool CostCoins = false; // only these are taxed
};
// What the store takes for all of them. The tax is rounded down for each single piece. Whatever changes the price, such
// as a discount for many, belongs here.
constexpr int64_t TaxedPrice(const BoughtThings& things) {
    const int64_t price = things.PriceOfOne;
    const int64_t tax = things.CostCoins ? price * std::max(things.TaxPercent, 0) / 100 : 0;
    return (price + tax) * things.Count;
}

// What the store pays for pieces of one thing that the player sells. priceOfOne: as Harvolen_ItemInfo has it. Whatever
// changes that belongs here. ItemRules::SoldFor asks it for the client, and Sell in server/shops/Stores.cpp for the
// server; everything else asks these two.
constexpr int64_t PaidFor(int priceOfOne, int count) {
    return int64_t{priceOfOne} * count;
}
