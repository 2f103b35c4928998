// Collections of divine beasts: who holds all of one gets stats.
#pragma once

#include "engine/Containers.h"

class _TextData_SinSuCollectionInfo {
public:
    List<int> List_SinSuCollectionCondition; // the beasts; 0 for none
};

class TextData_SinSuCollectionInfo {
public:
    Dictionary<int, _TextData_SinSuCollectionInfo*> m_dicTextData_SinSuCollectionInfo;
};
