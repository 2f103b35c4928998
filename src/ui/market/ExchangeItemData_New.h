// Data that several panels of the market use: one sale, and a summary of all sales of an item.
#pragma once

#include "engine/Standard.h"
#include "protocol/enums/MarketActions.h"

class ItemLiveData_New;
struct Trade_Item_New;
struct Trade_MyItem_New;

class ExchangeItemData_New {
public:
    ExchangeItemData_New() = default;
    explicit ExchangeItemData_New(const Trade_Item_New& sale);
    explicit ExchangeItemData_New(const Trade_MyItem_New& sale);

    bool IsGuarded() const { return _i32TradeType != MarketTrade::WithAll; } // the buyer needs a password

    uint32_t m_ProductID = 0;
    int m_iState = MarketSale::OnSale; // a MarketSale::State
    uint32_t m_dwLimitTime = 0;        // when the sale ends, as server time
    uint32_t SoldAt = 0;               // the same for a past trade: when it took place
    uint32_t m_Price = 0;              // for all items in the sale together
    uint32_t m_ReceiveDia = 0;         // how much the seller gets
    int m_Tax = 0;                     // the part that the owner of the castle keeps, in percent
    std::shared_ptr<ItemLiveData_New> livedata;
    bool IsMultyBuyList = false;              // chosen to be bought together with others
    int _i32TradeType = MarketTrade::WithAll; // a MarketTrade
};

// The server sends lists of items in the same records as single sales, but the fields have other meanings there.
struct ItemOnMarket {
    explicit ItemOnMarket(const Trade_Item_New& record);

    int Item; // item index; below 1 it marks the end of the list
    uint32_t Sales, LowestPrice;
};
