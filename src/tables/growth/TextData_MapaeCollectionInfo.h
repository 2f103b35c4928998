// Collections of tablets: the more a tablet has grown, the more it gives. Its source is MapaeTables.cpp.
#pragma once

#include "engine/Containers.h"

class _TextData_MapaeCollectionInfo {
public:
    int iMapaeCollection_Index = 0, iMapaeCollection_Rank = 0;
    std::string strMapaeCollection_Name;
    int iMapaeCollection_NeedMapaeIndex = 0;  // the tablet
    Array<int, 4> iMapaeCollection_Condition; // how far the tablet must have grown for each step
    Array<Array<int, 3>, 4> iMapaeCollection_Ability, iMapaeCollection_AbilityValue;
    int bShow = 0;
};

class TextData_MapaeCollectionInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_MapaeCollectionInfo*> m_dicTextData_MapaeCollectionInfo; // by tablet
    Dictionary<int, List<int>> m_dicTextData_MapaeCollectionGradeInfo;                 // tablets by rank
};
