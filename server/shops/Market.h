// The two markets: one for each server, and one for all servers together. When the server starts, invented sellers
// offer things. What players sell is kept with their accounts.
#pragma once

#include "engine/Containers.h"
#include "protocol/Limits.h"
#include "protocol/MarketPrices.h"
#include "protocol/Shops.h"
#include "server/Accounts.h"
#include "server/HuntingPay.h"
#include "server/social/Ban.h"

namespace Server {

struct Sale {
    uint32_t Id = 0;
    int Zone = 0;    // the market where it is for sale: a ZoneTab
    int Channel = 0; // the server whose players find it there; 0: those of all servers do
    OwnedItem Thing; // the item that is for sale
    int Price = 0;   // in diamonds, for the whole stack
    int Tax = 0;     // the whole fee that the seller pays, in percent
    uint32_t EndsAt = 0;
    std::string Password; // which buyers must know; empty for most sales

    // --- Only for sales of players
    std::string Seller;   // the seller's account; empty for invented sellers
    uint32_t SellsAt = 0; // when an invented buyer takes it; 0: none does before it ends
    bool IsSold = false;  // it only stays until the seller collects the proceeds
    uint32_t SoldAt = 0;  // when that was; 0 if an older server has sold it
    bool IsNews = false;  // it was sold, but the seller hasn't been told yet

    void Sell(uint32_t at) {
        SoldAt = at;
        IsSold = IsNews = true;
    }
    bool IsInvented() const { return Seller.empty(); }
    bool IsFoundBy(const Hero& buyer) const { return Channel == 0 || Channel == buyer.Channel; }
    int Proceeds() const { return MarketFee::Proceeds(Price, Tax); }
    Trade_Item_New Record() const;
    Trade_MyItem_New OwnRecord(uint32_t now) const;
    enum class LogOf { Buyer, Seller };
    Trade_Sell_Item LogRecord(uint32_t soldAt, LogOf whose) const;
};

// The sales, past trades and favourites of an account.
struct Trades {
    List<Sale> Sales;
    List<Trade_Sell_Item> Log, WorldLog;    // past trades in each market, the newest first
    std::map<int, std::set<int>> Favorites; // by market, the items that the player has marked

    List<Trade_Sell_Item>& LogOf(int zone) { return ZoneTab{zone} == ZoneTab::Local ? Log : WorldLog; }
    void Note(int zone, const Trade_Sell_Item& trade) { // in the log, which forgets the oldest trades
        constexpr int Kept = 200;
        List<Trade_Sell_Item>& log = LogOf(zone);
        const auto isNewer = [&](const Trade_Sell_Item& other) { return other.m_ui32LogTime > trade.m_ui32LogTime; };
        log.Insert(static_cast<int>(std::ranges::count_if(log, isNewer)), trade);
        while (log.Count() > Kept) log.RemoveAt(Kept);
    }
};

// An account's ban from both markets.
struct MarketBan {
    Ban Given;
    void ReadOlder(const Json& from) { // older servers have saved the ban's own fields here
        if (!from.Has("Given")) Keeping::Read(from, Given);
    }
};

class Market {
public:
    static constexpr double CoinsOfDiamond = 6000;
    // What somebody of that level finds in an hour of hunting, in diamonds. At the level from which the market is open,
    // that is 100.
    static constexpr double DiamondsOfHour(int level) {
        constexpr double PartOfFinds = 0.75; // as a part of the coins that he earns in the same hour
        return PartOfFinds * static_cast<double>(CoinsOfHour(level)) / CoinsOfDiamond;
    }

    Market(const World& world, Accounts& accounts, uint32_t now);
    List<Sale*> All();
    Sale* Find(uint32_t id);
    void Remove(uint32_t id);
    // One page of the sales of one kind of item, in the order that the client asks for. Pages count from 1.
    SP_Trade_ProductList SalesOf(const CP_Trade_Process& request, const Hero& buyer, uint32_t now);
    // The same for the older window, which searches the sales of all kinds.
    SP_Trade_ProductList SearchInOlder(const CP_Trade_Process& request, const Hero& buyer, uint32_t now);
    // One page of the kinds of items in a category, each with the number of its sales and the lowest price.
    SP_Trade_ProductList KindsOf(const CP_Trade_Process& request, const Hero& buyer, uint32_t now);
    Trade_Item_New Summary(int zone, int item, const Hero& buyer, uint32_t now);
    // The value of a single piece, in diamonds. It follows from its price in coins, and grows with each step of
    // enhancement.
    double WorthOf(const OwnedItem& thing) const;
    // When an invented buyer takes the sale of a player of that level; 0 if none does before it ends. `before` are the
    // player's earlier sales: all buyers together spend no more in an hour than a player of that level earns.
    uint32_t WhenSold(const Sale& sale, const List<Sale>& before, int level, uint32_t now) const;
    // The lowest price of a single piece; 0 when nobody sells the item.
    double LowestForOne(int zone, int item, const Hero& buyer, uint32_t now);
    // Recommended: two kinds of equipment of the highest level that the buyer can wear. Newest: the two kinds that were
    // offered last.
    List<Trade_Item_New> Recommended(int zone, const Hero& buyer, uint32_t now);
    List<Trade_Item_New> Newest(int zone, const Hero& buyer, uint32_t now);
    // Past trades of the item on all servers, the newest first.
    List<Trade_Sell_Item> PastOf(int zone, int item, uint32_t now);

private:
    List<Trade_Sell_Item> PastOfPlayers(int zone, int item);
    List<Sale*> OnSale(int zone, const Hero& buyer, uint32_t now); // what he finds on that market
    // The first two kinds for which `suits` is true, in that order.
    List<Trade_Item_New> FirstKinds(int zone, const Hero& buyer, uint32_t now,
                                    const std::function<bool(const ItemKind&)>& suits,
                                    const std::function<bool(const Sale&, const Sale&)>& order);

    const World& world;
    Accounts& accounts;
    List<Sale> invented;
    std::map<int, double> worths; // the value of each kind without enhancement, in diamonds
};

} // namespace Server
