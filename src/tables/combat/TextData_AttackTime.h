// The moment at which the blow of an attack animation lands. It depends on the character's model, the animation and the
// direction.
#pragma once

#include "engine/Containers.h"

enum class AttackDir : int32_t;
enum class CharacterType : int32_t;

// The timings of one model. A timing is a part of the animation: at 0.3, the blow lands after three tenths of it.
class _TextData_AttackTime_PC {
public:
    Dictionary<int, Dictionary<AttackDir, float>> Dic_AnimNum_Dir_Timing; // by the number of the animation, 0 to 9
};
using _TextData_AttackTime_NPC = _TextData_AttackTime_PC;

class TextData_AttackTime {
public:
    // nDir: a direction of Character::DirectionTo8. Always above 0, so that others can divide by it. Models without a
    // row of their own have the timings of the row 0. About 0.5 if the table has no timing.
    float GetAttackTiming(int index, CharacterType characterType, int animNum, int nDir) const;

    bool ReadTextData(std::string_view text);
    void Editor_Check_PCInfo() const; // for developers: logs the models that have no timings

    Dictionary<int, _TextData_AttackTime_PC*> m_dicTextData_AttackTime_PC; // by the player's model
    Dictionary<int, _TextData_AttackTime_NPC*> m_dicTextData_AttackTime_NPC;

private:
    // By a direction of the table, where they go the other way round.
    float GetAttackTiming(int index, CharacterType characterType, int animNum, AttackDir Dir) const;
};
