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
    // How much of a level this experience is, from 0 to 1; 0 for an unknown level.
    double PartOfLevel(int level, double exp) const;

    Dictionary<int, _TextData_ExpInfo*> m_dicTextData_ExpInfo;
    int MaxLevel = 0; // the level of the last row; 0 until the whole table is read
};
