#include "server/shops/BuyingLimits.h"
#include "server/Days.h"

#include <chrono>

namespace Server {

TimesLimit TimesLimit::In(const Table::Row& row) {
    const int scope = row.Int("limitScope"), period = row.Int("limitPeriod");
    if (scope < BuyingLimit::Unlimited || scope > BuyingLimit::PerCharacter || period < BuyingLimit::ForEver ||
        period > BuyingLimit::Day)
        throw std::runtime_error(fmt::format("row {} has a limit of an unknown kind", row.Int("index")));
    return {.Most = scope == BuyingLimit::Unlimited ? 0 : row.Int("limit"),
            .IsOfHero = scope == BuyingLimit::PerCharacter,
            .Lasts = BuyingLimit::Period{period}};
}

uint32_t TimesLimit::PeriodAt(uint32_t clock) const {
    const uint32_t today = Days::OfPlayers(clock);
    const std::chrono::year_month_day date{std::chrono::sys_days(std::chrono::days(today))};
    switch (Lasts) {
    case BuyingLimit::Month:
        return static_cast<uint32_t>(static_cast<int>(date.year())) * 12 + static_cast<unsigned>(date.month());
    case BuyingLimit::Week: return Days::WeekOf(today);
    case BuyingLimit::Day: return today;
    case BuyingLimit::ForEver: break;
    }
    return 0;
}

int BoughtGoods::TimesIn(uint32_t period, int goods) const {
    const auto bought = find(goods);
    return bought != end() && bought->second.Period == period ? bought->second.Times : 0;
}
void BoughtGoods::Count(uint32_t period, int goods, int times) {
    (*this)[goods] = {period, TimesIn(period, goods) + times};
}

} // namespace Server
