// A sale on the market, as its panels share it.
#pragma once

#include "engine/Standard.h"

class ItemLiveData_New;
struct Trade_Item_New;

class ExchangeItemData_New {
public:
    ExchangeItemData_New() = default;
    explicit ExchangeItemData_New(const Trade_Item_New& sale);

    uint32_t m_ProductID = 0;
    int m_iState = 0;           // 0 it is on, 1 it is sold and the proceeds wait, 2 it has ended
    uint32_t m_dwLimitTime = 0; // server time of its end
    uint32_t m_Price = 0;       // of everything in it
    uint32_t m_ReceiveDia = 0;  // what the seller gets
    int m_Tax = 0;
    std::shared_ptr<ItemLiveData_New> livedata;
    bool IsMultyBuyList = false; // chosen to be bought with others
    int _i32TradeType = 0;       // 1: guarded by a password
};
