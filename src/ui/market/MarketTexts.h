// Texts that several lists of the market use.
#pragma once

#include "engine/Standard.h"

class ExchangeItemData_New;
class _TextData_ItemInfo_New;

class MarketTexts {
public:
    // What the item does. For equipment, it also says how much better or worse it is than the worn one.
    // step: its enhancement; quality: from 1 to 5, for new items 1
    static std::string Effect(const _TextData_ItemInfo_New& row, int step, int quality);
    // What a sale costs, in all lists of sales and in the details, such as in green for a low price. To a buyer it is
    // red when he can't pay it.
    enum class For { Buyer, Others };
    static std::string Price(const ExchangeItemData_New& sale, For whom);
    static std::string PriceOfOne(uint32_t price, int count); // the price of one item, in brackets; empty if count is 0
    static std::string Since(uint32_t stamp);                 // how long ago that server time was
    static std::string Until(uint32_t stamp);                 // how long it is until that server time
};
