// A request to the market. What isn't set goes out as 0.
//
//     MarketRequest request{MarketRequest::Buy, market->CurSearchZoneTab};
//     request.Sale = sale->m_ProductID;
//     request.Send();
#pragma once

#include "protocol/enums/Shops.h"

struct MarketRequest {
    enum What : int {
        Register = 0,
        TakeBack = 1,
        Buy = 2,
        Collect = 3,
        OwnSales = 10,
        SalesOfItem = 20,
        Kinds = 21, // of a category, with the number of sales
        PriceForSale = 22,
        PriceForDetails = 23,
        OwnTrades = 24,
        LogOfItem = 25,
        FindItem = 26,
        RegisterGuarded = 60,
        BuyGuarded = 61
    };

    int Type;
    ZoneTab Zone;
    std::string Search;
    uint16_t Category = 0, DetailType = 0; // of the search; the type counts from 1
    uint8_t LeastStep = 0, MostStep = 0;   // of enhancement
    uint8_t Sort = 0;
    int Page = 0;
    uint32_t Sale = 0;
    int Item = 0;
    uint64_t Unique = 0; // of the item that is put up, with its count and price
    int Count = 0;
    uint32_t Price = 0;
    int TradeType = 0; // 1: guarded by the password
    std::string Password;

    void Send() const;
};
