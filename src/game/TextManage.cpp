#include "game/TextManage.h"

#include "game/GameMain.h"

std::string TextManage::GetModelName(JOB_TYPE Job, GENDER_TYPE Gender) {
    static constexpr const char* jobs[] = {"Sword_", "Sword_",  "Archer_",  "Magician_",
                                           "Monk_",  "Doctor_", "Fighter_", "Gunner_"};
    auto job = static_cast<size_t>(Job);
    return std::string(job < std::size(jobs) ? jobs[job] : jobs[0]) + (Gender == GENDER_TYPE::FEMALE ? "f" : "m");
}

std::string TextManage::GetStatName(CHARACTER_STAT CharacteStat) {
    return GameMain::GetTranslationFile("UI.CHARACTER.STAT." + std::string(EnumName(CharacteStat)));
}
