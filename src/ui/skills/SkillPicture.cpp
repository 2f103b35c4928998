#include "ui/skills/SkillPicture.h"

#include "engine/ui/Image.h"
#include "protocol/enums/Interface.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "ui/framework/UIManager.h"

void ShowSkillPicture(const Ref<Image>& picture, int skill) {
    const _TextData_SKillInfo_New* row = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(skill);
    if (picture && row) picture->SetSprite(UIManager::instance->GetSprite(row->Skill_Icon, AtlasType::BundleSkill));
}
