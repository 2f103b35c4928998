// Chances and prices of raising skills with stones, by the skills' grade and level.
#pragma once

#include "engine/Containers.h"

enum class SkillType_New : int32_t;

class _TextData_SkillUpgradeInfo {
public:
    static float GetPerFromTic(int Tic) { return static_cast<float>(Tic / 10000.0); } // a chance in percent
    // Whether stones can raise skills of this type: all but Berserk.
    static bool Check_TypeBit(SkillType_New eSkillType);

    int iSkill_Rank = 0;            // the skill's grade
    int _i32TargetSkillTypeBit = 0; // not used
    int iSkill_Level = 0;           // the level from which it is raised
    // The chances that it rises, stays as it is, or loses a level; 10,000 is one percent.
    int iSuccessTic = 0, iKeepTic = 0, iFaildTic = 0;
    int iPrice = 0; // in coins

    struct Percentages { // the chances in percent
        double fSuccessPer = 0, fKeepPer = 0, fFaildPer = 0;
    };
    Percentages Chances() const;
};

class TextData_SkillUpgradeInfo {
public:
    // Null when the skill can't be raised at this level. TextData_SKillInfo::FirstLevel stands for its first one.
    const _TextData_SkillUpgradeInfo* GetPerposeSkillUpgradeData(int i32skill_Index, int i32SkillLevel) const;

    bool ReadTextData(std::string_view text);
    // By grade and level.
    Dictionary<int, Dictionary<int, _TextData_SkillUpgradeInfo*>> m_dicTextData_SKillInfo_New;
};
