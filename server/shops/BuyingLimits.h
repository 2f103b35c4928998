// How often something can be bought, or a recipe used. The tables of the cash shop, of stores and of recipes name a
// limit alike, and each kind of it (BuyingLimit) holds for all of them.
#pragma once

#include "protocol/enums/Shops.h"
#include "server/Table.h"

namespace Server {

struct TimesLimit {
    int Most = 0;          // 0: any number of times
    bool IsOfHero = false; // it counts what the character buys; otherwise what the whole account does
    BuyingLimit::Period Lasts = BuyingLimit::ForEver;

    static TimesLimit In(const Table::Row& row);
    bool IsNone() const { return Most == 0; }
    uint32_t PeriodAt(uint32_t clock) const; // the number of the day, week or month
};

struct Bought {
    uint32_t Period = 0; // in which the goods were bought last
    int Times = 0;       // how often in that period
};
// What was bought, by the number of the goods.
struct BoughtGoods : std::map<int, Bought> {
    int TimesIn(uint32_t period, int goods) const;
    void Count(uint32_t period, int goods, int times);
};

// The purchases that count for a limit. Kept is the feature's struct that has them in its Goods: the character and the
// account have one each.
template <typename Kept>
BoughtGoods& PurchasesFor(const TimesLimit& limit, const auto& server, const auto& session) {
    return (limit.IsOfHero ? session.Playing->Self->template Of<Kept>()
                           : server.accounts.Of(session.Account).Shared.template Of<Kept>())
        .Goods;
}
// How often the goods were bought in the present period.
template <typename Kept>
int TimesBought(const TimesLimit& limit, const auto& server, const auto& session, int goods) {
    return PurchasesFor<Kept>(limit, server, session).TimesIn(limit.PeriodAt(server.Clock()), goods);
}
template <typename Kept>
void CountBought(const TimesLimit& limit, const auto& server, const auto& session, int goods, int times) {
    PurchasesFor<Kept>(limit, server, session).Count(limit.PeriodAt(server.Clock()), goods, times);
}

} // namespace Server
