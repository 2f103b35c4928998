// The blow that has last killed the own character.
#pragma once

struct DeadlyBlow {
    int Damage = 0;              // what the last blow that has hit him took, also while he lives
    int Skill = 0;               // 0: a plain blow
    bool IsAdviceAboutIt = true; // whether the advice after the death is about this skill
};
