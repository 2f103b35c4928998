// Chances and prices of upgrading skills, by their grade and level.
#pragma once

#include "engine/Containers.h"

enum class SkillType_New : int32_t;

class _TextData_SkillUpgradeInfo {
public:
    static float GetPerFromTic(int Tic) { return static_cast<float>(Tic / 10000.0); }
    static bool Check_TypeBit(SkillType_New eSkillType) { return static_cast<int>(eSkillType) > 0; } // it has a type

    int iSkill_Rank = 0; // the skill's grade
    int _i32TargetSkillTypeBit = 0;
    int iSkill_Level = 0;
    int iSuccessTic = 0, iKeepTic = 0, iFaildTic = 0;   // 10000 are a percent
    float fSuccessPer = 0, fKeepPer = 0, fFaildPer = 0; // the same in percent
    int iPrice = 0;
};

class TextData_SkillUpgradeInfo {
public:
    // None when the skill can't be upgraded at that level; -1 is its first level.
    const _TextData_SkillUpgradeInfo* GetPerposeSkillUpgradeData(int i32skill_Index, int i32SkillLevel) const;

    bool ReadTextData(std::string_view text);
    // By grade and level. Only the first row of each counts.
    Dictionary<int, Dictionary<int, List<_TextData_SkillUpgradeInfo*>>> m_dicTextData_SKillInfo_New;
};
