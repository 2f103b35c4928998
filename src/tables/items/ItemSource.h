// The ways to get an item, as bits of its iItem_GetType.
#pragma once

namespace ItemSource {
enum : int { Hunted = 1, Crafted = 2, Traded = 4, InBoxes = 8, Gathered = 16, Sold = 64 };

struct Named {
    int Bit;
    const char* Key; // the text key of its name
};
inline constexpr Named All[] = { // in the order in which windows list them
    {Hunted, "TextData_ItemInfo.GetItem_GetType.2047.25"},   {Crafted, "TextData_ItemInfo.GetItem_GetType.2051.25"},
    {Traded, "TextData_ItemInfo.GetItem_GetType.2055.25"},   {InBoxes, "TextData_ItemInfo.GetItem_GetType.2059.25"},
    {Gathered, "TextData_ItemInfo.GetItem_GetType.2063.25"}, {Sold, "TextData_ItemInfo.GetItem_GetType.2067.25"}};
} // namespace ItemSource
