/*
 * Packs the offered things into one request for the store, after a second question about dear ones
 * if the window has set AskAgain.
 */
#include "ui/shops/SellToStore.h"

#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/items/Wearable.h"
#include "protocol/Shops.h"
#include "requests/MustWaitFor.h"
#include "ui/shops/DealItem.h"

void SellToStore(const List<DealItem>& offered, const SaleToStore& sale) {
    // Keeps copies of the things and of Send, because AskAgain may call it after SellToStore has
    // returned.
    const auto sell = [offered, send = sale.Send] {
        // The server's answer doesn't say which sale it belongs to, so only one sale may be under way.
        if (MustWaitFor(CP_ShopSell::ProtocolId)) return;
        auto things = List<ItemShopSell>::Sized(ItemShopSell::MostAtOnce);
        for (int i = 0; i < std::min(offered.Count(), things.Count()); ++i)
            things[i] = {offered[i].Index, offered[i].Cnt, offered[i].Unique};
        send(things);
    };
    if (!sale.AskAgain) return sell();
    List<DealItem> dear;
    for (const DealItem& deal : offered) {
        // Things that are no longer in the bag don't count as dear.
        const auto item = Game().inventoryItems_New.Get(deal.Unique);
        if (item && IsDear(*item, sale.LastPlain)) dear.Add(deal);
    }
    if (dear.Empty())
        sell();
    else
        sale.AskAgain(dear, sell);
}
