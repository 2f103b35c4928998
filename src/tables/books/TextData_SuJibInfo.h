// Collections: sets of places that items fill.
#pragma once

#include "engine/Containers.h"

class _TextData_SuJibInfo {
public:
    List<int> List_SuJibItem;             // its places; 0 for one that is kept free
    int iSujib_RewardType = 0;            // 3 items, 4 stats
    Dictionary<int, int> dicSuJib_Reward; // items and how many
};

class TextData_SuJibInfo {
public:
    Dictionary<int, _TextData_SuJibInfo*> m_dicTextData_SuJibInfo;
};

// A place.
class _TextData_SuJibInfo_Item {
public:
    int iType = 0;                                        // the season, from 1; 0 for what stays
    int iSuJibItem_SaveGroup = 0, iSuJibItem_SaveBit = 0; // where the server keeps its mark: the word and the bit
    int iSuJibItem_SID = 0;                               // its set
};

class TextData_SuJibInfo_Item {
public:
    Dictionary<int, _TextData_SuJibInfo_Item*> m_dicTextData_SuJibInfo_Item;
};
