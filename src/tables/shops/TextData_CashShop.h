// The goods of the cash shop.
#pragma once

#include "engine/Containers.h"

class _TextData_CashShop {
public:
    int iCashShop_Index = 0;
    int iCashShop_GoodsType = 0; // 5: moving to another server
};

class TextData_CashShop {
public:
    Dictionary<int, _TextData_CashShop*> m_dicTextData_CashShop;
};
