/*
 * Turns the ids of the favourites, which the world map window owns, into pointers to rows of the
 * warp table, and sizes the panel and its scroll list to match. Opening rebuilds that list and
 * closing empties it. SetListItem then fills single rows from the same list by index.
 */
#include "ui/maps/worldmap/FavoritesWarpListCon.h"

#include "engine/SceneObject.h"
#include "engine/ui/RectTransform.h"
#include "tables/TextDataHolder.h"
#include "tables/world/TextData_WarpInfo.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/maps/worldmap/UICon_WorldMap.h"
#include "ui/maps/worldmap/WarpListItem.h"

COMPONENT(FavoritesWarpListCon, UICon, FIELDS(_InfinitScroll), ACTIONS())

void FavoritesWarpListCon::Open() {
    UICon::Open();
    UpdateFavoritesWarpList();
}
void FavoritesWarpListCon::Close() {
    UICon::Close();
    List_WarpInfo.Clear();
}

void FavoritesWarpListCon::UpdateFavoritesWarpList() {
    List_WarpInfo.Clear();
    // Ids that the table doesn't know are skipped, so there can be fewer rows than favourites.
    for (int id : Object().GetComponentInParent<UICon_WorldMap>()->list_FavoritesWarpID)
        if (const _TextData_WarpInfo* warp = TextDataHolder::GetTextData_WarpInfo().Find(id)) List_WarpInfo.Add(warp);
    // The panel is as high as its rows, but has room for at least three.
    constexpr float Frame = 120, Row = 68, Least = 3;
    // Two favourites give 120 + 68 * 3 = 324, five give 120 + 68 * 5 = 460.
    Object().Rectangle()->SetHeight(Frame + Row * std::max(Least, static_cast<float>(List_WarpInfo.Count())));
    _InfinitScroll->ScrollListSet(List_WarpInfo.Count());
}
void FavoritesWarpListCon::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const Ref<WarpListItem> row = listItem.As<WarpListItem>();
    if (!row) return;
    // An index beyond the list hides the row, so a reused row doesn't keep showing an old place.
    row->Object().SetActive(List_WarpInfo.Has(listArr));
    if (List_WarpInfo.Has(listArr)) row->ShowFavorite(*List_WarpInfo[listArr]);
}
