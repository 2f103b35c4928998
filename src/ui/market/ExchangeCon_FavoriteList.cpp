/*
 * Builds the favourites of the current market zone, as a plain list or as a history. ListFavorites
 * stores an entry without sales for each index and asks for its data; each answer reaches
 * GetFavoriteInfo and replaces the entry. EntryAt goes from place through index to entry, so the
 * class filter has to change just the list of indexes.
 */
#include "ui/market/ExchangeCon_FavoriteList.h"

#include "engine/ClassInfo.h"
#include "engine/template/Optional.h"
#include "engine/ui/Dropdown.h"
#include "engine/ui/ShowPart.h"
#include "protocol/Limits.h"
#include "protocol/Shops.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/market/MarketRules.h"
#include "ui/market/UICon_Exchange.h"

COMPONENT(ExchangeCon_FavoriteList, ExchangeCon_KindList, FIELDS(), ACTIONS(Open_Histroy))
OPTIONAL(ExchangeCon_FavoriteList, Open_Histroy) // for layouts with a button for it

void ExchangeCon_FavoriteList::ListFavorites() {
    ShowFrame(!isHistory);
    AllFavoritIndexList.Clear();
    FavoriteInfo.Clear();
    // Loops over a copy, so a change to the favourites meanwhile can't upset it. Items missing
    // from the table are left out.
    for (int index : List<int>(MarketRules::FavoritesOf(Zone()))) {
        if (!TextDataHolder::GetTextData_ItemInfo().Find(index)) continue;
        AllFavoritIndexList.Add(index);
        // Shown without sales until the server's answer has come.
        FavoriteInfo.Set(index, std::make_shared<ItemIndexType>(index));
        // Asked for after the placeholder is stored, so that the placeholder can't overwrite an
        // answer.
        _parent->GetFavoriteItemInfo(index);
    }
    Lst_IndexExchangeItem = AllFavoritIndexList;
    Dropdown_Job->SetSilently(0);
}
void ExchangeCon_FavoriteList::Open() {
    isHistory = false;
    ListFavorites();
    _infinitScroll->ScrollListSet(Lst_IndexExchangeItem.Count());
    TellNone("UI.EXCHANGE.ERROR.MSG.2", Lst_IndexExchangeItem.Empty());
}
void ExchangeCon_FavoriteList::Open_Histroy(bool IsReflesh) {
    isHistory = true;
    ListFavorites();
    // The history has a fixed number of places; those past the last favourite get null from
    // EntryAt.
    if (IsReflesh)
        _infinitScroll->RefreshListItem(true);
    else
        _infinitScroll->ScrollListSet(Limits::MarketFavorites);
    TellNone("UI.EXCHANGE.ERROR.MSG.1", Lst_IndexExchangeItem.Empty());
}
void ExchangeCon_FavoriteList::GetFavoriteInfo(const Trade_Item_New& _Item) {
    ShowFrame(!isHistory);
    const auto told = std::make_shared<ItemIndexType>(_Item);
    FavoriteInfo.Set(told->_iIndex, told);
    _infinitScroll->RefreshListItem(true);
    ShowPart(_Obj_ListNone, false);
}
void ExchangeCon_FavoriteList::UpdateFavorite() {
    if (isHistory) return Open_Histroy(true);
    // Taken before Open, because ListFavorites sets the dropdown back to 0. The line is restored
    // last, once the filtered list has its length.
    const int line = _infinitScroll->SaveLine(), job = Dropdown_Job->Value();
    Open();
    Dropdown_Job->SetSilently(job);
    ClickDropDown();
    _infinitScroll->SetLine(line);
}
void ExchangeCon_FavoriteList::ClickDropDown() {
    // Starts from the full list each time, so that entries hidden by an earlier choice come back.
    Lst_IndexExchangeItem = AllFavoritIndexList;
    Lst_IndexExchangeItem.RemoveAll([this](int index) { return IsOfOtherClass(index); });
    _infinitScroll->ScrollListSet(Lst_IndexExchangeItem.Count());
}

ExchangeCon_KindList::Entry ExchangeCon_FavoriteList::EntryAt(int place) const {
    return Lst_IndexExchangeItem.Has(place) ? FavoriteInfo.Get(Lst_IndexExchangeItem[place]) : nullptr;
}
