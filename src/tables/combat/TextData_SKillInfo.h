// The skills: one row for each level of each skill, with what it costs, whom it can hit and what it does. Effects are
// small formulas, which the row evaluates and puts into words.
#pragma once

#include "engine/Containers.h"

enum class JOB_TYPE : int32_t;
enum class MovementType : int32_t;
enum class PCJob : int32_t;
enum class SkillBaseType : int32_t;
enum class SkillType_New : int32_t;
enum class Skill_Option_Harvolen : int32_t;
enum class enum_Specific_Skill : int32_t;

struct SkillEffect {
    Skill_Option_Harvolen _EffectType{}; // EffectKind names more of them (EffectTexts.h)
    int _EffectTime = 0;
    std::string _EffectFormula;
};

class _TextData_SKillInfo_New {
public:
    // --- For whom and what it is
    JOB_TYPE ePcJob() const;
    bool CheckJob(JOB_TYPE eJob) const;
    bool CheckJob(PCJob ePCJob) const;
    bool IsAttackTypeSkill() const;
    bool IsBuffTypeSkill() const;
    bool IsCanAutoAble() const; // it can be used by itself
    bool IsGradePassiveSkill() const;
    bool IsSecondGradePassiveSkill() const;
    bool IsGetSpecialEffIndex() const;              // another skill may happen besides
    bool IsCanUseOnViliage() const { return true; } // the table has no skill that can't
    int NeedMP() const;                             // after the own character's reductions
    int GetSortScore() const;                       // learned skills first, then those of the own class

    // --- What it does (TextData_SKillInfo_Texts.cpp)
    // Evaluates tokens separated by "|": numbers, + - * / ( ) and < for a shift to the left.
    static double GetFormulaValue(const SkillEffect& effect);
    std::string Get_SkillEffect() const;       // a line for each effect
    std::string Get_SkillEffectBuffUI() const; // as the window of buffs tells it, of learned skills

    int iSkill_Index = 0, iSkill_Level = 0;
    int iSkill_MaxLevel = 0; // of the whole skill; only the first level's counts
    int iSkill_Exp = 0;
    int iSkill_Grade = 0;
    int iSkill_Job = 0; // a bit for each class; -1 for all
    SkillBaseType _SkillBaseType{};
    SkillType_New _SkillDetailType{};
    int iSkill_Target = 0; // SkillTarget
    int iAutoUse = 0, iUseCondition = 0, iUseConditionValue = 0;
    int Skill_RangeTile = 0;
    int Skill_Cost_Mana = 0;
    int Skill_CoolType = 0; // skills of one type cool down together
    int Skill_Type_CoolTime = 0, Skill_Own_CoolTime = 0;
    std::string Skill_Name, Skill_Explain, Skill_Icon;
    std::string SkillInfo_Name; // of the description that plays it
    List<SkillEffect> SkillEffectList;
    int BuffInfo_Index = 0;
    int ShowUI = 0; // 0 shows it in the windows
    int Skill_AwakeningSkill = 0;
};

// A row of the older windows, which make it from a newer one.
class _TextData_SKillInfo {
public:
    int iSkill_Index = 0, iSkill_Level = 0, iSkill_Job = 0, iSkill_NeedCharLv = 0, iSkill_NeedHoldSIDX = 0;
    Dictionary<int, int> dicSkill_NeedItem;
    int iSkill_NeedCoin = 0, iSkill_Type = 0, iSkill_Target = 0, Skill_RangeTile = 0, Skill_Cost_Dosul = 0;
    int Skill_Type_CoolTime = 0, Skill_Own_CoolTime = 0;
    std::string Skill_Name, Skill_Explain, Skill_Icon;
    List<float> listSkill_Var;
    int Skill_DurationTime = 0;
    int Skill_MaxLevelByPoint = 0, Skill_AttachedSID = 0;
    List<int> Skill_ListItemPos;
};

class TextData_SKillInfo {
public:
    // --- Rows; none for what the table lacks
    static constexpr int FirstLevel = -1; // whichever that is
    const _TextData_SKillInfo_New* GetBasicSkillData(int TargetSkill_Index, int SKillLevel = FirstLevel) const;
    // At the level that the player has learned, or else the first.
    const _TextData_SKillInfo_New* GetMyBasicSkillData(int TargetSkill_Index) const;
    int GetMaxLevel(int SkillIndex) const;

    // --- Questions about a skill
    bool IsSkillCorrectJob(int index) const; // it is for all classes, or for the own one alone
    bool IsSkillShowUI(int index) const;
    // What may lie in a quick slot can also be used from there by itself.
    bool IsCanRegistQuickSlot(int iSkillindex) const;
    bool IsCanAutoUse_In_QuickSlot(int iSkillindex) const { return IsCanRegistQuickSlot(iSkillindex); }
    bool IsCanLearn(int _SkillIndex) const;                     // the own class is among those that it is for
    List<uint64_t> Get_UpgradeAbleUnique(int SKillIndex) const; // items of the inventory that can upgrade it
    static bool IsFighterOrGunnerModeSkill(int index);
    static constexpr int FirstOfFighterMode = 1691, LastOfFighterMode = 1695; // skills that need it
    static bool IsFighterModeSpecial(int index) { return index >= FirstOfFighterMode && index <= LastOfFighterMode; }

    // --- Texts (TextData_SKillInfo_Texts.cpp)
    struct SkillEffectSet {
        int Key = 0, Value = 0; // kind and strength of an effect
    };
    List<SkillEffectSet> GetSkillEffecive_New(int _index, int LevelSkill) const;
    std::string GetSkillEffecive(int _index, int LevelSkill) const; // Get_SkillEffect of that level
    static std::string GetSkillEffectLocalizationKey(Skill_Option_Harvolen EffectKey);
    static std::string EffectWords(Skill_Option_Harvolen effect); // "피해 #%", where # stands for its value
    // "피해 + 12%", with or without the sign.
    static std::string GetSkillEfect_Stat(Skill_Option_Harvolen EstatIndex, const std::string& Value, bool NeedPer);
    // What may happen besides, and how likely that is.
    std::string GetSpecialEffectData(int SkillIndex, int SkillLevel) const;
    // What two skills that lie in a pair raise together; iType counts SkillBars::Pair from 1.
    static std::string GetStringPassiveEffect(int index1, int index2, int iType);
    std::string GetSkillType(int _index) const;
    std::string GetSkillJob(int _index) const; // red when it isn't the own class
    List<std::string> GetSkillAbilityExplain(int SkillIndex, int SkillLevel) const;
    static std::string GetTargetString(int iTarget, int type); // whom it can hit, in the older windows
    // Some classes call their skills martial arts, others magic: puts the own one's word into a text.
    static std::string InWordsOfOwnJob(const std::string& text);

    // --- What skills could do as well. Who asks is ready for it, but the table has no columns for any of that.
    int IsMoveTypeSkill(int) const { return -1; }                    // how one lets the character move; -1 not
    MovementType MovementType_From_SkillEffect() const;              // then: as usual
    std::string GetSideAbilityExplain(int, int) const { return {}; } // what an attached skill does
    Dictionary<enum_Specific_Skill, int> m_dicTextData_Specific_SKillInfo_New; // that come with a way of the third step

    // --- The rows
    bool ReadTextData_New(std::string_view text);
    Dictionary<int, Dictionary<int, _TextData_SKillInfo_New*>> m_dicTextData_SKillInfo_New; // by skill and level
    Dictionary<int, int> m_dicTextData_SKillInfo_FirstLevel, m_dicTextData_SKillInfo_LastLevel;
    Dictionary<int, List<int>> m_dicTextData_SKillInfo_Grade; // skills by grade

private:
    static void Name(_TextData_SKillInfo_New& skill);
    void File(_TextData_SKillInfo_New* skill);
};
