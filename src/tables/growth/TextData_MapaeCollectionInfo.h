// The tablets that count for collections: the looks that mounts can have.
#pragma once

#include "engine/Containers.h"

class _TextData_MapaeCollectionInfo;

class TextData_MapaeCollectionInfo {
public:
    Dictionary<int, _TextData_MapaeCollectionInfo*> m_dicTextData_MapaeCollectionInfo; // by tablet
};
