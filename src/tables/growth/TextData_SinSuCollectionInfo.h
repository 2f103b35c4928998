// Collections of divine beasts: who holds all of one gets stats.
#pragma once

#include "engine/Containers.h"

class _TextData_SinSuCollectionInfo {
public:
    int iSinSuCollection_Index = 0;
    int iSinSuCollection_Class = 0; // the tab; 0 is an event's
    std::string strSinSuCollection_Name;
    List<int> List_SinSuCollectionCondition; // the beasts
    Dictionary<int, int> dicSinSuCollection_Stat;
};

class TextData_SinSuCollectionInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_SinSuCollectionInfo*> m_dicTextData_SinSuCollectionInfo;
    bool IsSujibEvent = false; // there are collections of an event
};
