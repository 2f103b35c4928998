// The part of the world map for places to which the player can warp: their list, their icons, the price, and the warp.
#include "ui/maps/worldmap/UICon_WorldMap.h"

#include "engine/ui/Image.h"
#include "engine/ui/InputField.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/rules/WarpRules.h"
#include "game/texts/Words.h"
#include "map/MapInfo.h"
#include "map/MapManage.h"
#include "requests/NetworkMain.h"
#include "tables/TextDataHolder.h"
#include "tables/world/TextData_WarpInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/framework/looks/Shortage.h"
#include "ui/maps/worldmap/LocalMapShortcutIcon.h"
#include "ui/maps/worldmap/WarpList.h"
#include "ui/maps/worldmap/WarpListItem.h"
#include "world/control/PlayerControl.h"

// Callers check for null, since an ID can come from an icon, a row or another window and may have
// no row in the table.
static const _TextData_WarpInfo* FindWarp(int id) {
    return TextDataHolder::GetTextData_WarpInfo().Find(id);
}

// --- The list. Each area has a row, which opens to show the places in the area

void UICon_WorldMap::SetWarpList() {
    const std::pair shown(i32OpenMapIndex, i32OpenGroupIndex);
    const bool bSameCheck = listed == shown;
    // If the same map and group are already listed, the search text, the open area and the choice
    // stay as they are.
    if (bSameCheck) return;
    inputField_FindName->SetSilently(""); // a new list isn't filtered by an earlier search
    TakeBackWarpList();
    TakeBackIcons();
    listed = shown;
    // Finds the row of an area by its iWarp_MapInfoID while the list is built. An area has to come
    // before its places: a place that comes first takes the entry with a row of its own, and later
    // places are then put under that row.
    Dictionary<int, Ref<WarpList>> areas;
    for (const _TextData_WarpInfo* warp : TextDataHolder::GetTextData_WarpInfo().GetTextDatas(
             i32OpenMapIndex, {enum_WarpType::Local, enum_WarpType::Npc, enum_WarpType::Monster}))
        if (warp->HasArrival() && warp->iWarp_MapInfoID != 0 && warp->_bIsShow_On_Ui &&
            Game().mapManage->GetMapGroupNumber(warp->WarpPoint, i32OpenMapIndex) == i32OpenGroupIndex)
            AddWarp(*warp, areas);
    Set_Sibling(Image_MyPoint);
    _Parent_WarpList->RebuildNow();
}

void UICon_WorldMap::AddPlace(const _TextData_WarpInfo& warp, WarpList& area) {
    const Ref<::WarpListItem> row = _Pool_WarpListItem->GetItem();
    row->Object().SetParent(area.Inner, Keep::Local);
    row->Object().SetAsLastSibling();
    row->Show(warp, ListType::NpcList, list_FavoritesWarpID.Contains(warp.iWarp_Index));
    // The row stays hidden until its area is opened or a search finds it.
    row->Object().SetActive(false);
    area.list_WarpListItem.Add(row);
    // An area has an arrow only once there is something in it to unfold.
    ShowPart(area.warpListItem->Arrow, true);
}

// Called for faults of the table: a place without an area, or an area that occurs twice.
static void LogFaultOf(const _TextData_WarpInfo& warp, int map) {
    if (warp.iWarp_Type != enum_WarpType::Local)
        Log::Error("문서 에러 가능성 : 맵번호 : {} / Warp인덱스번호 : {} / 해당 워프 번호는 로컬지역이 아닌데 포함되는 "
                   "그룹번호가 없음",
                   map, warp.iWarp_Index);
    else
        Log::Error("문서 에러 가능성 : 맵번호 : {} / Warp인덱스번호 : {} / 해당워프의 지역번호가 중첩됨 : {}", map,
                   warp.iWarp_Index, warp.iWarp_MapInfoID);
}
// Sorts one warp into the list. With an area 7 already known, an NPC with 7 goes under it. An NPC
// with an unknown 8 is logged and gets its own row, without an icon. A second area 7 is logged as
// well and gets both a row and an icon, but places with 7 still go under the first one.
void UICon_WorldMap::AddWarp(const _TextData_WarpInfo& warp, Dictionary<int, Ref<WarpList>>& areas) {
    const bool isArea = warp.iWarp_Type == enum_WarpType::Local;
    const Ref<WarpList> known = areas.Get(warp.iWarp_MapInfoID);
    if (!isArea && known) return AddPlace(warp, *known);
    if (!isArea || known) LogFaultOf(warp, i32OpenMapIndex); // it still gets a row of its own

    const Ref<WarpList> area = CreateWarpListItem(warp);
    if (!known) areas.Add(warp.iWarp_MapInfoID, area);
    if (isArea) AddAreaIcon(warp, *area);
}
Ref<WarpList> UICon_WorldMap::CreateWarpListItem(const _TextData_WarpInfo& warp) {
    const Ref<WarpList> area = _Pool_WarpList->GetItem();
    WarpListItem_.Add(area);
    area->Object().SetParent(&_Parent_WarpList->Object(), Keep::Local);
    // A row from the pool can have any position among its siblings, so it is moved to the end to
    // keep the order in which rows are added.
    area->Object().SetAsLastSibling();
    area->Object().SetActive(true);
    area->warpListItem->Object().SetActive(true);
    area->warpListItem->Show(warp, ListType::AreaList, list_FavoritesWarpID.Contains(warp.iWarp_Index));
    return area;
}

// Lists the areas on the picture of the region map, using the icons that are already part of that
// picture. Both early returns come before anything is taken back, so without a picture or icons
// the old list stays.
void UICon_WorldMap::SetListType_Area() {
    if (!prefab_LocalMap) return;
    const auto icons = prefab_LocalMap->GetComponentsInChildren<LocalMapShortcutIcon>(true);
    if (icons.Empty()) return;
    inputField_FindName->SetSilently("");
    TakeBackWarpList();
    TakeBackIcons();
    listed = {}; // the next region gets its own list again
    for (const Ref<LocalMapShortcutIcon>& icon : icons) {
        const _TextData_WarpInfo* warp = FindWarp(icon->WarpInfoID);
        if (!warp || warp->iWarp_Favorites != 1) continue;
        // This icon belongs to the picture, not to the pool. It is therefore not added to
        // Lst_LocalMapShortcutIcon, or TakeBackIcons would put it into the pool.
        CreateWarpListItem(*warp)->warpListItem->LocalMapShortcutIcon = icon->Object().GetComponent<RectTransform>();
    }
    _Parent_WarpList->RebuildNow();
}

void UICon_WorldMap::AddAreaIcon(const _TextData_WarpInfo& warp, WarpList& area) {
    const Ref<LocalMapShortcutIcon> icon = _Pool_LocalMapShotIcon->GetItem();
    icon->Object().SetParent(&LocalContainer->Object(), Keep::Local);
    icon->Object().SetLocalScale({IconScale(), IconScale(), 1});
    icon->SetPos(warp.iWarp_Index, PlaceOf(warp.WarpPoint));
    // The list is needed to give the icon back later, while the row keeps its mark so that
    // choosing the row finds the place on the map.
    Lst_LocalMapShortcutIcon.Add(icon);
    area.warpListItem->LocalMapShortcutIcon = icon->Object().GetComponent<RectTransform>();
}

// Gives all rows back to their pools. The rows of places go first and their list is cleared, so
// that an area taken from the pool again doesn't still hold rows that are now used elsewhere.
void UICon_WorldMap::TakeBackWarpList() {
    ShowPart(_Selected_ListObj, false);
    for (const Ref<WarpList>& area : WarpListItem_) {
        area->Off();
        for (const Ref<::WarpListItem>& row : area->list_WarpListItem) _Pool_WarpListItem->PoolItem(row);
        area->list_WarpListItem.Clear();
        _Pool_WarpList->PoolItem(area);
    }
    WarpListItem_.Clear();
}
void UICon_WorldMap::TakeBackIcons() {
    for (const Ref<LocalMapShortcutIcon>& icon : Lst_LocalMapShortcutIcon) _Pool_LocalMapShotIcon->PoolItem(icon);
    Lst_LocalMapShortcutIcon.Clear();
    // The icon of the chosen inner place isn't pooled. It is only put out of use, and
    // ShowInnerIcon uses it again.
    if (Inner_ShortcutIcon) Inner_ShortcutIcon->NotUse();
}

// --- Choosing a place

void UICon_WorldMap::Unfold(const Ref<::WarpListItem>& area) {
    // At most one area is open at a time. With null no row matches, so all areas are folded.
    for (const Ref<WarpList>& each : WarpListItem_)
        if (each->warpListItem != area)
            each->Off();
        else if (!each->IsOn())
            each->On();
    if (Inner_ShortcutIcon) Inner_ShortcutIcon->NotUse();
}

void UICon_WorldMap::ClickListItem(const Ref<::WarpListItem>& listItem, bool bShortIcon) {
    // A press on an icon leaves the position of the map alone; a press in the list also calls
    // SetLocalContainerPos for the chosen mark.
    if (bShortIcon) {
        Choose(listItem);
        return Set_Sibling(chosenMark);
    }
    // This has to be read before the choice, because choosing an area opens it. Afterwards it
    // would look open each time, and the first press would fold it again at once.
    const bool wasOpen = std::ranges::any_of(
        WarpListItem_, [&](const Ref<WarpList>& area) { return area->warpListItem == listItem && area->IsOn(); });
    ChooseAndShow(listItem);
    // A second press on an open area folds it, but the area stays chosen, with its price and
    // frame.
    if (wasOpen) Unfold(nullptr);
}
void UICon_WorldMap::ChooseAndShow(const Ref<::WarpListItem>& row) {
    Choose(row);
    SetLocalContainerPos(chosenMark);
}
// The area in which a place lies.
static Ref<::WarpListItem> AreaOf(const Ref<::WarpListItem>& place, const List<Ref<WarpList>>& areas) {
    for (const Ref<WarpList>& area : areas)
        if (area->list_WarpListItem.Contains(place)) return area->warpListItem;
    // Null makes Unfold close all areas.
    return nullptr;
}
void UICon_WorldMap::Choose(const Ref<::WarpListItem>& row) {
    const bool isArea = row->enum_ListType == ListType::AreaList;
    if (isArea) {
        Unfold(row);
    } else {
        // A place in a folded area is hidden, so its area is opened first. The icon has to be
        // shown after that, since Unfold puts the inner icon out of use.
        if (!IsShown(row)) Unfold(AreaOf(row, WarpListItem_));
        ShowInnerIcon(row->i32WarpID);
    }
    if (_Selected_ListObj) LayFrame(_Selected_ListObj->Object(), row->Object(), {0, 0});
    // Stays null if the row has no icon on the map. SetWarpCostAndBtn then treats it as no choice,
    // even though the warp ID is valid.
    Ref<RectTransform> place;
    if (isArea)
        place = row->LocalMapShortcutIcon;
    else if (Inner_ShortcutIcon)
        place = Inner_ShortcutIcon->GetComponent<RectTransform>();
    SetWarpCostAndBtn(row->i32WarpID, place);
}

// Shows the icon of an NPC or a hunting ground. Only the chosen one has an icon.
void UICon_WorldMap::ShowInnerIcon(int warpId) {
    const _TextData_WarpInfo* warp = FindWarp(warpId);
    if (!warp) return Log::Error("없는 맵인덱스의 inner 워프 인덱스 :{}", warpId);
    if (Lst_LocalMapShortcutIcon.Empty())
        return Log::Error("메인 탭에 해당하는 아이콘은 없는데 inner 아이콘은 생성한다?");
    // Taken from the pool once and then kept, moving from one chosen place to the next.
    if (!Inner_ShortcutIcon) {
        Inner_ShortcutIcon = _Pool_LocalMapShotIcon->GetItem();
        Inner_ShortcutIcon->Object().SetParent(&LocalContainer->Object(), Keep::Local);
    }
    // The scale is set each time, since the zoom may have changed since the icon was last shown.
    Inner_ShortcutIcon->Object().SetLocalScale({IconScale(), IconScale(), 1});
    Inner_ShortcutIcon->SetPos(warpId, PlaceOf(warp->WarpPoint));
}

void UICon_WorldMap::ClickShortcutIcon(int warpId) {
    if (!IsShown(WarpListCon)) return;
    for (const Ref<WarpList>& area : WarpListItem_)
        for (const Ref<::WarpListItem>& row : area->Rows())
            if (row->i32WarpID == warpId) return ClickListItem(row, true);
}

void UICon_WorldMap::LetGo() {
    ShowPart(_Selected_ListObj, false);
    if (Inner_ShortcutIcon) Inner_ShortcutIcon->NotUse();
    SetWarpCostAndBtn(0, nullptr);
}

// Both fields are set before ShowWarpPrice, which reads them instead of taking parameters. A null
// place means that nothing is chosen, whatever the ID.
void UICon_WorldMap::SetWarpCostAndBtn(int warpId, const Ref<RectTransform>& place) {
    WarpIndex = warpId;
    chosenMark = place;
    const _TextData_WarpInfo* warp = place ? FindWarp(warpId) : nullptr;
    ShowPart(Icon_Select, warp != nullptr);
    ShowWarpPrice();
    if (!warp) return;
    Icon_Select->SetAnchoredPosition(place->AnchoredPosition());
    ShowPart(_Icon_Select_Name, true);
    WriteText(_Icon_Select_Name, warp->GetName());
    Icon_Select->Object().SetAsLastSibling();
}

// Also runs when coins or stats change while the window is open, so it works only from the stored
// choice.
void UICon_WorldMap::ShowWarpPrice() {
    UIManager& windows = *UIManager::instance;
    const _TextData_WarpInfo* warp = chosenMark ? FindWarp(WarpIndex) : nullptr;
    if (!warp) {
        SetUsable(Button_Warp, false);
        SetWhyDead(Button_Warp, Words("UI.WORLDMAP.CHOOSE"));
        Image_Cost->SetSprite(windows.GetSprite_Goods(enum_CostType::Coin));
        PriceLook::ShowPrice(Text_CostCoin, NoneText, true);
        return;
    }
    const int cost = warp->GetCost();
    const enum_CostType currency = warp->GetCostType();
    // ShowPrice writes the price and also returns whether the button is usable, so text and button
    // can't disagree.
    SetUsable(Button_Warp, PriceLook::ShowPrice(Text_CostCoin, cost, currency));
    SetWhyDead(Button_Warp, ShortageText(currency, cost));
    Image_Cost->SetSprite(windows.GetSprite_Goods(currency));
}
// Some stats make ways cheaper.
static const bool priceFollows =
    WindowKinds::RefreshesWith<UICon_WorldMap>({Refresh::Coins, Refresh::Stats}, enum_UICon::UICon_WorldMap,
                                               [](UICon_WorldMap& window) { window.ShowWarpPrice(); });

// --- Warping

void UICon_WorldMap::ClickWarp() {
    if (!Button_Warp->TakesTouches) return;
    GameMain& game = Game();
    // Each bit is one reason against the warp, so several can be set at once, and 0 means that
    // there is none.
    const int reasons = game.TryWarp(WarpIndex);
    if (reasons == 0) {
        game.StopAutoQuest();
        game.playerControl->ClearAllAction();
        const _TextData_WarpInfo* warp = FindWarp(WarpIndex);
        // The destination is copied when the dialog opens. Choosing another place before the
        // player agrees doesn't change where this payment leads.
        return Dialogs::Pay(warp ? warp->GetCost() : 0, warp ? warp->GetCostType() : enum_CostType::Null,
                            [to = WarpIndex] { Game().networkMain->UIWarp(to); });
    }
    game.TryWarpErrorMsg(reasons);
    // The enum gives the position of the bit, not its value: position 2 would give the mask 4, and
    // reasons of 6 would contain it.
    constexpr int IsDead = 1 << ToInt(enum_TryWarpBit::IsDead);
    // Other reasons leave the map open, so that another place can be chosen.
    if ((reasons & IsDead) != 0) Close();
}
// Registered when the program starts. It acts on whichever world map the UIManager finds when a
// warp begins, and does nothing if there is none.
static const int mapClosesForWarps = WarpRules::WarpBegins.Add([] {
    if (const auto map = UIManager::instance->Find<UICon_WorldMap>(enum_UICon::UICon_WorldMap)) map->WarpResult();
});

// --- Places that other windows lead to, such as the books

void UICon_WorldMap::NpcBookParantOpen(int warpIndex) {
    const _TextData_WarpInfo* warp = FindWarp(warpIndex);
    // An unknown ID returns before the view changes, so the map stays as it was.
    if (!warp) return;
    ClickWorldMap();
    ClickLocalIcon(warp->iWarp_MapID);
    // Compares only the rows of areas, in the list as it stands after the two calls above. Places
    // inside an area are found by NpcBookOpen.
    for (const Ref<WarpList>& area : WarpListItem_)
        if (area->warpListItem->i32WarpID == warpIndex) return ChooseAndShow(area->warpListItem);
}
// Looks only through the places in the present list and doesn't change the map, so the right map
// has to be open already. If the place isn't listed, nothing happens.
void UICon_WorldMap::NpcBookOpen(int warpIndex) {
    for (const Ref<WarpList>& area : WarpListItem_)
        for (const Ref<::WarpListItem>& row : area->list_WarpListItem)
            if (row->i32WarpID == warpIndex) return ChooseAndShow(row);
}
