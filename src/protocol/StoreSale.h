// Whether the store of an NPC sells some goods to a player: the client tells why not, and the server refuses. Whether
// he can pay and carry them is another question.
#pragma once

// What it depends on. WhyNotSold in ui/shops/ShopQuantity.cpp fills it in for the client, BillFor in
// server/shops/Stores.cpp for the server.
struct StoreSale {
    int Left = 0;  // how many of them he may still buy
    int Count = 1; // how many he wants
};

// The text that tells why they aren't sold; null if they are. A new condition belongs here.
constexpr const char* WhyNotSold(const StoreSale& sale) {
    constexpr const char* IsUsedUp = "UI.SHOP.ERROR.MSG.4";
    return sale.Count > sale.Left ? IsUsedUp : nullptr;
}
