#include "ui/login/LoginJobs.h"

#include "engine/SceneObject.h"
#include "engine/draw/ArtPen.h"
#include "engine/ui/Image.h"

const LoginJob* LoginJob::Find(int job) {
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

void LoginJob::ColourLight(SceneObject& effect, int job) {
    const LoginJob& known = Find(job) ? *Find(job) : *Find(1);
    for (const Ref<Image>& light : effect.GetComponentsInChildren<Image>(true))
        light->SetColor(Hex(known.Light).WithAlpha(light->Alpha()));
}
