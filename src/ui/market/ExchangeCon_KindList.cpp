/*
 * Holds the frame, the class filter and the filling of rows for lists that show one item per row
 * with its sales and lowest price. A derived list decides what is listed and hands it out through
 * EntryAt; SetListItem turns each entry into a row. The pressed item is remembered by its index
 * and not by its row, so its frame follows it when rows are reused.
 */
#include "ui/market/ExchangeCon_KindList.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/texts/Words.h"
#include "protocol/Shops.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/market/ExchangeItemData_New.h"
#include "ui/market/ListItem_Exchange_IndexList.h"
#include "ui/market/UICon_Exchange.h"

COMPONENT(ExchangeCon_KindList, UICon,
          FIELDS(Obj_MinimumPrice, Obj_Buttoncolum, TopCon, _infinitScroll, Dropdown_Job, _Obj_ListNone,
                 _Text_ListNone),
          ACTIONS(ClickDropDown))

ExchangeCon_KindList::ItemIndexType::ItemIndexType(int index) {
    // An unknown item leaves the index and the rank at 0.
    const auto* row = TextDataHolder::GetTextData_ItemInfo().Find(index);
    if (!row) return;
    _iIndex = index;
    Rank = row->iItem_ItemRank;
}
ExchangeCon_KindList::ItemIndexType::ItemIndexType(const Trade_Item_New& record)
    : ItemIndexType(ItemOnMarket(record).Item) {
    const ItemOnMarket kind(record);
    Set(kind.Sales, kind.LowestPrice);
}

void ExchangeCon_KindList::Initialize() {
    _parent = MarketWindow();
    _infinitScroll->UICon = this;
    Dropdown_Job->SetSilently(0);
}
void ExchangeCon_KindList::Close() {
    Dropdown_Job->SetSilently(0);
    Object().SetActive(false);
}

// Without a market window the player's own server is assumed.
ZoneTab ExchangeCon_KindList::Zone() const {
    return _parent ? _parent->ZoneTab : ZoneTab::Local;
}
bool ExchangeCon_KindList::IsOfOtherClass(int item) const {
    const int job = Dropdown_Job->Value(); // a PCJob; 0 for all classes
    if (job == 0) return false;
    const auto* row = TextDataHolder::GetTextData_ItemInfo().Find(item);
    // An item that isn't in the table counts as one of another class, so a filter drops it; with 0
    // chosen it would stay.
    return !row || !row->IsForClass(PCJob{job});
}

void ExchangeCon_KindList::ShowFrame(bool hasHeadings) {
    Object().SetActive(true);
    ShowPart(Obj_MinimumPrice, hasHeadings);
    ShowPart(Obj_Buttoncolum, hasHeadings);
}
void ExchangeCon_KindList::TellNone(const char* key, bool isNone) {
    _Text_ListNone->SetText(Words(key));
    ShowPart(_Obj_ListNone, isNone);
}

void ExchangeCon_KindList::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto row = listItem.As<ListItem_Exchange_IndexList>();
    if (!row) return;
    row->ListArr = listArr;
    const Entry entry = EntryAt(listArr);
    if (!entry) return row->SetNull();
    row->Set(entry->_iIndex, entry->_iMinPrice, entry->_iCount);
    // The frame is set in both cases, because a reused row may still carry that of another item.
    // This comes after Set, which gives the row its new item.
    FrameSale(row, row->DataKey == SeletedItemIndex);
    if (row->Object().ActiveSelf()) row->CheckFavorite();
}
