/*
 * Holds the sales of the market and answers the client's searches. The constructor fills it with
 * sales that have no seller, made from the world's table of items. SalesOf finds, sorts and cuts
 * out a page of single sales, while KindsOf gives one summary for each item on sale. All these
 * answers are built from Sale::Record or Summary, and Buy marks the sales whose time has come.
 */
#include "server/Market.h"

#include "engine/TextTools.h"
#include "server/World.h"

namespace Server {

Trade_Item_New Sale::Record() const {
    Trade_Item_New record;
    record.m_ProductID = Id;
    record.m_dwLimitTime = EndsAt;
    record.m_Price = static_cast<uint32_t>(Price);
    record._i32TradeType = !Password.empty();
    OwnedItem item = Thing;
    // Sales without a seller have no real item in Thing, so one is made up from the kind and the
    // count. Its number follows from the sale: sale 7 shows 1000000000007.
    if (Seller.empty()) item = {uint64_t{1'000'000'000'000} + Id, Item, Count};
    record.m_ItemInfo = item.Record();
    return record;
}
Trade_MyItem_New Sale::OwnRecord(uint32_t now) const {
    enum { OnSale, Sold, Ended };
    const Trade_Item_New shown = Record();
    Trade_MyItem_New record;
    record.m_ProductID = Id;
    // Sold goes before ended, so a sale that found a buyer still shows as sold after its time. At
    // exactly EndsAt it has ended.
    record.m_iState = IsSold ? Sold : EndsAt <= now ? Ended : OnSale;
    record.m_dwLimitTime = EndsAt;
    record.m_Price = shown.m_Price;
    record.m_ReceiveDia = IsSold ? static_cast<uint32_t>(Proceeds()) : 0;
    record.m_Tax = TaxPercent;
    record._i32TradeType = shown._i32TradeType;
    record.m_ItemInfo = shown.m_ItemInfo;
    return record;
}
// Both sides see the same price, but only the seller's entry tells the proceeds.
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

// The pointers lead to the market's own sales, so changes through them count, and they mustn't be
// kept once a sale is removed.
List<Sale*> Market::Of(const std::string& seller) {
    List<Sale*> own;
    for (Sale& sale : sales)
        if (sale.Seller == seller) own.Add(&sale);
    return own;
}
// A SellsAt of 0 means that no buyer will come. Marking the sale as sold makes sure that it is
// returned only once, so the caller can settle each one without checking for repeats.
List<Sale*> Market::Buy(int64_t now) {
    List<Sale*> bought;
    for (Sale& sale : sales)
        if (sale.SellsAt != 0 && sale.SellsAt <= now && !sale.IsSold) {
            sale.IsSold = true;
            bought.Add(&sale);
        }
    return bought;
}

// Some kinds nobody sells, and of the first potion there is more than a page.
Market::Market(const World& world, uint32_t now) : world(world) {
    constexpr uint32_t Hour = 3600;
    // Stands outside both loops, so only one item in one zone gets the long list.
    bool hasMany = false;
    for (int zone : {0, 1})
        for (const auto& [index, kind] : world.Items) {
            if (zone == 0 ? !kind.IsTraded : !kind.IsTradedInWorld) continue;
            const bool isMany = !hasMany && kind.MostInStack > 1;
            hasMany |= isMany;
            // The remainder varies the offer: item 4 gets no sale, item 5 one and item 7 three.
            for (int i = 0; i < (isMany ? 45 : index % 4); ++i) {
                Sale sale{0, zone, index};
                sale.Count = std::min(kind.MostInStack, 1 + i * 3);
                // At rank 2, the second sale (i = 1) has 4 pieces if the stack allows it, at 20 +
                // 300 + 7 = 327 each, so it costs 1308.
                sale.Price = sale.Count * (20 + kind.Rank * 150 + i * 7);
                sale.EndsAt = now + Hour * static_cast<uint32_t>(2 + i * 9);
                if (i == 2) sale.Password = Password;
                Add(sale);
            }
        }
}

// The older market of the client looks for no certain item but by name, kind, class and grade. Its kinds of what isn't
// worn have numbers of their own.
static bool IsOfKind(int kind, int asked) {
    static const std::map<int, std::set<int>> numbers{{20, {31, 32}}, {22, {37, 38, 39, 47}},     {25, {64, 65}},
                                                      {24, {75}},     {31, {45, 46, 48, 49, 50}}, {32, {41, 42, 43}},
                                                      {23, {35, 40}}, {33, {44, 60, 73}},         {26, {79}}};
    const auto known = numbers.find(asked);
    return known == numbers.end() ? kind == asked : known->second.contains(kind);
}
static bool IsSought(const ItemKind& kind, const CP_Trade_Process& request) {
    // A 0 in the request switches that condition off. Classes count from 1 but their bits from 0,
    // so class 3 is looked up with 1 << 2.
    return (request.m_wCategorie_1 == 0 || IsOfKind(kind.Kind, request.m_wCategorie_2)) &&
           (request.m_byRank == 0 || kind.Rank == request.m_byRank) &&
           (request.m_byIdentity_1 == 0 || (kind.Jobs & 1 << (request.m_byIdentity_1 - 1)) != 0) &&
           Contains(kind.Name, request.strSearch.Text());
}

SP_Trade_ProductList Market::SalesOf(const CP_Trade_Process& request) const {
    List<Sale> found;
    // A request for a certain item also finds sales with a password, while a search without one
    // leaves them out.
    for (const Sale& sale : sales)
        if (sale.Zone == request.m_iWorld && !sale.IsSold && (request._i32TradeType == 0 || !sale.Password.empty()) &&
            (request.m_iItemIndex != 0 ? sale.Item == request.m_iItemIndex
                                       : sale.Password.empty() && IsSought(world.Items.at(sale.Item), request)))
            found.Add(sale);
    constexpr int OlderSorts[]{1, 2, 3, 2, 3}; // the newest, the cheapest, the dearest, and by steps, which these lack
    const bool isOlder = request.m_iItemIndex == 0;
    const int sort = isOlder ? OlderSorts[std::min<int>(request.m_bySort, 4)] : request.m_bySort;
    // Below 2 the time decides, below 4 the price, and from 4 on the price of one piece. Odd sorts
    // are negated to turn the order round: with sort 3, prices of 100 and 300 become -100 and
    // -300, so the dearest comes first.
    const auto value = [sort](const Sale& sale) {
        const double by = sort < 2 ? sale.EndsAt : sort < 4 ? sale.Price : static_cast<double>(sale.Price) / sale.Count;
        return sort % 2 == 0 ? by : -by;
    };
    found.Sort([&](const Sale& a, const Sale& b) { return value(a) < value(b); });
    SP_Trade_ProductList page;
    page.m_iWorld = request.m_iWorld;
    page.m_iCurPage = std::max(request.m_iRequestPageNum, 1);
    // Rounds up, so a rest that doesn't fill a page gets its own. Without any finds there is still
    // page 1 of 1.
    page.m_iLastPage = std::max((found.Count() + PageLength - 1) / PageLength, 1);
    // The place is worked out in 64 bits, as a huge page number from the client would overflow an
    // int. Slots past the last find stay empty.
    for (int i = 0; i < PageLength; ++i)
        if (const int64_t place = int64_t{page.m_iCurPage - 1} * PageLength + i; found.Has(place))
            page.m_ProductList[i] = found[place].Record();
    return page;
}

// Uses the fields of a sale for other things: the product's number is the item, the time is how
// many sales there are, and the price is the lowest. Sales at 500 and 300 give a price of 300 and
// a count of 2.
Trade_Item_New Market::Summary(int zone, int item, bool onlyGuarded) const {
    Trade_Item_New summary;
    summary.m_ProductID = static_cast<uint32_t>(item);
    for (const Sale& sale : sales) {
        if (sale.Zone != zone || sale.Item != item || sale.IsSold || (onlyGuarded && sale.Password.empty())) continue;
        const auto price = static_cast<uint32_t>(sale.Price);
        // While the count is 0 there is no price to compare with, and the minimum would stay at
        // the initial one.
        summary.m_Price = summary.m_dwLimitTime == 0 ? price : std::min(summary.m_Price, price);
        ++summary.m_dwLimitTime;
    }
    return summary;
}
SP_Trade_ProductList Market::KindsOf(const CP_Trade_Process& request) const {
    constexpr int Kinds = 10; // added to the zone
    SP_Trade_ProductList page;
    page.m_iWorld = Kinds + request.m_iWorld;
    page.m_iCurPage = page.m_iLastPage = 1;
    int place = 0;
    for (const auto& [index, kind] : world.Items) {
        // The request's number is one above the kind: 32 asks for kind 31. When the page is full,
        // further items are left out, since there is only this page.
        if (kind.Kind != request.m_wCategorie_2 - 1 || !page.m_ProductList.Has(place)) continue;
        const Trade_Item_New summary = Summary(request.m_iWorld, index, request._i32TradeType != 0);
        if (summary.m_dwLimitTime > 0) page.m_ProductList[place++] = summary;
    }
    return page;
}

} // namespace Server
