// Sets of equipment: each further piece that the player wears adds a stat.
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
    // The entry n counts from n + 1 worn pieces on; all that count are added up.
    Dictionary<int, StatSet> dicSetItem_Stats;
};

class TextData_SetItemInfo_New {
public:
    bool ReadTextData(std::string_view text);
    Dictionary<int, int> GetCurEquipItemSetNum() const; // pieces worn, by set
    Dictionary<int, int> PiecesWith(int item) const;    // the same, if the player put on that item
    // The stats for these numbers of pieces: GetSetStat gives them for each set, GetSetStat_OnlyStat the sum of all
    // sets.
    Dictionary<int, Dictionary<int, int>> GetSetStat(const Dictionary<int, int>& counts) const;
    Dictionary<int, int> GetSetStat_OnlyStat(const Dictionary<int, int>& counts) const;

    Dictionary<int, _TextData_SetItemInfo_New_New*> m_dicTextData_SetItemInfo_New_New;
};
