// What the awakening of divine beasts and transforms gives, step by step.
#pragma once

#include "engine/Containers.h"

class TextData_AwakeningInfo {
public:
    // The sums by stat, up to a step. The type is one of enum_AwakenType.
    Dictionary<int, int> GetAwakenStat(int iType, int iIndex, int iStep) const;
};
