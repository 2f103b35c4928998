/*
 * Fills a picture and a name label from a row of the warp table; the icon comes from
 * BundleIconAtlas, and a null picture is skipped.
 */
#include "ui/maps/WarpPlace.h"

#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "protocol/enums/Interface.h"
#include "tables/world/TextData_WarpInfo.h"
#include "ui/framework/UIManager.h"

void ShowWarpPlace(const _TextData_WarpInfo& warp, const Ref<Image>& picture, const Ref<Text>& name) {
    if (picture) picture->SetSprite(UIManager::instance->GetSprite(warp.strWarp_Icon, AtlasType::BundleIconAtlas));
    WriteText(name, warp.GetName());
}
