// What others have put up for sale in the two markets, that of the server and that of all. It is the same at each
// start.
#pragma once

#include "engine/Containers.h"
#include "protocol/Shops.h"

namespace Server {

struct ItemKind;
class World;

struct Sale {
    uint32_t Id = 0;
    int Zone = 0; // 0 the own server's
    int Item = 0, Count = 1;
    int Price = 0; // in all
    uint32_t EndsAt = 0;
    bool IsGuarded = false; // by a password

    Trade_Item_New Record() const;
};

class Market {
public:
    static constexpr const char* Password = "123456"; // of every guarded sale
    static constexpr int PageLength = 20;

    Market(const World& world, uint32_t now);
    Sale* Find(uint32_t id) {
        return sales.Find([id](const Sale& sale) { return sale.Id == id; });
    }
    void Remove(uint32_t id) {
        sales.RemoveAll([id](const Sale& sale) { return sale.Id == id; });
    }
    // A page, from 1, in the order that the client asks for.
    SP_Trade_ProductList SalesOf(const CP_Trade_Process& request) const;
    // The kinds of a category, each with the number of its sales and the lowest price.
    SP_Trade_ProductList KindsOf(const CP_Trade_Process& request) const;
    Trade_Item_New Summary(int zone, int item, bool onlyGuarded = false) const;

private:
    const World& world;
    List<Sale> sales;
};

} // namespace Server
