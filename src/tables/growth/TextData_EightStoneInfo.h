// The eight stones.
#pragma once

#include "engine/Containers.h"

class _TextData_EightStoneInfo {
public:
    int iES_Grade = 0;
    std::string strES_Name;
};

class TextData_EightStoneInfo {
public:
    Dictionary<int, _TextData_EightStoneInfo*> m_dicTextData_EightStoneInfo;
};
