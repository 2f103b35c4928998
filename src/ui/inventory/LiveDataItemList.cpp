#include "ui/inventory/LiveDataItemList.h"

#include "engine/Log.h"
#include "engine/Numbers.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/Define.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_SuJibInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/clans/GuildArmoryCon.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/UIManager.h"
#include "ui/inventory/ClanArmory.h"
#include "ui/inventory/UICon_Confirm_TradeList.h"
#include "ui/inventory/UICon_Inven.h"
#include "ui/inventory/WeightGauge.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ListItem_Item_S.h"

using Use = enum_TradeListOpenType;
using Kind = enum_UICon;

LiveDataItemList::LiveDataItemList(const Dictionary<uint64_t, Item>& Dic_livedata,
                                   Dele_Confirm_TradeList_LiveData dele_Confirm_TradeList_LiveData,
                                   Dele_Confirm_TradeList_LiveData_Update dele_Confirm_TradeList_LiveDataUpdate)
    : Dic_Origin(Dic_livedata), _dele_Confirm_Trade(std::move(dele_Confirm_TradeList_LiveData)),
      _dele_Confirm_TradeList_LiveData_Update(std::move(dele_Confirm_TradeList_LiveDataUpdate)) {}

void LiveDataItemList::Init(const Ref<Text>& Price, const Ref<Image>& Image_Price, const Ref<Image>& Image_InvenWeight,
                            const Ref<Text>& Weight, const Ref<InfinitScroll>& infinitScroll,
                            enum_TradeListOpenType enum_TradeListOpenType, dele_ItemChangeEvent dele_ItemChangeEvent) {
    _Price = Price;
    _Image_Price = Image_Price;
    _Image_InvenWeight = Image_InvenWeight;
    _Weight = Weight;
    _infinitScroll = infinitScroll;
    _enum_TradeListOpenType = enum_TradeListOpenType;
    _itemChangeEvent = std::move(dele_ItemChangeEvent);
    ShowPart(_Image_Price, true);
}

void LiveDataItemList::ToNUllBackupList() {
    List_Cur_List.Clear();
    CurCount.Clear();
}

// --- Single items

bool LiveDataItemList::IsValid(const Item& itemLiveData_New) const {
    switch (_enum_TradeListOpenType) {
    case Use::Delete: return ItemLiveData_New::CheckCanDelete(itemLiveData_New, false);
    case Use::Scrap: return ItemLiveData_New::CheckCanScrap(itemLiveData_New, false);
    case Use::GuildArmory: return ItemLiveData_New::CheckCanGuildArmory(itemLiveData_New, false);
    default: return true;
    }
}

bool LiveDataItemList::IsOn(uint64_t Unique, int& CurValue) const {
    CurValue = CurCount.Get(Unique);
    return CurValue != 0;
}

void LiveDataItemList::ChangeItem(const Item& itemLiveData_New, int Qtx) {
    const auto* row = itemLiveData_New ? TextDataHolder::GetTextData_ItemInfo().Find(itemLiveData_New->index) : nullptr;
    if (!row) return;
    if (row->IsEquipment()) {
        if (isExcludeUpgrade && itemLiveData_New->reinforcement >= 1) return ToastWords("UI.TRADELIST.UPGRADE_ERROR");
        if (isExcludeCollectible && !itemLiveData_New->boundType &&
            TextDataHolder::GetTextData_SuJibInfo_Item().GetRegistListCheck(itemLiveData_New->index))
            return ToastWords("UI.TRADELIST.COLLECT_ERROR");
    }
    if (!Dic_Origin.Contains(itemLiveData_New->unique)) Dic_Origin.Add(itemLiveData_New->unique, itemLiveData_New);
    Dele_Return_Unique_Value(true, itemLiveData_New->unique, Qtx);
}

void LiveDataItemList::Dele_Return_Unique_Value(bool bConfirm, uint64_t unique, int Value) {
    const Item item = Dic_Origin.Get(unique);
    if (!bConfirm || !item) return;
    const bool wasChosen = CurCount.Contains(unique);
    const int count = std::min(Value, item->qtx);
    if (count >= 1)
        Choose(unique, count);
    else
        Drop(unique);
    ShowSums();
    if (wasChosen != CurCount.Contains(unique))
        TellOfChange();
    else
        _infinitScroll->RefreshListItem(true);
}

void LiveDataItemList::TellOfChange() {
    RankBoxes ranks;
    KindBoxes kinds;
    FindCurItemsType(Known(), CurCount, ranks, kinds);
    _Dic_Grade = ranks;
    _Dic_Type = kinds;
    if (_itemChangeEvent) _itemChangeEvent(ranks, kinds);
    if (_dele_Confirm_TradeList_LiveData_Update)
        _dele_Confirm_TradeList_LiveData_Update(MakeDeleValue(), _enum_TradeListOpenType);
    const int line = _infinitScroll->SaveLine();
    _infinitScroll->ScrollListSet(CurCount.Count(), true, false);
    if (line > 0) _infinitScroll->SetLine(line);
}

Dictionary<LiveDataItemList::Item, int> LiveDataItemList::MakeDeleValue() const {
    Dictionary<Item, int> chosen;
    for (const auto& [unique, count] : CurCount) chosen.Add(Dic_Origin[unique], count);
    return chosen;
}
void LiveDataItemList::ClickConfirm(bool bConfirm) {
    if (const auto owner = _dele_Confirm_Trade) owner(bConfirm, MakeDeleValue());
}

void LiveDataItemList::Choose(uint64_t unique, int count) {
    if (!CurCount.Contains(unique)) List_Cur_List.Add(unique);
    CurCount.Set(unique, count);
}
void LiveDataItemList::Drop(uint64_t unique) {
    if (CurCount.Remove(unique)) List_Cur_List.Remove(unique);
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
    const Item item = List_Cur_List.Has(listArr) ? Dic_Origin.Get(List_Cur_List[listArr]) : nullptr;
    ShowPart(listItem, cell && item);
    if (!cell || !item) return;
    cell->itemIcon->SetItemIcon(item, enum_ItemIcon_Type::Basic);
    const auto* row = cell->itemIcon->itemInfo;
    if (row && !row->IsEquipment()) cell->itemIcon->SetText_UpCount_Custum(CurCount[item->unique], true);
}

void LiveDataItemList::ClickListItem(const Ref<ListItem_Item_S>& listItem_Item_S) {
    const Item item = listItem_Item_S ? listItem_Item_S->itemIcon->LiveData : nullptr;
    if (item && HandleArmoryTap(item)) Dele_Return_Unique_Value(true, item->unique, 0);
}

// While the clan's armory takes items, nothing is chosen behind the details of one. False ends the press.
bool LiveDataItemList::HandleArmoryTap(const Item& item) {
    const Ref<GuildArmoryCon> armory = LoadedClanArmory();
    if (!IsShown(armory)) return true;
    UIManager& manager = *UIManager::instance;
    if (!manager.IsUIConActive(Kind::UICon_Inven) || !manager.IsUIConActive(Kind::UICon_Confirm_TradeList))
        return false;
    if (manager.Find<UICon_Inven>(Kind::UICon_Inven)->bIsGuildArmoryOpen &&
        manager.IsUIConActive(Kind::UICon_Item_Detail))
        return false;
    CountForClanArmory(item, false);
    return true;
}

// --- Money and weight

int64_t LiveDataItemList::Sum(int _TextData_ItemInfo_New::*value, uint64_t except) const {
    int64_t sum = 0;
    for (const auto& [unique, count] : CurCount) {
        if (unique == except) continue;
        const int index = Dic_Origin[unique]->index;
        if (const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(index))
            sum += int64_t{count} * row->*value;
        else
            Log::Error("TextDataError_ ItemInfo TryIndex  : {}", index);
    }
    return sum;
}
int64_t LiveDataItemList::GetCurPrice(uint64_t ExeptionUnique) const {
    return Sum(&_TextData_ItemInfo_New::iItem_SellingPrice, ExeptionUnique);
}
int64_t LiveDataItemList::GetCurWeight(uint64_t ExeptionUnique) const {
    return Sum(&_TextData_ItemInfo_New::iItem_Weight, ExeptionUnique);
}

void LiveDataItemList::ShowSums() {
    _Price->SetText(FormatNumber(GetCurPrice(0), DEFINE::NumberFormat));
    ShowWeight();
}
void LiveDataItemList::ShowWeight() {
    const int weight = static_cast<int>(std::min<int64_t>(GetCurWeight(0), std::numeric_limits<int>::max()));
    const float share = Game().GetInvenWeight(-weight);
    _Weight->SetText(FormatNumber(share * 100, DEFINE::NumberFormat) + "%");
    if (share < 1) _Image_InvenWeight->SetColor(WeightColor(share, 0.87f));
    _Image_InvenWeight->SetFillAmount(share);
}
