// Lasting effects that the window of buffs lists in addition to buffs, such as those of clans, books and gems.
#pragma once

#include "engine/Containers.h"

class _TextData_AddEffectInfo {
public:
    int iIndex = 0; // an enum_AddEffectType
    int iType = 0;  // not used
    std::string str_EffectName, str_IconName;
};

class TextData_AddEffectInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<int, _TextData_AddEffectInfo*> m_dicTextData_AddEffectInfo;
};
