// Extra effects that some items get at certain enhancements. The item's special index (iSpecialIndex) finds them.
#pragma once

#include "engine/Containers.h"

class Item_GetStr_Diff;

class _TextData_EnchantAddInfo {
public:
    int _i32Index = 0;                       // the iSpecialIndex of the items
    int _i32EnchantValue = 0;                // the enhancement that brings these effects
    Dictionary<int, int> Dic_Enchant_Effect; // by stat
};

class TextData_EnchantAddInfo {
public:
    bool ReadTextData(std::string_view text);
    // The row for that enhancement, or for the lowest one if the table has none for it. Null for an unknown index.
    const _TextData_EnchantAddInfo* GetBaseTextData(int i32Index, int i32Reinforement) const;
    // For each enhancement the stats that no lower enhancement brings.
    Dictionary<int, List<Item_GetStr_Diff>> GetDic_EachReinforce_Effect(int i32Index) const;

    // By special index and enhancement.
    Dictionary<int, Dictionary<int, _TextData_EnchantAddInfo*>> m_dicTextData_EnchantAddInfo;
    Dictionary<int, int> m_dic_TextData_EnchantAddInfo_FirstLevel; // the lowest enhancement of each special index
};
