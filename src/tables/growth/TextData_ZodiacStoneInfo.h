// The zodiac stones.
#pragma once

#include "engine/Containers.h"

class _TextData_ZodiacStoneInfo {
public:
    int iGrade = 0;
};

class TextData_ZodiacStoneInfo {
public:
    Dictionary<int, _TextData_ZodiacStoneInfo*> m_dicTextData_ZodiacStoneInfo;
};
