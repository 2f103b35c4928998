// The states that skills and buffs cause, such as stunned, slowed or poisoned. What they forbid: protocol/StateRules.h
#pragma once

#include "engine/Containers.h"
#include "protocol/StateRules.h"

class Character;
class SceneObject;
enum class enum_SpecialSkill_Kind : int32_t;
enum class enum_SpecialSkill_Target : int32_t;

class _TextData_SpecialSkill {
public:
    static bool IsUiUpdateType(e_StateModifiers state) { return RulesOf(state).IsShown; }
    // Most states are numbered from 9999 on, but the last five bits of all differ.
    static uint32_t BitOf(e_StateModifiers state) { return 1u << (static_cast<uint32_t>(state) & 31); }
    // These four return the debuff bits that forbid something; 0: the character can do it.
    static uint32_t IsMakeCannotUseSkill(uint32_t debuffs) { return debuffs & BitsAgainst(StateRules::Skills); }
    static uint32_t IsMakeCannotUseAttack(uint32_t debuffs) { return debuffs & BitsAgainst(StateRules::Blows); }
    static uint32_t IsMakeCannotMove(uint32_t debuffs) { return debuffs & BitsAgainst(StateRules::Steps); }
    static uint32_t IsMakeCannotUsePotion(uint32_t debuffs) { return debuffs & BitsAgainst(StateRules::Potions); }
    // The debuff bits of the states with this rule, such as StateRules::Holds.
    static uint32_t BitsWith(bool StateRules::*rule);
    static float GetSlowSpeed(Character& character); // a factor for the character's speed; 1: he isn't slowed

    std::string GetEffectExplain_At_OnePoint() const; // the text of the state's effect, with its values
    float GetDurateTime_For_Second() const;           // in whole seconds

    static constexpr int s_i32SLOW_VALUE_INDEX = 0; // the value that tells how slow the state makes: 70 is 70 percent
    int _i32Index = 0;
    e_StateModifiers _eSpecialSkill_Effect{};         // the state
    enum_SpecialSkill_Kind _eSpecialSkill_Kind{};     // not used
    enum_SpecialSkill_Target _eSpecialSkill_Target{}; // not used
    std::string _strName, _strExplain;
    std::string _strSkillInfo_Name; // the name of the SpecialSkillInfo that tells how the state looks
    std::string _strIcon_Name;
    // How long it lasts, and after how long it harms again if it does so several times: milliseconds.
    int _i32Duration = 0, _i32Interval = 0;
    Array<int, 4> _i32ArrValue;  // how strong it is; _strExplain says what each value means
    List<int> List_i32_CureItem; // not used: the table has no column for it

private:
    static uint32_t BitsAgainst(StateRules::Acts act);
};

class TextData_SpecialSkill {
public:
    bool ReadTextData(std::string_view text);
    Dictionary<int, _TextData_SpecialSkill*> m_dicTextData_SpecialSkill;
};
