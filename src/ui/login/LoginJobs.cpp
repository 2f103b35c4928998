#include "ui/login/LoginJobs.h"

#include "engine/SceneObject.h"
#include "engine/draw/ArtPen.h"
#include "engine/ui/Image.h"
#include "protocol/enums/Combat.h"

const LoginJob* LoginJob::Find(int job) {
    static const LoginJob jobs[]{{*ClassTexts::Of(1), "BG_Swordsman", "Swordman", 0x6FA8FF},
                                 {*ClassTexts::Of(2), "BG_Archer", "Archer", 0x6FE09A},
                                 {*ClassTexts::Of(3), "BG_Magician", "Sorcerer", 0xB58AFF},
                                 {*ClassTexts::Of(4), "BG_Monk", "Monk", 0xFFC46A},
                                 {*ClassTexts::Of(5), "BG_Doctor", "Doctor", 0x74E6E0},
                                 {*ClassTexts::Of(6), "BG_Fighter", "Fighter", 0xFF8A74},
                                 {*ClassTexts::Of(7), "BG_Gunner", "Gunner", 0xD8C08A}};
    static_assert(std::size(jobs) == ClassTexts::Count);
    return ClassTexts::Of(job) ? &jobs[job - 1] : nullptr;
}

void LoginJob::ColourLight(SceneObject& effect, int job) {
    const LoginJob* known = Find(job);
    if (!known) known = Find(ToInt(PCJob::SwordsMan));
    for (const Ref<Image>& light : effect.GetComponentsInChildren<Image>(true))
        light->SetColor(Hex(known->Light).WithAlpha(light->Alpha()));
}

const char* LoginJob::LeaveSound(int job, bool isWoman, bool isNew) {
    switch (PCJob{job}) {
    case PCJob::Archer: return "EFF_Archer_GoOut_01";
    case PCJob::Magician: return isWoman ? "EFF_Magician_GoOut_02" : "EFF_Magician_GoOut_01";
    case PCJob::Monk: return "EFF_Monk_GoOut_01";
    case PCJob::Doctor: return "EFF_Doctor_GoOut_01";
    case PCJob::Fighter: return isNew && isWoman ? "EFF_Fighter_GoOut_02" : "EFF_Fighter_GoOut_01";
    case PCJob::Gunner: return isNew && isWoman ? "EFF_Gunner_GoOut_02" : "EFF_Gunner_GoOut_01";
    default: return "EFF_Sword_GoOut_02";
    }
}
