// The colours of clan marks, and ready-made marks to choose from. The source file is ClanTables.cpp.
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
    int strInnerImage = 0; // the number of the picture, in spite of the field's name
    int iInnerColorCode = 0;
    int strOutlineImage = 0;
    int iOutlineColorCode = 0;
};
class TextData_MunpaMarkPreset {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_MunpaMarkPreset*> m_dicTextData_MunpaMarkPresetInfo;
};
