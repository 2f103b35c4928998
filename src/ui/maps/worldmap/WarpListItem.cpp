/*
 * Fills one reusable row from a warp's table entry and handles its clicks. Both Show methods set
 * bFavorites before the shared Fill, and that flag later decides where a click on the row goes: to
 * the world map window, or straight to the warp question. The map window is looked up at each
 * click and skipped if it isn't found.
 */
#include "ui/maps/worldmap/WarpListItem.h"

#include "engine/SceneObject.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/player/Stat.h"
#include "tables/TextDataHolder.h"
#include "tables/world/TextData_WarpInfo.h"
#include "ui/chat/Chat_Hrf_Data.h"
#include "ui/chat/UICon_Chat.h"
#include "ui/framework/FollowingText.h"
#include "ui/framework/Launch.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/TablePictures.h"
#include "ui/maps/WarpQuestion.h"
#include "ui/maps/worldmap/UICon_WorldMap.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(WarpListItem, ListItem, FIELDS(Image_Icon, Text_Name, Text_Level, Image_FavoritesOn, Arrow),
          ACTIONS(ClickListItem, ClickFavorites, ClickHrf))

static Ref<UICon_WorldMap> WorldMap() {
    return UIManager::instance->Find<UICon_WorldMap>(enum_UICon::UICon_WorldMap);
}

void WarpListItem::Show(const _TextData_WarpInfo& warp, ::ListType list, bool isFavorite) {
    enum_ListType = list;
    bFavorites = false;
    Fill(warp, isFavorite);
}
void WarpListItem::ShowFavorite(const _TextData_WarpInfo& warp) {
    bFavorites = true;
    Fill(warp, true);
}
void WarpListItem::Fill(const _TextData_WarpInfo& warp, bool isFavorite) {
    i32WarpID = warp.iWarp_Index;
    // A pooled row may still hold the icon of its previous place.
    LocalMapShortcutIcon = nullptr;
    ShowWarpPlace(warp, Image_Icon, Text_Name);
    // Captures the level by value, since the text can be worked out again on a later refresh, when
    // warp may be gone. Without a character the player's level counts as 0.
    ShowFollowing(Text_Level, Refresh::Level, [needed = warp.iWarp_Level] {
        const Ref<PC> own = OwnCharacter();
        return TextData_WarpInfo::GetLevelOverColor(needed, own ? own->level : 0);
    });
    ShowPart(Image_FavoritesOn, isFavorite);
    // Hidden on every fill, so an area's arrow has to be shown again after its row is filled.
    ShowPart(Arrow, false);
}

void WarpListItem::ClickListItem() {
    if (!bFavorites) {
        if (const Ref<UICon_WorldMap> map = WorldMap()) map->ClickListItem(this, false);
        return;
    }
    const _TextData_WarpInfo* warp = TextDataHolder::GetTextData_WarpInfo().Find(i32WarpID);
    if (warp) WarpQuestion::Ask(*warp, warp->GetCostType());
}
void WarpListItem::ClickFavorites() {
    if (const Ref<UICon_WorldMap> map = WorldMap()) map->ClickFavoritesWarp(i32WarpID);
}
void WarpListItem::ClickHrf() {
    // The callback holds its own share of the link, so the link outlives this method if the chat
    // takes it later.
    const auto link = std::make_shared<Chat_Hrf_Data_MapWarp>(i32WarpID);
    if (const Ref<UICon_WorldMap> map = WorldMap()) map->Close();
    Inform<UICon_Chat>(enum_UICon::UICon_Chat, [link](UICon_Chat& chat) { chat.RegistHrf(link); });
}

Ref<Component> WarpListItem::Instantiate() {
    return SceneObject::Copy(&Object())->GetComponent<WarpListItem>();
}
void WarpListItem::OnPooled() {
    Object().SetActive(false);
}
