/*
 * Copies the server's trade records into the market's own objects, giving each sale its own
 * ItemLiveData_New.
 */
#include "ui/market/ExchangeItemData_New.h"

#include "game/items/ItemLiveData_New.h"
#include "protocol/Shops.h"

ExchangeItemData_New::ExchangeItemData_New(const Trade_Item_New& sale)
    : m_ProductID(sale.m_ProductID), m_dwLimitTime(sale.m_dwLimitTime), m_Price(sale.m_Price),
      livedata(std::make_shared<ItemLiveData_New>(sale.m_ItemInfo)), _i32TradeType(sale._i32TradeType) {}
ExchangeItemData_New::ExchangeItemData_New(const Trade_MyItem_New& sale)
    : m_ProductID(sale.m_ProductID), m_iState(sale.m_iState), m_dwLimitTime(sale.m_dwLimitTime), m_Price(sale.m_Price),
      m_ReceiveDia(sale.m_ReceiveDia), m_Tax(sale.m_Tax), livedata(std::make_shared<ItemLiveData_New>(sale.m_ItemInfo)),
      _i32TradeType(sale._i32TradeType) {}

// Here the ID is an item index, the time a number of sales and the price the lowest one: 120, 3,
// 50 means item 120 with 3 sales from 50.
ItemOnMarket::ItemOnMarket(const Trade_Item_New& record)
    : Item(static_cast<int>(record.m_ProductID)), Sales(record.m_dwLimitTime), LowestPrice(record.m_Price) {}
