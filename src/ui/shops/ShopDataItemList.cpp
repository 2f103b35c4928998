/*
 * Keeps the goods for a joint purchase in CurCount, along with what they cost, weigh and take up.
 * A press opens a dialog whose answer arrives in Dele_GetSum_Exception_ProductId, while the box of
 * a rank adds or removes many goods at once. The sums are worked out from CurCount whenever they
 * are needed, so a change of the choice must be followed by a refresh of the display. A shared_ptr
 * has to own the list, since the dialog reaches it through weak_from_this.
 */
#include "ui/shops/ShopDataItemList.h"

#include "engine/Log.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/Words.h"
#include "protocol/Shops.h"
#include "protocol/StackRoom.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/quests/TextData_NPCShopInfo.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/Launch.h"
#include "ui/framework/UIManager.h"
#include "ui/inventory/UICon_Confirm_ItemQtx.h"
#include "ui/inventory/WeightGauge.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ListItem_Item_S.h"
#include "ui/shops/ShopQuantity.h"
#include "ui/shops/UICon_Store.h"

namespace {
const _TextData_NPCShopInfo_New* RowOfGoods(uint64_t id) {
    return TextDataHolder::GetTextData_NPCShopInfo().Find(static_cast<int>(id));
}
} // namespace

ShopDataItemList::ShopDataItemList(const Counts& Dic_ShopIndex,
                                   Dele_Confirm_TradeList_Index dele_Confirm_TradeList_Index)
    : Dic_OriginShopIndex_MaxValue(Dic_ShopIndex), dele_Confirm(std::move(dele_Confirm_TradeList_Index)) {}

ShopDataItemList::Entries ShopDataItemList::Known() const {
    Entries entries;
    for (const auto& [id, most] : Dic_OriginShopIndex_MaxValue) {
        // Goods without a row in the shop table are logged and left out, so the boxes of the ranks
        // can't choose them.
        if (const auto* goods = RowOfGoods(id))
            entries.Add({static_cast<uint64_t>(id), goods->iNPCShop_ItemIndex, most, nullptr});
        else
            Log::Error("TextDataError_ NPCShop Index : {}", id);
    }
    return entries;
}

// --- Single goods

void ShopDataItemList::AskHowMany(int ShopIndex) {
    const bool isChosen = CurCount.Contains(static_cast<uint64_t>(ShopIndex)); // then the player may want fewer
    // Chosen goods skip this check, or a full bag would keep the player from lowering their
    // number. CanBuyOne tells the reason itself.
    if (!isChosen && !CanBuyOne(ShopIndex, Beside(ShopIndex))) return;
    if (!Dic_OriginShopIndex_MaxValue.Contains(ShopIndex)) // these goods cost another kind of money than the rest
        return ToastWords("SYSTEM.ERROR.CANT_REGISTER");
    Launch<UICon_Confirm_ItemQtx>(enum_UICon::UICon_Confirm_ItemQtx,
                                  [asks = weak_from_this(), ShopIndex](UICon_Confirm_ItemQtx& dialog) {
                                      const auto list = asks.lock(); // null if the window has a new list by now
                                      if (list) list->AskIn(dialog, ShopIndex);
                                  });
}
void ShopDataItemList::AskIn(UICon_Confirm_ItemQtx& dialog, int ShopIndex) {
    // Holds the list weakly, so an open dialog doesn't keep an abandoned list alive. The dialog
    // closes in either case, but the answer is dropped if the list is gone.
    const auto answer = [asks = weak_from_this()](bool confirm, int id, int count) {
        UIManager::instance->UIClose(enum_UICon::UICon_Confirm_ItemQtx);
        if (const auto list = asks.lock()) list->Dele_GetSum_Exception_ProductId(confirm, id, count);
    };
    // The number in the dialog replaces the present one, which is why Beside leaves these goods
    // out: with 3 chosen it starts at 3, and an answer of 5 means 5 in all, not 8.
    dialog.Open(std::make_shared<StragyClass_SingleBuy_FormShop>(answer, ShopIndex, Beside(ShopIndex)), ShopIndex,
                {.Title = Words("SYSTEM.BASIC.CurCount"),
                 .StartValue = CurCount.Get(static_cast<uint64_t>(ShopIndex)),
                 .MinValue = 0,
                 .ButtonName = Words("UI.ConFirm.Check")});
}

void ShopDataItemList::Dele_GetSum_Exception_ProductId(bool bConfirm, int ShopIndex, int Value) {
    if (!bConfirm || !Dic_OriginShopIndex_MaxValue.Contains(ShopIndex)) return;
    const auto key = static_cast<uint64_t>(ShopIndex);
    const bool wasChosen = CurCount.Contains(key);
    // Only goods that are new to the choice can exceed the number of kinds in one request; those
    // already in it may still change their count.
    if (Value > 0 && !wasChosen && CurCount.Count() >= ItemShopBuy::MostAtOnce)
        return ToastWords("SYSTEM.ERROR.CANT_REGISTER");
    if (Value > 0)
        Choose(key, Value);
    else
        Drop(key);
    // Going from 3 to 5 leaves the same rows, so the sums and the visible cells are enough. Going
    // from 0 to 5 or from 3 to 0 changes which goods are listed, and needs the types and the rows
    // anew.
    if (wasChosen == CurCount.Contains(key)) { // only the number has changed
        ShowSums();
        return _infinitScroll->RefreshListItem(true);
    }
    FindCurItemsType();
    ShowAnew();
}

ShopDataItemList::Counts ShopDataItemList::Selection() const {
    Counts chosen;
    for (const auto& [id, count] : CurCount) chosen.Add(static_cast<int>(id), count);
    return chosen;
}
void ShopDataItemList::ClickConfirm(bool bConfirm) {
    // Calls a copy, so that the function outlives the call even if the owner lets go of this list
    // meanwhile.
    if (const auto owner = dele_Confirm) owner(bConfirm, Selection());
}

// --- Whole ranks

void ShopDataItemList::KeepToMost() {
    // Goods at the end of List_Cur_List go first. The loop relies on Drop to remove the key from
    // both CurCount and List_Cur_List; if the last entry stayed, it wouldn't end.
    if (CurCount.Count() <= ItemShopBuy::MostAtOnce) return;
    while (CurCount.Count() > ItemShopBuy::MostAtOnce) Drop(List_Cur_List.Last());
    ToastWords("SYSTEM.ERROR.CANT_REGISTER");
}
void ShopDataItemList::ClickEquipType(bool IsOn, enum_ItemRank_Harvolen enum_Item_Rank) {
    if (IsOn) {
        // Goods that are already chosen keep the player's number: if he took 3 and the box
        // proposes 10, it stays at 3.
        for (const ItemListEntry& entry : ClickRank_On(Known(), enum_Item_Rank))
            if (!CurCount.Contains(entry.Key)) Choose(entry.Key, entry.Count);
        KeepToMost();
    } else {
        // Starts from what is chosen now, so goods that were picked singly can go as well.
        for (const ItemListEntry& entry : ClickRank_Off(Chosen(), enum_Item_Rank)) Drop(entry.Key);
    }
    _Dic_Grade.Set(enum_Item_Rank, IsOn);
    ShowAnew();
}

// --- The rows

void ShopDataItemList::SetListItem(int listArr, const Ref<ListItem>& listItem) {
    listItem->ListArr = listArr;
    const Ref<ListItem_Item_S> cell = listItem.As<ListItem_Item_S>();
    // A position beyond the list gets the id 0. Its DataKey is then 0 too, and ClickListItem
    // ignores a press on it.
    const uint64_t id = List_Cur_List.Has(listArr) ? List_Cur_List[listArr] : 0;
    const auto* goods = RowOfGoods(id);
    ShowPart(listItem, cell && goods);
    listItem->DataKey = goods ? static_cast<int>(id) : 0;
    if (!cell || !goods) return;
    cell->itemIcon->SetOffered(goods->iNPCShop_ItemIndex, goods->bNPCShop_ItemBoundType);
    cell->itemIcon->SetText_UpCount_Custum(CurCount[id]);
}
void ShopDataItemList::ClickListItem(const Ref<ListItem_Item_S>& listItem_Item_S) {
    if (listItem_Item_S && listItem_Item_S->DataKey != 0) AskHowMany(listItem_Item_S->DataKey);
}

// --- Money and weight

template <typename Value>
int64_t ShopDataItemList::Sum(int except, Value value) const {
    // Goods that the shop table lacks add nothing. With 0 for `except`, the callers get the sum
    // over the whole choice.
    int64_t sum = 0;
    for (const auto& [id, count] : CurCount)
        if (const auto* goods = RowOfGoods(id); goods && static_cast<int>(id) != except) sum += value(*goods, count);
    return sum;
}
int64_t ShopDataItemList::SumPrice(int except) const {
    return Sum(except, PriceOf);
}
int64_t ShopDataItemList::SumWeight(int except) const {
    return Sum(except, [](const _TextData_NPCShopInfo_New& goods, int count) {
        return ItemRules::WeightOf(TextDataHolder::GetTextData_ItemInfo().Find(goods.iNPCShop_ItemIndex), count);
    });
}

ChosenBeside ShopDataItemList::Beside(int ShopIndex) const {
    // Counts places in the bag, not pieces. An item that the table lacks takes none.
    const int64_t places = Sum(ShopIndex, [](const _TextData_NPCShopInfo_New& goods, int count) {
        const auto* item = TextDataHolder::GetTextData_ItemInfo().Find(goods.iNPCShop_ItemIndex);
        return item ? Game().RoomFor(*item, goods.bNPCShop_ItemBoundType).PlacesFor(count) : 0;
    });
    return {.Price = SumPrice(ShopIndex), .Weight = SumWeight(ShopIndex), .Places = static_cast<int>(places)};
}

// All goods of the list cost the same kind of money.
void ShopDataItemList::ShowSums() {
    // The first goods stand for all when the kind of money is shown. An empty list hides the price
    // and its picture, but the weight is still shown, then for the bag alone.
    const auto* first = List_Cur_List.Empty() ? nullptr : RowOfGoods(List_Cur_List[0]);
    ShowPart(_Price, first);
    ShowPart(_Image_Price, first);
    ShowWeight(_Weight, _Image_InvenWeight, Game().BagWith(SumWeight(0)));
    if (first && _Image_Price) _Image_Price->SetSprite(MoneyFor(*first));
    if (first && _Price) ShowStorePrice(_Price, *first, SumPrice(0));
}
