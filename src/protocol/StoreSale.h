// What the stores of NPCs sell, and whether to a player: the client tells why not, and the server refuses. Whether he
// can pay and carry it is another question.
#pragma once

#include <algorithm>
#include <array>
#include <cstdint>

// Some goods in somebody's store. IsSoldBy in tables/quests/TextData_NPCShopInfo.cpp fills it in for the client,
// AreSoldBy in server/shops/Stores.cpp for the server.
struct StoreOffer {
    int Npc = 0;
    std::array<int, 3> Sellers{}; // of the goods, as Harvolen_NPCShopInfo has them; 0: none
    int Goods = 0;                // the number of their row there
    uint32_t Clock = 0;           // the server's
};
// Whether he has them at all. What a store sells only at some times, such as other goods each week, belongs here.
constexpr bool IsOffered(const StoreOffer& offer) {
    return std::ranges::find(offer.Sellers, offer.Npc) != offer.Sellers.end();
}

// What it depends on whether a player gets them. WhyNotSold in ui/shops/ShopQuantity.cpp fills it in for the client,
// BillFor in server/shops/Stores.cpp for the server.
struct StoreSale {
    int Left = 0;  // how many of them he may still buy
    int Count = 1; // how many he wants
    int Goods = 0; // the number of their row in Harvolen_NPCShopInfo
    int Level = 1; // his own
};

// The text that tells why they aren't sold; null if they are. A new condition belongs here.
constexpr const char* WhyNotSold(const StoreSale& sale) {
    constexpr const char* IsUsedUp = "UI.SHOP.ERROR.MSG.4";
    return sale.Count > sale.Left ? IsUsedUp : nullptr;
}
