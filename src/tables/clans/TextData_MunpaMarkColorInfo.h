// The colours of clan marks.
#pragma once

#include "engine/Containers.h"

class _TextData_MunpaMarkColorInfo {
public:
    int iIndex = 0;
    std::string strHexaColorcode; // "#RRGGBB"
};

class TextData_MunpaMarkColorInfo {
public:
    Dictionary<int, _TextData_MunpaMarkColorInfo*> m_dicTextData_MunpaMarkColorInfo;
};
