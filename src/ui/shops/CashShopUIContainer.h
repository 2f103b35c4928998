// The cash shop of the older windows.
#pragma once

#include "engine/Component.h"
#include "engine/Containers.h"

struct SaleData {
    uint8_t byVar = 0; // percent
    uint32_t uSaleEndTimestamp = 0;
};

class CashShopUIContainer : public Component {
public:
    // --- By goods
    Dictionary<int, SaleData> dicCashShopInfo_Sale;
    Dictionary<int, uint8_t> dicCashShopInfo_Limit; // how many were bought, where there is a limit
};
