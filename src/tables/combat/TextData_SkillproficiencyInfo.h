// What the levels of proficiency in a skill need and give.
#pragma once

#include "engine/Containers.h"

class _TextData_SkillproficiencyInfo {
public:
    int iIndex = 0; // the skill
    int iBuff_Index = 0;
    std::string strSkillName;
    // Of the levels from 1 on.
    Array<int, 30> iEachSkill_NeedExp;
    Array<int, 30> iEachSkill_Damage; // in tenths of a percent
    Array<int, 30> iEachSkill_ResetReward;
};

class TextData_SkillproficiencyInfo {
public:
    bool ReadTextData(std::string_view text);
    Dictionary<int, _TextData_SkillproficiencyInfo*> m_dicTextData_SkillProficiencyInfo;
};
