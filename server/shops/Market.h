// What is for sale in the two markets, that of the server and that of all. Invented sellers have put up the same things
// at each start; players add theirs, which stay with their accounts.
#pragma once

#include "engine/Containers.h"
#include "protocol/LevelPay.h"
#include "protocol/Limits.h"
#include "protocol/MarketFee.h"
#include "protocol/Shops.h"
#include "server/Accounts.h"

namespace Server {

struct Sale {
    uint32_t Id = 0;
    int Zone = 0;    // 0 the own server's
    OwnedItem Thing; // what lies with the market
    int Price = 0;   // in all
    int Tax = 0;     // the whole fee, in percent
    uint32_t EndsAt = 0;
    std::string Password; // who wants to buy must know it; empty for most

    // --- Of players
    std::string Seller;   // an account; none for what is invented
    uint32_t SellsAt = 0; // when somebody takes it, and the seller hears of that; 0 never, or he has heard
    bool IsSold = false;

    void Sell(uint32_t now) { // to a player
        IsSold = true;
        SellsAt = now;
    }
    bool IsToldOf() const { return IsSold && SellsAt == 0; } // what it brought only waits to be collected
    bool IsInvented() const { return Seller.empty(); }
    int Proceeds() const { return MarketFee::Proceeds(Price, Tax); }
    Trade_Item_New Record() const;
    Trade_MyItem_New OwnRecord(uint32_t now) const;
    Trade_Sell_Item LogRecord(uint32_t now, bool isOfSeller) const;
};

// What an account has to do with the markets.
struct Trades {
    static constexpr int MostFavorites = Limits::MarketFavorites; // of each market

    List<Sale> Sales;
    List<Trade_Sell_Item> Log, WorldLog;    // the newest first
    std::map<int, std::set<int>> Favorites; // items by zone

    List<Trade_Sell_Item>& LogOf(int zone) { return zone == 0 ? Log : WorldLog; }
};

// An account that operators keep out of both.
struct MarketBan {
    bool IsForGood = false;
    uint32_t EndsAt = 0;
    std::string Reason;

    bool Holds(uint32_t now) const { return IsForGood || now < EndsAt; }
};

class Market {
public:
    static constexpr const char* Password = "123456"; // of the invented sellers
    static constexpr int PageLength = Limits::MarketPage;
    static constexpr int OpensAt = Limits::MarketLevel;
    static constexpr double CoinsOfDiamond = 6000;
    // What an hour's finds are worth: 100 at the level from which the market is open.
    static constexpr double DiamondsOfHour(int level) {
        constexpr double PartOfFinds = 0.75; // of what the coins of an hour would buy
        return PartOfFinds * static_cast<double>(CoinsOfHour(level)) / CoinsOfDiamond;
    }

    Market(const World& world, Accounts& accounts, uint32_t now);
    List<Sale*> All();
    Sale* Find(uint32_t id);
    void Remove(uint32_t id);
    // Lets invented buyers take what they want. Returns what that seller has sold and hasn't heard of.
    List<Sale*> Buy(uint32_t now, const std::string& seller);
    // A page, from 1, in the order that the client asks for.
    SP_Trade_ProductList SalesOf(const CP_Trade_Process& request, uint32_t now);
    // The same of the kinds of a category, each with the number of its sales and the lowest price.
    SP_Trade_ProductList KindsOf(const CP_Trade_Process& request, uint32_t now);
    Trade_Item_New Summary(int zone, int item, uint32_t now);
    // What one of a kind is worth in diamonds: as much as in coins, and more with each step.
    double WorthOf(const OwnedItem& thing) const;
    // When an invented buyer takes what a seller of that level puts up now, after what he has offered before; 0 when
    // none does before the sale ends. In an hour they spend what he earns in one.
    uint32_t SellsAt(const Sale& sale, const List<Sale>& before, int level, uint32_t now) const;
    double LowestForOne(int zone, int item, uint32_t now); // whatever else is in its lot; 0 when nobody sells it
    // Two kinds that would suit that character, and the two that were put up last.
    List<Trade_Item_New> Recommended(int zone, const Hero& hero, uint32_t now);
    List<Trade_Item_New> Newest(int zone, uint32_t now);
    List<Trade_Sell_Item> PastOf(int zone, int item, uint32_t now); // what it was sold for, the newest first

private:
    // What somebody invented sells of a kind there: the first, the second and so on. Of many there is more than a page.
    Sale Invent(const ItemKind& kind, int zone, int number, bool isOneOfMany, uint32_t now) const;
    List<Sale*> OnSale(uint32_t now);
    // The first kinds of what suits, in that order.
    List<Trade_Item_New> FirstKinds(int zone, uint32_t now, const std::function<bool(const ItemKind&)>& suits,
                                    const std::function<bool(const Sale&, const Sale&)>& order);

    const World& world;
    Accounts& accounts;
    List<Sale> invented;
    std::map<int, double> worths; // of each kind, without steps
};

} // namespace Server
