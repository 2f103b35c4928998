// The part of the inventory that fills the cells and handles presses on them.
#include "ui/inventory/UICon_Inven.h"

#include "engine/Log.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/items/Wearable.h"
#include "game/state/NewItems.h"
#include "protocol/enums/ItemKinds.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/character/UICon_Charinfo.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/OpenWindows.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/BaseScreenUI.h"
#include "ui/hud/QuickSlotUIContainer.h"
#include "ui/inventory/ThingsInBag.h"
#include "ui/inventory/UICon_Confirm_TradeList.h"
#include "ui/items/InvenCon_Equip.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ItemMarks.h"
#include "ui/items/ListItem_Item_S.h"
#include "ui/items/ShowFuntion.h"
#include "ui/items/UICon_EquipMent.h"
#include "ui/items/UICon_Item_Detail.h"
#include "ui/items/detail/ItemDetailCon_Base.h"

using Kind = enum_UICon;

namespace {
// Items must not move while the player is about to press one. So an item that is gone leaves its cell empty for a
// moment.
constexpr float GapsStay = 1; // seconds
// Stands in list_ItemID for a cell without an item. SetListItem uses the same 0 for a place beyond
// the end of the list.
constexpr uint64_t Gap = 0;
// Walks through both lists at once. With 5, 6, 7 before and 5, 7, 8 now, 5 keeps its place, 6
// becomes a gap, 7 keeps its place and 8 is added: 5, 0, 7, 8. Gaps that were in the old list stay
// gaps. If a new item stands between old ones, as in 5, 6, 7 after 5, 7, the new list is returned
// as it is.
List<uint64_t> InTheirPlaces(const List<uint64_t>& before, const List<uint64_t>& now) {
    const std::set<uint64_t> held(now.begin(), now.end());
    List<uint64_t> placed;
    int next = 0; // the first item in `now` that hasn't got a place yet
    for (const uint64_t unique : before) {
        const bool isNext = now.Has(next) && now[next] == unique;
        if (!isNext && held.contains(unique)) return now; // the order has changed, so the places can't be kept
        placed.Add(isNext ? unique : Gap);
        if (isNext) ++next;
    }
    for (; now.Has(next); ++next) placed.Add(now[next]);
    // Gaps make the list longer than the items need. If 5, 6 and 7 are all gone and 8 and 9 are
    // new, five places come out; with an inventoryCnt of 4 that is too many, and the list without
    // gaps is used.
    const bool fits = placed.Count() <= std::max(Game().inventoryCnt, before.Count());
    return fits ? placed : now;
}
} // namespace

// --- Tabs

static int TabOf(const _TextData_ItemInfo_New& item) {
    // The tab for all items comes before the others, so a TabInBag of 0 is the tab right after
    // All.
    return UICon_Inven::All + 1 + item.TabInBag();
}

void UICon_Inven::ClickMainTab(int tab, TabChange change) {
    UIManager& manager = *UIManager::instance;
    // Changing to All isn't held up by this test, so it works even while other tabs refuse the
    // press.
    if (tab != All && !manager.AllowsUIClick(true)) return;
    PaintTabs(Text_MainTab, MainTabSelected, tab);
    if (change != KeepDetails && manager.CheckUIActive(Kind::UICon_Item_Detail))
        manager.UIClose(Kind::UICon_Item_Detail);
    // Has to be set before UpdateInventory, which lists the items of MainTap. Passing true there
    // keeps no places from the former tab.
    MainTap = tab;
    DropFrameAndTag();
    UpdateInventory(true);
}

void UICon_Inven::mainTapBadgeCheck() {
    List<bool> isNew = List<bool>::Sized(static_cast<size_t>(Text_MainTab_Badge.Count()));
    for (uint64_t unique : NewItems::All()) {
        const auto* row = ItemRowOf(Game().inventoryItems_New.Get(unique));
        // Skips new items that are no longer in the bag and tabs that have no badge. What is left
        // lights the badge of its own tab and that of All.
        if (!row || !isNew.Has(TabOf(*row))) continue;
        isNew[All] = true;
        isNew[TabOf(*row)] = true;
    }
    for (int i = 0; i < isNew.Count(); ++i) ShowPart(Text_MainTab_Badge[i], isNew[i]);
}

// --- The list

void UICon_Inven::UpdateInventory(bool IsScrollUpdate) {
    // The covers come off before the cells are filled, because SetListItem puts them back where
    // they are needed. Afterwards this would lift those as well.
    BlurOff();
    mainTapBadgeCheck();
    SetItemList(MainTap, IsScrollUpdate);
    SlotNumUpdate();
    WeightUpdate();
}

List<uint64_t> UICon_Inven::ItemsOf(int tab) const {
    // An item without a row in the item table belongs to no tab of its own, so it is listed under
    // All only.
    return ThingsInBag([tab](const auto* row) { return tab == All || (row && TabOf(*row) == tab); });
}
void UICon_Inven::SetItemList(int tab, bool IsScrollUpdate) {
    const List<uint64_t> before = list_ItemID;
    // While another window has set this delegate, its list takes the place of the bag's own.
    const auto instead = _dele_SetItemList;
    list_ItemID = instead ? instead(tab) : ItemsOf(tab);
    // Noted before InTheirPlaces puts in gaps, so that those aren't noted as seen items.
    _list_SeenBadge.insert(list_ItemID.begin(), list_ItemID.end());
    if (!IsScrollUpdate) list_ItemID = InTheirPlaces(before, list_ItemID);
    // One timer serves all gaps. A gap that appears while it runs is closed together with the
    // earlier ones, so it may stay for less than GapsStay.
    if (list_ItemID.Contains(Gap) && !IsDelayed("CloseGaps")) After("CloseGaps", GapsStay, [this] { CloseGaps(); });
    Log::Info("Inven SetItemList");
    if (IsScrollUpdate)
        SizeGrid();
    else
        InfinitScroll->RefreshListItem(true);
    ShowRestsOfLife();
}

void UICon_Inven::CloseGaps() {
    if (!Object().ActiveInHierarchy()) return; // it is filled anew when it opens
    // With an empty former list InTheirPlaces has no places to keep and returns the items without
    // gaps. Otherwise the old gaps would be carried over and the timer would start again.
    list_ItemID.Clear();
    SetItemList(MainTap, false);
}

void UICon_Inven::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    listItem->ListArr = listArr;
    const Ref<ListItem_Item_S> cell = listItem.As<ListItem_Item_S>();
    if (!cell) {
        listItem->DataKey = 0;
        return;
    }
    const uint64_t unique = list_ItemID.Has(listArr) ? list_ItemID[listArr] : 0;
    // The delegate fills the whole cell itself. The badge is hidden first, since the cell may
    // still show that of an earlier item.
    if (const auto instead = _dele_SetListItem) {
        ShowPart(cell->_image_Badge, false);
        return instead(cell, unique);
    }
    const Item item = Game().inventoryItems_New.Get(unique);
    const _TextData_ItemInfo_New* row = ItemRowOf(item);
    if (!row) return ListItemToNull(cell);

    cell->UlDataKey = unique;
    cell->SetUICon(ListItemUICon);
    // The chosen item may have moved to this cell, so its tag has to follow it.
    if (unique == Selected_ItemID) ShowFuntion_Inven(&cell->Object(), unique);
    cell->FollowChoice(Selected_ItemID);
    // The steps below read the item and its row from the icon, so the icon has to be set before
    // them.
    cell->itemIcon->SetItemIcon(item, enum_ItemIcon_Type::Equip);
    cell->SetCool();
    ListItem_Blur_Check(cell);
    ListItem_TradeCon_CheckObj_Check(cell);
    SetBadge(cell);
    ShowRestOfLife(*cell);
}

// Equipment isn't marked as new, but when it would fill an empty place.
void UICon_Inven::SetBadge(const Ref<ListItem_Item_S>& _listitem) {
    // The cell must already hold an item with a row. SetListItem sees to that by leaving early
    // without a row and by setting the icon first.
    const ItemIcon_New& icon = *_listitem->itemIcon;
    if (!icon.itemInfo->IsEquipment()) return ShowNewMark(_listitem->_image_Badge, icon.LiveData->unique);
    ShowPart(_listitem->_image_Badge, FillsEmptyPlace(*icon.LiveData));
}

// Cells are used again for other items, so each trace of the last one has to go: frame, badge,
// icon, remaining time, keys, cover and check mark.
void UICon_Inven::ListItemToNull(const Ref<ListItem_Item_S>& _listItem) {
    ListItem_Item_S& cell = *_listItem;
    cell.FollowChoice(0);
    ShowPart(cell._image_Badge, false);
    cell.itemIcon->SetItemIcon(nullptr);
    cell.StopRemainTimeUpdate();
    ShowPart(cell._Text_RemainTime, false);
    cell.DataKey = 0;
    cell.UlDataKey = 0;
    cell.SetCool();
    cell.On_Off_BlurObj(false);
    ListItem_TradeCon_CheckObj_Check(_listItem);
}

void UICon_Inven::ShowRestOfLife(ListItem_Item_S& cell) {
    const _TextData_ItemInfo_New* row = cell.itemIcon && cell.itemIcon->LiveData ? cell.itemIcon->itemInfo : nullptr;
    if (row && row->Expires()) return cell.StartRemainTimeUpdate();
    // Without this a cell that showed an expiring item would go on counting under the next one.
    cell.StopRemainTimeUpdate();
    ShowPart(cell._Text_RemainTime, false);
}
void UICon_Inven::ShowRestsOfLife() {
    for (const Ref<ListItem_Item_S>& cell : list_itemList) ShowRestOfLife(*cell);
}

// --- Choosing an item

// The quick slots show where the item could go; 0 ends that.
static void OfferToQuickSlots(uint64_t unique) {
    const Ref<BaseScreenUI>& screen = UIManager::instance->BaseScreenUI_;
    if (screen && screen->QuickSlotUIContainer_) screen->QuickSlotUIContainer_->SetSlotStatus(unique);
}

void UICon_Inven::ClickListItem(const Ref<SceneObject>& listItem) {
    const Ref<ListItem_Item_S> cell = listItem ? listItem->GetComponent<ListItem_Item_S>() : nullptr;
    // Cells of worn equipment report their presses here too. They are passed on to their own
    // panel, and the choice in the bag is dropped.
    if (const auto worn = cell ? listItem->GetComponentInParent<InvenCon_Equip>() : nullptr) {
        Selected_ItemID = 0;
        return worn->ClickListItem_Equip(cell);
    }
    const Item item = cell && cell->itemIcon ? cell->itemIcon->LiveData : nullptr;
    // While the guild armory is open, a press on an item that may not be given to it has no
    // effect.
    if (!item || (bIsGuildArmoryOpen && !MayGiveToArmory(item))) return;
    // The delegate comes before the list of many items and before opening or using, so whoever
    // sets it gets the press alone.
    if (const auto instead = _dele_ClickListItem) return instead(cell);
    if (!HandleBulkTap(cell)) OpenOrUse(cell, item);
    ShowRestsOfLife(); // also on the cell that had the frame until now
}
void UICon_Inven::OpenOrUse(const Ref<ListItem_Item_S>& cell, const Item& item) {
    UIManager& manager = *UIManager::instance;
    ShowFuntion_Inven(&cell->Object(), item->unique);
    const bool isUsed = UseByPress(item->unique, enum_UICon_Item_DetailOpenType::Inventory);
    if (!isUsed) manager.UIOpen_DetailItem(item, enum_UICon_Item_DetailOpenType::Inventory);
    // Using the item may have emptied the cell, and then there is nothing left to choose.
    if (cell->itemIcon->LiveData) ShowChosen(cell);
    // Once the item is used and its details are closed, it doesn't wait for a quick slot. But the cell keeps its frame,
    // so that the player sees what he has used.
    const bool hasClosedDetails = isUsed && !manager.IsUIConActive(Kind::UICon_Item_Detail);
    OfferToQuickSlots(hasClosedDetails ? 0 : cell->UlDataKey);
    if (const auto character = manager.Find<UICon_Charinfo>(Kind::UICon_Charinfo)) character->CloseStatCon();
    ShowFuntion();
}

void UICon_Inven::ShowChosen(const Ref<ListItem_Item_S>& cell) {
    Selected_ItemID = cell->UlDataKey;
    cell->SelectListItem();
    const _TextData_ItemInfo_New* row = cell->itemIcon->itemInfo;
    const auto equipment = UIManager::instance->Find<UICon_EquipMent>(Kind::UICon_EquipMent);
    if (!equipment) return;
    // Something that can't be worn has no place among the equipment, so the light that marks such
    // a place goes out.
    if (!row || !row->IsEquipment()) return ShowPart(equipment->Select_Image_Eff, false);
    equipment->Click_InfoType(UICon_EquipMent::Equipped);
    equipment->SetSelectIcon(static_cast<ItemEquipPos_New>(row->iItem_EquipLoc));
    // Accessories are on a page of their own. This comes after the change to Equipped above, so
    // that the jewellery page is the one that stays open.
    if (Items().GetItemClassType(row->iItem_Index) == ToInt(ItemClassType::Accessory))
        equipment->Click_InfoType(UICon_EquipMent::Jewellery);
}

// --- When the details of an item close

static const int bagForgetsItem = ItemDetailCon_Base::PanelCloses.Add([](const ItemDetailCon_Base& panel) {
    using enum enum_UICon_Item_DetailOpenType;
    // The handler is registered at program start, before there is a bag, so it looks for a visible
    // one at each call.
    const auto bag = Visible<UICon_Inven>(Kind::UICon_Inven);
    // Details opened from elsewhere leave the choice in the bag alone. Worn items shown beside the
    // bag count as part of it.
    const bool isFromBag = panel._enum_LastCallUi == Inventory || panel._enum_LastCallUi == Inventory_Equip;
    if (bag && isFromBag) bag->DeSelect();
});
// The chosen cell has lost its frame, which covered how long its item still lasts.
static const int bagCountsTimes = ItemDetailCon_Base::AllClosed.Add([](const ItemDetailCon_Base&) {
    if (const auto bag = Visible<UICon_Inven>(Kind::UICon_Inven)) bag->ShowRestsOfLife();
});

// Takes back what OpenOrUse and ShowChosen have set for an item. The 0 stands for no item in each
// of these calls.
void UICon_Inven::DeSelect() {
    Selected_ItemID = 0;
    DropFrameAndTag();
    OfferToQuickSlots(0);
    if (const Ref<BaseScreenUI>& screen = UIManager::instance->BaseScreenUI_) screen->SetMainPotionState(0);
}
