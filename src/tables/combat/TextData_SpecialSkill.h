// The states that skills and buffs put on characters: stunned, slowed, poisoned and so on.
#pragma once

#include "engine/Containers.h"

class Character;
class SceneObject;
enum class e_StateModifiers : int32_t;
enum class enum_SpecialSkill_Kind : int32_t;
enum class enum_SpecialSkill_Target : int32_t;

class _TextData_SpecialSkill {
public:
    // Whether a state sets a debuff bit, numbered by its value modulo 32, and shows on the character.
    static bool IsUiUpdateType(e_StateModifiers state);
    // What a character can't do, as its debuff bits say: other than 0 forbids it. Bit 1 is the stun; no state that
    // this client knows sets the others.
    static uint32_t IsMakeCannotUseSkill(uint32_t debuffs) { return debuffs & 0x3D2; }
    static uint32_t IsMakeCannotUseAttack(uint32_t debuffs) { return debuffs & 0x3C0; }
    static uint32_t IsMakeCannotMove(uint32_t debuffs) { return debuffs & 0x3C0; } // the slowed go on, slowly
    static uint32_t IsMakeCannotUsePotion(uint32_t debuffs) { return debuffs & 0xC0; }
    // By how much a character is slowed, in percent or as a share of 1; the given value when it isn't.
    static float GetSlowSpeed(Character& character, float fBaseReturnValue, bool NeedPer);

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
    List<int> List_i32_CureItem;
};

class TextData_SpecialSkill {
public:
    bool ReadTextData(std::string_view text);
    Dictionary<int, _TextData_SpecialSkill*> m_dicTextData_SpecialSkill;
};
