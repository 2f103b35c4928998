// Invented sellers and buyers, so that there is trade even when few people play. The buyers take everything that isn't
// too expensive.
#include "protocol/Enums.h"
#include "protocol/enums/GrowthLimits.h"
#include "protocol/enums/Interface.h"
#include "protocol/enums/ItemKinds.h"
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
    // What a store sells is worth what it costs there: the lowest price of all stores.
    std::map<int, int> prices;
    for (const Table::Row& row : world.ClientTable("NPCShopInfo").Rows())
        if (enum_CoinType{row.Int("currency")} == enum_CoinType::Coin) {
            const int price = row.Int("price");
            int& lowest = prices.try_emplace(row.Int("item"), price).first->second;
            lowest = std::min(lowest, price);
        }
    for (const auto& [item, price] : prices) worths[item] = price / CoinsOfDiamond;
    return worths;
}
namespace {
// How an invented sale differs from others of the same kind of item.
struct Offer {
    int Pieces = 1;     // the least size of the stack
    int Step = 0;       // of the enhancement, for equipment, which doesn't stack
    uint32_t Lasts = 0; // in seconds
    bool HasEmblems = false;
    bool IsGuarded = false;  // it has a password
    bool IsForOlder = false; // dear enough for the older market window
};
constexpr Offer usualOffers[] = {
    {.Pieces = 1, .Step = 0, .Lasts = 2 * Days::Hour},
    {.Pieces = 4, .Step = 1, .Lasts = 7 * Days::Hour, .HasEmblems = true, .IsForOlder = true},
    {.Pieces = 7, .Step = 2, .Lasts = 12 * Days::Hour, .IsGuarded = true},
};
// There is more than a page of sales of one potion: the usual ones, and others that end soon, or they would fill the
// list of the newest things.
constexpr int OffersOfPotion = 45;
Offer OfferOfPotion(int number) {
    Offer offer{.Pieces = 1 + 3 * number, .Lasts = Days::Hour + static_cast<uint32_t>(number) * Days::Minute};
    if (number < static_cast<int>(std::size(usualOffers))) {
        offer.Lasts = usualOffers[number].Lasts;
        offer.IsGuarded = usualOffers[number].IsGuarded;
    }
    return offer;
}
} // namespace

// The stack is at least as large as the least price of the market requires.
static OwnedItem InventThing(const Market& market, const ItemKind& kind, const Offer& offer, int leastPrice) {
    OwnedItem thing{0, kind.Index, std::min(kind.MostInStack, offer.Pieces)};
    if (kind.IsWorn) thing.Step = offer.Step;
    const int needed = static_cast<int>(leastPrice / std::max(market.WorthOf(thing), 0.001));
    thing.Count = std::clamp(needed, thing.Count, kind.MostInStack);
    thing.Options = kind.Born;
    if (kind.IsWorn && offer.HasEmblems) // in two slots of neighbouring shapes
        for (int slot : {0, 1})
            thing.SetEmblem(slot, {.Shape = 1 + (kind.Index + slot) % Limits::EmblemShapes, .Rank = 1});
    return thing;
}
// `number` counts the sales of the kind from 0. Ten in a row have rising prices, then these start again.
static Sale InventSale(const Market& market, const ItemKind& kind, int zone, int number, const Offer& offer) {
    constexpr int Rising = 10;
    constexpr double DearerEach = 0.03;
    const int least = Limits::MarketPrice[zone];
    Sale sale{.Zone = zone};
    sale.Thing = InventThing(market, kind, offer, offer.IsForOlder ? Limits::MarketPriceOfOlder : least);
    const double price = sale.Thing.Count * market.WorthOf(sale.Thing) * (1 + number % Rising * DearerEach);
    sale.Price = std::max(least + number, static_cast<int>(price));
    if (offer.IsGuarded) sale.Password = "123456";
    return sale;
}
// Offers up to three sales of each kind, and more of the first potion.
Market::Market(const World& world, Accounts& accounts, uint32_t now)
    : world(world), accounts(accounts), worths(WorthsIn(world)) {
    constexpr uint32_t FirstId = 2'000'000'000; // higher than the numbers of players' sales
    constexpr uint64_t FirstThing = 1'000'000'000'000;
    const auto add = [&](const ItemKind& kind, ZoneTab zone, int number, const Offer& offer) {
        Sale sale = InventSale(*this, kind, ToInt(zone), number, offer);
        sale.Id = FirstId + static_cast<uint32_t>(invented.Count());
        sale.Thing.Unique = FirstThing + sale.Id;
        sale.EndsAt = now + offer.Lasts;
        invented.Add(sale);
    };
    const auto addUsual = [&](const ItemKind& kind, ZoneTab zone) {
        const int sales = kind.Index % (static_cast<int>(std::size(usualOffers)) + 1);
        for (int number = 0; number < sales; ++number) add(kind, zone, number, usualOffers[number]);
    };
    bool hasPotion = false;
    for (const auto& [index, kind] : world.Items) {
        if (!kind.Allows(ItemDeal::Trade)) continue;
        if (hasPotion || !kind.Is(ItemDetailType::HEALTHPOTION)) {
            addUsual(kind, ZoneTab::Local);
            continue;
        }
        hasPotion = true;
        for (int number = 0; number < OffersOfPotion; ++number)
            add(kind, ZoneTab::Local, number, OfferOfPotion(number));
    }
    for (const auto& [index, kind] : world.Items)
        if (kind.Allows(ItemDeal::TradeInWorld)) addUsual(kind, ZoneTab::World);
}

double Market::WorthOf(const OwnedItem& thing) const {
    constexpr int Safe = 5; // the steps after these cost more attempts, so each adds more to the value
    constexpr double EachSafeStep = 0.1, EachLaterStep = 0.4;
    const int safe = std::min(thing.Step, Safe), later = thing.Step - safe;
    return worths.at(thing.Index) * (1 + safe * EachSafeStep + later * EachLaterStep);
}
uint32_t Market::WhenSold(const Sale& sale, const List<Sale>& before, int level, uint32_t now) const {
    constexpr double Dearest = 1.3;
    const double ofAnHour = DiamondsOfHour(std::max(level, Limits::MarketLevel));
    // what is cheap for its worth is sold sooner
    const double dearness = sale.Price / std::max(sale.Thing.Count * WorthOf(sale.Thing), 0.001);
    if (dearness > Dearest || !sale.Password.empty()) return 0;
    uint32_t since = now;
    for (const Sale& other : before)
        if (!other.IsSold) since = std::max(since, other.SellsAt);
    const double sellsAt = since + 1. + sale.Price / ofAnHour * dearness * Days::Hour;
    return sellsAt < sale.EndsAt ? static_cast<uint32_t>(sellsAt) : 0;
}

} // namespace Server
