// The lines of the stat window, page by page.
#pragma once

#include "engine/Containers.h"

class _TextData_CharacterStatInfo {
public:
    int _iIndex = 0, _iGroup = 0; // the group is the page
    std::string _strName;         // the key of its label
    // One or two values. Kind 1 is of BALANCE_POWER_PARTS32, another of BALANCE_POWER_PARTS16, and 0 none.
    int _iType1 = 0, _iValue1 = 0, _iType2 = 0, _iValue2 = 0;
};

class TextData_CharacterStatInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_CharacterStatInfo*> m_dicTextData_CharacterStat;
    Dictionary<int, List<_TextData_CharacterStatInfo*>> m_dicStatMapping; // by page
};
