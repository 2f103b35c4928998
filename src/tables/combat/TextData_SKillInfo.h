// The skills. Each level of a skill has a row, which tells its price, its targets and its effects. Effects are given as
// formulas, which the row calculates and puts into words.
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
    Skill_Option_Harvolen _EffectType{}; // a kind without a name is in EffectKind (EffectUnits.h)
    int _EffectTime = 0;                 // how long it lasts, in milliseconds
    std::string _EffectFormula;          // how strong it is, see EvaluateFormula
};

class _TextData_SKillInfo_New {
public:
    // --- The kind of skill, and its classes
    JOB_TYPE ePcJob() const;
    bool CheckJob(JOB_TYPE eJob) const;
    bool CheckJob(PCJob ePCJob) const;
    bool IsAttackTypeSkill() const;
    bool IsBuffTypeSkill() const;
    bool IsCanAutoAble() const;             // the skill can be used automatically
    bool IsGradePassiveSkill() const;       // comes with a grade of the character
    bool IsSecondGradePassiveSkill() const; // comes with one of the two ways of growth
    List<int> SkillsBesides() const;        // other skills that may happen in addition
    bool IsGetSpecialEffIndex() const { return !SkillsBesides().Empty(); }
    bool IsCanUseOnViliage() const { return iUseCondition != OutsideVillages; }
    // What the skill costs the own character: energy, with his reductions, and the time until he can use it again.
    int NeedMP() const;
    bool HasEnergy() const; // the own character has enough of it now, which he always has to end a stance
    int PauseMs() const;
    int Reach() const;        // how near its target has to be, in tiles: his stats let attacks reach further
    int GetSortScore() const; // for lists: learned skills come first, then those of the player's class

    // --- Effects (TextData_SKillInfo_Texts.cpp)
    // Calculates the effect's formula, see EvaluateFormula.
    static double GetFormulaValue(const SkillEffect& effect);
    std::string Get_SkillEffect() const { return Get_SkillEffect(*this); } // a text with a line for each effect
    // The same with what each effect was at a lower level, such as "피해 +66.00 → 76.00".
    std::string Get_SkillEffect(const _TextData_SKillInfo_New& before) const;
    std::string Get_SkillEffectBuffUI() const; // the text for the window of buffs, which lists learned skills

    int iSkill_Index = 0, iSkill_Level = 0;
    int iSkill_MaxLevel = 0; // the skill's highest level; only the value in the row of the first level counts
    int iSkill_Grade = 0;    // from 1, the lowest; 0: none
    int iSkill_Job = 0;      // a bit for each class that can use the skill; -1: all classes
    SkillBaseType _SkillBaseType{};
    SkillType_New _SkillDetailType{};
    int iSkill_Target = 0;                    // a SkillTarget
    int iAutoUse = 0, iUseConditionValue = 0; // not used
    enum UseCondition { Everywhere, OutsideVillages };
    int iUseCondition = Everywhere; // where the skill can be used
    int Skill_RangeTile = 0;        // see Reach
    int Skill_Cost_Mana = 0;        // see NeedMP
    int Skill_CoolType = 0;      // after one skill of this type is used, all others of the type have to cool down, too
    bool MakesAllWait() const;   // whether all skills have to wait for SkillData::WholeCool after this one
    int Skill_Type_CoolTime = 0; // how long the others of that type wait, in milliseconds
    int Skill_Own_CoolTime = 0;  // see PauseMs
    std::string Skill_Name, Skill_Explain, Skill_Icon;
    std::string SkillInfo_Name; // the name of the SkillInfo that tells how the skill looks; "0": it shows nothing
    List<SkillEffect> SkillEffectList;
    int BuffInfo_Index = 0; // the buff that it causes; 0: none
    int ShowUI = 0;         // 0: windows show the skill
    bool IsListed() const { return ShowUI == 0; }
    int Skill_AwakeningSkill = 0; // 1: a guardian or a transform brings it when it awakens
    bool IsAwakening() const { return Skill_AwakeningSkill != 0; }
};

// A row as the older windows need it. OlderSkills makes it from a _TextData_SKillInfo_New.
class _TextData_SKillInfo {
public:
    // Bits of iSkill_Type. A passive skill works without being used.
    enum Kind { Passive = 1, Strengthens = 2, Attacks = 4, Weakens = 8, Heals = 16, Summons = 32 };

    int iSkill_Index = 0, iSkill_Level = 0;
    int iSkill_Job = 0;                                                          // a bit for each class
    int iSkill_Type = 0;                                                         // a bit for each Kind
    int iSkill_Target = 0;                                                       // a SkillTarget
    int Skill_RangeTile = 0, Skill_Cost_Dosul = 0;                               // tiles, and energy
    int Skill_Type_CoolTime = 0, Skill_Own_CoolTime = 0, Skill_DurationTime = 0; // milliseconds
    std::string Skill_Name, Skill_Explain, Skill_Icon;
    List<float> listSkill_Var;     // its strength; of basic skills the third number is their chance for each level
    int Skill_MaxLevelByPoint = 0; // the highest level that can be learned
    int Skill_AttachedSID = 0;     // the skill that may happen in addition; 0: none
    List<int> Skill_ListItemPos;   // its place in the list, for each class; -1: behind the others

    // What it takes to learn the skill, as TextData_SkillTeaching says: a level, another skill, items with their count,
    // and coins. Higher levels are reached with books or points, which need no level of the character.
    int iSkill_NeedCharLv() const;
    int iSkill_NeedHoldSIDX() const;
    Dictionary<int, int> dicSkill_NeedItem() const;
    int iSkill_NeedCoin() const;
};

class TextData_SKillInfo {
public:
    static inline int Readings = 0; // how often the table was read, for those who keep something made from its rows

    // --- Rows; null if the table doesn't have them
    static constexpr int FirstLevel = -1; // stands for the skill's first level, whatever number that has
    const _TextData_SKillInfo_New* GetBasicSkillData(int TargetSkill_Index, int SKillLevel = FirstLevel) const;
    // The row of the level that the player has learned, or else of the first level.
    const _TextData_SKillInfo_New* GetMyBasicSkillData(int TargetSkill_Index) const;
    int GetMaxLevel(int SkillIndex) const; // 0 for an unknown skill

    // --- Questions about a skill
    bool IsCanLearn(int _SkillIndex) const; // the player's class can use the skill
    // For all classes, or for the player's alone; false for a skill that he shares with another class.
    bool IsSkillCorrectJob(int index) const;
    bool IsSkillShowUI(int index) const; // windows show the skill
    // All skills that can be put into a quick slot can also be used from there automatically.
    bool IsCanRegistQuickSlot(int iSkillindex) const;
    bool IsCanAutoUse_In_QuickSlot(int iSkillindex) const { return IsCanRegistQuickSlot(iSkillindex); }
    // After a skill has risen, the server tells the remaining skill points only a moment later. Passive skills change
    // the player's stats, and it has told the points with these before.
    static bool ArePointsToldLater(SkillBaseType kind);
    // How a player moves while he has the skill's buff, a MovementType, or -1: as always; and how he moves once that
    // buff has ended. No skill changes that so far; one that makes him run only has to be named here.
    static constexpr int IsMoveTypeSkill(int) { return -1; }
    static MovementType MovementType_From_SkillEffect();
    // The unique numbers of items in the bag that can raise the skill.
    List<uint64_t> Get_UpgradeAbleUnique(int SKillIndex) const;
    uint64_t StoneTakenUnasked(int index) const; // the one that goes if the player chooses no other; 0: he has none
    static bool IsFighterOrGunnerModeSkill(int index); // one of KnownSkill::Stances
    static bool IsFighterModeSpecial(int index);       // one of the flurries in KnownSkill

    // --- Texts (TextData_SKillInfo_Texts.cpp)
    struct SkillEffectSet {
        int Key = 0;      // the kind of an effect
        double Value = 0; // as EffectText needs it
    };
    List<SkillEffectSet> GetSkillEffecive_New(int _index, int LevelSkill) const;
    std::string GetSkillEffecive(int _index, int LevelSkill) const; // the text of Get_SkillEffect for that level
    std::string GetSideAbilityExplain(int index, int level) const;  // the same of what may happen in addition
    std::string GetSkillAbilityExplain(int SkillIndex, int SkillLevel) const; // what its writer says of it
    static std::string GetSkillEffectLocalizationKey(Skill_Option_Harvolen EffectKey);
    // The name of an effect, such as "피해". With a value it is a whole text, such as "피해 + 12%", or "피해 + 12" if
    // NeedPer is false.
    static std::string GetSkillEfect_Stat(Skill_Option_Harvolen EstatIndex, const std::string& Value = "",
                                          bool NeedPer = true);
    // The additional skills that may happen, and their chance.
    std::string GetSpecialEffectData(int SkillIndex, int SkillLevel) const {
        return GetSpecialEffectData(SkillIndex, SkillLevel, SkillLevel);
    }
    std::string GetSpecialEffectData(int SkillIndex, int SkillLevel, int LevelBefore) const; // as Get_SkillEffect
    // The stat that two paired passive skills raise together. iType is a SkillBars::Pair, but counted from 1.
    static std::string GetStringPassiveEffect(int index1, int index2, int iType);
    std::string GetSkillType(int _index) const; // the name of its kind; empty for kinds without one
    std::string GetSkillJob(int _index) const;  // the skill's classes; red if the player's class isn't among them
    // For the older windows: whom the skill can hit. A SkillTarget, and the iSkill_Type of a _TextData_SKillInfo.
    static std::string GetTargetString(int iTarget, int type);
    // Replaces the word for skills in a text, because some classes say "martial arts" and others "magic".
    static std::string InWordsOfOwnJob(const std::string& text);

    // --- The rows
    bool ReadTextData_New(std::string_view text);
    Dictionary<int, Dictionary<int, _TextData_SKillInfo_New*>> m_dicTextData_SKillInfo_New; // by skill and level
    Dictionary<int, int> m_dicTextData_SKillInfo_FirstLevel, m_dicTextData_SKillInfo_LastLevel;
    Dictionary<int, List<int>> m_dicTextData_SKillInfo_Grade;                  // by the grade of the skills
    Dictionary<enum_Specific_Skill, int> m_dicTextData_Specific_SKillInfo_New; // the gifts of the two ways of growth

private:
    static void Name(_TextData_SKillInfo_New& skill);
    void File(_TextData_SKillInfo_New* skill);
};
