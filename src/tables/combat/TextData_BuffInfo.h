// The buffs and debuffs that can lie on a character.
#pragma once

#include "engine/Containers.h"

enum class e_StateModifiers : int32_t;

class _TextData_BuffInfo {
public:
    const std::string& GetName() const { return strBuff_Name; }
    const std::string& GetExplanation() const { return strBuff_Explanation; }
    // What it does, a line for each effect; then the skill that may happen besides.
    std::string Get_BuffEffect() const;
    double Probability() const { return fBuff_Probability / 1e9; } // 1 is certain

    static constexpr float S_F_Tick = 1000; // units of its times in a second
    int iBuff_Index = 0;
    int iBuff_RealIndex = 0; // shared by the levels of one buff
    int iBuff_Group = 0, iBuff_Level = 0;
    int iBuff_From = 0; // FromSkill, or one of items and the system
    static constexpr int FromSkill = 0, FromSystemForGood = 5;
    int iBuff_Type = 0; // place in the buff bar
    int iBuff_Buff = 0; // 0 helps, anything else harms
    bool Helps() const { return iBuff_Buff == 0; }
    std::string strBuff_Explanation, strBuff_Name;
    std::string strBuff_Datainfo; // the effect on the character
    std::string strBuff_Icon;
    List<int> iBuffAbility; // five of Skill_Option_Harvolen
    List<std::string> iBuffAbilityFormula;
    float iBuff_Time = 0; // milliseconds
    float fBuff_Probability = 0;
    e_StateModifiers _e_StateModifiers{};
    int CleansLv = 0;      // a cleanse of this level or more takes it away
    int iDurationType = 0; // 1: the server tells its end, else how long it still lasts
};

class TextData_BuffInfo {
public:
    // Finds the row of a buff, whose level is part of the index. For an unknown one it is null, and the answer false.
    bool GetTextData_BuffIndex_BaseLevel(const _TextData_BuffInfo*& row, int i32BuffIndex) const;

    bool ReadTextData(std::string_view text);
    Dictionary<int, _TextData_BuffInfo*> m_dicTextData_BuffInfo;
};
