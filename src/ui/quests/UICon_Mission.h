// The window of missions.
#pragma once

#include "ui/framework/UICon.h"

#include <span>

class UICon_Mission : public UICon {
public:
    void UpdateUI(bool bIsAfter_Reward, bool bIsNeed_Sort);
    void UpdateUI(int iMissionIndex);
    void On_Mission_Reward(bool bResult, int iMissionIndex, int iValue); // the answer to a claim
    void RewardAll_Result(int iType, std::span<const int> iIdx, std::span<const int> iResult,
                          std::span<const int> iNextIdx, bool bNext);
};
