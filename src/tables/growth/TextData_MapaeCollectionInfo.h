// The collection of tablets: the more often the player has got a tablet, the more stats it gives. Its source is
// MapaeTables.cpp.
#pragma once

#include "engine/Containers.h"

class _TextData_MapaeCollectionInfo {
public:
    int iMapaeCollection_Index = 0, iMapaeCollection_Rank = 0;
    std::string strMapaeCollection_Name;
    int iMapaeCollection_NeedMapaeIndex = 0;  // the tablet
    Array<int, 4> iMapaeCollection_Condition; // how often the player must have got the tablet for each step
    // Up to three stats for each step, and how much is added to each; 0: none.
    Array<Array<int, 3>, 4> iMapaeCollection_Ability, iMapaeCollection_AbilityValue;
    int bShow = 0; // other than 0: the window lists it
};

class TextData_MapaeCollectionInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_MapaeCollectionInfo*> m_dicTextData_MapaeCollectionInfo; // by tablet
    Dictionary<int, List<int>> m_dicTextData_MapaeCollectionGradeInfo;                 // tablets by rank
};
