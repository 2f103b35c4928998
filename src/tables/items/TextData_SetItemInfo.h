// Sets of equipment: each further piece that the player wears adds a stat.
#pragma once

#include "protocol/SetStats.h"

class _TextData_SetItemInfo_New_New {
public:
    struct StatSet {
        int Key = 0, Value = 0; // the stat, and by how much it rises
    };
    int iSetItem_Index = 0;
    std::string strSetItem_Name;
    int strSetItem_Type = 0; // only sets of the type 0 can be ordered by testers
    List<int> List_SetItem;  // the items that belong to it
    // What the further pieces add, as the table has it; all that the player has reached are added up. PiecesFor tells
    // how many pieces each of them needs, and StatWithPieces what it gives then.
    Dictionary<int, StatSet> dicSetItem_Stats;
    const StatSet* AddedBy(int pieces) const; // null if there is none
};

class TextData_SetItemInfo_New {
public:
    bool ReadTextData(std::string_view text);
    using PiecesBySet = Dictionary<int, PiecesInUse>;
    PiecesBySet GetCurEquipItemSetNum() const;            // the pieces that the player wears
    PiecesBySet PiecesWith(const PieceInUse& item) const; // the same, if he put on that item
    // The stats for these pieces: GetSetStat gives them for each set, GetSetStat_OnlyStat the sum of all sets.
    Dictionary<int, Dictionary<int, int>> GetSetStat(const PiecesBySet& pieces) const;
    Dictionary<int, int> GetSetStat_OnlyStat(const PiecesBySet& pieces) const;

    Dictionary<int, _TextData_SetItemInfo_New_New*> m_dicTextData_SetItemInfo_New_New;
};
