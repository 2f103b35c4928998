// The buffs and debuffs that a character can have.
#pragma once

#include "engine/Containers.h"

enum class e_StateModifiers : int32_t;

class _TextData_BuffInfo {
public:
    const std::string& GetName() const { return strBuff_Name; }
    const std::string& GetExplanation() const { return strBuff_Explanation; }
    // A text with a line for each effect, then those of the additional skill that may happen.
    std::string Get_BuffEffect() const;
    double Probability() const { return fBuff_Probability / 1e9; } // 1: certain

    static constexpr float S_F_Tick = 1000; // how many units of iBuff_Time a second has
    int iBuff_Index = 0;                    // the buff at one of its levels
    int iBuff_RealIndex = 0;                // the same number for all levels of a buff
    int iBuff_Group = 0;                    // not used
    int iBuff_Level = 0;
    int iBuff_From = 0; // where the buff comes from: one of these, or other numbers for items
    static constexpr int FromSkill = 0, FromSystem = 3, AlsoFromSystem = 4, FromSystemForGood = 5;
    int iBuff_Type = 0; // its kind; BuffInfoManager.cpp has the order of the kinds in the bar
    int iBuff_Buff = 0; // 0: the buff helps; other values: it harms
    bool Helps() const { return iBuff_Buff == 0; }
    std::string strBuff_Explanation, strBuff_Name;
    std::string strBuff_Datainfo; // the effect that is shown on the character
    std::string strBuff_Icon;
    List<int> iBuffAbility;                // five values of Skill_Option_Harvolen; 0: none
    List<std::string> iBuffAbilityFormula; // how strong each of them is, see EvaluateFormula
    float iBuff_Time = 0;                  // milliseconds
    float fBuff_Probability = 0;           // see Probability
    e_StateModifiers _e_StateModifiers{};  // the state that the buff causes
    int CleansLv = 0;                      // a cleansing skill of this level or higher removes the buff
    int iDurationType = 0;                 // whether the server tells when the buff ends, or how long it still lasts
    bool HasToldEnd() const { return iDurationType == 1; }
};

class TextData_BuffInfo {
public:
    // Finds the row of a buff by an index that includes its level. For an unknown index, the row is null, and the
    // result is false.
    bool GetTextData_BuffIndex_BaseLevel(const _TextData_BuffInfo*& row, int i32BuffIndex) const;

    bool ReadTextData(std::string_view text);
    Dictionary<int, _TextData_BuffInfo*> m_dicTextData_BuffInfo;
};
