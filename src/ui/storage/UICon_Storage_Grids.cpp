// The places of the storage and of the inventory, side by side.
#include "engine/Numbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/Shops.h"
#include "protocol/enums/BagActions.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/inventory/UICon_Confirm_TradeList.h"
#include "ui/inventory/UICon_SlotAdd.h"
#include "ui/inventory/WeightGauge.h"
#include "ui/items/CellTick.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ListItem_Item_S.h"
#include "ui/items/UICon_Item_Detail.h"
#include "ui/storage/StorageBulk.h"
#include "ui/storage/UICon_Storage.h"

using Kind = enum_UICon;
using Mode = enum_StorageAllModeType;

static constexpr int StoredCells = 1, CarriedCells = 2; // InfinitScroll::Type of the two grids
using PlacesToBuy = CP_Increace_Inventory;

static bool IsOfKind(const UICon_Storage::Item& item, int kind) {
    if (kind == UICon_Storage::EveryKind) return true;
    const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(item->index);
    return row && row->TabInBag() == kind;
}

// --- What they hold

UICon_Storage::Grid UICon_Storage::GridFor(int way) {
    if (way == StorageMove::TakesOut)
        return {.Copies = _Dic_Storage,
                .Kind = MainTap,
                .Scroll = _infinitScroll,
                .Tabs = Text_MainTab,
                .TabMarks = Obj_MainTab,
                .Places = Game().wherehouseCnt};
    return {.Copies = _Dic_StorageInven,
            .Kind = _iMainTab,
            .Scroll = _InvenScroll,
            .Tabs = _Text_MainTab,
            .TabMarks = _MainTabSelected,
            .Places = Game().inventoryCnt};
}
void UICon_Storage::SetItemList(int way) {
    const Grid grid = GridFor(way);
    List<Item> listed;
    for (const auto& [unique, item] : grid.Copies)
        if (IsOfKind(item, grid.Kind)) listed.Add(item);
    const bool isStored = way == StorageMove::TakesOut;
    if (isStored) {
        list_ItemID.Clear();
        for (const Item& item : listed) list_ItemID.Add(item->unique);
    } else {
        _List_Inven = listed;
    }
    grid.Scroll->Type = isStored ? StoredCells : CarriedCells;
    grid.Scroll->RefillInPlace(grid.Places);
}
UICon_Storage::Item UICon_Storage::ListedAt(int place, int way) const {
    if (way == StorageMove::PutsIn) return _List_Inven.Has(place) ? _List_Inven[place] : nullptr;
    return list_ItemID.Has(place) ? _Dic_Storage.Get(list_ItemID[place]) : nullptr;
}
void UICon_Storage::ChooseKind(int way, int kind) {
    const Grid grid = GridFor(way);
    grid.Kind = kind;
    PaintTabs(grid.Tabs, grid.TabMarks, kind - EveryKind);
    grid.Scroll->ResetLine();
}

void UICon_Storage::UpdateStorage() {
    SetItemList(StorageMove::TakesOut);
    SlotNumUpdate();
}

void UICon_Storage::SlotNumUpdate() {
    const GameMain& game = Game();
    Text_SlotNum->SetText(PlacesText(game.warehouseItems_New.Count(), game.wherehouseCnt));
    ShowPart(_ButtonStorageSlotAdd, game.wherehouseCnt < PlacesToBuy::Most[PlacesToBuy::Storage]);
    const bool holdsAny = !game.warehouseItems_New.Empty();
    SetUsable(Button_TickStored, holdsAny);
    for (const Ref<Image>& button : {Button_SortStored, Button_BulkOut, Button_StoreAlike}) SetUsable(button, holdsAny);
}

void UICon_Storage::InventoryReset() {
    GameMain& game = Game();
    for (const int way : {StorageMove::PutsIn, StorageMove::TakesOut}) SetItemList(way);
    UIManager::instance->Select_ListItemT(nullptr);
    ShowWeight(_Text_InvenWeight, _Image_InvenWeight, game.GetInvenWeight(0));
    _Text_InvenCnt->SetText(PlacesText(game.inventoryItems_New.Count(), game.inventoryCnt));
    ShowPart(_ButtonInvenSlotAdd, game.inventoryCnt < PlacesToBuy::Most[PlacesToBuy::Bag]);
}

void UICon_Storage::ClickMainTab(int tab) {
    Ticked.Clear();
    ChooseKind(StorageMove::TakesOut, tab);
    UIManager& windows = *UIManager::instance;
    if (windows.CheckUIActive(Kind::UICon_Item_Detail)) windows.UIClose(Kind::UICon_Item_Detail);
    windows.Select_ListItem(nullptr);
    UpdateStorage();
}

void UICon_Storage::ClickInvenMainTab(int iTab) {
    ChooseKind(StorageMove::PutsIn, iTab);
    InventoryReset();
}

void UICon_Storage::Click_SlotAdd(int iType) {
    UICon_SlotAdd::Offer(iType);
}

// --- Their cells

void UICon_Storage::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int type) {
    const auto cell = listItem.As<ListItem_Item_S>();
    if (!cell) return;
    cell->ListArr = listArr;
    const int way = type == CarriedCells ? StorageMove::PutsIn : StorageMove::TakesOut;
    FillCell(cell, ListedAt(listArr, way), way);
}

// Whether what remains of the item after the deal can be moved.
static bool CanMove(const UICon_Storage::Item& item, int way) {
    return item->qtx >= 1 && (way == StorageMove::TakesOut || ItemLiveData_New::CheckCanStorage(item));
}
void UICon_Storage::FillCell(const Ref<ListItem_Item_S>& cell, const Item& item, int way) {
    cell->SetUICon(Kind::UICon_Storage);
    cell->itemIcon->SetItemIcon(item, item ? enum_ItemIcon_Type::Equip : enum_ItemIcon_Type::Basic);
    cell->UlDataKey = item ? item->unique : 0;
    cell->FollowChoice(Selected_ItemID);
    const bool isOut = item && !CanMove(item, way);
    cell->On_Off_BlurObj(isOut, isOut);
    Tick(cell, item && IsTicked(item, way));
}
bool UICon_Storage::IsTicked(const Item& item, int way) const {
    const auto many = StorageBulk(way);
    return many ? many->IsOnList(item) : Ticked.Contains(item->unique);
}

void UICon_Storage::Tick(const Ref<ListItem_Item_S>& cell, bool on) {
    if (on)
        TickCell(&cell->Object(), CheckBoxTemplate);
    else
        UntickCell(&cell->Object());
}

void UICon_Storage::ClickListItem(const Ref<SceneObject>& listItem) {
    const auto cell = listItem ? listItem->GetComponent<ListItem_Item_S>() : nullptr;
    const Item item = cell && cell->itemIcon ? cell->itemIcon->LiveData : nullptr;
    if (!item) return;
    const bool isStored = _infinitScroll->list_ListItem.Contains(cell);
    const int way = isStored ? StorageMove::TakesOut : StorageMove::PutsIn;
    if (!CanMove(item, way)) {
        // This tells him why an item can't be stored. If it can, all of it is on the list already.
        if (ItemLiveData_New::CheckCanStorage(item, true)) ToastWords("SYSTEM.ERROR.CANT_REGISTER");
        return;
    }
    if (const auto many = StorageBulk(way)) return many->Tap(item);
    if (_enum_StorageAllModeType != Mode::None) {
        const bool wasTicked = Ticked.Remove(item->unique);
        if (!wasTicked) Ticked.Add(item->unique);
        return Tick(cell, !wasTicked);
    }
    const auto as =
        isStored ? enum_UICon_Item_DetailOpenType::Storage_Storage : enum_UICon_Item_DetailOpenType::Storage_Inven;
    if (!UICon_Item_Detail::PressButton(item->unique, as,
                                        isStored ? enum_DetailButton::Storage_From_Warehouse
                                                 : enum_DetailButton::Storage_From_Inven))
        UIManager::instance->UIOpen_DetailItem(item, as);
    Selected_ItemID = cell->UlDataKey;
    UIManager::instance->Select_ListItem(listItem);
}

// --- Ticking whole stacks

void UICon_Storage::ClickAllInvenMode(bool bOnOff) {
    TickIn(bOnOff ? Mode::Inven : Mode::None);
    BeginDeal(StorageMove::PutsIn);
}
void UICon_Storage::ClickAllStorageMode(bool bOnOff) {
    TickIn(bOnOff ? Mode::Storage : Mode::None);
    BeginDeal(StorageMove::TakesOut);
}

void UICon_Storage::TickIn(Mode grid) {
    _enum_StorageAllModeType = grid;
    Ticked.Clear();
    const bool ofInventory = grid == Mode::Inven, ofStorage = grid == Mode::Storage;
    for (const auto& button : {_Button_StorageBack, _Button_Sort}) ShowPart(button, !ofStorage);
    for (const auto& button : {_Button_AllBack, _Button_AllBackCancel}) ShowPart(button, ofStorage);
    for (const auto& button : {_Button_AllBundle, _Button_AutoStorage}) ShowPart(button, !ofInventory);
    for (const auto& button : {_Button_AllStorage, _Button_AllCancel}) ShowPart(button, ofInventory);

    // The grid with the ticks is in front of the veil, and everything else behind it.
    const auto place = [this](const Ref<SceneObject>& pane, bool isInFront) {
        const Ref<SceneObject>& parent = isInFront ? _AllSellLock_Obj : _MainCon;
        if (pane->Parent() != parent) pane->SetParent(parent);
    };
    place(_InvenCon, ofInventory);
    place(_StorageCon, ofStorage);
    ShowPart(_Image_AllSellLock, grid != Mode::None);
    ShowPart(TickHint, true);
    _AllSellLock_Obj->SetAsLastSibling();
    UIManager& windows = *UIManager::instance;
    if (windows.CheckUIActive(Kind::UICon_Item_Detail)) windows.UIClose(Kind::UICon_Item_Detail);
}
