// The effects and sounds of normal attacks. SP_Attack::AttackType names the row for each hit.
#pragma once

#include "engine/Containers.h"

class _TextData_AttackInfo {
public:
    uint32_t _iAttack_Index = 0;
    bool _bAttack_Shot = false;                                      // the effect flies to the target
    std::string _strAttack_EffectName;                               // around the attacker
    float _strAttack_EffectDelay = 0, _strAttack_HitEffectDelay = 0; // seconds after which each is seen
    float _strAttack_SoundDelay = 0;                                 // not used
    // The sounds of the blow, of a critical one, and of the target that is hit.
    std::string _strAttack_SoundName, _strAttack_CriSoundName, _strAttack_HitSoundName;
    // The effects at the target, also for a critical hit, and the one that flies.
    std::string _strAttack_HitEffect, _strAttack_CriHitEffect, _strAttack_ShotEffect;
};

class TextData_AttackInfo {
public:
    bool ReadTextData(std::string_view text);

    Dictionary<uint32_t, _TextData_AttackInfo*> _dicTextData_AttackInfo;
};
