// The colours of clan marks, and marks to begin with. Its source is ClanTables.cpp.
#pragma once

#include "engine/Containers.h"

class _TextData_MunpaMarkColorInfo {
public:
    int iIndex = 0;
    std::string strHexaColorcode; // "#RRGGBB"
};
class TextData_MunpaMarkColorInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_MunpaMarkColorInfo*> m_dicTextData_MunpaMarkColorInfo;
};

class _TextData_MunpaMarkPreset {
public:
    int iIndex = 0;
    int strInnerImage = 0; // the number of its picture
    int iInnerColorCode = 0;
    int strOutlineImage = 0;
    int iOutlineColorCode = 0;
};
class TextData_MunpaMarkPreset {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_MunpaMarkPreset*> m_dicTextData_MunpaMarkPresetInfo;
};
