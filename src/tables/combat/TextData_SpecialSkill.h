// The states that skills and buffs put on characters: stunned, slowed, poisoned and so on.
#pragma once

#include "engine/Containers.h"

class Character;
class SceneObject;
enum class e_StateModifiers : int32_t;
enum class enum_SpecialSkill_Kind : int32_t;
enum class enum_SpecialSkill_Target : int32_t;

// What a state does to whoever is in it. A new one is a row in TextData_SpecialSkill.cpp.
struct StateRules {
    enum Acts : uint32_t { Nothing = 0, Skills = 1, Blows = 2, Steps = 4, Potions = 8 };

    e_StateModifiers State;
    bool IsShown;     // sets a debuff bit and shows on the character
    bool Holds;       // breaks off a fight, which goes on when it ends
    uint32_t Forbids; // of the acts; it needs the debuff bit
};

class _TextData_SpecialSkill {
public:
    static const StateRules& RulesOf(e_StateModifiers state);
    static bool IsUiUpdateType(e_StateModifiers state) { return RulesOf(state).IsShown; }
    static uint32_t BitOf(e_StateModifiers state) { return 1u << (static_cast<uint32_t>(state) & 31); }
    // Those of a character's debuff bits that forbid something; 0: it can.
    static uint32_t IsMakeCannotUseSkill(uint32_t debuffs) { return debuffs & BitsAgainst(StateRules::Skills); }
    static uint32_t IsMakeCannotUseAttack(uint32_t debuffs) { return debuffs & BitsAgainst(StateRules::Blows); }
    static uint32_t IsMakeCannotMove(uint32_t debuffs) { return debuffs & BitsAgainst(StateRules::Steps); }
    static uint32_t IsMakeCannotUsePotion(uint32_t debuffs) { return debuffs & BitsAgainst(StateRules::Potions); }
    static float GetSlowSpeed(Character& character); // of its usual speed: 1 unless it is slowed

    std::string GetEffectExplain_At_OnePoint() const; // what it does, with its values
    float GetDurateTime_For_Second() const;           // whole seconds

    static constexpr int s_i32SLOW_VALUE_INDEX = 0;
    int _i32Index = 0;
    enum_SpecialSkill_Kind _eSpecialSkill_Kind{};
    e_StateModifiers _eSpecialSkill_Effect{};
    enum_SpecialSkill_Target _eSpecialSkill_Target{};
    std::string _strName, _strExplain;
    std::string _strSkillInfo_Name; // of the description that shows it
    std::string _strIcon_Name;
    int _i32Duration = 0, _i32Interval = 0; // milliseconds
    Array<int, 4> _i32ArrValue;
    List<int> List_i32_CureItem; // no row names any

private:
    static uint32_t BitsAgainst(StateRules::Acts act);
};

class TextData_SpecialSkill {
public:
    bool ReadTextData(std::string_view text);
    Dictionary<int, _TextData_SpecialSkill*> m_dicTextData_SpecialSkill;
};
