// The talismans of older collections. No text fills this table any more: who looks a talisman up finds none.
#pragma once

#include "engine/Containers.h"

class _TextData_BuJeogInfo {
public:
    std::string strBuJeog_Name, strBuJeog_Icon;
    int iBuJeog_Grade = 0;
};

class TextData_BuJeogInfo {
public:
    Dictionary<int, _TextData_BuJeogInfo*> m_dicTextData_BuJeogInfo;
};
