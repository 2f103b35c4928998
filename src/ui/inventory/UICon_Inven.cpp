/*
 * Opens, closes and sizes the inventory, and keeps its weight, its number of places and the button
 * of the remote storage up to date. Registrations at program start tie the window to kinds of
 * refresh, so changes in the game state reach it without a direct call. Opening runs Init once,
 * then Initialized, which prepares the cells, sizes the grid and opens the first tab. Close undoes
 * this and drops the functions that a containing window has set. Sorting only sends a request.
 */
#include "ui/inventory/UICon_Inven.h"

#include "engine/template/Optional.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/items/Wearable.h"
#include "game/state/NewItems.h"
#include "game/texts/Words.h"
#include "protocol/Shops.h"
#include "protocol/enums/ItemKinds.h"
#include "requests/NetworkMain.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/hud/MenuDot.h"
#include "ui/inventory/BulkUse.h"
#include "ui/inventory/UICon_Confirm_TradeList.h"
#include "ui/inventory/UICon_SlotAdd.h"
#include "ui/inventory/WeightGauge.h"
#include "ui/items/InvenCon_Equip.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ListItem_Item_S.h"
#include "ui/tutorial/TutorialEditor.h"
#include "world/PC.h"
#include "world/field/FieldObjectManage.h"

COMPONENT(UICon_Inven, UICon,
          FIELDS(_Rect_Equip_Ment, Text_MainTab, Text_MainTab_Badge, MainTabSelected, InfinitScroll, Text_Weight,
                 Text_SlotNum, Image_InvenWeight, _Button_RemoteStorage, _Obj_ButtonSlotAdd, _Obj_ButtonClose, BotCon,
                 BaseTr, ListItemUICon, invenCon_Equip),
          ACTIONS(ClickMainTab, ClickClose, ClickDelete, ClickScrap, OpenSlotAdd, ClickRemoteStorage))
OPTIONAL(UICon_Inven, invenCon_Equip) // for layouts without the equipment window beside the bag

static const MenuDot bagDot{{.Places = {&BadgeManager_New::_obj_Badge_Inven, &BadgeManager_New::_obj_Badge_Menu_Inven},
                             .Window = enum_UICon::UICon_Inven,
                             .IsLit = [] { return !NewItems::All().empty() || HasSomethingToWear(); },
                             .Also = {Refresh::Items, Refresh::Level}}};
// This constant and those below exist for their initialisers, which register the handlers while
// the program starts.
static const bool invenHasDots = WindowKinds::RefreshesWith<UICon_Inven>(
    Refresh::Badges, enum_UICon::UICon_Inven, [](UICon_Inven& window) { window.mainTapBadgeCheck(); });

using Kind = enum_UICon;

static const bool refreshes =
    WindowKinds::RefreshesWith<UICon_Inven>(Refresh::Items, Kind::UICon_Inven, [](UICon_Inven& window) {
        // False keeps the list where the player has scrolled it; a refresh must not throw him back
        // to the top.
        window.UpdateInventory(false);
        window.PerSetChg();
    });
static const bool looks = WindowKinds::RefreshesWith<UICon_Inven>(
    Refresh::Look, Kind::UICon_Inven, [](UICon_Inven& window) { window.EquipSpineUpdate(); });
static const bool weighs = WindowKinds::RefreshesWith<UICon_Inven>(Refresh::Weight, Kind::UICon_Inven,
                                                                   [](UICon_Inven& window) { window.WeightUpdate(); });

static const bool hasMorePlaces = WindowKinds::RefreshesWith<UICon_Inven>(
    Refresh::Places, Kind::UICon_Inven, [](UICon_Inven& window) { window.SetAddInvenBtn(); });

static const bool remoteStorageComes = WindowKinds::RefreshesWith<UICon_Inven>(
    Refresh::RemoteStorage, Kind::UICon_Inven, [](UICon_Inven& window) { window.UpdateRemote(); });

static constexpr int MostPlaces = CP_Increace_Inventory::Most[CP_Increace_Inventory::Bag];

// Presses on cells go to the bag itself unless a containing window sets ListItemUICon. It must do
// so before Initialized, which hands the value to the cells.
UICon_Inven::UICon_Inven()
    : ListItemUICon(Kind::UICon_Inven), Last_enum_UICon_Item_DetailOpenType(enum_UICon_Item_DetailOpenType::Null) {}

// --- Opening and closing

void UICon_Inven::OpenOrClose() {
    UpdateRemote();
    // Before Init has run, the window counts as closed even if its object is active, so the first
    // call always opens it.
    if (_bIsInit && Object().ActiveSelf()) return Close();
    UIManager& manager = *UIManager::instance;
    if (!_bIsInit) Init();
    for (Kind covered : {Kind::UICon_Mugong_New, Kind::UICon_Buff})
        if (manager.CheckUIActive(covered)) manager.UIClose(covered);
    UICon::Open();
    Initialized();
}

void UICon_Inven::OpenSound() {
    if (GameMain::Instance) Play_Sound("Sound_UI_Inven");
}

// The order matters: the cells are emptied and SizeGrid collects them before ClickMainTab fills
// the tab.
void UICon_Inven::Initialized() {
    for (const Ref<ListItem>& row : InfinitScroll->list_ListItem) {
        const Ref<ListItem_Item_S> cell = row.As<ListItem_Item_S>();
        if (!cell) continue;
        cell->SetUICon(ListItemUICon);
        ListItemToNull(cell);
    }
    SizeGrid();
    // Starts a new record of listed items, so that Close clears the new mark only for those listed
    // since this opening.
    _list_SeenBadge.clear();
    ClickMainTab(All);
    if (IsShown(invenCon_Equip)) invenCon_Equip->Open();
    SetSlotAddbuttonOnOff();
    const auto tutorial = UIManager::instance->Find<TutorialEditor>(Kind::Tutorial);
    const bool isStepShown = tutorial && tutorial->TutorialBack && tutorial->TutorialBack->IsEnabled();
    // While a tutorial step is shown the grid can't be scrolled, so the cells stay in their
    // places.
    InfinitScroll->ScrollRect->Vertical = !isStepShown;
}

void UICon_Inven::Close() {
    UIManager& manager = *UIManager::instance;
    if (manager.CheckUIActive(Kind::UICon_Item_Detail)) manager.UIClose(Kind::UICon_Item_Detail);
    DeSelect();
    // Only the player's own bag does this part. A containing window leaves the equipment, the new
    // marks and the list for many items alone.
    if (Last_enum_UICon_Item_DetailOpenType == enum_UICon_Item_DetailOpenType::Inventory) {
        // The character window shows the equipment, too.
        if (!manager.CheckUIActive(Kind::UICon_Charinfo)) CloseEquipMent();
        NewItems::ClearList_InvenBadgeUnique(_list_SeenBadge);
        const Ref<UICon_Confirm_TradeList> bulk = BulkWindow();
        // The same list also serves the storage and stores, so it is closed only if its action
        // belongs to the bag.
        if (bulk && BulkUse::Of(bulk->FromWhere()).OfBag) bulk->Close();
    }
    BlurOff();
    // The functions belong to one use of the window. If they stayed, the next one to open it would
    // get the tabs and presses of the last.
    _dele_SetItemList = nullptr;
    _dele_SetListItem = nullptr;
    _dele_ClickListItem = nullptr;
    _dele_IsNeedBlur = nullptr;
    LeaveArmory();
    UICon::Close();
    // Cells with an item may still be counting down its remaining time; that stops with the
    // window.
    for (const Ref<ListItem_Item_S>& cell : list_itemList)
        if (cell->itemIcon && cell->itemIcon->LiveData) cell->StopRemainTimeUpdate();
}

// --- The number of places, the weight, the order

void UICon_Inven::SizeGrid() {
    // The scroll list must have its new size before the cells are collected again, or
    // list_itemList would hold the old set. Rows that aren't item cells are skipped.
    InfinitScroll->ScrollListSet(Game().inventoryCnt);
    list_itemList.Clear();
    for (const Ref<ListItem>& row : InfinitScroll->list_ListItem)
        if (const Ref<ListItem_Item_S> cell = row.As<ListItem_Item_S>()) list_itemList.Add(cell);
}

void UICon_Inven::SlotNumUpdate() {
    ShowTakenPlaces(Text_SlotNum);
}
void UICon_Inven::SetSlotAddbuttonOnOff() {
    ShowPart(_Obj_ButtonSlotAdd, Game().inventoryCnt < MostPlaces);
}
void UICon_Inven::SetAddInvenBtn() {
    // At exactly MostPlaces the grid still grows by the last places, while the button to buy more
    // disappears. Above that number the grid is left as it is.
    if (Game().inventoryCnt <= MostPlaces) {
        SizeGrid();
        SlotNumUpdate();
    }
    SetSlotAddbuttonOnOff();
}
void UICon_Inven::OpenSlotAdd() {
    UICon_SlotAdd::Offer(CP_Increace_Inventory::Bag);
}

void UICon_Inven::WeightUpdate() {
    ShowWeight(Text_Weight, Image_InvenWeight, Game().GetInvenWeight(0), AtWeightLimit::Red);
}

void UICon_Inven::SortClick() {
    // Nothing moves here; the new order appears when the answer refreshes the items.
    if (UIManager::instance->AllowsUIClick(true)) Game().networkMain->SendItemSort();
}

// --- The remote storage, which a buff opens

void UICon_Inven::UpdateRemote() {
    const Ref<PC> own = OwnCharacter();
    // Without an own character in the world there is no buff to look up, and the storage counts as
    // unavailable.
    _bRemote = own && own->DicApplyRealBuff.contains(ToInt(SubscriptionBuff::WithStorage));
    SetGrey(_Button_RemoteStorage, !_bRemote);
}
// The grey button still takes presses, so that the player learns why the storage stays shut. If
// the buff is there but WorldFuncNotAllowed returns true, nothing is opened.
void UICon_Inven::ClickRemoteStorage() {
    UpdateRemote(); // the buff may have ended since the window was opened
    if (!_bRemote)
        ToastWords("SYSTEM.ERROR.REMOTE_STORAGE_NOT_ITEM");
    else if (!Game().WorldFuncNotAllowed())
        UIManager::instance->UIOpen_Storage(0);
}
