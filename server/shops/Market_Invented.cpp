// Nobody has to be there for trade: somebody invented sells much, and buys what isn't too dear.
#include "protocol/enums/GrowthLimits.h"
#include "protocol/enums/Items.h"
#include "server/Days.h"
#include "server/World.h"
#include "server/shops/Market.h"

namespace Server {

// What one of each kind is worth in diamonds.
static std::map<int, double> WorthsIn(const World& world) {
    // Stores pay a tenth of what gear costs, and a fifth of what only hunting brings is worth. Vouchers are worth what
    // they are cashed for.
    constexpr double PartsOfGear = 10, PartsOfFinds = 5, CoinsOfDiamond = Market::CoinsOfDiamond;
    std::map<int, double> worths;
    for (const auto& [index, kind] : world.Items) {
        using enum ItemDetailType;
        if (kind.Is(Coupon_Silver) || kind.Is(Coupon_Gold))
            worths[index] = kind.Special;
        else if (kind.Is(Coin) || kind.Is(Coupon_Copper))
            worths[index] = kind.Special / CoinsOfDiamond;
        else
            worths[index] = kind.Price * (kind.IsWorn ? PartsOfGear : PartsOfFinds) / CoinsOfDiamond;
    }
    // Nobody pays more for anything than the store next door asks.
    std::map<int, double> prices;
    for (const Table::Row& row : world.ClientTable("NPCShopInfo").Rows())
        if (row.Int("currency") == 0) {
            const auto [price, isFirst] = prices.try_emplace(row.Int("item"), row.Int("price"));
            price->second = std::min<double>(price->second, row.Int("price"));
        }
    for (const auto& [item, price] : prices) worths[item] = price / CoinsOfDiamond;
    return worths;
}
// Some kinds nobody sells, and of the first potion there is more than a page.
Market::Market(const World& world, Accounts& accounts, uint32_t now)
    : world(world), accounts(accounts), worths(WorthsIn(world)) {
    constexpr int OfPotion = 45, MostOfOthers = 3;
    constexpr int OfServer = 0, OfAll = 1; // zones
    const auto isTradedStack = [](const auto& one) { return one.second.IsTraded && one.second.MostInStack > 1; };
    const auto potion = std::ranges::find_if(world.Items, isTradedStack);
    for (auto one = world.Items.begin(); one != world.Items.end(); ++one) {
        const auto& [index, kind] = *one;
        const bool isMany = one == potion;
        const int sales = isMany ? OfPotion : index % (MostOfOthers + 1);
        for (int number = 0; kind.IsTraded && number < sales; ++number)
            invented.Add(Invent(kind, OfServer, number, isMany, now));
    }
    for (const auto& [index, kind] : world.Items)
        for (int number = 0; kind.IsTradedInWorld && number < index % (MostOfOthers + 1); ++number)
            invented.Add(Invent(kind, OfAll, number, false, now));
}
// Sales of the same kind differ by their number: later ones are larger, or further enhanced, dearer and last longer.
// There are as many pieces as it takes for that price.
static OwnedItem InventThing(const Market& market, const ItemKind& kind, int number, int leastPrice) {
    constexpr int MoreInEach = 3, WithEmblems = 1; // the latter a number
    OwnedItem thing{0, kind.Index, std::min(kind.MostInStack, 1 + number * MoreInEach)};
    if (kind.IsWorn) thing.Step = number; // equipment comes in several steps
    const int needed = static_cast<int>(leastPrice / std::max(market.WorthOf(thing), 0.001));
    thing.Count = std::clamp(needed, thing.Count, kind.MostInStack);
    thing.Options = kind.Born;
    if (kind.IsWorn && number == WithEmblems) // in two slots of neighbouring shapes
        for (int slot : {0, 1}) thing.SetEmblem(slot, {.Shape = 1 + (kind.Index + slot) % 4, .Rank = 1});
    return thing;
}
// Most of many end soon: or the newest of all would be potions only.
static uint32_t LengthOf(int number, bool isOneOfMany) {
    constexpr int FirstHours = 2, HoursLonger = 5, LastOfUsual = 3;
    if (isOneOfMany && number > LastOfUsual) return Days::Hour + static_cast<uint32_t>(number) * Days::Minute;
    return Days::Hour * static_cast<uint32_t>(FirstHours + number * HoursLonger);
}
Sale Market::Invent(const ItemKind& kind, int zone, int number, bool isOneOfMany, uint32_t now) const {
    constexpr uint32_t FirstId = 2'000'000'000; // beyond those of players
    constexpr uint64_t FirstThing = 1'000'000'000'000;
    constexpr int WithPassword = 2, Prices = 10; // a number, and how many prices come in turn
    constexpr double DearerEach = 0.03;
    Sale sale{FirstId + static_cast<uint32_t>(invented.Count()), zone};
    const bool isForOlder = number % 2 != 0 && !isOneOfMany; // every other sale is large enough for the older market
    sale.Thing = InventThing(*this, kind, number, isForOlder ? Limits::MarketPriceOfOlder : Limits::MarketPrice[zone]);
    sale.Thing.Unique = FirstThing + sale.Id;
    const double price = sale.Thing.Count * WorthOf(sale.Thing) * (1 + number % Prices * DearerEach);
    sale.Price = std::max(Limits::MarketPrice[zone] + number, static_cast<int>(price));
    sale.EndsAt = now + LengthOf(number, isOneOfMany);
    if (number == WithPassword) sale.Password = Password;
    return sale;
}

double Market::WorthOf(const OwnedItem& thing) const {
    constexpr int Safe = 5; // steps; the later ones cost more tries
    const int safe = std::min(thing.Step, Safe), later = thing.Step - safe;
    return worths.at(thing.Index) * (1 + safe * 0.1 + later * 0.4);
}
uint32_t Market::SellsAt(const Sale& sale, const List<Sale>& before, int level, uint32_t now) const {
    constexpr double DearestPart = 1.3;
    const double ofAnHour = DiamondsOfHour(std::max(level, OpensAt));
    const double part = sale.Price / std::max(sale.Thing.Count * WorthOf(sale.Thing), 0.001);
    if (part > DearestPart || !sale.Password.empty()) return 0;
    uint32_t since = now;
    for (const Sale& other : before)
        if (!other.IsSold) since = std::max(since, other.SellsAt);
    const double sellsAt = since + 1. + sale.Price / ofAnHour * part * Days::Hour;
    return sellsAt < sale.EndsAt ? static_cast<uint32_t>(sellsAt) : 0;
}

} // namespace Server
