/*
 * Builds the short texts about a skill from plain numbers and localized words, each function on
 * its own.
 */
#include "game/texts/SkillText.h"

#include "engine/Numbers.h"
#include "engine/TextTools.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "tables/combat/TextData_SKillInfo.h"

std::string SkillText(const std::string& name, int level, int added) {
    // The level is written without what is added: 3 and 2 give "Lv.3(+2)", not 5. Zero or less
    // adds nothing.
    const std::string text = name + " " + LevelText(level);
    return added > 0 ? text + TextColours::RichTextColor(TextColours::Gained, fmt::format("(+{})", added)) : text;
}
std::string SkillLevelText(int level) {
    return std::to_string(level);
}

std::string SkillStageText(int stage, const std::string& words) {
    constexpr const char* Place = "<SKILL_STEP>";
    const std::string text = Words(words), number = std::to_string(stage);
    // Without a place for it, the number goes in front: 3 and "단계" give "3단계".
    return Contains(text, Place) ? ReplaceAll(text, Place, number) : number + text;
}
std::string CoolTimeText(int milliseconds) {
    // Divided as a float, since whole numbers would turn 3500 into 3 instead of 3.5.
    return ToText(static_cast<float>(milliseconds) / 1000) + Words("UI.TEXT_SEC");
}
std::string EnergyText(int energy) {
    return std::to_string(energy);
}
std::string RangeText(const _TextData_SKillInfo_New& skill) {
    return ToText(skill.Skill_RangeTile) + Words("UI.TEXT_TILES");
}
