// Where NPCs stand on local maps.
#pragma once

#include "engine/Containers.h"
#include "engine/Math.h"

class _TextData_NPCPosInfo {
public:
    int iIndex = 0, iNpcIndex = 0, iLocalMapIndex = 0;
    int iManIndex = 0; // not used
    Int3 vecPos;       // the tile
};

class TextData_NPCPosInfo {
public:
    bool ReadTextData(std::string_view text);
    Dictionary<int, _TextData_NPCPosInfo*> m_dicTextData_NPCPosInfo;
};
