// The part of the world map for favourite places, and for searching in the list.
#include "ui/maps/worldmap/UICon_WorldMap.h"

#include "engine/Preferences.h"
#include "engine/TextTools.h"
#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/world/TextData_WarpInfo.h"
#include "ui/maps/worldmap/FavoritesWarpListCon.h"
#include "ui/maps/worldmap/WarpList.h"
#include "ui/maps/worldmap/WarpListItem.h"

// --- Favourites. The window reads them when it opens, and writes them when it closes.

static std::string FavoriteKey(int place) {
    // The number is the slot in the list, not the warp ID: slot 3 is stored under "warpInfoID_3",
    // whichever place stands there.
    return fmt::format("warpInfoID_{}", place);
}

// An ID is kept only if the warp table has a row for it, so gaps close up: if slots 0 to 2 hold 5,
// 8 and 9 and the table has no 8, the list becomes 5, 9, and the next save puts them in slots 0
// and 1.
void UICon_WorldMap::GetFavoritesWarpList() {
    list_FavoritesWarpID.Clear();
    for (int i = 0; i < i32MaxFavorites; ++i)
        if (const int id = Preferences().GetInt(FavoriteKey(i)); TextDataHolder::GetTextData_WarpInfo().Find(id))
            list_FavoritesWarpID.Add(id);
}
void UICon_WorldMap::SaveFavoritesWarpList() {
    // Slots past the end of the list are written too, as 0. Without that, a favourite that was
    // removed would come back from its old slot at the next reading.
    for (int i = 0; i < i32MaxFavorites; ++i)
        Preferences().SetInt(FavoriteKey(i), list_FavoritesWarpID.Has(i) ? list_FavoritesWarpID[i] : 0);
}

void UICon_WorldMap::ClickFavoritesWarp(int wid) {
    // Remove also tells whether the place was a favourite. The limit is checked only when adding,
    // so a full list can still be shortened.
    if (!list_FavoritesWarpID.Remove(wid)) {
        if (list_FavoritesWarpID.Count() >= i32MaxFavorites) return ToastWords("UI.WORLDMAP.ERROR.Msg.1");
        list_FavoritesWarpID.Add(wid);
    }
    UpdateFavoritesWarpList();
    if (IsShown(FavoritesWarpListCon_)) FavoritesWarpListCon_->UpdateFavoritesWarpList();
}
void UICon_WorldMap::UpdateFavoritesWarpList() {
    for (const Ref<WarpList>& area : WarpListItem_)
        for (const Ref<::WarpListItem>& row : area->Rows())
            ShowPart(row->Image_FavoritesOn, list_FavoritesWarpID.Contains(row->i32WarpID));
}
void UICon_WorldMap::ClickFavoritesList() {
    if (FavoritesWarpListCon_) FavoritesWarpListCon_->Open();
}

// --- Searching

static bool Fits(const Ref<::WarpListItem>& row, const std::string& typed) {
    return IsFoundBy(row->Text_Name->GetText(), typed);
}
static bool HasFitting(const Ref<WarpList>& area, const std::string& typed) {
    return std::ranges::any_of(area->Rows(), [&](const Ref<::WarpListItem>& row) { return Fits(row, typed); });
}
// An area is also shown if only one of its places fits.
static void ShowFitting(const Ref<WarpList>& area, const std::string& typed) {
    ShowPart(area->warpListItem, HasFitting(area, typed));
    for (const Ref<::WarpListItem>& row : area->list_WarpListItem) ShowPart(row, Fits(row, typed));
    area->TurnArrow();
}
static void ShowFolded(WarpList& area) {
    ShowPart(area.warpListItem, true);
    area.Off();
}
void UICon_WorldMap::Search() {
    const std::string typed = inputField_FindName->GetText();
    // If nothing is typed, or nothing fits in the whole list, all areas are shown folded instead
    // of an empty list.
    const bool hasFound = !typed.empty() && std::ranges::any_of(WarpListItem_, [&](const Ref<WarpList>& area) {
        return HasFitting(area, typed);
    });
    for (const Ref<WarpList>& area : WarpListItem_)
        if (hasFound)
            ShowFitting(area, typed);
        else
            ShowFolded(*area);
    _Parent_WarpList->RebuildNow();
    // When the search has hidden the chosen row, the choice is dropped too, so that the warp
    // button can't act on a place that is no longer seen in the list.
    if (_Selected_ListObj && !_Selected_ListObj->Object().ActiveInHierarchy()) LetGo();
}
