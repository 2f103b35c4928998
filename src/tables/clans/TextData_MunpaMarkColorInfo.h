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
    // The numbers of the symbol and of the border around it, and those of their colours. In spite of their names no
    // field is a text.
    int strInnerImage = 0, iInnerColorCode = 0;
    int strOutlineImage = 0, iOutlineColorCode = 0;
};
class TextData_MunpaMarkPreset {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_MunpaMarkPreset*> m_dicTextData_MunpaMarkPresetInfo;
};
