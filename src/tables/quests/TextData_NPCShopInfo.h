// What the shops of NPCs sell.
#pragma once

#include "engine/Containers.h"

enum class enum_CostType : int32_t;

class _TextData_NPCShopInfo_New {
public:
    float GetNpcShop_PriceWithTax() const;
    int iNPCShop_ItemIndex = 0, iNPCShop_PriceType = 0;
    int iCashShop_LimitCnt = 0; // how many one player may buy; 0 any number
};

class TextData_NPCShopInfo {
public:
    static enum_CostType GetCostType(int iNPCShop_CostType);
    Dictionary<int, _TextData_NPCShopInfo_New*> m_dicTextData_NPCShopInfo_New;
};
