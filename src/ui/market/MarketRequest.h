// A request to the market. Fields that aren't set are sent as 0. The wanted emblems come from
// ShopRequests::EmblemSlotSelected.
//
//     MarketRequest request{MarketRequest::Buy, market->ZoneTab};
//     request.Sale = sale->m_ProductID;
//     request.Send();
#pragma once

#include "protocol/enums/MarketActions.h"
#include "protocol/enums/Shops.h"

struct MarketRequest {
    using enum MarketAction::What;

    MarketAction::What Type;
    ZoneTab Zone;
    std::string Search;                    // only items whose names contain this text
    uint16_t Category = 0, DetailType = 0; // for a search; DetailType counts from 1
    uint8_t LeastStep = 0, MostStep = 0;   // the lowest and the highest enhancement
    MarketSort Sort{};
    int Page = 0;        // from 1
    uint32_t Sale = 0;   // the sale that the player buys, ends or collects
    int Item = 0;        // item index
    uint64_t Unique = 0; // the item that is put up for sale, with Count and Price below
    int Count = 0;
    uint32_t Price = 0;
    int TradeType = MarketTrade::WithAll;
    std::string Password;

    void Send() const; // a newer request may replace one for a list or a price before it has gone out
    // No other one can replace it, so routines that wait for the answer to a list send it this way. pause: seconds
    // before it goes out.
    void SendAlone(float pause = 0) const;
};
