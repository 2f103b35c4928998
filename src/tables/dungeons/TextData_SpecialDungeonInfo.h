// The dungeons that are entered for a time or a number of times.
#pragma once

#include "engine/Containers.h"

class _TextData_SpecialDungeonInfo {
public:
    int iIndex = 0;
};

class TextData_SpecialDungeonInfo {
public:
    // By type, dungeon and floor.
    Dictionary<int, Dictionary<int, Dictionary<int, _TextData_SpecialDungeonInfo*>>> m_dicTextData_SpecialDungeonInfo;
};
