#include "game/TextManage.h"

#include "engine/TextTools.h"
#include "game/GameMain.h"
#include "game/Localization.h"
#include "game/texts/Words.h"
#include "protocol/EnumNames.h"
#include "protocol/FightRanks.h"

std::string TextManage::GetModelName(JOB_TYPE Job, GENDER_TYPE Gender) {
    // By JOB_TYPE. Somebody without a class looks like a swordsman.
    static constexpr const char* jobs[] = {"Sword_", "Sword_",  "Archer_",  "Magician_",
                                           "Monk_",  "Doctor_", "Fighter_", "Gunner_"};
    auto job = static_cast<size_t>(Job);
    return std::string(job < std::size(jobs) ? jobs[job] : jobs[0]) + (Gender == GENDER_TYPE::FEMALE ? "f" : "m");
}

std::string TextManage::GetLocalizationString(const std::string& Key) {
    const std::string* text = Localization::Find(Key);
    return text ? *text : "???";
}
std::string TextManage::GetStatName(CHARACTER_STAT CharacteStat) {
    return GetLocalizationString("UI.CHARACTER.STAT." + std::string(EnumName(CharacteStat)));
}

std::string TextManage::PVPRankRecive(int iRank) {
    if (iRank < 1) return NoneText;
    return GameMain::GetTranslationFile("UI.PVP.ADDITIONAL.DAMAGE." + std::to_string(MoreDamageAtPlace(iRank)));
}
