// How many of an item the player can put on his shopping list (UICon_Store_AutoBuy.cpp).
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
    int MostOf(int item, int otherwise) const; // its iAutoShop_AutoBuyMaxCnt, or `otherwise` if the table lacks it

    Dictionary<int, _TextData_AutoShopInfo*> m_dicTextData_AutoShopInfo;
};
