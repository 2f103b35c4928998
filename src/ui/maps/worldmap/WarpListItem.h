// A place to which one can warp, on the world map's list or among the player's favourites.
#pragma once

#include "ui/framework/ListItem.h"
#include "ui/framework/ObjectPool_PoolAlbe.h"

class Image;
class RectTransform;
class Text;
class _TextData_WarpInfo;
enum class ListType : int32_t;

class WarpListItem : public ListItem, public PoolAlbe {
public:
    void Show(const _TextData_WarpInfo& warp, bool isFavorite);
    void ClickListItem() override; // chooses it on the map; a favourite asks for the price and warps
    void ClickFavorites();
    void ClickHrf(); // puts a link to it into the chat

    int i32WarpID = 0;
    ::ListType enum_ListType{};
    bool bFavorites = false;                 // it lies in the panel of favourites
    Ref<RectTransform> LocalMapShortcutIcon; // its icon on the map; only areas have one

    Ref<Image> Image_Icon;
    Ref<Text> Text_Name, Text_Level;
    Ref<SceneObject> Image_FavoritesOn;
    Ref<SceneObject> Arrow; // an area with places in it has one: down while they are hidden

    Ref<Component> Instantiate() override;
    void Init() override { OnPooled(); }
    void OnPooled() override;
};
