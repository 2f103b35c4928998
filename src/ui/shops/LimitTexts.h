// How often the player has bought goods that have a limit, or made or exchanged them, as all lists write it.
#pragma once

#include <string>

struct PurchaseLimit {
    int Scope = 0, Period = 0; // a BuyingLimit::Scope and a BuyingLimit::Period
    int Bought = 0, Most = 0;
};

namespace LimitTexts {
std::string InStore(const PurchaseLimit& limit); // "캐릭터당 일일 구매 제한 : 2 / 3", red when no more can be bought
std::string InCashShop(const PurchaseLimit& limit);  // "계정당 일일 구매(2/3)"
std::string InOlderStore(int bought, int most);      // "2/3", for behind other words
std::string InExchange(int exchanged, int most);     // "[2 / 3]"
std::string OfRecipe(int scope, int made, int most); // "캐릭터 제작 제한 ( 2 / 3 ) "
} // namespace LimitTexts
