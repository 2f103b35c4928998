// When the blow of an attack animation lands, by body, animation and direction.
#pragma once

enum class CharacterType : int32_t;

class TextData_AttackTime {
public:
    // A part of the animation; 0.5 for what the table lacks. The direction is one of eight, see
    // Character::DirectionTo8.
    float GetAttackTiming(int index, CharacterType characterType, int animNum, int nDir) const;
};
