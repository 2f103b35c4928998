// The lines of the stat window.
#pragma once

#include "engine/Containers.h"

class _TextData_CharacterStatInfo {
public:
    int _iIndex = 0, _iGroup = 0; // _iGroup: the page of the window
    std::string _strName;         // the key of the line's label
    // The line shows one or two values. _iType tells which enumeration numbers the value: BALANCE_POWER_PARTS32 or
    // BALANCE_POWER_PARTS16.
    enum Numbering { NoValue = 0, Parts32 = 1, Parts16 = 2 };
    int _iType1 = 0, _iValue1 = 0, _iType2 = 0, _iValue2 = 0;
};

class TextData_CharacterStatInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_CharacterStatInfo*> m_dicTextData_CharacterStat;
    Dictionary<int, List<_TextData_CharacterStatInfo*>> m_dicStatMapping; // by page
};
