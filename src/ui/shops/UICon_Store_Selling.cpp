// The player's inventory beside the goods. Single items go into the deal with a count; in the other way of selling
// whole stacks are ticked in the grid.
#include "engine/ui/DoublePress.h"
#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "protocol/ItemRights.h"
#include "protocol/Shops.h"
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
#include "ui/shops/UICon_Store.h"

using Kind = enum_UICon;

namespace {
constexpr int MostPlaces = CP_Increace_Inventory::Most[CP_Increace_Inventory::Bag];

// Null for an empty place as well as for an item that is not in the table.
const _TextData_ItemInfo_New* RowOf(const UICon_Store::Item& item) {
    return item ? TextDataHolder::GetTextData_ItemInfo().Find(item->index) : nullptr;
}
// Makes an object of its own, so that a count changed in the panel does not reach the real
// inventory. The item must not be null.
UICon_Store::Item CopyOf(const UICon_Store::Item& item) {
    return std::make_shared<ItemLiveData_New>(*item);
}
} // namespace

// --- The panel

void UICon_Store::CopyInventory() {
    // These copies carry the counts that remain after the deal. Copying anew forgets what the deal
    // has taken off, so after a sale the deal has to be emptied too.
    _Dic_ShopInven.Clear();
    for (const auto& [unique, item] : Game().inventoryItems_New) _Dic_ShopInven.Add(unique, CopyOf(item));
}

// Draws from the copies and not from the live inventory. The cells get copies once more, so a
// changed count is seen only after the next call; whoever changes one must do so before ShowDeal.
void UICon_Store::InventoryReset() {
    GameMain& game = Game();
    _List_Inven.Clear();
    for (const auto& [unique, item] : _Dic_ShopInven) {
        const _TextData_ItemInfo_New* row = RowOf(item);
        // An item that is not in the table has no kind and appears only among all kinds.
        if (_iMainTab == AllKinds || (row && row->TabInBag() == _iMainTab)) _List_Inven.Add(CopyOf(item));
    }
    // The grid has as many cells as the bag has places, not as there are items. FillCell draws the
    // ones left over as empty.
    _InvenScroll->RefillInPlace(game.inventoryCnt);
    UIManager::instance->Select_ListItem(nullptr);

    // The 0 leaves the deal out: this is the bag as it is now, while SetWeight shows it with the
    // deal.
    ShowWeight(_Text_InvenWeight, _Image_InvenWeight, game.GetInvenWeight(0));
    ShowTakenPlaces(_Text_InvenCnt);
    ShowPart(_ButtonInvenSlotAdd, game.inventoryCnt < MostPlaces);
}

void UICon_Store::ClickInvenMainTab(int iTab) {
    // The kind is set first, because InventoryReset picks the items by it.
    _iMainTab = iTab;
    PaintTabs(_Text_MainTab, _MainTabSelected, iTab + 1); // the first one is for all kinds
    _InvenScroll->ResetLine();
    InventoryReset();
}

void UICon_Store::ClickSlotAdd() {
    UICon_SlotAdd::Offer(CP_Increace_Inventory::Bag);
}

// --- Its cells

bool UICon_Store::TakesKind(const Item& item) const {
    // Tells whether this store takes such a thing at all. Whether the item can be sold at this
    // moment is added by CanSell.
    const TextData_ItemInfo& table = TextDataHolder::GetTextData_ItemInfo();
    return MayDeal(item->AsDealt(), ItemDeal::Sell) && table.SellTypeCheck(item->index, _iShopType);
}
bool UICon_Store::CanSell(const Item& item) const {
    return ItemLiveData_New::CheckCanSell(item) && TakesKind(item);
}

// Cells are reused while scrolling, so everything a former item may have left behind, such as its
// blur or tick, is set again here.
void UICon_Store::FillCell(int position, const Ref<ListItem_Item_S>& cell) {
    cell->SetUICon(Kind::UICon_Store);
    cell->On_Off_BlurObj(false);
    const Item item = _List_Inven.Has(position) ? _List_Inven[position] : nullptr;
    cell->itemIcon->SetItemIcon(item, item ? enum_ItemIcon_Type::Equip : enum_ItemIcon_Type::Basic);
    cell->UlDataKey = item ? item->unique : 0;
    cell->FollowChoice(Selected_ItemID);
    if (!item) return Tick(cell, false);

    // Worn things stay bright, since the icon already marks them.
    const bool isOffered = TakesKind(item) && !item->IsLocked() && item->qtx >= 1 &&
                           (!_bAllSellMode || ItemLiveData_New::CheckCanSellAll(item));
    // While the window for selling many is open, its list decides about the ticks, and what it
    // does not accept is dimmed as well. Otherwise the ticks come from _Dic_AllSell.
    const auto many = UICon_Confirm_TradeList::IsNowOpenedBy_ThisType(enum_TradeListOpenType::NpcShop_Sell);
    cell->On_Off_BlurObj(!isOffered || (many && !many->IsValid(item)));
    Tick(cell, many ? many->IsOnList(item) : _bAllSellMode && _Dic_AllSell.Contains(item->unique));
}

void UICon_Store::Tick(const Ref<ListItem_Item_S>& cell, bool on) {
    if (on)
        TickCell(&cell->Object(), CheckBoxTemplate);
    else
        UntickCell(&cell->Object());
}
// Reaches only the rows that the scroller holds. The others get their ticks from FillCell when
// they come into view.
void UICon_Store::UntickAll() {
    for (const Ref<ListItem>& row : _InvenScroll->list_ListItem)
        if (const auto cell = row.As<ListItem_Item_S>()) Tick(cell, false);
}

void UICon_Store::ClickListItem(const Ref<SceneObject>& listItem) {
    const auto cell = listItem ? listItem->GetComponent<ListItem_Item_S>() : nullptr;
    const Item item = cell && cell->itemIcon ? cell->itemIcon->LiveData : nullptr;
    if (!item) return;
    // The press belongs to the window for many if that is open, then to the ticking of stacks, and
    // only then to a single item.
    if (const auto many = UICon_Confirm_TradeList::IsNowOpenedBy_ThisType(enum_TradeListOpenType::NpcShop_Sell))
        return many->Tap(item);
    if (_bAllSellMode) {
        if (!CanSell(item) || !ItemLiveData_New::CheckCanSellAll(item)) return ToastWords("UI.SHOP.ERROR.MSG.6");
        DoublePress::HappensOnce(); // though at other times a second press would sell the thing
        // Remove tells whether the item was ticked, so one press sets the tick and the next one
        // takes it away.
        const bool wasTicked = _Dic_AllSell.Remove(item->unique);
        if (!wasTicked) _Dic_AllSell.Add(item->unique, item);
        return Tick(cell, !wasTicked);
    }
    constexpr auto Beside = enum_UICon_Item_DetailOpenType::Shop_Inventory;
    // A second press on an item does the same as the sell button in its details.
    const bool isSold = CanSell(item) && UICon_Item_Detail::PressButton(item->unique, Beside, enum_DetailButton::Sell);
    if (!isSold) UIManager::instance->UIOpen_DetailItem(item, Beside);
    // Remembered so that FillCell can mark the chosen cell again after the grid is refilled.
    Selected_ItemID = cell->UlDataKey;
    cell->SelectListItem();
}

// Ticked things may be used up, locked or put on in the meantime.
void UICon_Store::RenewTicks() {
    // Looks the items up in the copies, so CopyInventory has to run first. The entries are
    // replaced by the present items, which brings the counts up to date too.
    Dictionary<uint64_t, Item> left;
    for (const auto& [unique, item] : _Dic_AllSell)
        if (const Item owned = _Dic_ShopInven.Get(unique); owned && CanSell(owned)) left.Add(unique, owned);
    _Dic_AllSell = left;
}

void UICon_Store::ClickAllSellMode(bool bOnOff) {
    _bAllSellMode = bOnOff;
    // Ticks are dropped on entering this way of selling as well as on leaving it, so it starts
    // with none.
    _Dic_AllSell.Clear();
    ShowPart(_Button_AllSellBundle, !bOnOff);
    ShowPart(_Button_AllSellBuy, bOnOff);
    ShowPart(_Button_AllSellCancel, bOnOff);
    ShowPart(_Image_AllSellLock, bOnOff);
    UntickAll();
    UIManager& windows = *UIManager::instance;
    if (windows.CheckUIActive(Kind::UICon_Item_Detail)) windows.UIClose(Kind::UICon_Item_Detail);
    // Needed although ChangeShopState follows, because that empties the deal only when the side
    // changes. A deal gathered for selling would otherwise remain.
    DealContainerInit();
    // The store is left on the selling side whatever bOnOff is. A caller that wants to buy has to
    // switch afterwards, as ClickBulk does.
    ChangeShopState(false);
}

// --- Single items

void UICon_Store::TryAddSellItem(int count, uint64_t unique) {
    const Item owned = Game().inventoryItems_New.Get(unique);
    const _TextData_ItemInfo_New* row = RowOf(owned);
    if (!row) return;
    // No more can be offered than the stack holds.
    const int most = std::min(count, owned->qtx);
    DealItem* deal = DealItemList.Find([&](const DealItem& each) { return each.Unique == unique; });
    if (deal) {
        // The sum is limited again: with 10 owned, 8 in the deal and 5 more asked for, the entry
        // becomes 10 and not 13.
        deal->Cnt = std::min(deal->Cnt + most, owned->qtx);
    } else {
        // Equipment enters the deal as one piece whatever count was given, even 0. Other things
        // need a count of at least 1.
        const bool isEquipment = row->IsEquipment();
        if (DealItemList.Count() >= DealItem::Most || (!isEquipment && most < 1))
            return ToastWords("SYSTEM.ERROR.CANT_REGISTER");
        DealItemList.Add(
            {.Unique = unique, .Index = owned->index, .Cnt = isEquipment ? 1 : most, .BoundType = owned->boundType});
        deal = &DealItemList.Last();
    }
    // Must come before ShowDeal, which draws the inventory from the lowered count.
    DealAddActiveCheck(unique, deal->Cnt);
    ShowDeal();
    ScrollTo(deal->ObjArray);
}

// The inventory shows the count that remains after the deal.
void UICon_Store::DealAddActiveCheck(uint64_t unique, int count) {
    const Item owned = Game().inventoryItems_New.Get(unique), copy = _Dic_ShopInven.Get(unique);
    const _TextData_ItemInfo_New* row = RowOf(owned);
    // With 5 owned and 3 offered, 2 are shown. With all 5 offered the copy holds 0, and FillCell
    // dims the cell. Things that don't stack go to 0 at once.
    if (row && copy) copy->qtx = row->iItem_OverlapMaxCnt > 1 ? std::max(owned->qtx - count, 0) : 0;
}
void UICon_Store::DealRemoveActiveCheck(uint64_t unique) {
    // The full count comes from the live item, so it is right even if the stack has changed since
    // it was offered.
    const Item owned = Game().inventoryItems_New.Get(unique), copy = _Dic_ShopInven.Get(unique);
    if (owned && copy) copy->qtx = owned->qtx;
}

// --- The answer

void UICon_Store::Process_SellOneItem(bool isAnySold) {
    CloseBulk();
    // Done even if nothing was sold, and before the deal is emptied, since that draws from these
    // copies.
    CopyInventory();
    if (isAnySold) {
        DealContainerInit();
        UpdateInfo(false);
        UIManager::instance->Select_ListItem(nullptr);
    }
    UIManager::instance->UIClose(Kind::UICon_Confirm_ItemQtx);
    // Runs after a failed sale too, so the ticks and the deal are cleared in either case.
    ClickAllSellMode(false);
}
