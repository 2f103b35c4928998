/*
 * Fills one row of the character's window with a value from StatType_2914_Manager. Set writes the
 * number, the experience bar and its percentage in one go, then decides whether the row is visible
 * at all. GetTextWithColor does the writing for plain numbers and also serves other windows.
 */
#include "ui/character/CharInfo_Ability.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/texts/CountTexts.h"
#include "game/texts/TextColours.h"
#include "game/texts/Words.h"
#include "protocol/enums/Hud.h"
#include "ui/character/StatType_2914_Manager.h"
#include "ui/hud/SliderMoveEff.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(CharInfo_Ability, Component, FIELDS(_statType, Text_Stat, Text_StatExp, Image_ExpGauge), ACTIONS())

void CharInfo_Ability::SetOwn() {
    Set(_statType);
}
void CharInfo_Ability::Set(StatType2914K type) {
    const bool isLevel = type == StatType2914K::Level;
    // Only the row of the level has experience; for the others the bar is empty.
    const float part = isLevel ? SliderMoveEff_Stat::ExperiencePart() : 0;
    const int value = StatType_2914_Manager::GetStatValue(type);
    Text_Stat->SetText(isLevel ? LevelOfPlayerText(value, PlayerLevel::Named) : GetTextWithColor(value, 0, 0));
    Text_StatExp->SetText(ExpPartText(part, {.Most = 3}));
    Image_ExpGauge->SetFillAmount(part);
    Image_ExpGauge->SetColor(SliderMoveEff_Stat::ExperienceColour());
    // The rows from the skill with swords on are for swordsmen; others only see what they have.
    const bool isForAll = type < StatType2914K::Sword;
    Object().SetActive(isForAll || value != 0 || OwnCharacter()->_Job == JOB_TYPE::SWORDMAN);
}
std::string CharInfo_Ability::GetTextWithColor(int value, int more, int added) {
    constexpr const char *Cyan = "#00F6FF", *Yellow = "#FFEF61";
    std::string text = StatNumber(value, StatDigits::Plain);
    // A part that is 0 or less is left out with its sign: 12, 0 and 3 give "12+3".
    if (more > 0) text += TextColours::RichTextColor(Cyan, "(" + StatNumber(more, StatDigits::Plain) + ")");
    if (added > 0) text += TextColours::RichTextColor(Yellow, "+" + StatNumber(added, StatDigits::Plain));
    return text;
}
