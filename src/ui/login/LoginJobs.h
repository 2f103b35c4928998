// The seven jobs as the character screens show them.
#pragma once

#include "engine/Standard.h"

struct LoginJob {
    const char* Sprite;
    const char* Key;        // of the name; with "_EN" of the English one, with "_EXPALN" of the description
    const char* Background; // the scenery behind the character
    const char* Effect;     // in the names of the effects with which the world is entered

    std::string Name() const { return GameMain::GetTranslationFile(Key); }
    std::string EnglishName() const { return GameMain::GetTranslationFile(Key + std::string("_EN")); }
    std::string Description() const { return GameMain::GetTranslationFile(Key + std::string("_EXPALN")); }

    static constexpr int Count = 7;
    // Null for what is no job.
    static const LoginJob* Find(int job) {
        static constexpr LoginJob jobs[Count]{{"Job_Sword", "SYSTEM.BASIC.JOB.SWORD", "BG_Swordsman", "Swordman"},
                                              {"Job_Archer", "SYSTEM.BASIC.JOB.ARCHER", "BG_Archer", "Archer"},
                                              {"Job_Sorcerer", "SYSTEM.BASIC.JOB.MAGICIAN", "BG_Magician", "Sorcerer"},
                                              {"Job_Monk", "SYSTEM.BASIC.JOB.MONK", "BG_Monk", "Monk"},
                                              {"Job_Doctor", "SYSTEM.BASIC.JOB.DOCTOR", "BG_Doctor", "Doctor"},
                                              {"Job_Fighter", "SYSTEM.BASIC.JOB.FIGHTER", "BG_Fighter", "Fighter"},
                                              {"Job_Gunner", "SYSTEM.BASIC.JOB.GUNNER", "BG_Gunner", "Gunner"}};
        return job >= 1 && job <= Count ? &jobs[job - 1] : nullptr;
    }
};
