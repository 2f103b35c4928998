// Collections of transforms: who holds all of one gets stats.
#pragma once

#include "engine/Containers.h"

class _TextData_TransformCollectionInfo {
public:
    int iTransformCollection_Index = 0;
    int iTransformCollection_Class = 0; // the tab; 0 is an event's
    std::string strTransformCollection_Name;
    List<int> List_TransformCollectionCondition; // the transforms
    Dictionary<int, int> dicTransformCollection_Stat;
};

class TextData_TransformCollectionInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_TransformCollectionInfo*> m_dicTransformCollectionInfo;
    bool IsSujibEvent = false; // there are collections of an event
};
