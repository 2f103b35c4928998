// How often the player has bought goods that have a limit, as the lists of the shops write it.
#pragma once

#include <string>

struct PurchaseLimit {
    int Scope = 0, Period = 0; // a BuyingLimit::Scope and a BuyingLimit::Period
    int Bought = 0, Most = 0;
};

namespace LimitTexts {
std::string InStore(const PurchaseLimit& limit); // "캐릭터당 일일 구매 제한 : 2 / 3", red when no more can be bought
std::string InCashShop(const PurchaseLimit& limit); // "계정당 일일 구매(2/3)"
std::string InOlderStore(int bought, int most);     // "2/3", for behind other words
} // namespace LimitTexts
