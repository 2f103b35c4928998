#include "ui/maps/worldmap/LocalMapShortcutIcon.h"

#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "tables/TextDataHolder.h"
#include "tables/world/TextData_WarpInfo.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/TablePictures.h"
#include "ui/maps/worldmap/UICon_WorldMap.h"

COMPONENT(LocalMapShortcutIcon, Component, FIELDS(_Text_Name, _Image), ACTIONS(ClickShortcut))

void LocalMapShortcutIcon::SetPos(int iWarpID, Vector2 position) {
    const _TextData_WarpInfo* warp = TextDataHolder::GetTextData_WarpInfo().Find(iWarpID);
    if (!warp) return NotUse();
    WarpInfoID = iWarpID;
    Object().SetActive(true);
    Object().Rectangle()->SetAnchoredPosition(position);
    ShowWarpPlace(*warp, _Image, _Text_Name);
}
void LocalMapShortcutIcon::NotUse() {
    WarpInfoID = -1;
    Object().SetActive(false);
}
void LocalMapShortcutIcon::ClickShortcut() {
    if (const auto map = UIManager::instance->Find<UICon_WorldMap>(enum_UICon::UICon_WorldMap))
        map->ClickShortcutIcon(WarpInfoID);
}

Ref<Component> LocalMapShortcutIcon::Instantiate() {
    return SceneObject::Copy(&Object())->GetComponent<LocalMapShortcutIcon>();
}
