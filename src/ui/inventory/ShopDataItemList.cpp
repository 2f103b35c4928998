/*
 * Keeps a choice of shop goods as counts by shop row, and shows it as icons with a price and a
 * weight. Single rows change through a dialog whose answer ends in
 * Dele_GetSum_Exception_ProductId; the rank boxes change many at once and end in ShowAnew. Choose
 * and Drop keep Dic_CurShopIndex_Value and List_CurShopIndex in step, and the cells are filled
 * through the latter. Names, prices and weights aren't stored but looked up through Find, so a row
 * that the tables lack adds nothing to the sums.
 */
#include "ui/inventory/ShopDataItemList.h"

#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/Define.h"
#include "game/GameMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/Launch.h"
#include "ui/framework/ShowPart.h"
#include "ui/framework/UIManager.h"
#include "ui/inventory/ItemQuantities.h"
#include "ui/inventory/UICon_Confirm_ItemQtx.h"
#include "ui/inventory/WeightGauge.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ListItem_Item_S.h"

using Use = enum_TradeListOpenType;
using Kind = enum_UICon;

namespace {
// Both pointers lead into the loaded tables and aren't owned here. Find returns a Goods only when
// both are set, so its callers check just the optional.
struct Goods {
    const _TextData_NPCShopInfo_New* Row = nullptr;
    const _TextData_ItemInfo_New* Item = nullptr;
};
// Empty, with a log line, when a table lacks them.
std::optional<Goods> Find(int shopIndex) {
    Goods goods{.Row = TextDataHolder::GetTextData_NPCShopInfo().Find(shopIndex)};
    if (!goods.Row) {
        Log::Error("TextDataError_ NPCShop Index : {}", shopIndex);
        return std::nullopt;
    }
    // The lookup takes two steps: the shop row names an item index, and that leads to the item's
    // own row.
    goods.Item = TextDataHolder::GetTextData_ItemInfo().Find(goods.Row->iNPCShop_ItemIndex);
    if (!goods.Item) {
        Log::Error("TextDataError_ NPCShop To TextDataItemInfo ....   ShopIndex : {} /  Try itemindex {}", shopIndex,
                   goods.Row->iNPCShop_ItemIndex);
        return std::nullopt;
    }
    return goods;
}
int64_t PriceOf(const _TextData_NPCShopInfo_New& row, int count) {
    // The product is truncated, not the single price: at 10.5 with tax, 3 pieces cost 31, not 30.
    return TruncateToInt<int64_t>(double{row.GetNpcShop_PriceWithTax()} * count);
}
} // namespace

ShopDataItemList::ShopDataItemList(const Dictionary<int, int>& Dic_ShopIndex,
                                   Dele_Confirm_TradeList_Index dele_Confirm_TradeList_Index,
                                   Dele_Confirm_TradeList_Index dele_Confirm_TradeList_Index_Update)
    : Dic_OriginShopIndex_MaxValue(Dic_ShopIndex), confirmed(std::move(dele_Confirm_TradeList_Index)),
      changed(std::move(dele_Confirm_TradeList_Index_Update)) {}

// --- What is chosen

void ShopDataItemList::Dele_GetSum_Exception_ProductId(bool bConfirm, int ShopIndex, int Value) {
    // A cancelled dialog changes nothing, nor does a row that isn't on offer or has a maximum of
    // 0.
    if (!bConfirm || Dic_OriginShopIndex_MaxValue.Get(ShopIndex) == 0) return;
    // Must be read before Choose or Drop, since it decides below whether a row has come or gone.
    const bool wasChosen = Dic_CurShopIndex_Value.Contains(ShopIndex);
    if (Value >= 1)
        Choose(ShopIndex, Value);
    else
        Drop(ShopIndex);
    SetPrice();
    SetWeight();
    if (wasChosen != Dic_CurShopIndex_Value.Contains(ShopIndex))
        TellOfChange();
    else
        _infinitScroll->RefreshListItem(true);
    // The method can also be called with no dialog open, hence the check.
    if (UIManager::instance->CheckUIActive(Kind::UICon_Confirm_ItemQtx))
        UIManager::instance->UIClose(Kind::UICon_Confirm_ItemQtx);
}

// Needed when a row joins or leaves: the boxes' listener gets ranks and kinds found from the new
// choice, the owner gets the choice itself, and the scroll list gets its new number of rows.
void ShopDataItemList::TellOfChange() {
    RankBoxes ranks;
    KindBoxes kinds;
    FindCurItemsType(Chosen(), Counts(), ranks, kinds);
    if (_itemChangeEvent) _itemChangeEvent(ranks, kinds);
    if (changed) changed(true, Dic_CurShopIndex_Value);
    _infinitScroll->ScrollListSet(Dic_CurShopIndex_Value.Count(), true, true);
}

void ShopDataItemList::ClickConfirm(bool bConfirm) {
    // The owner gets a copy of the choice through a copy of the callback, so both last even if he
    // clears or releases this list during the call.
    if (const auto owner = confirmed) owner(bConfirm, Dictionary<int, int>(Dic_CurShopIndex_Value));
}

void ShopDataItemList::Choose(int row, int count) {
    // A new row goes to the end; a new count for a chosen row leaves its place alone. With rows 7
    // and 9 chosen, setting 7 to 4 keeps the order 7, 9.
    if (!Dic_CurShopIndex_Value.Contains(row)) List_CurShopIndex.Add(row);
    Dic_CurShopIndex_Value.Set(row, count);
}
void ShopDataItemList::Drop(int row) {
    // Dropping a row that isn't chosen does nothing.
    if (Dic_CurShopIndex_Value.Remove(row)) List_CurShopIndex.Remove(row);
}

// Turns counts by row into the entries that the box helpers work on. The row serves as key,
// widened to 64 bits and cast back by the callers, and the item pointer stays empty, as goods
// aren't owned items. Rows missing from the tables are skipped.
static List<ItemListEntry> EntriesOf(const Dictionary<int, int>& counts) {
    List<ItemListEntry> entries;
    for (const auto& [row, count] : counts)
        if (const auto goods = Find(row))
            entries.Add({static_cast<uint64_t>(row), goods->Item->iItem_Index, count, {}});
    return entries;
}
// Here the count of an entry is the maximum on offer, so ticking a box takes as many as can be
// had.
BasicItemList::Entries ShopDataItemList::Offered() const {
    return EntriesOf(Dic_OriginShopIndex_MaxValue);
}
BasicItemList::Entries ShopDataItemList::Chosen() const {
    return EntriesOf(Dic_CurShopIndex_Value);
}
// Uses the same keys as EntriesOf, so that counts and entries can be matched.
Dictionary<uint64_t, int> ShopDataItemList::Counts() const {
    Dictionary<uint64_t, int> counts;
    for (const auto& [row, count] : Dic_CurShopIndex_Value) counts.Add(static_cast<uint64_t>(row), count);
    return counts;
}

// --- Boxes

void ShopDataItemList::ClickEquipType(bool IsOn, enum_ItemRank_Harvolen enum_Item_Rank, bool) {
    if (IsOn) {
        // A row that is already chosen keeps its count: with 3 of at most 10 chosen, it stays at
        // 3.
        for (const ItemListEntry& entry : ClickRank_On(Offered(), enum_Item_Rank))
            if (const int row = static_cast<int>(entry.Key); !Dic_CurShopIndex_Value.Contains(row))
                Choose(row, entry.Count);
    } else {
        // The loop runs over entries made from the choice, not over the choice itself, which Drop
        // changes.
        for (const ItemListEntry& entry : ClickRank_Off(Chosen(), enum_Item_Rank)) Drop(static_cast<int>(entry.Key));
    }
    _Dic_Grade.Set(enum_Item_Rank, IsOn);
    ShowAnew();
}

void ShopDataItemList::SetCheckBox(const KindBoxes& Dic_Type, const RankBoxes& Dic_Grade) {
    // Must come before the clearing below, because Counts reads the present choice. The rows then
    // get the order of `covered`.
    const Entries covered = GetItemValue_When_SetCheckbox(Counts(), Offered(), Dic_Type, Dic_Grade);
    Dic_CurShopIndex_Value.Clear();
    List_CurShopIndex.Clear();
    for (const ItemListEntry& entry : covered) Choose(static_cast<int>(entry.Key), entry.Count);
    _Dic_Type = Dic_Type;
    _Dic_Grade = Dic_Grade;
    ShowAnew();
}

// Unlike TellOfChange, this doesn't raise _itemChangeEvent, as the ticks have just been set by the
// caller.
void ShopDataItemList::ShowAnew() {
    _infinitScroll->ScrollListSet(Dic_CurShopIndex_Value.Count(), true, true);
    SetPrice();
    SetWeight();
    if (changed) changed(true, Dic_CurShopIndex_Value);
}

// --- The rows

void ShopDataItemList::SetListItem(enum_TradeListOpenType, int listArr, const Ref<ListItem>& listItem, bool) {
    listItem->ListArr = listArr;
    const Ref<ListItem_Item_S> cell = listItem.As<ListItem_Item_S>();
    if (!cell) return;
    // Row 0 stands for no goods, which is also what a position outside the choice gives.
    const int row = List_CurShopIndex.Has(listArr) ? List_CurShopIndex[listArr] : 0;
    const auto goods = row != 0 ? Find(row) : std::nullopt;
    // ClickListItem learns from DataKey which row was pressed. A cell without goods gets 0, so no
    // earlier row remains in it.
    cell->DataKey = goods ? row : 0;
    ShowPart(cell, goods.has_value());
    if (!goods) return;
    cell->itemIcon->SetItemIcon(goods->Item->iItem_Index, goods->Row->bNPCShop_ItemBoundType, 0, true,
                                enum_ItemIcon_Type::Basic);
    cell->itemIcon->SetDirectly_Text(ItemIcon_New::SetUporCnt(Dic_CurShopIndex_Value[row])); // of equipment, too
}

void ShopDataItemList::ClickListItem(enum_TradeListOpenType, const Ref<ListItem_Item_S>& listItem_Item_S) {
    const int row = listItem_Item_S ? listItem_Item_S->DataKey : 0;
    if (row == 0) return;
    // The dialog may outlive the list.
    const std::weak_ptr<ShopDataItemList> list = weak_from_this();
    auto answer = [list](bool confirm, int shopIndex, int count) {
        if (const auto self = list.lock()) self->Dele_GetSum_Exception_ProductId(confirm, shopIndex, count);
    };
    // Weight and price of the other rows are worked out when the dialog asks, so they follow the
    // present choice. Once the list is gone, both give 0.
    auto weight = [list](int others) {
        const auto self = list.lock();
        return self ? self->Dele_GetSumWeight_Exception_ProductId(others) : 0;
    };
    auto price = [list](int others) {
        const auto self = list.lock();
        return self ? self->Dele_GetSumPrice_Exception_ProductId(others) : 0;
    };
    const auto strategy = std::make_shared<StragyClass_TradeListControlBuy>(answer, weight, price, row);
    const int count = Dic_CurShopIndex_Value.Get(row);
    // The lambda holds copies of the strategy, row and count, because it may run after this method
    // has returned.
    Launch<UICon_Confirm_ItemQtx>(Kind::UICon_Confirm_ItemQtx, [=](UICon_Confirm_ItemQtx& dialog) {
        dialog.Open(strategy, GameMain::GetTranslationFile("SYSTEM.BASIC.CurCount"), row, count, 0);
    });
}

// --- Money and weight

int64_t ShopDataItemList::Dele_GetSumWeight_Exception_ProductId(int ProductId) const {
    int64_t sum = 0;
    for (const auto& [row, count] : Dic_CurShopIndex_Value)
        if (const auto goods = row != ProductId ? Find(row) : std::nullopt)
            sum += int64_t{count} * goods->Item->iItem_Weight;
    return sum;
}
int64_t ShopDataItemList::Dele_GetSumPrice_Exception_ProductId(int ProductId) const {
    int64_t sum = 0;
    // Each row is truncated by itself, as in SetPrice: two rows of 31.5 make 62, not 63.
    for (const auto& [row, count] : Dic_CurShopIndex_Value)
        if (const auto goods = row != ProductId ? Find(row) : std::nullopt) sum += PriceOf(*goods->Row, count);
    return sum;
}

// All goods of a shop cost the same currency; the first one names it.
void ShopDataItemList::SetPrice() {
    ShowPart(_Image_Price, !Dic_CurShopIndex_Value.Empty());
    ShowPart(_Price, !Dic_CurShopIndex_Value.Empty());
    UIManager& manager = *UIManager::instance;
    std::optional<enum_CostType> currency;
    int64_t sum = 0;
    for (const auto& [row, count] : Dic_CurShopIndex_Value) {
        const auto goods = Find(row);
        if (!goods) continue;
        if (!currency) currency = TextData_NPCShopInfo::GetCostType(goods->Row->iNPCShop_PriceType);
        // Buying counts the shop's price with tax, any other use the item's selling price.
        sum += _enum_TradeListOpenType == Use::NpcShop_Buy ? PriceOf(*goods->Row, count)
                                                           : int64_t{count} * goods->Item->iItem_SellingPrice;
    }
    // Reached without a currency if nothing is chosen or the tables lack all chosen rows. Icon and
    // text then keep their old content.
    if (!currency) return;
    if (_Image_Price) _Image_Price->SetSprite(manager.GetSprite_Goods(*currency));
    const std::string text = FormatNumber(sum, DEFINE::NumberFormat);
    // Only a purchase is compared with what the player owns, so the sum of a sale never turns red.
    const bool isTooMuch =
        _enum_TradeListOpenType == Use::NpcShop_Buy && manager.GetValueOfPriceType(*currency) - sum < 1;
    _Price->SetText(isTooMuch ? UIManager::RichTextColor(enum_TextColor::Red, text) : text);
}

void ShopDataItemList::SetWeight() {
    ShowPart(_Weight, !Dic_CurShopIndex_Value.Empty());
    // The line is hidden by now, so its old text can stay.
    if (Dic_CurShopIndex_Value.Empty()) return;
    const auto weight = TruncateToInt<int>(static_cast<double>(Dele_GetSumWeight_Exception_ProductId(0)));
    // Sold goods leave the bag: a weight of 120 is passed as -120 then, and as 120 otherwise.
    const bool isLeaving = _enum_TradeListOpenType == Use::NpcShop_Sell;
    _Weight->SetText(WeightText(Game().GetInvenWeight(isLeaving ? -weight : weight) * 100));
}
