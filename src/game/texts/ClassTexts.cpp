/*
 * Holds one fixed row of text keys and picture names for each class and finds it by the class's
 * number alone. The table is built at compile time, so the pointer that Of returns stays valid for
 * the whole run, and nobody has to release it.
 */
#include "game/texts/ClassTexts.h"

const ClassTexts* ClassTexts::Of(int job) {
    // The rows stand in the order of the class numbers; swapping two would give these classes each
    // other's names and pictures.
    static constexpr ClassTexts classes[]{
        {"SYSTEM.BASIC.JOB.SWORDMAN", "SYSTEM.BASIC.JOB.SWORD", "Job_Sword", "Icon_Sword", "Sword_02", "Icon_Sword_S",
         "Base_AttackButton_Sword", "Icon_sword_attack_01", "Icon_sword_attack_02", "Swordsman", "Sword", "Swordmans"},
        {"SYSTEM.BASIC.JOB.ARCHER", "SYSTEM.BASIC.JOB.ARCHER", "Job_Archer", "Icon_Bow", "Knife_02", "Icon_Bow_S",
         "Base_AttackButton_Bow", "Icon_archer_attack_01", "Icon_archer_attack_02", "Archer", "Archer", "Archer"},
        {"SYSTEM.BASIC.JOB.MAGICIAN", "SYSTEM.BASIC.JOB.MAGICIAN", "Job_Sorcerer", "Icon_Shaman", "Spear_02",
         "Icon_Shaman_S", "Base_AttackButton_Fan", "Icon_sorcerer_attack_01", "Icon_sorcerer_attack_02", "Magician",
         "Magician", "Sorcerer"},
        {"SYSTEM.BASIC.JOB.MONK", "SYSTEM.BASIC.JOB.MONK", "Job_Monk", "Icon_Priest", "Claw_02", "Icon_Priest_S",
         "Base_AttackButton_Spear", "Icon_monk_attack_01", "Icon_monk_attack_02", "Monk", "Monk", "Monk"},
        {"SYSTEM.BASIC.JOB.DOCTOR", "SYSTEM.BASIC.JOB.DOCTOR", "Job_Doctor", "Icon_Doctor", "Claw_02", "",
         "Base_AttackButton_Needle", "Icon_doctor_attack_01", "Icon_doctor_attack_02", "Doctor", "Doctor", "Doctor"},
        {"SYSTEM.BASIC.JOB.FIGHTER", "SYSTEM.BASIC.JOB.FIGHTER", "Job_Fighter", "Icon_Fighter", "Claw_02", "",
         "Base_AttackButton_Claw", "Icon_fighter_attack_01", "Icon_fighter_attack_02", "Fighter", "Fighter", "Fighter"},
        {"SYSTEM.BASIC.JOB.GUNNER", "SYSTEM.BASIC.JOB.GUNNER", "Job_Gunner", "Icon_Gunner", "Claw_02", "",
         "Base_AttackButton_Gun", "Icon_gunner_attack_01", "Icon_gunner_attack_02", "Gunner", "Gunner", "Gunner"},
    };
    static_assert(std::size(classes) == Count, "each class has a row");
    // Classes count from 1 and rows from 0: job 1 gives the first row and job 7 the last, while 0
    // and 8 give null.
    return job >= 1 && job <= Count ? &classes[job - 1] : nullptr;
}
