// The levels of soul fires.
#pragma once

#include "engine/Containers.h"

class _TextData_SoulFire {
public:
    int iConsumptionAmount = 0; // what it burns at this level
};

class TextData_SoulFire {
public:
    Dictionary<int, List<_TextData_SoulFire*>> m_dicSoulFireMapping; // by group, from 1; level by level
};
