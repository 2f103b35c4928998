// Collections of transforms: who holds all of one gets stats.
#pragma once

#include "engine/Containers.h"

class _TextData_TransformCollectionInfo {
public:
    List<int> List_TransformCollectionCondition; // the transforms; 0 for none
};

class TextData_TransformCollectionInfo {
public:
    Dictionary<int, _TextData_TransformCollectionInfo*> m_dicTransformCollectionInfo;
};
