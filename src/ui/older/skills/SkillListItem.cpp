/*
 * Fills one row with a skill's picture and level, looked up through OlderSkills, and hands presses
 * to the window around it. SetListItem stores the skill's number, on which SetTrail and SetCool
 * rely, so it has to come before them.
 */
#include "ui/older/skills/SkillListItem.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/texts/CountTexts.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "ui/framework/looks/TablePictures.h"
#include "ui/framework/widgets/CoolTimeImage.h"
#include "ui/older/skills/OlderSkills.h"
#include "ui/older/skills/SkillShopUIContainer.h"
#include "ui/older/skills/SkillUIContainer.h"

COMPONENT(SkillListItem, Component,
          FIELDS(Button_Skill, Image_InActive, TrailObj, Text_Up, Image_OwnCool, Image_TypeCool, Image_WholeCool),
          ACTIONS(ClickItem))

void SkillListItem::Init() {
    KeySkillIndex = 0;
    ShowPart(Button_Skill, false);
    ShowPart(TrailObj, false);
    for (const auto& cool : {Image_OwnCool, Image_TypeCool, Image_WholeCool}) ShowPart(cool, false);
}
void SkillListItem::SetListItem(int keySkillIndex) {
    const auto* skill = OlderSkills::Find(keySkillIndex);
    // An unknown skill leaves the row as it was; a row that is used again needs Init first to be
    // empty.
    if (!skill) return;
    KeySkillIndex = keySkillIndex;
    const int level = OlderSkills::LevelOf(keySkillIndex);
    ShowPart(Button_Skill, true);
    ShowSkillPicture(Button_Skill, keySkillIndex);
    ShowPart(Image_InActive, level == 0);
    ShowPart(Text_Up, level != 0);
    // Learned level 5 with 2 levels from items shows 7. For a skill that isn't learned the text is
    // hidden.
    Text_Up->SetText(LevelText(level + OlderSkills::AddedLevel(*skill)));
    SetTrail();
}
void SkillListItem::SetTrail() {
    const auto* skill = OlderSkills::Find(KeySkillIndex);
    ShowPart(TrailObj, skill && OlderSkills::LevelOf(KeySkillIndex) != 0 && skill->iSkill_Type == OlderSkills::Passive);
}

void SkillListItem::SetCool() {
    CoolTimeImage::ShowSkill(KeySkillIndex, Image_OwnCool, Image_TypeCool, Image_WholeCool);
}

void SkillListItem::ClickItem() {
    // The same row serves two windows; the shop is only looked for when no SkillUIContainer is
    // above it.
    if (const auto window = Object().GetComponentInParent<SkillUIContainer>())
        window->ClickSkill(this);
    else if (const auto shop = Object().GetComponentInParent<SkillShopUIContainer>())
        shop->ClickMySkillList(this);
}
