/*
 * Turns sales into the records that the client reads, and finds sales of both kinds of sellers.
 * Invented sales lie in the market's own list, those of players in each account's Trades; All
 * joins them as pointers to the stored sales, and Find and OnSale start from it. OnSale also
 * renews ended invented sales, so asking for a list can change the market.
 */
#include "server/shops/Market.h"

#include "protocol/enums/MarketActions.h"
#include "protocol/enums/MarketTabs.h"
#include "server/Days.h"

namespace Server {

Trade_Item_New Sale::Record() const {
    Trade_Item_New record;
    record.m_ProductID = Id;
    record.m_dwLimitTime = EndsAt;
    record.m_Price = static_cast<uint32_t>(Price);
    record._i32TradeType = Password.empty() ? MarketTrade::WithAll : MarketTrade::Guarded;
    record.m_ItemInfo = Thing.Record();
    return record;
}
Trade_MyItem_New Sale::OwnRecord(uint32_t now) const {
    using enum MarketSale::State;
    const Trade_Item_New shown = Record();
    Trade_MyItem_New record;
    record.m_ProductID = Id;
    // Sold is checked before the end, so a sold sale whose time is over still shows as Sold, with
    // its proceeds.
    record.m_iState = IsSold ? Sold : EndsAt <= now ? Ended : OnSale;
    record.m_dwLimitTime = EndsAt;
    record.m_Price = shown.m_Price;
    record.m_ReceiveDia = IsSold ? static_cast<uint32_t>(Proceeds()) : 0;
    record.m_Tax = MarketFee::OfCastle(ZoneTab{Zone}, Tax);
    record._i32TradeType = shown._i32TradeType;
    record.m_ItemInfo = shown.m_ItemInfo;
    return record;
}
Trade_Sell_Item Sale::LogRecord(uint32_t soldAt, LogOf whose) const {
    const bool isOfSeller = whose == LogOf::Seller;
    const Trade_Item_New shown = Record();
    Trade_Sell_Item record;
    record.m_ProductID = Id;
    record.m_ui32LogTime = soldAt;
    record.m_Price = shown.m_Price;
    record.m_ui32SellReward = isOfSeller ? static_cast<uint32_t>(Proceeds()) : 0;
    record._i32_Type = isOfSeller;
    record._i32TradeType = shown._i32TradeType;
    record.m_ItemInfo = shown.m_ItemInfo;
    return record;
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
List<Sale*> Market::OnSale(int zone, const Hero& buyer, uint32_t now) {
    // Adds whole days until the end lies after now: if it passed 30 hours ago, 30 / 24 + 1 = 2
    // days are added, and it ends in 18 hours. The filter below would drop it otherwise.
    for (Sale& sale : invented) // sales of invented sellers are renewed when they end
        if (sale.EndsAt <= now) sale.EndsAt += ((now - sale.EndsAt) / Days::Day + 1) * Days::Day;
    List<Sale*> sales = All();
    sales.RemoveAll([&](const Sale* sale) {
        // The lists look up kinds with Items.at, which throws for an unknown index, so these sales
        // must go here.
        const bool isRetired = !world.Items.contains(sale->Thing.Index); // see Retired.h
        return sale->Zone != zone || !sale->IsFoundBy(buyer) || sale->IsSold || sale->EndsAt <= now || isRetired;
    });
    return sales;
}

} // namespace Server
