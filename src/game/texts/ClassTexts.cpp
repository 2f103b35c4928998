#include "game/texts/ClassTexts.h"

const ClassTexts* ClassTexts::Of(int job) {
    static constexpr ClassTexts classes[Count]{
        {"SYSTEM.BASIC.JOB.SWORDMAN", "SYSTEM.BASIC.JOB.SWORD", "Job_Sword"},
        {"SYSTEM.BASIC.JOB.ARCHER", "SYSTEM.BASIC.JOB.ARCHER", "Job_Archer"},
        {"SYSTEM.BASIC.JOB.MAGICIAN", "SYSTEM.BASIC.JOB.MAGICIAN", "Job_Sorcerer"},
        {"SYSTEM.BASIC.JOB.MONK", "SYSTEM.BASIC.JOB.MONK", "Job_Monk"},
        {"SYSTEM.BASIC.JOB.DOCTOR", "SYSTEM.BASIC.JOB.DOCTOR", "Job_Doctor"},
        {"SYSTEM.BASIC.JOB.FIGHTER", "SYSTEM.BASIC.JOB.FIGHTER", "Job_Fighter"},
        {"SYSTEM.BASIC.JOB.GUNNER", "SYSTEM.BASIC.JOB.GUNNER", "Job_Gunner"}};
    return job >= 1 && job <= Count ? &classes[job - 1] : nullptr;
}
