/*
 * Holds one row for each class with its scenery, effect, colour and sounds, and picks from it what
 * the login scene needs. Find gives null for an unknown class, while the colour and the sound fall
 * back to the swordsman, so their callers needn't check the number.
 */
#include "ui/login/LoginJobs.h"

#include "engine/SceneObject.h"
#include "engine/draw/ArtPen.h"
#include "engine/ui/Image.h"
#include "protocol/enums/Combat.h"

static const ClassTexts& TextsOf(PCJob job) {
    return *ClassTexts::Of(ToInt(job));
}
const LoginJob* LoginJob::Find(int job) {
    using enum SecondSound;
    // Find takes row job - 1, so the rows must stand in the order of the class numbers. The
    // assertion below checks only how many there are.
    static const LoginJob jobs[]{{TextsOf(PCJob::SwordsMan), "BG_Swordsman", "Swordman", 0x6FA8FF, "Sword", OfAll},
                                 {TextsOf(PCJob::Archer), "BG_Archer", "Archer", 0x6FE09A, "Archer", OfNobody},
                                 {TextsOf(PCJob::Magician), "BG_Magician", "Sorcerer", 0xB58AFF, "Magician", OfWomen},
                                 {TextsOf(PCJob::Monk), "BG_Monk", "Monk", 0xFFC46A, "Monk", OfNobody},
                                 {TextsOf(PCJob::Doctor), "BG_Doctor", "Doctor", 0x74E6E0, "Doctor", OfNobody},
                                 {TextsOf(PCJob::Fighter), "BG_Fighter", "Fighter", 0xFF8A74, "Fighter", OfNewWomen},
                                 {TextsOf(PCJob::Gunner), "BG_Gunner", "Gunner", 0xD8C08A, "Gunner", OfNewWomen}};
    static_assert(std::size(jobs) == ClassTexts::Count);
    return ClassTexts::Of(job) ? &jobs[job - 1] : nullptr;
}
static const LoginJob& FindOrSwordsman(int job) {
    const LoginJob* known = LoginJob::Find(job);
    return known ? *known : *LoginJob::Find(ToInt(PCJob::SwordsMan));
}

void LoginJob::ColourLight(SceneObject& effect, int job) {
    const Color colour = Hex(FindOrSwordsman(job).Light);
    // Each picture keeps its own alpha, so soft edges and hidden parts stay as they are.
    for (const Ref<Image>& light : effect.GetComponentsInChildren<Image>(true))
        light->SetColor(colour.WithAlpha(light->Alpha()));
}

// A new woman of the Fighter class gets "EFF_Fighter_GoOut_02", but "EFF_Fighter_GoOut_01" when
// she is chosen from the list later.
std::string LoginJob::LeaveSound(int job, bool isWoman, bool isNew) {
    const LoginJob& of = FindOrSwordsman(job);
    const bool isSecond = of.Second == SecondSound::OfAll || (isWoman && of.Second == SecondSound::OfWomen) ||
                          (isWoman && isNew && of.Second == SecondSound::OfNewWomen);
    return fmt::format("EFF_{}_GoOut_0{}", of.Sound, isSecond ? 2 : 1);
}
