// The raids on bosses.
#pragma once

#include "engine/Containers.h"

class _TextData_BossRaidInfo {
public:
    int iCameraAction = 0; // shown at the start
};

class TextData_BossRaidInfo {
public:
    Dictionary<int, Dictionary<int, _TextData_BossRaidInfo*>> m_dicTextData_BossRaidDungeonInfo; // by dungeon and floor
};
