/*
 * Keeps a choice of owned items, with a count for each, and shows it as rows with sums for money
 * and weight. A press in the bag, a press on a row and the answer of the quantity dialog all end
 * in Dele_Return_Unique_Value, which caps the count, stores or drops it, and then refreshes sums
 * and rows. CurCount holds the counts by unique id, List_Cur_List the order of the rows, and
 * Dic_Origin the items behind both, so a chosen id must have its item there. What differs between
 * the actions, such as selling or taking out of the storage, is asked of How().
 */
#include "ui/inventory/LiveDataItemList.h"

#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/CountTexts.h"
#include "game/texts/Words.h"
#include "protocol/enums/Hud.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/Launch.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/looks/PriceLook.h"
#include "ui/inventory/BulkUse.h"
#include "ui/inventory/ItemQuantities.h"
#include "ui/inventory/UICon_Confirm_ItemQtx.h"
#include "ui/inventory/WeightGauge.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ListItem_Item_S.h"

using Kind = enum_UICon;

LiveDataItemList::LiveDataItemList(const Dictionary<uint64_t, Item>& Dic_livedata,
                                   Dele_Confirm_TradeList_LiveData dele_Confirm_TradeList_LiveData,
                                   Dele_Confirm_TradeList_LiveData_Update dele_Confirm_TradeList_LiveDataUpdate)
    : Dic_Origin(Dic_livedata), _dele_Confirm_Trade(std::move(dele_Confirm_TradeList_LiveData)),
      _dele_Confirm_TradeList_LiveData_Update(std::move(dele_Confirm_TradeList_LiveDataUpdate)) {}

// Both are emptied together, since a row is found through List_Cur_List and its count through
// CurCount. Neither the rows nor the owner hear of it here.
void LiveDataItemList::ToNUllBackupList() {
    List_Cur_List.Clear();
    CurCount.Clear();
}

// Chosen items may have been used up, locked or put on since.
void LiveDataItemList::Renew() {
    const Dictionary<uint64_t, Item>& owned = How().Items();
    bool isChanged = false;
    for (uint64_t unique : CurCount.Keys()) {
        const Item item = owned.Get(unique);
        // With 5 chosen and 3 left in the stack, 3 stay chosen. An item that is gone or no longer
        // valid gets 0 and is dropped.
        const int left = item && IsValid(item) ? std::min(CurCount[unique], item->qtx) : 0;
        isChanged |= left != CurCount[unique];
        if (left > 0)
            Choose(unique, left);
        else
            Drop(unique);
    }
    // By now each chosen id has an item in `owned`. Sum and MakeDeleValue rely on that, as they
    // read Dic_Origin without a check.
    Dic_Origin = owned;
    if (isChanged) ShowAnew();
}

// --- Single items

bool LiveDataItemList::IsValid(const Item& itemLiveData_New, bool tells) const {
    // An action without a Takes rule accepts every item.
    const auto takes = How().Takes;
    return !takes || takes(itemLiveData_New, tells);
}

bool LiveDataItemList::IsOn(uint64_t Unique) const {
    return CurCount.Contains(Unique);
}

void LiveDataItemList::Add(const Item& item) {
    const Item owned = item ? Dic_Origin.Get(item->unique) : nullptr; // the window beside it may show a copy
    const auto* row = ItemRowOf(owned);
    if (!row || !IsValid(owned, true)) return;
    // Single pieces and equipment need no question. They go through ChangeItem, which also
    // respects the two boxes for left-out items; those concern equipment only, so stacks can skip
    // that.
    if (owned->qtx == 1 || row->IsEquipment())
        ChangeItem(owned, owned->qtx);
    else
        AskHowMany(owned);
}

void LiveDataItemList::AskHowMany(const Item& item) {
    // The sums leave this item out, because its own share depends on the number still to be
    // picked.
    const ChosenBeside beside{GetCurPrice(item->unique), GetCurWeight(item->unique)};
    // An item that is already on the list passes without this check, so its number can still be
    // lowered.
    if (How().FromStorage && !IsOn(item->unique) && !CanTakeOut(item->unique, beside)) return;
    // The dialog opens and answers later. By then this list may have ended, or the item may be used up.
    Launch<UICon_Confirm_ItemQtx>(Kind::UICon_Confirm_ItemQtx,
                                  [asks = weak_from_this(), unique = item->unique](UICon_Confirm_ItemQtx& dialog) {
                                      if (const auto list = asks.lock()) list->OpenHowMany(dialog, unique);
                                  });
}

// Second half of AskHowMany, run once the dialog exists. Item and sums are looked up afresh, as
// both may have changed in between.
void LiveDataItemList::OpenHowMany(UICon_Confirm_ItemQtx& dialog, uint64_t unique) {
    const Item item = Dic_Origin.Get(unique);
    if (!item) return;
    // Closes the dialog even if the list has ended meanwhile; only the answer is lost then.
    const auto answer = [asks = weak_from_this()](bool confirm, uint64_t unique, int count) {
        UIManager::instance->UIClose(Kind::UICon_Confirm_ItemQtx);
        if (const auto list = asks.lock()) list->Dele_Return_Unique_Value(confirm, unique, count);
    };
    const ChosenBeside beside{GetCurPrice(unique), GetCurWeight(unique)};
    // Starts at the number already chosen, or at CountOffered for a new item. The minimum of 0
    // lets the player take the item off.
    dialog.Open(How().HowMany(answer, unique, beside), item,
                {.Title = Words("SYSTEM.BASIC.CurCount"),
                 .StartValue = CurCount.Get(item->unique, CountOffered(*item)),
                 .MinValue = 0,
                 .ButtonName = Words("UI.ConFirm.Check"),
                 .ShowsYield = How().ShowsYield});
}

void LiveDataItemList::ChangeItem(const Item& itemLiveData_New, int Qtx) {
    if (!ItemRowOf(itemLiveData_New) || TellIfLeftOut(itemLiveData_New)) return;
    // An item that came into the bag after the list was made is added first, since
    // Dele_Return_Unique_Value ignores ids that Dic_Origin lacks.
    if (!Dic_Origin.Contains(itemLiveData_New->unique)) Dic_Origin.Add(itemLiveData_New->unique, itemLiveData_New);
    Dele_Return_Unique_Value(true, itemLiveData_New->unique, Qtx);
}

void LiveDataItemList::Dele_Return_Unique_Value(bool bConfirm, uint64_t unique, int Value) {
    const Item item = bConfirm ? Dic_Origin.Get(unique) : nullptr;
    if (!item) return;
    // Must be read before Choose or Drop, as the comparison below needs the old state.
    const bool wasChosen = CurCount.Contains(unique);
    // Asking for 8 of a stack of 5 chooses 5; 0 or less drops the item.
    const int chosen = std::min(Value, item->qtx);
    if (chosen >= 1)
        Choose(unique, chosen);
    else
        Drop(unique);
    ShowSums();
    // Going from 0 to 2 or from 2 to 0 adds or removes a row, so the owner is told. Going from 2
    // to 3 only redraws.
    if (wasChosen != CurCount.Contains(unique))
        TellOfChange();
    else
        _infinitScroll->RefreshListItem(true);
}

void LiveDataItemList::TellOfChange() {
    FindCurItemsType();
    TellOwner();
    _infinitScroll->RefillInPlace(CurCount.Count());
}

void LiveDataItemList::TellOwner() {
    if (_dele_Confirm_TradeList_LiveData_Update)
        _dele_Confirm_TradeList_LiveData_Update(MakeDeleValue(), _enum_TradeListOpenType);
}

Dictionary<LiveDataItemList::Item, int> LiveDataItemList::MakeDeleValue() const {
    Dictionary<Item, int> chosen;
    for (const auto& [unique, count] : CurCount) chosen.Add(Dic_Origin[unique], count);
    return chosen;
}
void LiveDataItemList::ClickConfirm(bool bConfirm) {
    // The callback is copied first, because the owner may let go of this list during the call, and
    // the member would end with it.
    if (const auto owner = _dele_Confirm_Trade) owner(bConfirm, MakeDeleValue());
}

LiveDataItemList::Entries LiveDataItemList::Known() const {
    Entries entries;
    for (const auto& [unique, item] : Dic_Origin) entries.Add({unique, item->index, item->qtx, item});
    return entries;
}

// --- The rows

void LiveDataItemList::SetListItem(int listArr, const Ref<ListItem>& listItem) {
    listItem->ListArr = listArr;
    const Ref<ListItem_Item_S> cell = listItem.As<ListItem_Item_S>();
    // A position past the end of the choice gives no item, and the cell is hidden.
    const Item item = List_Cur_List.Has(listArr) ? Dic_Origin.Get(List_Cur_List[listArr]) : nullptr;
    ShowPart(listItem, cell && item);
    if (!cell || !item) return;
    cell->itemIcon->SetItemIcon(item);
    const auto* row = cell->itemIcon->itemInfo;
    // Stacks show the chosen number instead of the owned one.
    if (row && !row->IsEquipment()) cell->itemIcon->SetText_UpCount_Custum(CurCount[item->unique]);
}

void LiveDataItemList::ClickListItem(const Ref<ListItem_Item_S>& listItem_Item_S) {
    const Item item = listItem_Item_S ? listItem_Item_S->itemIcon->LiveData : nullptr;
    if (!item) return;
    // Some actions ask for a new number. The others take the item off at once, unless GivesBack
    // refuses.
    if (How().AsksAgain) return AskHowMany(item);
    if (const auto givesBack = How().GivesBack; givesBack && !givesBack()) return;
    Dele_Return_Unique_Value(true, item->unique, 0);
}

// --- Money and weight

int64_t LiveDataItemList::Sum(int64_t (*value)(const ItemLiveData_New& item, int count), uint64_t except) const {
    int64_t sum = 0;
    for (const auto& [unique, count] : CurCount) {
        if (unique == except) continue;
        const ItemLiveData_New& item = *Dic_Origin[unique];
        // An item without a table row is logged and adds nothing to the sum.
        if (TextDataHolder::GetTextData_ItemInfo().Find(item.index))
            sum += value(item, count);
        else
            Log::Error("TextDataError_ ItemInfo TryIndex  : {}", item.index);
    }
    return sum;
}
int64_t LiveDataItemList::GetCurPrice(uint64_t ExeptionUnique) const {
    return Sum(ItemRules::SoldFor, ExeptionUnique);
}
int64_t LiveDataItemList::GetCurWeight(uint64_t ExeptionUnique) const {
    const auto weight = [](const ItemLiveData_New& item, int count) {
        return ItemRules::WeightOf(TextDataHolder::GetTextData_ItemInfo().Find(item.index), count);
    };
    return Sum(weight, ExeptionUnique);
}

void LiveDataItemList::ShowSums() {
    WriteText(_Price, MoneyText(GetCurPrice(0), enum_CostType::Coin));
    ShowWeight();
}
void LiveDataItemList::ShowWeight() {
    const bool arrives = How().FromStorage;
    // Items from the storage make the bag heavier, all others lighter: a choice weighing 120
    // counts as 120 or as -120.
    const float share = Game().BagWith(arrives ? GetCurWeight(0) : -GetCurWeight(0));
    ::ShowWeight(arrives ? _Weight : nullptr, _Image_InvenWeight, share);
    if (!arrives) WriteText(_Weight, WeightText(share)); // without a colour, since the bag only gets lighter
}
