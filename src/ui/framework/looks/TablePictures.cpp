/*
 * Looks up the sprite that a table row, a buff record or a place names and puts it into an image
 * of a window. The overloads that take a number or a whole record fetch the row or the picture
 * first and hand it to the one that sets the sprite. UIManager::instance isn't checked, so it has
 * to exist before a sprite is set.
 */
#include "ui/framework/looks/TablePictures.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/records/BuffRecords.h"
#include "protocol/enums/Interface.h"
#include "tables/PictureOfRow.h"
#include "tables/TextDataHolder.h"
#include "tables/combat/TextData_SKillInfo.h"
#include "tables/world/TextData_WarpInfo.h"
#include "ui/framework/UIManager.h"

void ShowSkillPicture(const Ref<Image>& picture, int skill) {
    if (const auto* row = TextDataHolder::GetTextData_SKillInfo().GetBasicSkillData(skill))
        ShowSkillPicture(picture, *row);
}
void ShowSkillPicture(const Ref<Image>& picture, const _TextData_SKillInfo_New& skill) {
    if (picture) picture->SetSprite(UIManager::instance->GetSprite(skill.Skill_Icon, AtlasType::BundleSkill));
}

void DrawBuffIcon(const Ref<Image>& icon, ShownEffect& effect) {
    DrawBuffIcon(icon, effect.GetSprite());
}
// Callers must pass an icon, as it isn't checked here.
void DrawBuffIcon(const Ref<Image>& icon, const BuffPicture& picture) {
    icon->SetSprite(UIManager::instance->GetSprite(picture));
}

void ShowNpcPicture(const Ref<Image>& picture, int npc, AtlasType atlas, const std::string& own) {
    const std::string name = PictureOfNpc(own, npc);
    // With "0" the image keeps the sprite that it has.
    if (picture && name != "0") picture->SetSprite(UIManager::instance->GetSprite(name, atlas));
}

void ShowWarpPlace(const _TextData_WarpInfo& warp, const Ref<Image>& picture, const Ref<Text>& name) {
    if (picture) picture->SetSprite(UIManager::instance->GetSprite(warp.strWarp_Icon, AtlasType::BundleIconAtlas));
    WriteText(name, warp.GetName());
}
