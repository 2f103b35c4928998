// The part of an item's details that tells its prices on the market.
#pragma once

#include "engine/Component.h"

class ItemDetailCon_Base;

// A sale.
class ExchangeItemData_New {
public:
    uint32_t m_ProductID = 0;
    int m_iState = 0; // 0: it is on
};

class ItemDetailCon_ExchangeCon : public Component {
public:
    void Open(); // asks for the prices of the shown item
    void Close();
    void ClickBuy();
    void SetMarketPrice(float average, float last, float lowest);

    Ref<ItemDetailCon_Base> _itemDetailCon_Base;                 // the panel that it belongs to
    std::shared_ptr<ExchangeItemData_New> _exchangeItemData_New; // null for an item that isn't for sale

    ItemDetailCon_ExchangeCon() : Component(Steps::None) {}
};
