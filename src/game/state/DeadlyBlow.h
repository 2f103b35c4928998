// The blow that has last killed the own character.
#pragma once

struct DeadlyBlow {
    int Skill = 0;               // 0: a plain blow
    bool IsAdviceAboutIt = true; // whether the advice after the death is about this skill
};
