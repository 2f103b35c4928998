// The recipes as the older window for making items shows them. It has none of its own: they are made from those of the
// newer window (TextData_ItemMakeInfo_New).
#pragma once

#include "engine/Containers.h"

struct ItemMakeMaterial {
    int iCnt = 0, iUp = 0; // how many; the enhancement that equipment must have
};
class _TextData_ItemMakeInfo {
public:
    bool IsCertain() const { return SucPer == 10'000; } // it never fails
    int64_t PriceOf(int tries) const;                   // in coins

    int iItemMake_Index = 0;                        // the number of the newer window's recipe
    int iItemMake_Tab = 0, iItemMake_DetailTab = 0; // its main tab, and the tab below that
    int iItemMake_DetailType = 0;                   // the ItemDetailType of the item
    int iItemMake_Upgrade = 0;                      // the item's enhancement; the newer recipes give none
    Dictionary<int, ItemMakeMaterial> dicItem_Material;
    int NeedCoin = 0;
    int SucPer = 0;    // the chance in hundredths of a percent
    int BroadCast = 0; // not used: the item tells whether all players hear of it
};
class TextData_ItemMakeInfo {
public:
    void Read(); // the window does so each time it opens

    Dictionary<int, _TextData_ItemMakeInfo> m_dicTextData_ItemMakeInfo; // by the item that they make
};
TextData_ItemMakeInfo& GetTextData_ItemMakeInfo();
