// Invented sellers and buyers, so that there is trade even when few people play. The buyers take everything that isn't
// too expensive.
#include "protocol/Enums.h"
#include "protocol/enums/GrowthLimits.h"
#include "protocol/enums/Interface.h"
#include "protocol/enums/Items.h"
#include "server/Days.h"
#include "server/World.h"
#include "server/shops/Market.h"

namespace Server {

// The value of a single piece of each kind, in diamonds.
static std::map<int, double> WorthsIn(const World& world) {
    // Follows from what stores pay: that is a tenth of the value of equipment, and a fifth of everything else. Vouchers
    // are worth what they are exchanged for.
    constexpr double PartsOfGear = 10, PartsOfFinds = 5, CoinsOfDiamond = Market::CoinsOfDiamond;
    std::map<int, double> worths;
    for (const auto& [index, kind] : world.Items) {
        using enum ItemDetailType;
        if (kind.Is(Coupon_Silver) || kind.Is(Coupon_Gold))
            worths[index] = kind.MoneyWorth();
        else if (kind.Is(Coin) || kind.Is(Coupon_Copper))
            worths[index] = kind.MoneyWorth() / CoinsOfDiamond;
        else
            worths[index] = kind.Price * (kind.IsWorn ? PartsOfGear : PartsOfFinds) / CoinsOfDiamond;
    }
    // Nothing is worth more than its price in a store.
    std::map<int, double> prices;
    for (const Table::Row& row : world.ClientTable("NPCShopInfo").Rows())
        if (enum_CoinType{row.Int("currency")} == enum_CoinType::Coin) {
            const auto [price, isFirst] = prices.try_emplace(row.Int("item"), row.Int("price"));
            price->second = std::min<double>(price->second, row.Int("price"));
        }
    for (const auto& [item, price] : prices) worths[item] = price / CoinsOfDiamond;
    return worths;
}
// Offers up to three sales of each kind, and more than a page of the first potion.
Market::Market(const World& world, Accounts& accounts, uint32_t now)
    : world(world), accounts(accounts), worths(WorthsIn(world)) {
    constexpr int OfPotion = 45, MostOfOthers = 3;
    const auto isTradedStack = [](const auto& one) { return one.second.IsTraded && one.second.MostInStack > 1; };
    const auto potion = std::ranges::find_if(world.Items, isTradedStack);
    for (auto one = world.Items.begin(); one != world.Items.end(); ++one) {
        const auto& [index, kind] = *one;
        const bool isMany = one == potion;
        const int sales = isMany ? OfPotion : index % (MostOfOthers + 1);
        for (int number = 0; kind.IsTraded && number < sales; ++number)
            invented.Add(Invent(kind, ToInt(ZoneTab::Local), number, isMany, now));
    }
    for (const auto& [index, kind] : world.Items)
        for (int number = 0; kind.IsTradedInWorld && number < index % (MostOfOthers + 1); ++number)
            invented.Add(Invent(kind, ToInt(ZoneTab::World), number, false, now));
}
// The item of an invented sale. Sales of the same kind differ by their number: with a higher one, a stack is larger or
// the equipment further enhanced. The stack is at least as large as the least price of the market requires.
static OwnedItem InventThing(const Market& market, const ItemKind& kind, int number, int leastPrice) {
    constexpr int MoreInEach = 3, WithEmblems = 1; // the sale with number 1 has emblems
    OwnedItem thing{0, kind.Index, std::min(kind.MostInStack, 1 + number * MoreInEach)};
    if (kind.IsWorn) thing.Step = number; // equipment doesn't stack, so its sales differ by the step of enhancement
    const int needed = static_cast<int>(leastPrice / std::max(market.WorthOf(thing), 0.001));
    thing.Count = std::clamp(needed, thing.Count, kind.MostInStack);
    thing.Options = kind.Born;
    if (kind.IsWorn && number == WithEmblems) // in two slots of neighbouring shapes
        for (int slot : {0, 1}) thing.SetEmblem(slot, {.Shape = 1 + (kind.Index + slot) % 4, .Rank = 1});
    return thing;
}
// How long a sale lasts, in seconds. The many sales of the first potion end soon, or they would fill the list of the
// newest things.
static uint32_t LengthOf(int number, bool isOneOfMany) {
    constexpr int FirstHours = 2, HoursLonger = 5, LastOfUsual = 3;
    if (isOneOfMany && number > LastOfUsual) return Days::Hour + static_cast<uint32_t>(number) * Days::Minute;
    return Days::Hour * static_cast<uint32_t>(FirstHours + number * HoursLonger);
}
Sale Market::Invent(const ItemKind& kind, int zone, int number, bool isOneOfMany, uint32_t now) const {
    constexpr uint32_t FirstId = 2'000'000'000; // higher than the numbers of players' sales
    constexpr uint64_t FirstThing = 1'000'000'000'000;
    // The sale with number 2 has a password; ten sales in a row have rising prices, then these start again.
    constexpr int WithPassword = 2, Prices = 10;
    constexpr const char* Password = "123456";
    constexpr double DearerEach = 0.03;
    Sale sale{FirstId + static_cast<uint32_t>(invented.Count()), zone};
    // The older market window only shows sales from a higher price on, which every second sale reaches.
    const bool isForOlder = number % 2 != 0 && !isOneOfMany;
    sale.Thing = InventThing(*this, kind, number, isForOlder ? Limits::MarketPriceOfOlder : Limits::MarketPrice[zone]);
    sale.Thing.Unique = FirstThing + sale.Id;
    const double price = sale.Thing.Count * WorthOf(sale.Thing) * (1 + number % Prices * DearerEach);
    sale.Price = std::max(Limits::MarketPrice[zone] + number, static_cast<int>(price));
    sale.EndsAt = now + LengthOf(number, isOneOfMany);
    if (number == WithPassword) sale.Password = Password;
    return sale;
}

double Market::WorthOf(const OwnedItem& thing) const {
    constexpr int Safe = 5; // each step after the first five adds more to the value, since it costs more attempts
    const int safe = std::min(thing.Step, Safe), later = thing.Step - safe;
    return worths.at(thing.Index) * (1 + safe * 0.1 + later * 0.4);
}
uint32_t Market::WhenSold(const Sale& sale, const List<Sale>& before, int level, uint32_t now) const {
    constexpr double DearestPart = 1.3;
    const double ofAnHour = DiamondsOfHour(std::max(level, Limits::MarketLevel));
    const double part = sale.Price / std::max(sale.Thing.Count * WorthOf(sale.Thing), 0.001);
    if (part > DearestPart || !sale.Password.empty()) return 0;
    uint32_t since = now;
    for (const Sale& other : before)
        if (!other.IsSold) since = std::max(since, other.SellsAt);
    const double sellsAt = since + 1. + sale.Price / ofAnHour * part * Days::Hour;
    return sellsAt < sale.EndsAt ? static_cast<uint32_t>(sellsAt) : 0;
}

} // namespace Server
