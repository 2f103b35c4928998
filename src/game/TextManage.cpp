/*
 * Builds names and texts from enum values and ranks, mostly by joining a key and looking it up.
 */
#include "game/TextManage.h"

#include "engine/TextTools.h"
#include "game/Localization.h"
#include "game/texts/ClassTexts.h"
#include "game/texts/Words.h"
#include "protocol/EnumNames.h"
#include "protocol/FightRanks.h"

std::string TextManage::GetModelName(JOB_TYPE Job, GENDER_TYPE Gender) {
    const ClassTexts* known = ClassTexts::Of(static_cast<int>(Job));
    // Somebody without a class looks like a swordsman.
    const ClassTexts& texts = known ? *known : *ClassTexts::Of(static_cast<int>(JOB_TYPE::SWORDMAN));
    // Any gender but FEMALE gets "_m".
    return std::string(texts.Model) + (Gender == GENDER_TYPE::FEMALE ? "_f" : "_m");
}

std::string TextManage::GetLocalizationString(const std::string& Key) {
    const std::string* text = Localization::Find(Key);
    return text ? *text : "???";
}
// The enumerator's name ends the key, so renaming an enumerator also changes which text is found.
std::string TextManage::GetStatName(CHARACTER_STAT CharacteStat) {
    return GetLocalizationString("UI.CHARACTER.STAT." + std::string(EnumName(CharacteStat)));
}

std::string TextManage::PVPRankRecive(int iRank) {
    // Negative ranks end here, too.
    if (iRank < 1) return NoneText;
    // The key ends with the bonus, not the rank: for a bonus of 10 it is
    // "UI.PVP.ADDITIONAL.DAMAGE.10".
    return Words("UI.PVP.ADDITIONAL.DAMAGE." + std::to_string(MoreDamageAtPlace(iRank)));
}
