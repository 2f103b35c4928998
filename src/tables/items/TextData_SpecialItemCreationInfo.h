// The unique effects of some kinds of equipment. They grow with the item's enhancement.
#pragma once

#include "engine/Containers.h"

class Item_GetStr_Diff;

class _TextData_SpecialItemCreationInfo {
public:
    int _i32Index = 0;
    int _i32DetailType = 0, _i32Grade = 0;      // the kind and the rank of the items that can have this effect
    int _i32TypeIndex = 0;                      // the number of the effect among those of that kind and rank
    int _i32ItemOption = 0;                     // the stat that it raises
    Dictionary<int, int> _Dic_EachUpgrade_Stat; // by how much it raises the stat, for each enhancement from 0 to 10
    int _i32FirstValue = 0;                     // the value without an enhancement
    int _i32LastValue = 0; // the value of the highest enhancement that has one; also for enhancements above 10
    int _i32TransKey = 0;  // GetKey of the kind, the rank and _i32TypeIndex
};

class TextData_SpecialItemCreationInfo {
public:
    using Row = _TextData_SpecialItemCreationInfo;

    bool ReadTextData(std::string_view text);
    static int GetKey(int iType, int iRank, uint32_t TypeIndex);
    const Row* GetData_WithFromServerUnique(int iItemIndex, uint32_t TypeIndex) const; // null if there is none
    bool bHasData_WithItemIndex(int itemIndex) const; // whether items of this kind have such effects
    // The stat of the effect with the key i32TransIndex at that enhancement. Nothing if there is no such effect, or if
    // such items have none.
    std::optional<Item_GetStr_Diff> GetItem_StatDiff_New(int i32ItemIndex, int i32Reinforcement,
                                                         int i32TransIndex) const;

    Dictionary<int, Row*> m_dic_textData_SpecialItemCreationInfo; // by _i32TransKey
    Dictionary<int, bool> _m_dic_DetailTypeCheck; // the kinds that have such effects; the value is always true
};
