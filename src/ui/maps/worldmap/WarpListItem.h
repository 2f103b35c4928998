// A row with a place to which the player can warp, in the world map's list or among his favourites.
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
    void Show(const _TextData_WarpInfo& warp, ::ListType list, bool isFavorite); // in the list of the world map
    void ShowFavorite(const _TextData_WarpInfo& warp);                           // in the panel of favourites
    void ClickListItem() override; // chooses the place on the map; a favourite asks for the price and warps
    void ClickFavorites();
    void ClickHrf(); // puts a link to the place into the chat

    int i32WarpID = 0;
    ::ListType enum_ListType{};
    bool bFavorites = false;                 // the row is in the panel of favourites
    Ref<RectTransform> LocalMapShortcutIcon; // the icon of the place on the map; only areas have one

    Ref<Image> Image_Icon;
    Ref<Text> Text_Name, Text_Level;
    Ref<SceneObject> Image_FavoritesOn;
    Ref<SceneObject> Arrow; // only for areas with places in them; it points down while these are hidden

    Ref<Component> Instantiate() override;
    void Init() override { OnPooled(); }
    void OnPooled() override;

private:
    void Fill(const _TextData_WarpInfo& warp, bool isFavorite);
};
