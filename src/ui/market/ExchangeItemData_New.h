// What the panels of the market share: a sale, and what is known of the sales of an item.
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

    bool IsGuarded() const { return _i32TradeType != MarketTrade::WithAll; } // by a password

    uint32_t m_ProductID = 0;
    int m_iState = MarketSale::OnSale;
    uint32_t m_dwLimitTime = 0; // server time of its end
    uint32_t m_Price = 0;       // of everything in it
    uint32_t m_ReceiveDia = 0;  // what the seller gets
    int m_Tax = 0;
    std::shared_ptr<ItemLiveData_New> livedata;
    bool IsMultyBuyList = false; // chosen to be bought with others
    int _i32TradeType = MarketTrade::WithAll;
};

// Lists of items come in the records of single sales, whose fields then mean something else.
struct ItemOnMarket {
    explicit ItemOnMarket(const Trade_Item_New& record);

    int Item; // below 1: the end of the list
    uint32_t Sales, LowestPrice;
};
