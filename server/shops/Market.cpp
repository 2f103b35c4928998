#include "server/shops/Market.h"

#include "engine/TextTools.h"
#include "protocol/enums/GrowthLimits.h"
#include "protocol/enums/Items.h"
#include "protocol/enums/MarketActions.h"
#include "protocol/enums/MarketTabs.h"
#include "protocol/enums/OlderWindows.h"
#include "server/Days.h"
#include "server/World.h"

namespace Server {

Trade_Item_New Sale::Record() const {
    Trade_Item_New record;
    record.m_ProductID = Id;
    record.m_dwLimitTime = EndsAt;
    record.m_Price = static_cast<uint32_t>(Price);
    record._i32TradeType = !Password.empty();
    record.m_ItemInfo = Thing.Record();
    return record;
}
Trade_MyItem_New Sale::OwnRecord(uint32_t now) const {
    using enum MarketSale::State;
    const Trade_Item_New shown = Record();
    Trade_MyItem_New record;
    record.m_ProductID = Id;
    record.m_iState = IsSold ? Sold : EndsAt <= now ? Ended : OnSale;
    record.m_dwLimitTime = EndsAt;
    record.m_Price = shown.m_Price;
    record.m_ReceiveDia = IsSold ? static_cast<uint32_t>(Proceeds()) : 0;
    record.m_Tax = MarketFee::OfCastle(ZoneTab{Zone}, Tax);
    record._i32TradeType = shown._i32TradeType;
    record.m_ItemInfo = shown.m_ItemInfo;
    return record;
}
Trade_Sell_Item Sale::LogRecord(uint32_t now, bool isOfSeller) const {
    const Trade_Item_New shown = Record();
    Trade_Sell_Item record;
    record.m_ProductID = Id;
    record.m_ui32LogTime = now;
    record.m_Price = shown.m_Price;
    record.m_ui32SellReward = isOfSeller ? static_cast<uint32_t>(Proceeds()) : 0;
    record._i32_Type = isOfSeller;
    record._i32TradeType = shown._i32TradeType;
    record.m_ItemInfo = shown.m_ItemInfo;
    return record;
}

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
    const bool isForOlder = number % 2 != 0 && !isOneOfMany; // market, every other time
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

List<Sale*> Market::All() {
    List<Sale*> all;
    for (Sale& sale : invented) all.Add(&sale);
    for (auto& [name, account] : accounts.ByName())
        for (Sale& sale : account.Shared.Of<Trades>().Sales) all.Add(&sale);
    return all;
}
Sale* Market::Find(uint32_t id) {
    for (Sale* sale : All())
        if (sale->Id == id) return sale;
    return nullptr;
}
void Market::Remove(uint32_t id) {
    const auto is = [id](const Sale& sale) { return sale.Id == id; };
    invented.RemoveAll(is);
    for (auto& [name, account] : accounts.ByName()) account.Shared.Of<Trades>().Sales.RemoveAll(is);
}
List<Sale*> Market::OnSale(uint32_t now) {
    for (Sale& sale : invented) // what is over by now is put up again
        if (sale.EndsAt <= now) sale.EndsAt += ((now - sale.EndsAt) / Days::Day + 1) * Days::Day;
    List<Sale*> sales = All();
    sales.RemoveAll([now](const Sale* sale) { return sale->IsSold || sale->EndsAt <= now; });
    return sales;
}
List<Sale*> Market::Buy(uint32_t now, const std::string& seller) {
    List<Sale*> bought = All();
    bought.RemoveAll([&](const Sale* sale) { return sale->SellsAt == 0 || sale->SellsAt > now; });
    for (Sale* sale : bought) sale->IsSold = true;
    bought.RemoveAll([&](const Sale* sale) { return sale->Seller != seller; });
    for (Sale* sale : bought) sale->SellsAt = 0; // he hears of it once
    return bought;
}

// The older market of the client looks for no certain item but by name, kind, class and grade.
static bool IsOfKind(int kind, int asked) {
    using enum ItemDetailType;
    static const std::map<int, std::set<ItemDetailType>> kinds{
        {MarketKind::Potions, {HEALTHPOTION, MANAPOTION}},
        {MarketKind::Charms, {Teleport_Charm, Special_Charm, TransForm_Charm, Sinsu_Charm}},
        {MarketKind::Recharges, {DungeonCharge, DungeonCountCharge}},
        {MarketKind::Letters, {Request_Scroll}},
        {MarketKind::Enhancing,
         {EnchantStorn_Whepone, ReforgeStone, EnchantStorn_Lucky, EnchantStorn_Element, EnchantStorn_Ring}},
        {MarketKind::Materials, {ETC, Product_Item, Material_Item}},
        {MarketKind::SkillBooks, {SkillUpgrade, Skill_Book}},
        {MarketKind::Boxes, {Random_Box, Package_Item, SelectBox}},
        {MarketKind::NatureStones, {Transform_EngraveMaterial}}};
    const auto known = kinds.find(asked);
    return known == kinds.end() ? kind == asked : known->second.contains(ItemDetailType{kind});
}
static bool IsSought(const ItemKind& kind, const CP_Trade_Process& request) {
    constexpr int OfTheShop = 7; // things without a grade
    return (request.m_wCategorie_1 == 0 || IsOfKind(kind.Kind, request.m_wCategorie_2)) &&
           (request.m_byRank == 0 || kind.Rank == request.m_byRank % OfTheShop) &&
           (request.m_byIdentity_1 == 0 || kind.IsFor(request.m_byIdentity_1)) &&
           Contains(kind.Name, request.strSearch.Text());
}

// So many slots of each shape are asked for at least.
static bool HasEmblems(const Sale& sale, const CP_Trade_Process& request) {
    std::array wanted{int{request.m_byEmblemTypeCnt_1}, int{request.m_byEmblemTypeCnt_2},
                      int{request.m_byEmblemTypeCnt_3}, int{request.m_byEmblemTypeCnt_4}};
    for (int slot = 0; slot < Limits::EmblemSlots; ++slot)
        if (const int shape = sale.Thing.EmblemIn(slot).Shape; shape > 0 && shape <= Limits::EmblemShapes)
            --wanted[shape - 1];
    return std::ranges::all_of(wanted, [](int left) { return left <= 0; });
}
static bool HasStep(const Sale& sale, const CP_Trade_Process& request) {
    return sale.Thing.Step >= request.m_byEnchantMin && sale.Thing.Step <= request.m_byEnchantMax;
}

static Trade_Item_New SummaryOf(const List<Sale*>& sales, int zone, int item, bool onlyGuarded) {
    Trade_Item_New summary;
    summary.m_ProductID = static_cast<uint32_t>(item);
    for (const Sale* sale : sales) {
        if (sale->Zone != zone || sale->Thing.Index != item || (onlyGuarded && sale->Password.empty())) continue;
        const auto price = static_cast<uint32_t>(sale->Price);
        summary.m_Price = summary.m_dwLimitTime == 0 ? price : std::min(summary.m_Price, price);
        ++summary.m_dwLimitTime;
    }
    return summary;
}

template <typename Entries, typename Record>
static SP_Trade_ProductList PageOf(const Entries& entries, const CP_Trade_Process& request, Record record) {
    constexpr int Length = Market::PageLength;
    SP_Trade_ProductList page;
    page.m_iWorld = request.m_iWorld;
    page.m_iCurPage = std::max(request.m_iRequestPageNum, 1);
    page.m_iLastPage = std::max((entries.Count() + Length - 1) / Length, 1);
    for (int i = 0; i < Length; ++i)
        if (const int64_t place = int64_t{page.m_iCurPage - 1} * Length + i; entries.Has(place))
            page.m_ProductList[i] = record(entries[place]);
    return page;
}

// By what a list is sorted, the least first.
static double OrderOf(const Sale& sale, int sort) {
    const double end = sale.EndsAt, price = sale.Price, each = price / sale.Thing.Count;
    switch (sort) {
    case MarketSort::EndsFirst: return end;
    case MarketSort::EndsLast: return -end;
    case MarketSort::Cheapest: return price;
    case MarketSort::Dearest: return -price;
    case MarketSort::CheapestEach: return each;
    default: return -each;
    }
}
static double OrderInOlder(const Sale& sale, int sort) {
    enum { Newest, Cheapest, Dearest, StepsUp, StepsDown };
    switch (sort) {
    case Newest: return OrderOf(sale, MarketSort::EndsLast);
    case Cheapest: return OrderOf(sale, MarketSort::Cheapest);
    case Dearest: return OrderOf(sale, MarketSort::Dearest);
    case StepsUp: return sale.Thing.Step;
    default: return -sale.Thing.Step;
    }
}

SP_Trade_ProductList Market::SalesOf(const CP_Trade_Process& request, uint32_t now) {
    const bool isOlder = request.m_iItemIndex == 0;
    const auto isAsked = [&](const Sale& sale) {
        return sale.Thing.Index == request.m_iItemIndex && HasStep(sale, request) && HasEmblems(sale, request);
    };
    const auto isAskedInOlder = [&](const Sale& sale) {
        return sale.Password.empty() && sale.Price >= Limits::MarketPriceOfOlder &&
               IsSought(world.Items.at(sale.Thing.Index), request);
    };
    List<Sale> found;
    for (const Sale* sale : OnSale(now)) {
        if (sale->Zone != request.m_iWorld) continue;
        if (request._i32TradeType != MarketTrade::WithAll && sale->Password.empty()) continue;
        if (isOlder ? isAskedInOlder(*sale) : isAsked(*sale)) found.Add(*sale);
    }
    const auto order = [&](const Sale& sale) {
        return isOlder ? OrderInOlder(sale, request.m_bySort) : OrderOf(sale, request.m_bySort);
    };
    found.Sort([&](const Sale& a, const Sale& b) { return order(a) < order(b); });
    return PageOf(found, request, [](const Sale& sale) { return sale.Record(); });
}

Trade_Item_New Market::Summary(int zone, int item, uint32_t now) {
    return SummaryOf(OnSale(now), zone, item, false);
}
double Market::LowestForOne(int zone, int item, uint32_t now) {
    double lowest = 0;
    for (const Sale* sale : OnSale(now)) {
        if (sale->Zone != zone || sale->Thing.Index != item) continue;
        const double one = static_cast<double>(sale->Price) / std::max(sale->Thing.Count, 1);
        lowest = lowest == 0 ? one : std::min(lowest, one);
    }
    return lowest;
}

List<Trade_Item_New> Market::FirstKinds(int zone, uint32_t now, const std::function<bool(const ItemKind&)>& suits,
                                        const std::function<bool(const Sale&, const Sale&)>& order) {
    constexpr int Most = 2;
    List<Sale*> sales = OnSale(now);
    sales.RemoveAll([&](const Sale* sale) {
        return sale->Zone != zone || !sale->Password.empty() || !suits(world.Items.at(sale->Thing.Index));
    });
    sales.Sort([&](const Sale* a, const Sale* b) { return order(*a, *b); });
    List<Trade_Item_New> kinds;
    for (const Sale* sale : sales) {
        const auto is = [&](const Trade_Item_New& kind) { return kind.m_ItemInfo.iIndex == sale->Thing.Index; };
        if (kinds.Count() == Most) break;
        if (std::ranges::any_of(kinds, is)) continue;
        kinds.Add(SummaryOf(OnSale(now), zone, sale->Thing.Index, false));
        kinds.Last().m_ItemInfo.iIndex = sale->Thing.Index;
    }
    return kinds;
}
static int StrengthOf(const ItemKind& kind, int step, const Hero& hero, const World& world) {
    Growth::Gain gain;
    for (const auto& [option, values] : kind.Stats) gain.Add(option, kind.Stat(option, step));
    return hero.PowerOf(world, gain);
}
// Only what is stronger than what he wears, and most of all what gains much for its price.
List<Trade_Item_New> Market::Recommended(int zone, const Hero& hero, uint32_t now) {
    std::map<int, int> worn; // by place
    for (const OwnedItem& item : hero.Items)
        if (hero.IsWearing(item.Unique)) {
            const ItemKind& kind = world.Items.at(item.Index);
            worn[kind.Place] = StrengthOf(kind, item.Step, hero, world);
        }
    const auto isBetter = [&](const ItemKind& kind) {
        const auto now = worn.find(kind.Place);
        return now == worn.end() || StrengthOf(kind, 0, hero, world) > now->second;
    };
    const auto value = [&](const Sale& sale) {
        const ItemKind& kind = world.Items.at(sale.Thing.Index);
        const double gain = StrengthOf(kind, 0, hero, world) - worn[kind.Place];
        return gain * gain / sale.Price;
    };
    return FirstKinds(
        zone, now,
        [&](const ItemKind& kind) {
            return kind.IsWorn && kind.IsFor(hero.Job) && kind.Level <= hero.Level && isBetter(kind);
        },
        [&](const Sale& a, const Sale& b) { return value(a) > value(b); });
}
// What players put up is newer than anything invented.
List<Trade_Item_New> Market::Newest(int zone, uint32_t now) {
    const auto age = [](const Sale& sale) { return std::tuple(sale.IsInvented(), -int64_t{sale.Id}); };
    return FirstKinds(
        zone, now, [](const ItemKind&) { return true; }, [&](const Sale& a, const Sale& b) { return age(a) < age(b); });
}

List<Trade_Sell_Item> Market::PastOf(int zone, int item, uint32_t now) {
    List<Trade_Sell_Item> past;
    for (auto& [name, account] : accounts.ByName())
        for (const Trade_Sell_Item& trade : account.Shared.Of<Trades>().LogOf(zone))
            if (trade.m_ItemInfo.iIndex == item) past.Add(trade);
    // Whatever the invented sellers have, they have sold before.
    constexpr uint32_t Earlier = 1'000'000'000;
    for (const Sale& sale : invented)
        if (sale.Zone == zone && sale.Thing.Index == item && past.Count() < PageLength) {
            Sale sold = sale;
            sold.Id -= Earlier;
            past.Add(sold.LogRecord(now - Days::Hour * static_cast<uint32_t>(3 + past.Count() * 5), true));
        }
    past.Sort([](const auto& a, const auto& b) { return a.m_ui32LogTime > b.m_ui32LogTime; });
    return past;
}

// The client's tabs hold several kinds each.
static int TabOf(int kind) {
    const auto shared =
        std::ranges::find(SharedMarketTabs, ItemDetailType{kind}, [](const auto& each) { return each.first; });
    return shared == std::end(SharedMarketTabs) ? kind : static_cast<int>(shared->second);
}
SP_Trade_ProductList Market::KindsOf(const CP_Trade_Process& request, uint32_t now) {
    List<Sale*> sales = OnSale(now);
    sales.RemoveAll([&](const Sale* sale) { return !HasStep(*sale, request) || !HasEmblems(*sale, request); });
    List<Trade_Item_New> found;
    for (const auto& [index, kind] : world.Items) {
        if (TabOf(kind.Kind) != TabOf(request.m_wCategorie_2 - 1)) continue;
        const Trade_Item_New summary = SummaryOf(sales, request.m_iWorld, index, request._i32TradeType != 0);
        if (summary.m_dwLimitTime > 0) found.Add(summary);
    }
    SP_Trade_ProductList page = PageOf(found, request, [](const Trade_Item_New& summary) { return summary; });
    page.m_iWorld = OtherMarketList + request.m_iWorld;
    return page;
}

} // namespace Server
