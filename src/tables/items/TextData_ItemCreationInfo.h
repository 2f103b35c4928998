// The unique effects of ordinary equipment. The server sends only a small number (TypeIndex); together with the kind
// and the rank of the item it finds the effect.
#pragma once

#include "engine/Containers.h"
#include "tables/items/OptionGrades.h"

class _TextData_ItemInfo_New;

class _TextData_ItemCreationInfo {
public:
    int iIndex = 0;
    int iTransIndex = 0;      // GetKey of the three fields below; owned items keep their effect by this key
    int iType = 0, iRank = 0; // the kind (see TypeOf) and the rank of the items that can have it
    uint32_t iTypeIndex = 0;
    int iOption = 0, iValue = 0;      // the stat that it raises, and by how much
    int iPerCent = 0;                 // its chance in a draw, of a million
    std::string strOptionRank_Effect; // the picture of the glow beside the option, see OptionGrades.h
    // One of the two best grades: the player is asked before he loses it.
    bool IsPrecious() const { return GradeOfOption(strOptionRank_Effect) >= DearOption; }
};

class TextData_ItemCreationInfo {
public:
    using Row = _TextData_ItemCreationInfo;

    bool ReadTextData_New(std::string_view text);
    static int GetKey(int iType, int iRank, uint32_t TypeIndex) {
        return iType * 100'000 + iRank * 1'000 + static_cast<int>(TypeIndex);
    }
    // The iType for effects of this item: its kind, or for most shields that of their class.
    static int TypeOf(const _TextData_ItemInfo_New& item);
    const Row* GetData(int iItemIndex, uint32_t TypeIndex) const; // null if there is none

    // By key, and by what makes up the key: type, rank and TypeIndex. It stands in the table once, or the log says so.
    Dictionary<int, Row*> dicTextData_ItemCreationInfo;
    Dictionary<int, Dictionary<int, Dictionary<uint32_t, Row*>>> dicTextData_ItemCreationInfo_New;
    Dictionary<int, Row*> dicTextData_indexKey_ItemCreationInfo; // by iIndex
};
