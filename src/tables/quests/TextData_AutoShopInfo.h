// Goods that can be bought automatically. The client only reads the table; no window uses it.
#pragma once

#include "engine/Containers.h"

class _TextData_AutoShopInfo {
public:
    int iAutoIndex = 0, iAutoShop_ItemIndex = 0;
    int iAutoShop_AutoBuyMaxCnt = 0; // the most that is bought at once
};

class TextData_AutoShopInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_AutoShopInfo*> m_dicTextData_AutoShopInfo;
};
