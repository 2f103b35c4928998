// The unique effects of ordinary equipment. The server names one by a small index; kind and rank of the item complete
// its key.
#pragma once

#include "engine/Containers.h"
#include "tables/items/OptionGrades.h"

class _TextData_ItemInfo_New;

class _TextData_ItemCreationInfo {
public:
    int iIndex = 0;
    int iTransIndex = 0; // its key, as owned items keep it
    int iType = 0, iRank = 0;
    uint32_t iTypeIndex = 0;
    int iOption = 0, iValue = 0, iPerCent = 0;
    std::string strOptionRank_Effect; // the glow beside it, which also tells how good it is
    // Of the two best ranks: the player is asked before it goes.
    bool IsPrecious() const { return GradeOfOption(strOptionRank_Effect) >= DearOption; }
};

class TextData_ItemCreationInfo {
public:
    using Row = _TextData_ItemCreationInfo;

    bool ReadTextData_New(std::string_view text);
    static int GetKey(int iType, int iRank, uint32_t TypeIndex) {
        return iType * 100'000 + iRank * 1'000 + static_cast<int>(TypeIndex);
    }
    // The type under which the table has effects of the item. Shields of each class have one of their own.
    static int TypeOf(const _TextData_ItemInfo_New& item);
    const Row* GetData(int iItemIndex, uint32_t TypeIndex) const; // null without one

    Dictionary<int, Row*> dicTextData_ItemCreationInfo; // by key; the first of a key counts
    // By type, rank and index; here the last one counts.
    Dictionary<int, Dictionary<int, Dictionary<uint32_t, Row*>>> dicTextData_ItemCreationInfo_New;
    Dictionary<int, Row*> dicTextData_indexKey_ItemCreationInfo; // by iIndex
};
