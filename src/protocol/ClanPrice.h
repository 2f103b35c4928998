// What a clan pays where a table has the price: for techniques and buffs, armories, raids, and the defenders and
// buildings of its castles. The client shows it, and the server charges it.
#pragma once

#include <cstdint>

// PriceForClan in ui/framework/looks/ClanMoney.cpp fills it in for all windows, and Clan::PriceOf for the server. If
// the price shall depend on more, such as the clan's level or a castle that it holds, that becomes a field here.
struct ClanPurchase {
    int64_t OfTable = 0;
    int Days = 1; // for buffs with a price for each day
};
constexpr int64_t ClanPrice(const ClanPurchase& purchase) {
    return purchase.OfTable * purchase.Days;
}
