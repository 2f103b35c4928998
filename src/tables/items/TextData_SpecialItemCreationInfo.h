// The unique effects of some kinds of equipment, which grow with the enhancement.
#pragma once

#include "engine/Containers.h"

#include <span>

class Item_GetStr_Diff;

class _TextData_SpecialItemCreationInfo {
public:
    int _i32Index = 0, _i32DetailType = 0, _i32Grade = 0, _i32TypeIndex = 0, _i32ItemOption = 0;
    Dictionary<int, int> _Dic_EachUpgrade_Stat; // by enhancement, 0 to 10
    int _i32FirstValue = 0, _i32LastValue = 0;
    int _i32TransKey = 0;
};

class TextData_SpecialItemCreationInfo {
public:
    using Row = _TextData_SpecialItemCreationInfo;

    bool ReadTextData(std::string_view text);
    static int GetKey(int iType, int iRank, uint32_t TypeIndex);
    const Row* GetData_WithFromServerUnique(int iItemIndex, uint32_t TypeIndex) const; // null without one
    bool bHasData_WithItemIndex(int itemIndex) const;
    // What effects give at an enhancement. Keys without a row are left out.
    std::optional<Item_GetStr_Diff> GetItem_StatDiff_New(int i32ItemIndex, int i32Reinforcement,
                                                         int i32TransIndex) const;

    Dictionary<int, Row*> m_dic_textData_SpecialItemCreationInfo; // by key
    Dictionary<int, bool> _m_dic_DetailTypeCheck;
};
