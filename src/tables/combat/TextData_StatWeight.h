// How much each base stat is worth to a class.
#pragma once

#include "engine/Containers.h"

enum class CHARACTER_STAT : int32_t;

class TextData_StatWeight {
public:
    bool ReadTextData(std::string_view text);
    float GetStatWeight(int Stat) const; // for the class of the player's character; 0 if it has none
    Dictionary<int, Dictionary<CHARACTER_STAT, float>> m_dicTextData_StatWeight; // by JOB_TYPE
};
