// The seven jobs as the character screens show them.
#pragma once

#include "engine/Standard.h"

struct LoginJob {
    const char* Sprite;
    const char* Key;        // of the name; with "_EN" of the English one, with "_EXPALN" of the description
    const char* Background; // the scenery behind the character
    const char* Effect;     // in the names of the effects with which the world is entered
    uint32_t Light;         // their colour

    std::string Name() const { return GameMain::GetTranslationFile(Key); }
    std::string EnglishName() const { return GameMain::GetTranslationFile(Key + std::string("_EN")); }
    std::string Description() const { return GameMain::GetTranslationFile(Key + std::string("_EXPALN")); }

    static constexpr int Count = 7;
    static void ColourLight(SceneObject& effect, int job); // its pictures take the colour of that job
    // Null for what is no job.
    static const LoginJob* Find(int job) {
        static constexpr LoginJob jobs[Count]{
            {"Job_Sword", "SYSTEM.BASIC.JOB.SWORD", "BG_Swordsman", "Swordman", 0x6FA8FF},
            {"Job_Archer", "SYSTEM.BASIC.JOB.ARCHER", "BG_Archer", "Archer", 0x6FE09A},
            {"Job_Sorcerer", "SYSTEM.BASIC.JOB.MAGICIAN", "BG_Magician", "Sorcerer", 0xB58AFF},
            {"Job_Monk", "SYSTEM.BASIC.JOB.MONK", "BG_Monk", "Monk", 0xFFC46A},
            {"Job_Doctor", "SYSTEM.BASIC.JOB.DOCTOR", "BG_Doctor", "Doctor", 0x74E6E0},
            {"Job_Fighter", "SYSTEM.BASIC.JOB.FIGHTER", "BG_Fighter", "Fighter", 0xFF8A74},
            {"Job_Gunner", "SYSTEM.BASIC.JOB.GUNNER", "BG_Gunner", "Gunner", 0xD8C08A}};
        return job >= 1 && job <= Count ? &jobs[job - 1] : nullptr;
    }
};
