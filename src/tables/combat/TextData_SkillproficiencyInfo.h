// How much experience each level of proficiency in a skill needs, and what it gives.
#pragma once

#include "engine/Containers.h"

class _TextData_SkillproficiencyInfo {
public:
    int iIndex = 0;      // the number of the skill
    int iBuff_Index = 0; // not used
    std::string strSkillName;
    // These lists begin with level 1.
    Array<int, 30> iEachSkill_NeedExp;     // the experience that completes the level
    Array<int, 30> iEachSkill_Damage;      // how much more harm the skill does, in tenths of a percent
    Array<int, 30> iEachSkill_ResetReward; // not used: the server tells what a reset gives back

    // The experience that completes the next stage; 0 after the last one.
    int NeededAt(int stage) const { return iEachSkill_NeedExp.Has(stage) ? iEachSkill_NeedExp[stage] : 0; }
    // By how many percent the skill does more harm at this stage; 0 before the first one.
    float MoreHarmAt(int stage) const {
        return iEachSkill_Damage.Has(stage - 1) ? static_cast<float>(iEachSkill_Damage[stage - 1]) / 10 : 0;
    }
};

class TextData_SkillproficiencyInfo {
public:
    bool ReadTextData(std::string_view text);
    Dictionary<int, _TextData_SkillproficiencyInfo*> m_dicTextData_SkillProficiencyInfo;
};
