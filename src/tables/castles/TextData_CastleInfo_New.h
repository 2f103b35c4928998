// All castles, by their index and by their kind.
#pragma once

#include "engine/Containers.h"

class _TextData_CastleInfo_New;

class TextData_CastleInfo_New {
public:
    Dictionary<int, Dictionary<int, _TextData_CastleInfo_New*>> m_dicTextData_CastleTypeInfo_New;
};
