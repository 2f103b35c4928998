// Sets of equipment: who wears more of one gains more.
#pragma once

#include "engine/Containers.h"

class _TextData_SetItemInfo_New_New {
public:
    struct StatSet {
        int Key = 0, Value = 0;
    };
    int iSetItem_Index = 0;
    std::string strSetItem_Name;
    int strSetItem_Type = 0;
    List<int> List_SetItem;
    Dictionary<int, StatSet> dicSetItem_Stats; // n is gained with n + 1 pieces, and the sums add up
};

class TextData_SetItemInfo_New {
public:
    bool ReadTextData(std::string_view text);
    Dictionary<int, int> GetCurEquipItemSetNum() const; // pieces worn, by set
    Dictionary<int, int> PiecesWith(int item) const;    // the same, were that one worn in its place
    // What so many pieces of each set give: by set, and over all of them.
    Dictionary<int, Dictionary<int, int>> GetSetStat(const Dictionary<int, int>& counts) const;
    Dictionary<int, int> GetSetStat_OnlyStat(const Dictionary<int, int>& counts) const;

    Dictionary<int, _TextData_SetItemInfo_New_New*> m_dicTextData_SetItemInfo_New_New;
};
