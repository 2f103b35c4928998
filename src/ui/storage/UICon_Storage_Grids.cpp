// The places of the storage and of the inventory, side by side.
#include "engine/Numbers.h"
#include "engine/ui/DoublePress.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/Shops.h"
#include "protocol/enums/Items.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/inventory/UICon_Confirm_TradeList.h"
#include "ui/inventory/UICon_SlotAdd.h"
#include "ui/inventory/WeightGauge.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ItemMarks.h"
#include "ui/items/ListItem_Item_S.h"
#include "ui/items/UICon_Item_Detail.h"
#include "ui/storage/UICon_Storage.h"

using Kind = enum_UICon;
using Side = UICon_Storage::Side;

// SetItemList gives the number to the scroll, and SetListItem tells by it which side a cell
// belongs to.
static constexpr int StoredCells = 1, CarriedCells = 2; // InfinitScroll::Type of the two grids
using PlacesToBuy = CP_Increace_Inventory;

static bool IsOfKind(const UICon_Storage::Item& item, int kind) {
    // Comes before the table look-up, so an item without a row still appears under EveryKind,
    // though under no other tab.
    if (kind == UICon_Storage::EveryKind) return true;
    const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(item->index);
    return row && row->TabInBag() == kind;
}

// --- What they hold

UICon_Storage::Grid UICon_Storage::GridOf(Side side) {
    // Lets the other methods work on either side with the same code. Kind refers to the window's
    // own member, so ChooseKind can assign it through a const Grid; Places is the number of places
    // at the time of the call.
    if (side == Side::Storage)
        return {.Copies = _Dic_Storage,
                .Listed = listStored,
                .Kind = MainTap,
                .Scroll = _infinitScroll,
                .Tabs = Text_MainTab,
                .TabMarks = Obj_MainTab,
                .Places = Game().wherehouseCnt};
    return {.Copies = _Dic_StorageInven,
            .Listed = listCarried,
            .Kind = _iMainTab,
            .Scroll = _InvenScroll,
            .Tabs = _Text_MainTab,
            .TabMarks = _MainTabSelected,
            .Places = Game().inventoryCnt};
}
void UICon_Storage::SetItemList(Side side) {
    const Grid grid = GridOf(side);
    grid.Listed.Clear();
    // The copies are listed, not the live items, so the counts shown are those that remain after
    // the deal.
    for (const auto& [unique, item] : grid.Copies)
        if (IsOfKind(item, grid.Kind)) grid.Listed.Add(item);
    grid.Scroll->Type = side == Side::Storage ? StoredCells : CarriedCells;
    // The scroll gets the number of places, not of listed items. With 40 places and 12 items
    // listed, ListedAt returns null for 12 to 39, and those cells are drawn empty.
    grid.Scroll->RefillInPlace(grid.Places);
}
UICon_Storage::Item UICon_Storage::ListedAt(int place, Side side) {
    const List<Item>& listed = GridOf(side).Listed;
    return listed.Has(place) ? listed[place] : nullptr;
}
void UICon_Storage::ChooseKind(Side side, int kind) {
    const Grid grid = GridOf(side);
    // This changes the choice but not the list: the caller has to run SetItemList afterwards, as
    // UpdateStorage and InventoryReset do.
    grid.Kind = kind;
    // Tabs are counted from 0, and EveryKind is the first of them.
    PaintTabs(grid.Tabs, grid.TabMarks, kind - EveryKind);
    grid.Scroll->ResetLine();
}

void UICon_Storage::UpdateStorage() {
    SetItemList(Side::Storage);
    SlotNumUpdate();
}

void UICon_Storage::SlotNumUpdate() {
    const GameMain& game = Game();
    // Counts the live items, so neither the chosen tab nor an unfinished deal changes the number.
    Text_SlotNum->SetText(PlacesText(game.warehouseItems_New.Count(), game.wherehouseCnt));
    ShowPart(_ButtonStorageSlotAdd, game.wherehouseCnt < PlacesToBuy::Most[PlacesToBuy::Storage]);
}

// Refills both grids from their copies and drops the selection. It leaves the copies' counts
// alone, so whoever changes the deal must call ShowRest first.
void UICon_Storage::InventoryReset() {
    GameMain& game = Game();
    for (const Side side : {Side::Inven, Side::Storage}) SetItemList(side);
    UIManager::instance->Select_ListItemT(nullptr);
    // The weight as it is now, with a change of 0. What it would be after the deal is shown
    // separately by SetWeight.
    ShowWeight(_Text_InvenWeight, _Image_InvenWeight, game.GetInvenWeight(0));
    ShowTakenPlaces(_Text_InvenCnt);
    ShowPart(_ButtonInvenSlotAdd, game.inventoryCnt < PlacesToBuy::Most[PlacesToBuy::Bag]);
}

void UICon_Storage::ClickMainTab(int tab) {
    // ClickStorageProcess moves whatever is ticked, visible or not, so the ticks go before the new
    // tab can hide their stacks.
    Ticked.Clear();
    ChooseKind(Side::Storage, tab);
    UIManager& windows = *UIManager::instance;
    if (windows.CheckUIActive(Kind::UICon_Item_Detail)) windows.UIClose(Kind::UICon_Item_Detail);
    windows.Select_ListItem(nullptr);
    UpdateStorage();
}

void UICon_Storage::ClickInvenMainTab(int iTab) {
    ChooseKind(Side::Inven, iTab);
    InventoryReset();
}

void UICon_Storage::Click_SlotAdd(int iType) {
    UICon_SlotAdd::Offer(iType);
}

// --- Their cells

void UICon_Storage::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int type) {
    // The cells of both grids are filled through here.
    const auto cell = listItem.As<ListItem_Item_S>();
    if (!cell) return;
    cell->ListArr = listArr;
    const Side side = type == CarriedCells ? Side::Inven : Side::Storage;
    FillCell(cell, ListedAt(listArr, side), side);
}

// Whether what remains of the item after the deal can be moved.
static bool CanMove(const UICon_Storage::Item& item, Side from) {
    // The count is that of the grid's copy, which ShowRest lowers: once all 30 of a stack are in
    // the deal it is 0, and the stack can't be moved again. The rule about what may be stored
    // applies to the inventory's side alone.
    return item->qtx >= 1 && (from == Side::Storage || ItemLiveData_New::CheckCanStorage(item));
}
// An empty place comes with a null item. Each setting below then gets its neutral value, so that
// nothing of an earlier item stays in the cell.
void UICon_Storage::FillCell(const Ref<ListItem_Item_S>& cell, const Item& item, Side side) {
    cell->SetUICon(Kind::UICon_Storage);
    cell->itemIcon->SetItemIcon(item, item ? enum_ItemIcon_Type::Equip : enum_ItemIcon_Type::Basic);
    cell->UlDataKey = item ? item->unique : 0;
    cell->FollowChoice(Selected_ItemID);
    const bool isOut = item && !CanMove(item, side);
    cell->On_Off_BlurObj(isOut, isOut);
    Tick(cell, item && IsTicked(item, side));
}
bool UICon_Storage::IsTicked(const Item& item, Side side) const {
    // While the window of many is open for this side, its list decides about the ticks, and Ticked
    // isn't consulted.
    const auto many = WindowOfMany(side);
    return many ? many->IsOnList(item) : Ticked.Contains(item->unique);
}

void UICon_Storage::Tick(const Ref<ListItem_Item_S>& cell, bool on) {
    if (on)
        TickCell(&cell->Object(), CheckBoxTemplate);
    else
        UntickCell(&cell->Object());
}

// The cases are tried in order: an item that can't be moved, the window of many, ticking whole
// stacks, and at last the ordinary press. Each of the first three returns, so a press has one
// effect.
void UICon_Storage::ClickListItem(const Ref<SceneObject>& listItem) {
    const auto cell = listItem ? listItem->GetComponent<ListItem_Item_S>() : nullptr;
    const Item item = cell && cell->itemIcon ? cell->itemIcon->LiveData : nullptr;
    if (!item) return;
    // The cell doesn't say which side it is on, so the storage's scroll is asked whether the cell
    // is one of its own.
    const bool isStored = _infinitScroll->list_ListItem.Contains(cell);
    const Side side = isStored ? Side::Storage : Side::Inven;
    if (!CanMove(item, side)) {
        // This tells him why an item can't be stored. If it can, all of it is on the list already.
        if (ItemLiveData_New::CheckCanStorage(item, true)) ToastWords("SYSTEM.ERROR.CANT_REGISTER");
        return;
    }
    if (const auto many = WindowOfMany(side)) return many->Tap(item);
    if (_enum_StorageAllModeType != Side::None) {
        DoublePress::HappensOnce(); // though at other times a second press would move the thing
        // Remove tells whether the stack was ticked, so a press turns its tick round. Only this
        // cell is redrawn; the grids needn't be refilled.
        const bool wasTicked = Ticked.Remove(item->unique);
        if (!wasTicked) Ticked.Add(item->unique);
        return Tick(cell, !wasTicked);
    }
    const auto as =
        isStored ? enum_UICon_Item_DetailOpenType::Storage_Storage : enum_UICon_Item_DetailOpenType::Storage_Inven;
    // The detail window opens only if PressButton returns false.
    if (!UICon_Item_Detail::PressButton(item->unique, as,
                                        isStored ? enum_DetailButton::Storage_From_Warehouse
                                                 : enum_DetailButton::Storage_From_Inven))
        UIManager::instance->UIOpen_DetailItem(item, as);
    // Remembered by the item's unique rather than by the cell, because FillCell passes it to
    // FollowChoice whenever the grids are refilled, and the item may lie in another cell by then.
    Selected_ItemID = cell->UlDataKey;
    cell->SelectListItem();
}

// --- Ticking whole stacks

void UICon_Storage::ClickAllInvenMode(bool bOnOff) {
    // TickIn comes first: it empties Ticked without redrawing the cells, and the refill in
    // BeginDeal then removes the old ticks from the screen. BeginDeal also leaves the deal empty,
    // so a request consists of ticked stacks alone.
    TickIn(bOnOff ? Side::Inven : Side::None);
    BeginDeal(Side::Inven);
}
void UICon_Storage::ClickAllStorageMode(bool bOnOff) {
    // Switching off ends the ticking, but the deal still begins on the storage's side.
    TickIn(bOnOff ? Side::Storage : Side::None);
    BeginDeal(Side::Storage);
}

void UICon_Storage::TickIn(Side side) {
    // Set here for ClickListItem, which ticks stacks instead of opening their details while this
    // isn't None.
    _enum_StorageAllModeType = side;
    Ticked.Clear();
    const bool ofInventory = side == Side::Inven, ofStorage = side == Side::Storage;
    // Each pair of buttons gives way to another while its side is being ticked. With None, the
    // usual buttons of both sides are back.
    for (const auto& button : {_Button_StorageBack, _Button_Sort}) ShowPart(button, !ofStorage);
    for (const auto& button : {_Button_AllBack, _Button_AllBackCancel}) ShowPart(button, ofStorage);
    for (const auto& button : {_Button_AllBundle, _Button_AutoStorage}) ShowPart(button, !ofInventory);
    for (const auto& button : {_Button_AllStorage, _Button_AllCancel}) ShowPart(button, ofInventory);

    // The grid with the ticks is in front of the veil, and everything else behind it.
    const auto place = [this](const Ref<SceneObject>& pane, bool isInFront) {
        const Ref<SceneObject>& parent = isInFront ? _AllSellLock_Obj : _MainCon;
        if (pane->Parent() != parent) pane->SetParent(parent);
    };
    // At most one of the two is in front. With None, both go back under _MainCon.
    place(_InvenCon, ofInventory);
    place(_StorageCon, ofStorage);
    ShowPart(_Image_AllSellLock, side != Side::None);
    // As the last of its siblings it is drawn over them, together with the pane it now holds.
    _AllSellLock_Obj->SetAsLastSibling();
    UIManager& windows = *UIManager::instance;
    if (windows.CheckUIActive(Kind::UICon_Item_Detail)) windows.UIClose(Kind::UICon_Item_Detail);
}
