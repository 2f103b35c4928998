// The unique effects of some kinds of equipment, which grow with the enhancement.
#pragma once

#include "engine/Containers.h"

class Item_GetStr_Diff;

class _TextData_SpecialItemCreationInfo {
public:
    int _i32Index = 0;
    int _i32DetailType = 0, _i32Grade = 0;      // the kind and the grade of the items that can have it
    int _i32TypeIndex = 0;                      // which one of theirs it is
    int _i32ItemOption = 0;                     // the stat that it raises
    Dictionary<int, int> _Dic_EachUpgrade_Stat; // by how much, for each enhancement from 0 to 10
    int _i32FirstValue = 0;                     // without an enhancement
    int _i32LastValue = 0;                      // at the highest that raises it, and beyond the tenth
    int _i32TransKey = 0;                       // GetKey of kind, grade and type
};

class TextData_SpecialItemCreationInfo {
public:
    using Row = _TextData_SpecialItemCreationInfo;

    bool ReadTextData(std::string_view text);
    static int GetKey(int iType, int iRank, uint32_t TypeIndex);
    const Row* GetData_WithFromServerUnique(int iItemIndex, uint32_t TypeIndex) const; // null without one
    bool bHasData_WithItemIndex(int itemIndex) const;
    // What the effect with that key gives at an enhancement; nothing without such a row, or on a kind of item that has
    // no unique effects.
    std::optional<Item_GetStr_Diff> GetItem_StatDiff_New(int i32ItemIndex, int i32Reinforcement,
                                                         int i32TransIndex) const;

    Dictionary<int, Row*> m_dic_textData_SpecialItemCreationInfo; // by _i32TransKey
    Dictionary<int, bool> _m_dic_DetailTypeCheck;
};
