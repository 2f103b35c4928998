/*
 * Opens and closes the storage window and keeps it in step with the inventory and the storage of
 * the game. The grids show copies of the items, from which the counts in the deal are taken off,
 * so each renewal first copies the items and then fits the deal to what is left. Which way the
 * deal goes decides how it is renewed: one that takes out is kept or dropped as a whole, while one
 * that puts in is gathered again item by item.
 */
#include "ui/storage/UICon_Storage.h"

#include "engine/template/Optional.h"
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ScrollView.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "engine/world/Skeleton.h"
#include "game/items/ItemLiveData_New.h"
#include "tables/TextDataHolder.h"
#include "tables/quests/TextData_NPCSpine.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/shops/NpcShopDealListItem.h"

COMPONENT(UICon_Storage, UICon,
          FIELDS(SpineCon, Afar, _infinitScroll, _InvenScroll, Text_MainTab, _Text_MainTab, Obj_MainTab,
                 _MainTabSelected, _Text_InvenWeight, _Text_InvenCnt, Text_SlotNum, _Image_InvenWeight,
                 _ButtonInvenSlotAdd, _ButtonStorageSlotAdd, CheckBoxTemplate, _MainCon, _InvenCon, _StorageCon,
                 _AllSellLock_Obj, _Image_AllSellLock, _Button_StorageBack, _Button_Sort, _Button_AllBack,
                 _Button_AllBackCancel, _Button_AllBundle, _Button_AutoStorage, _Button_AllStorage, _Button_AllCancel,
                 NpcShopDealListItem, ScrollRect_Deal, _Text_DealTitle, _Text_BuyBtn, Text_Weight, Weight_Fill),
          ACTIONS(ClickMainTab, ClickInvenMainTab, ClickAllInvenMode, ClickAllStorageMode, Click_SlotAdd,
                  ClickStorageProcess, ClickAutoInput, Click_StorageSort, ClickBulk, DealSelected))
OPTIONAL(UICon_Storage, DealSelected) // for layouts with rows that are chosen first; a press takes the thing out

using Kind = enum_UICon;

EnumMembers MembersOf(enum_StorageAllModeType) {
    using enum enum_StorageAllModeType;
    static constexpr EnumMember names[] = {{Inven, "Inven"}, {Storage, "Storage"}};
    return names;
}

// Only news of items copies them anew and renews the deal. News of places or weight redraws the
// grids from the copies at hand, so the deal stays as it is.
static const bool refreshes[] = {
    WindowKinds::RefreshesWith<UICon_Storage>(Refresh::Items, Kind::UICon_Storage,
                                              [](UICon_Storage& storage) { storage.UpdateUI(); }),
    WindowKinds::RefreshesWith<UICon_Storage>(Refresh::Places, Kind::UICon_Storage,
                                              [](UICon_Storage& storage) {
                                                  storage.InventoryReset();
                                                  storage.SlotNumUpdate();
                                              }),
    WindowKinds::RefreshesWith<UICon_Storage>(Refresh::Weight, Kind::UICon_Storage,
                                              [](UICon_Storage& storage) {
                                                  storage.InventoryReset();
                                                  storage.SetWeight();
                                              }),
};

// The order matters: the portrait depends on OpendNpcIndex, and the tabs list from the copies, so
// both must be ready before. The deal is emptied before the tabs are chosen, so nothing gathered
// earlier is shown.
void UICon_Storage::Open(int index) {
    UICon::Open();
    OpendNpcIndex = index;
    Selected_ItemID = 0;
    ShowPortrait();
    ItemDataReset();
    DealContainerInit();
    ClickMainTab(EveryKind);
    ClickInvenMainTab(EveryKind);
    ChangeStorageState(Side::Storage);
    // From afar there is no keeper to greet the player.
    if (index != 0) SayWelcome(index);
}

void UICon_Storage::Close() {
    UIManager& windows = *UIManager::instance;
    // These two windows work on what is chosen here, so they mustn't outlast this one.
    CloseWindowOfMany();
    windows.UIClose(Kind::UICon_Confirm_ItemQtx);
    // Ticking ends here, so the window doesn't open in that state the next time.
    if (_enum_StorageAllModeType != Side::None) {
        TickIn(Side::None);
        DealContainerInit();
    }
    UICon::Close();
    if (OpendNpcIndex != 0) SayFarewell(OpendNpcIndex);
    _infinitScroll->ResetLine();
    _InvenScroll->ResetLine();
}

void UICon_Storage::ShowPortrait() {
    // The last portrait goes first, since the window may now be open from afar or with another
    // keeper.
    Portraits.Hide();
    ShowPart(Afar, OpendNpcIndex == 0);
    if (OpendNpcIndex == 0) return;
    const NPC_SpineData* npc = TextDataHolder::GetTextData_NPCSpine().dic_Spine.Get(OpendNpcIndex);
    // A keeper without a row in the table gets this portrait instead.
    Portraits.Show(*this, npc ? npc->str_Spine : "NPC_GrandMa(T)", SpineCon);
}

void UICon_Storage::UpdateUI() {
    // The copies come first, because the grids are filled from them. The deal is renewed last,
    // against the new counts.
    ItemDataReset();
    InventoryReset();
    SlotNumUpdate();
    if (dealsFrom == Side::Storage)
        RenewLeaving();
    else
        RenewComing();
}
// Empties the deal if the storage has too little left for it, since the player has taken some out separately. Otherwise
// only the weight changes.
void UICon_Storage::RenewLeaving() {
    // A single item that is gone or short is enough: with 5 in the deal and 3 left in the storage
    // the whole deal is emptied, while with exactly 5 left it stays.
    const bool isLess = DealItemList.Find([this](const DealItem& deal) {
        const Item stored = Source().Get(deal.Unique);
        return !stored || stored->qtx < deal.Cnt;
    });
    if (isLess)
        DealContainerInit();
    else
        SetWeight();
}
// Gathers the deal anew, since some of its items may have been used up in the meantime.
void UICon_Storage::RenewComing() {
    // This must be a copy, as the next line empties DealItemList, and the loop would find nothing
    // to add.
    const List<DealItem> gathered = DealItemList;
    DealContainerInit();
    // Items that are gone or have been locked since drop out, and the others are added again with
    // the count they had.
    for (const DealItem& deal : gathered)
        if (const Item owned = Source().Get(deal.Unique); owned && !owned->IsLocked())
            DeadItemAdd(deal.Cnt, 0, deal.Unique);
}

// Each item is copied as an object of its own, not just its pointer, so that lowering the counts
// shown in the grids leaves the items of the game untouched.
void UICon_Storage::ItemDataReset() {
    const auto copy = [](const Items& from, Items& into) {
        into.Clear();
        for (const auto& [unique, item] : from) into.Add(unique, std::make_shared<ItemLiveData_New>(*item));
    };
    copy(Game().inventoryItems_New, _Dic_StorageInven);
    copy(Game().warehouseItems_New, _Dic_Storage);
    // New copies carry the full counts, so the deal has to be taken off again: of 20 owned with 5
    // in the deal, the grid shows 15. Without this the player could gather the same items twice.
    for (const DealItem& deal : DealItemList) ShowRest(deal);
}
