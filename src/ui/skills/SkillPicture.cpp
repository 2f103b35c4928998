/*
 * Puts a skill's icon on an image; the number is first looked up as a table row, and both
 * overloads end in the second one, which skips an empty picture.
 */
#include "ui/skills/SkillPicture.h"

#include "engine/ui/Image.h"
#include "protocol/enums/Interface.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "ui/framework/UIManager.h"

void ShowSkillPicture(const Ref<Image>& picture, int skill) {
    if (const auto* row = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(skill))
        ShowSkillPicture(picture, *row);
}
void ShowSkillPicture(const Ref<Image>& picture, const _TextData_SKillInfo_New& skill) {
    if (picture) picture->SetSprite(UIManager::instance->GetSprite(skill.Skill_Icon, AtlasType::BundleSkill));
}
