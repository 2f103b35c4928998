// The lists of the markets: sales and kinds of items that a player looks for, recommendations, and past trades.
#include "engine/TextTools.h"
#include "protocol/MarketPrices.h"
#include "protocol/enums/GrowthLimits.h"
#include "protocol/enums/Items.h"
#include "protocol/enums/MarketActions.h"
#include "protocol/enums/MarketTabs.h"
#include "protocol/enums/OlderWindows.h"
#include "server/Days.h"
#include "server/Pages.h"
#include "server/World.h"
#include "server/shops/Market.h"

namespace Server {

// Whether an item's kind belongs to a group that the older market window asks for.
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
static bool IsOfRank(int rank, SearchingCondition_Class asked) {
    using enum SearchingCondition_Class;
    if (asked == CashClass) return rank == static_cast<int>(enum_ItemRank_Harvolen::Cash);
    return asked == All || rank == static_cast<int>(asked); // all others have the numbers of the ranks
}
// Whether the older market window asks for items like this one.
static bool IsSought(const ItemKind& kind, const CP_Trade_Process& request) {
    return (request.m_wCategorie_1 == 0 || IsOfKind(kind.Kind, request.OlderKind())) &&
           IsOfRank(kind.Rank, SearchingCondition_Class{request.m_byRank}) &&
           (request.m_byIdentity_1 == 0 || kind.IsFor(request.m_byIdentity_1)) &&
           IsFoundBy(kind.Name, request.strSearch.Text());
}

// Whether the item has at least the wanted number of emblem slots of each shape.
static bool HasEmblems(const Sale& sale, const CP_Trade_Process& request) {
    std::array wanted{int{request.m_byEmblemTypeCnt_1}, int{request.m_byEmblemTypeCnt_2},
                      int{request.m_byEmblemTypeCnt_3}, int{request.m_byEmblemTypeCnt_4}};
    for (int slot = 0; slot < Limits::EmblemSlots; ++slot)
        if (const int shape = sale.Thing.EmblemIn(slot).Shape; shape > 0 && shape <= std::ssize(wanted))
            --wanted[shape - 1];
    return std::ranges::all_of(wanted, [](int left) { return left <= 0; });
}
// Whether the newer market window asks for sales like this one. Of which item, the caller knows.
static bool IsAsked(const Sale& sale, const CP_Trade_Process& request) {
    const bool onlyGuarded = request._i32TradeType != MarketTrade::WithAll;
    return sale.Thing.Step >= request.m_byEnchantMin && sale.Thing.Step <= request.m_byEnchantMax &&
           HasEmblems(sale, request) && !(onlyGuarded && sale.Password.empty());
}

namespace {
// The sales of one kind of item.
struct SalesOfKind {
    int Item = 0, Count = 0, LowestPrice = 0;

    SalesOfKind(const List<Sale*>& sales, int item) : Item(item) {
        for (const Sale* sale : sales) {
            if (sale->Thing.Index != item) continue;
            LowestPrice = Count == 0 ? sale->Price : std::min(LowestPrice, sale->Price);
            ++Count;
        }
    }
    // The client gets these numbers in the record of a single sale: the item in place of the sale's id, and the count
    // in place of its end.
    Trade_Item_New Record() const {
        Trade_Item_New record;
        record.m_ProductID = static_cast<uint32_t>(Item);
        record.m_dwLimitTime = static_cast<uint32_t>(Count);
        record.m_Price = static_cast<uint32_t>(LowestPrice);
        return record;
    }
};
} // namespace

template <typename Entries, typename ToRecord = std::identity>
static SP_Trade_ProductList PageOf(const Entries& entries, const CP_Trade_Process& request, ToRecord toRecord = {}) {
    SP_Trade_ProductList page;
    page.m_iWorld = request.m_iWorld;
    FillPage(page, page.m_ProductList, request.m_iRequestPageNum, entries, toRecord);
    return page;
}

// The value by which a list is sorted; the lowest comes first.
static double OrderOf(const Sale& sale, MarketSort sort) {
    using enum MarketSort;
    const double end = sale.EndsAt, price = sale.Price, each = price / sale.Thing.Count;
    switch (sort) {
    case EndsFirst: break;
    case EndsLast: return -end;
    case Cheapest: return price;
    case Dearest: return -price;
    case CheapestEach: return each;
    case DearestEach: return -each;
    }
    return end; // also if the client asks for an order that doesn't exist
}
static double OrderInOlder(const Sale& sale, SearchingCondition_Sort sort) {
    using enum SearchingCondition_Sort;
    switch (sort) {
    case RecentRegist: break;
    case LowPrice: return OrderOf(sale, MarketSort::Cheapest);
    case HighPrice: return OrderOf(sale, MarketSort::Dearest);
    case LowUpgrade: return sale.Thing.Step;
    case HighUpgrade: return -sale.Thing.Step;
    }
    return OrderOf(sale, MarketSort::EndsLast);
}

// `order` gives the value by which the sales are sorted.
template <typename Test, typename Order>
static SP_Trade_ProductList PageOfSales(const List<Sale*>& sales, const CP_Trade_Process& request, Test isAsked,
                                        Order order) {
    List<Sale> found;
    for (const Sale* sale : sales)
        if (isAsked(*sale)) found.Add(*sale);
    found.Sort([&](const Sale& a, const Sale& b) { return order(a) < order(b); });
    return PageOf(found, request, [](const Sale& sale) { return sale.Record(); });
}
SP_Trade_ProductList Market::SalesOf(const CP_Trade_Process& request, const Hero& buyer, uint32_t now) {
    return PageOfSales(
        OnSale(request.m_iWorld, buyer, now), request,
        [&](const Sale& sale) { return sale.Thing.Index == request.m_iItemIndex && IsAsked(sale, request); },
        [&](const Sale& sale) { return OrderOf(sale, MarketSort{request.m_bySort}); });
}
SP_Trade_ProductList Market::SearchInOlder(const CP_Trade_Process& request, const Hero& buyer, uint32_t now) {
    return PageOfSales(
        OnSale(request.m_iWorld, buyer, now), request,
        [&](const Sale& sale) {
            return sale.Password.empty() && sale.Price >= Limits::MarketPriceOfOlder &&
                   IsSought(world.Items.at(sale.Thing.Index), request);
        },
        [&](const Sale& sale) { return OrderInOlder(sale, request.OlderSort()); });
}

Trade_Item_New Market::Summary(int zone, int item, const Hero& buyer, uint32_t now) {
    return SalesOfKind(OnSale(zone, buyer, now), item).Record();
}
double Market::LowestForOne(int zone, int item, const Hero& buyer, uint32_t now) {
    double lowest = 0;
    for (const Sale* sale : OnSale(zone, buyer, now)) {
        if (sale->Thing.Index != item) continue;
        const double one = PriceOfPiece(sale->Price, sale->Thing.Count);
        lowest = lowest == 0 ? one : std::min(lowest, one);
    }
    return lowest;
}

List<Trade_Item_New> Market::FirstKinds(int zone, const Hero& buyer, uint32_t now,
                                        const std::function<bool(const ItemKind&)>& suits,
                                        const std::function<bool(const Sale&, const Sale&)>& order) {
    constexpr size_t Most = 2;
    const List<Sale*> all = OnSale(zone, buyer, now);
    List<Sale*> sales = all;
    sales.RemoveAll(
        [&](const Sale* sale) { return !sale->Password.empty() || !suits(world.Items.at(sale->Thing.Index)); });
    sales.Sort([&](const Sale* a, const Sale* b) { return order(*a, *b); });
    List<Trade_Item_New> kinds;
    std::set<int> listed;
    for (const Sale* sale : sales) {
        const int item = sale->Thing.Index;
        if (listed.size() == Most) break;
        if (!listed.insert(item).second) continue;
        kinds.Add(SalesOfKind(all, item).Record());
        kinds.Last().m_ItemInfo.iIndex = item;
    }
    return kinds;
}
List<Trade_Item_New> Market::Recommended(int zone, const Hero& buyer, uint32_t now) {
    const auto levelOf = [&](const Sale& sale) { return world.Items.at(sale.Thing.Index).Level; };
    return FirstKinds(
        zone, buyer, now, [&](const ItemKind& kind) { return buyer.CanWear(kind); },
        [&](const Sale& a, const Sale& b) { return levelOf(a) > levelOf(b); });
}
// Sales of players always count as newer than invented ones.
List<Trade_Item_New> Market::Newest(int zone, const Hero& buyer, uint32_t now) {
    const auto age = [](const Sale& sale) { return std::tuple(sale.IsInvented(), -int64_t{sale.Id}); };
    return FirstKinds(
        zone, buyer, now, [](const ItemKind&) { return true; },
        [&](const Sale& a, const Sale& b) { return age(a) < age(b); });
}

// What players have bought and sold. A sale between two of them stands in the logs of both, but the seller may have
// heard of it later.
List<Trade_Sell_Item> Market::PastOfPlayers(int zone, int item) {
    std::map<uint32_t, Trade_Sell_Item> sales; // by their numbers
    for (auto& [name, account] : accounts.ByName())
        for (const Trade_Sell_Item& trade : account.Shared.Of<Trades>().LogOf(zone)) {
            if (trade.m_ItemInfo.iIndex != item) continue;
            Trade_Sell_Item& known = sales.try_emplace(uint32_t{trade.m_ProductID}, trade).first->second;
            if (trade.m_ui32LogTime < known.m_ui32LogTime) known = trade;
        }
    List<Trade_Sell_Item> past;
    for (const auto& [number, trade] : sales) past.Add(trade);
    return past;
}
List<Trade_Sell_Item> Market::PastOf(int zone, int item, uint32_t now) {
    List<Trade_Sell_Item> past = PastOfPlayers(zone, item);
    // Invented sellers count as having sold the same things before, one every few hours.
    constexpr uint32_t Earlier = 1'000'000'000;
    constexpr int HoursSinceLast = 3, HoursBetween = 5;
    for (const Sale& sale : invented)
        if (sale.Zone == zone && sale.Thing.Index == item && past.Count() < Limits::MarketPage) {
            Sale sold = sale;
            sold.Id -= Earlier;
            const int hours = HoursSinceLast + HoursBetween * past.Count();
            past.Add(sold.LogRecord(now - Days::Hour * static_cast<uint32_t>(hours), Sale::LogOf::Seller));
        }
    past.Sort([](const auto& a, const auto& b) { return a.m_ui32LogTime > b.m_ui32LogTime; });
    return past;
}

// The tab of the client's window to which a kind belongs. Some tabs contain several kinds.
static int TabOf(int kind) {
    const auto shared =
        std::ranges::find(SharedMarketTabs, ItemDetailType{kind}, [](const auto& each) { return each.first; });
    return shared == std::end(SharedMarketTabs) ? kind : static_cast<int>(shared->second);
}
SP_Trade_ProductList Market::KindsOf(const CP_Trade_Process& request, const Hero& buyer, uint32_t now) {
    List<Sale*> sales = OnSale(request.m_iWorld, buyer, now);
    sales.RemoveAll([&](const Sale* sale) { return !IsAsked(*sale, request); });
    List<Trade_Item_New> found;
    for (const auto& [index, kind] : world.Items) {
        if (TabOf(kind.Kind) != TabOf(request.m_wCategorie_2 - 1)) continue; // the request counts kinds from 1
        const SalesOfKind ofKind(sales, index);
        if (ofKind.Count > 0) found.Add(ofKind.Record());
    }
    SP_Trade_ProductList page = PageOf(found, request);
    page.m_iWorld = OtherMarketList + request.m_iWorld;
    return page;
}

} // namespace Server
