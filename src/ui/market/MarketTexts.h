// Texts that several lists of the market show.
#pragma once

#include "engine/Standard.h"

class _TextData_ItemInfo_New;

class MarketTexts {
public:
    // What the item gives; for equipment also how much better or worse it is than what is worn in its place.
    static std::string Effect(const _TextData_ItemInfo_New& row, int step, int quality);
    static std::string PriceOfOne(uint32_t price, int count); // in brackets; empty without any
    static std::string Since(uint32_t stamp);
    static std::string Until(uint32_t stamp);
};
