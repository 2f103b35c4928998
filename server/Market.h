// What is for sale in the two markets, that of the server and that of all. Invented sellers have put up the same things
// at each start; players add theirs.
#pragma once

#include "engine/Containers.h"
#include "protocol/Shops.h"
#include "server/Hero.h"

namespace Server {

struct ItemKind;
class World;

struct Sale {
    uint32_t Id = 0;
    int Zone = 0; // 0 the own server's
    int Item = 0, Count = 1;
    int Price = 0; // in all
    uint32_t EndsAt = 0;
    std::string Password; // who wants to buy must know it; empty for most

    // --- Of players
    std::string Seller;  // an account
    OwnedItem Thing;     // what lies with the market
    int64_t SellsAt = 0; // in world time, when an invented buyer takes it; 0 never
    bool IsSold = false;

    static constexpr int TaxPercent = 5;
    int Proceeds() const { return Price - Price * TaxPercent / 100; }
    Trade_Item_New Record() const;
    Trade_MyItem_New OwnRecord(uint32_t now) const;
    Trade_Sell_Item LogRecord(uint32_t now, bool isOfSeller) const;
};

class Market {
public:
    static constexpr const char* Password = "123456"; // of the invented sellers
    static constexpr int PageLength = 20;

    Market(const World& world, uint32_t now);
    Sale* Find(uint32_t id) {
        return sales.Find([id](const Sale& sale) { return sale.Id == id; });
    }
    void Remove(uint32_t id) {
        sales.RemoveAll([id](const Sale& sale) { return sale.Id == id; });
    }
    void Add(Sale sale) {
        sale.Id = ++lastId;
        sales.Add(std::move(sale));
    }
    List<Sale*> Of(const std::string& seller); // in both markets
    List<Sale*> Buy(int64_t now);              // what invented buyers take
    // A page, from 1, in the order that the client asks for.
    SP_Trade_ProductList SalesOf(const CP_Trade_Process& request) const;
    // The kinds of a category, each with the number of its sales and the lowest price.
    SP_Trade_ProductList KindsOf(const CP_Trade_Process& request) const;
    Trade_Item_New Summary(int zone, int item, bool onlyGuarded = false) const;

private:
    const World& world;
    List<Sale> sales;
    uint32_t lastId = 0;
};

} // namespace Server
