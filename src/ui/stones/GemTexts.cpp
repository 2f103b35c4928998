/*
 * Turns a gem's options, pairs of a stat and a value, into text. SkillLevel is the exception
 * throughout: its value is a skill's id and not an amount, so StatOf looks up the skill's name and
 * ValueOf shows a 1. The overloads for stGemOption unpack the pair and pass it on.
 */
#include "ui/stones/GemTexts.h"

#include "engine/Log.h"
#include "engine/TextTools.h"
#include "game/records/GrowthRecords.h"
#include "game/texts/StatFuntion.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/items/TextData_Gem.h"
#include "ui/items/GradeGlow.h"

std::string GemTexts::StatOf(int stat, int value) {
    if (stat != SkillLevel) return NameAndUnit(stat).first;
    const _TextData_SKillInfo_New* skill = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(value, 1);
    // An id without a skill is logged and gives an empty name, so Line then holds only the space
    // and the amount.
    if (!skill) {
        Log::Error("경옥 스킬 레벨업 Value에 없는 skillIdx가 있습니다: {}", value);
        return "";
    }
    return ReplaceAll(Words("Data.Item.ItemOption.INDEX_SKILL_UP_ACTUAL"), "#", skill->Skill_Name);
}
std::string GemTexts::StatOf(const stGemOption& option) {
    return StatOf(option._ui16Stat, option._ui16Value);
}
std::string GemTexts::ValueOf(int stat, int value) {
    return stat == SkillLevel ? StatAmount(1) : StatAmount(value, NameAndUnit(stat).second);
}
std::string GemTexts::ValueOf(const stGemOption& option) {
    return ValueOf(option._ui16Stat, option._ui16Value);
}
std::string GemTexts::Line(int stat, int value) {
    return StatOf(stat, value) + " " + ValueOf(stat, value);
}
std::string GemTexts::Line(const stGemOption& option) {
    return Line(option._ui16Stat, option._ui16Value);
}
List<stGemOption> GemTexts::OptionsOf(const GemData& gem) {
    List<stGemOption> options;
    // Stat 0 marks an empty option, for the main one as for the others.
    if (gem.mainOption._ui16Stat != 0) options.Add(gem.mainOption);
    for (const stGemOption& option : gem.subOption)
        if (option._ui16Stat != 0) options.Add(option);
    return options;
}
std::shared_ptr<Sprite> GemTexts::IconOf(const GemData& gem) {
    return gem.textData ? PictureOfPiece(gem.textData->strIcon, gem.textData->iRank) : nullptr;
}
