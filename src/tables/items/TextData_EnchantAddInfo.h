// Effects that some items gain with each enhancement, by the item's special index.
#pragma once

#include "engine/Containers.h"

class Item_GetStr_Diff;

class _TextData_EnchantAddInfo {
public:
    int _i32Index = 0;                       // the special index that items name
    int _i32EnchantValue = 0;                // the enhancement that brings these
    Dictionary<int, int> Dic_Enchant_Effect; // by stat
};

// One option that a draw can bring, with its chance, its range of values and the grades that have it.
struct class_EnchantOption {
    int iEnchantOptionPer = 0, iEnchantOption = 0, iMin = 0, iMax = 0, iMinGrade = 0, iMaxGrade = 0;
};

class TextData_EnchantAddInfo {
public:
    bool ReadTextData(std::string_view text);
    // The row of an enhancement; without one, that of the lowest. None for an unknown index.
    const _TextData_EnchantAddInfo* GetBaseTextData(int i32Index, int i32Reinforement) const;
    // What each enhancement brings that no earlier one did.
    Dictionary<int, List<Item_GetStr_Diff>> GetDic_EachReinforce_Effect(int i32Index) const;

    Dictionary<int, Dictionary<int, _TextData_EnchantAddInfo*>> m_dicTextData_EnchantAddInfo; // by both
    Dictionary<int, int> m_dic_TextData_EnchantAddInfo_FirstLevel; // the lowest of each index
};
