// The deal: what is gathered to be put in or taken out, and what the bag will weigh then.
#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "protocol/enums/Items.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/UIManager.h"
#include "ui/inventory/WeightGauge.h"
#include "ui/shops/NpcShopDealListItem.h"
#include "ui/storage/UICon_Storage.h"

using Row = _TextData_ItemInfo_New;

static bool IsStacked(const Row& row) {
    return row.iItem_OverlapMaxCnt > 1;
}

// Look-ups by unique go to the live items here, not to the grid's copies, whose counts ShowRest
// has already lowered.
const UICon_Storage::Items& UICon_Storage::Source() const {
    return dealsFrom == Side::Storage ? Game().warehouseItems_New : Game().inventoryItems_New;
}

// The old deal is emptied even if the side stays the same, which ChangeStorageState alone wouldn't
// do.
void UICon_Storage::BeginDeal(Side from) {
    DealContainerInit();
    ChangeStorageState(from);
}
void UICon_Storage::ChangeStorageState(Side from) {
    // Must come before dealsFrom changes: ClearDeal gives the counts back to the grid of the side
    // that dealsFrom names, and would look for these items on the wrong side afterwards.
    if (dealsFrom != from) DealContainerInit();
    dealsFrom = from;
    const bool bStorage = from == Side::Storage;
    const std::string name = Words(bStorage ? "UI.STORAGE.STORAGE" : "UI.STORAGE.INVEN");
    _Text_DealTitle->SetText(name);
    _Text_BuyBtn->SetText(name);
}

// --- Gathering

void UICon_Storage::DeadItemAdd(int count, int, uint64_t unique) {
    if (dealsFrom == Side::Storage)
        TakeOut(count, unique);
    else
        PutIn(count, unique);
}

void UICon_Storage::PutIn(int count, uint64_t unique) {
    const Item owned = Source().Get(unique);
    const Row* row = owned ? TextDataHolder::GetTextData_ItemInfo().Find(owned->index) : nullptr;
    if (!row) return;
    if (!ItemLiveData_New::CheckCanStorage(owned)) return ToastWords("SYSTEM.ERROR.CANT_REGISTER");
    // A count above what he owns is cut down here, whereas TakeOut refuses it.
    const int most = std::min(count, owned->qtx);
    if (DealItem* deal = DealItemList.Find([&](const DealItem& each) { return each.Unique == unique; })) {
        // With 30 owned, 20 in the deal and 15 more asked for, min(15, 30 - 20) adds 10. An item
        // that doesn't stack stays in the deal as it is.
        if (IsStacked(*row)) Grow(*deal, std::min(most, owned->qtx - deal->Cnt));
        return;
    }
    if (DealItemList.Count() >= DealItem::Most) return;
    const bool isEquipment = row->IsEquipment();
    // Equipment is exempt because it goes in as one piece whatever count was given.
    if (!isEquipment && most < 1) return ToastWords("SYSTEM.ERROR.CANT_REGISTER");
    Register({.Unique = unique, .Index = owned->index, .Cnt = isEquipment ? 1 : most, .BoundType = owned->boundType});
}

void UICon_Storage::TakeOut(int count, uint64_t unique) {
    GameMain& game = Game();
    // AdjustWeight already includes what this deal takes out, so the bag is measured as it would
    // be after the deal so far.
    if (game.GetInvenTotalWeight() + AdjustWeight > game.inventoryLimitWeight)
        return ToastWords("SYSTEM.WAREHOUSE.WEIGHT_EXCEEDED");
    const Item stored = Source().Get(unique);
    const Row* row = stored ? TextDataHolder::GetTextData_ItemInfo().Find(stored->index) : nullptr;
    if (!row) return;
    DealItem* deal = DealItemList.Find([&](const DealItem& each) { return each.Unique == unique; });
    // With 30 stored and 20 in the deal, 10 remain, so a request for 15 ends here without a
    // message.
    if (count > stored->qtx - (deal ? deal->Cnt : 0)) return;
    const int most = std::min(game.MostToCarry(row, AdjustWeight), count);
    const DealItem taken{
        .Unique = unique, .Index = stored->index, .Cnt = most, .BoundType = stored->boundType, .bInven_Occupied = true};
    List<DealItem> all = DealItemList; // its pieces may share a stack with others that he takes out
    all.Add(taken);
    // Checked before the two cases part, so an entry that merely grows must find room in the bag
    // as well.
    if (PlacesFor(all) > game.FreePlaces()) return ToastWords("SYSTEM.INVENTORY.ERROR.MSG.1");
    if (deal) {
        if (IsStacked(*row)) Grow(*deal, most);
        return;
    }
    if (DealItemList.Count() >= DealItem::Most) return ToastWords("SYSTEM.ERROR.CANT_REGISTER");
    if (most < 1) return ToastWords("SYSTEM.ERROR.CANT_REGISTER");
    // Only a notice: if 10 were asked for and 4 can be carried, the entry is still registered,
    // with 4.
    if (most < count) ToastWords("UICon_Storage.DeadItemAdd.1223.80");
    Register(taken);
}

void UICon_Storage::Register(DealItem deal) {
    // The index it is about to get, 0 for the first. ShowPlace finds the entry's place on the
    // screen by it.
    deal.ObjArray = DealItemList.Count();
    DealItemList.Add(deal);
    ShowChange(deal);
}
// The deal must be the entry in DealItemList itself, since SetWeight weighs that list.
void UICon_Storage::Grow(DealItem& deal, int count) {
    deal.Cnt += count;
    ShowChange(deal);
}
void UICon_Storage::ShowChange(const DealItem& deal) {
    // The copy's count has to change before InventoryReset, which refills the grids from the
    // copies.
    ShowRest(deal);
    InventoryReset();
    SetWeight();
    ShowPlace(deal);
    ::NpcShopDealListItem::ScrollTo(ScrollRect_Deal, NpcShopDealListItem, deal.ObjArray);
}

// --- What lies in it

// The grid shows the count that remains after the deal.
void UICon_Storage::ShowRest(const DealItem& deal) {
    const Item owned = Source().Get(deal.Unique), copy = GridOf(dealsFrom).Copies.Get(deal.Unique);
    // With 30 owned and 12 in the deal the grid shows 18; a deal count of 0 brings back 30. The
    // lower bound matters if the live stack has shrunk below the deal.
    if (owned && copy) copy->qtx = std::max(owned->qtx - deal.Cnt, 0);
}

void UICon_Storage::ShowPlace(const DealItem& deal) {
    if (const Row* row = TextDataHolder::GetTextData_ItemInfo().Find(deal.Index))
        NpcShopDealListItem[deal.ObjArray]->Show(deal, *row, Source().Get(deal.Unique));
}

void UICon_Storage::ClearPlaces() {
    NoneSelected();
    for (const auto& place : NpcShopDealListItem) place->Clear();
}

void UICon_Storage::DealSelected(int ListArrNum) {
    if (!DealItemList.Has(ListArrNum)) return;
    const Ref<SceneObject> place = &NpcShopDealListItem[ListArrNum]->Object();
    UIManager::instance->Select_ListItemT(place, FrameLies::Above);
    UIManager::ScrollToSelectedTab(place->Rectangle(), false);
}
void UICon_Storage::NoneSelected() {
    UIManager& windows = *UIManager::instance;
    // A selection outside the deal's places is left alone.
    for (const auto& place : NpcShopDealListItem)
        if (windows.CheckParent_Select_ListItem(&place->Object())) windows.Select_ListItemT(nullptr);
}

void UICon_Storage::ClearDeal() {
    for (DealItem& deal : DealItemList) {
        // A count of 0 makes ShowRest put the full number back into the grid's copy. This needs
        // the entries, so the list is cleared last. Nothing is redrawn here; DealContainerInit
        // does that.
        deal.Cnt = 0;
        ShowRest(deal);
    }
    DealItemList.Clear();
}

void UICon_Storage::DealContainerInit() {
    ClearDeal();
    InventoryReset();
    SetWeight();
    ClearPlaces();
    ::NpcShopDealListItem::ScrollTo(ScrollRect_Deal, NpcShopDealListItem, 0);
}

// Takes the whole entry out of the deal, whatever its count.
void UICon_Storage::ClickDealItem(int ListArrNum) {
    if (!DealItemList.Has(ListArrNum)) return;
    DealItemList[ListArrNum].Cnt = 0;
    ShowRest(DealItemList[ListArrNum]);
    DealItemList.RemoveAt(ListArrNum);
    ClearPlaces();
    // The entries behind the removed one have moved up, so their indices must follow: after
    // removing 1 of 0 to 2, the former 2 becomes 1. Place 2 stays blank, as ClearPlaces has
    // emptied them all.
    for (int i = 0; i < DealItemList.Count(); ++i) {
        DealItemList[i].ObjArray = i;
        ShowPlace(DealItemList[i]);
    }
    InventoryReset();
    SetWeight();
}

void UICon_Storage::SetWeight() {
    // Taking out makes the bag heavier and putting in makes it lighter, so a deal weighing 120
    // counts as 120 or -120. TakeOut reads this for the next item.
    AdjustWeight = dealsFrom == Side::Storage ? WeightOf(DealItemList) : -WeightOf(DealItemList);
    ShowWeight(Text_Weight, Weight_Fill, Game().GetInvenWeight(AdjustWeight));
    if (const auto button = _Text_BuyBtn->Object().GetComponentInParent<Button>())
        SetLit(button->GetComponent<Image>(), !DealItemList.Empty()); // pressed while unlit, it says what is missing
}
