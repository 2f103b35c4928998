// When the blow of an attack animation lands, by body, animation and direction.
#pragma once

#include "engine/Containers.h"

enum class AttackDir : int32_t;
enum class CharacterType : int32_t;

// Of one body. A timing is a part of the animation: 0.3 of it passes before the blow.
class _TextData_AttackTime_PC {
public:
    Dictionary<int, Dictionary<AttackDir, float>> Dic_AnimNum_Dir_Timing; // by animation, 0 to 9
};
using _TextData_AttackTime_NPC = _TextData_AttackTime_PC;

class TextData_AttackTime {
public:
    // Always above 0, so that it can be divided by; about 0.5 for what the table lacks.
    float GetAttackTiming(int index, CharacterType characterType, int animNum, AttackDir Dir) const;
    // The direction is one of eight, see Character::DirectionTo8; these run the other way round than the table's.
    float GetAttackTiming(int index, CharacterType characterType, int animNum, int nDir) const;

    bool ReadTextData(std::string_view text);
    void Editor_Check_PCInfo() const; // logs the bodies that have no timings

    Dictionary<int, _TextData_AttackTime_PC*> m_dicTextData_AttackTime_PC; // by player model
    Dictionary<int, _TextData_AttackTime_NPC*> m_dicTextData_AttackTime_NPC;
};
