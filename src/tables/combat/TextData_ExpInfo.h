// The experience that each level needs.
#pragma once

#include "engine/Containers.h"

class _TextData_ExpInfo {
public:
    int iExp_Level = 0;
    uint64_t iExp_NeedExp = 0;
};

class TextData_ExpInfo {
public:
    bool ReadTextData(std::string_view text);
    double PartOfLevel(int level, double exp) const; // of what the next one needs; 0 for a level without a row

    Dictionary<int, _TextData_ExpInfo*> m_dicTextData_ExpInfo;
    int MaxLevel = 0; // that of the last row, once the table is read
};
