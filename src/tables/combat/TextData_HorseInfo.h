// The horses of older collections. No text fills this table any more: who looks a horse up finds none.
#pragma once

#include "engine/Containers.h"

class _TextData_HorseInfo {
public:
    std::string strHorse_Name, strHorse_Icon;
};

class TextData_HorseInfo {
public:
    Dictionary<int, _TextData_HorseInfo*> m_dicTextData_HorseInfo;
};
