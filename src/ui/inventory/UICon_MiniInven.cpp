/*
 * Lets the player pick one item from the bag and hands it to a callback. An Offer is gathered
 * first: the carried items that fit, and the wanted indexes that the bag lacks. Show keeps both as
 * lists, and SetListItem fills the rows from them, carried items before missing ones. SeletedId
 * holds the choice, 0 meaning none, and ShowChoice brings the marks and the confirm button in line
 * with it. ClickSelectItem closes the window and then gives the answer, while Close gives none.
 * Renew drops items that leave the bag in the meantime.
 */
#include "ui/inventory/UICon_MiniInven.h"

#include "engine/ui/Image.h"
#include "engine/ui/RectTransform.h"
#include "engine/ui/Text.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/inventory/ListItem_MiniInven.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(UICon_MiniInven, UICon, FIELDS(_infinitScroll, UIRect, _Button_Confirm, _Text_Title),
          ACTIONS(ClickSelectItem))

static const bool followsBag = WindowKinds::RefreshesWith<UICon_MiniInven>(
    Refresh::Items, enum_UICon::UICon_MiniInven, [](UICon_MiniInven& window) { window.Renew(); });

// --- Offers

UICon_MiniInven::Offer UICon_MiniInven::Search(const List<int>& wanted,
                                               const std::function<bool(const ItemLiveData_New& item)>& fits) {
    Offer offer;
    std::set<int> found;
    // The row is looked up before `fits` is called, so `fits` is never asked about an item without
    // one.
    for (const auto& [unique, item] : Game().inventoryItems_New)
        if (TextDataHolder::GetTextData_ItemInfo().Find(item->index) && fits(*item)) {
            offer.Owned.Add(item);
            found.insert(item->index);
        }
    // The insert fails for an index that is carried or already listed. If 10, 20 and 20 are wanted
    // and the bag has two fitting stacks of 10, Owned gets both stacks and Missing gets 20 once. A
    // wanted item that is carried but doesn't fit counts as missing.
    for (int index : wanted)
        if (found.insert(index).second) offer.Missing.Add(index);
    return offer;
}
UICon_MiniInven::Offer UICon_MiniInven::SearchAmong(const List<int>& wanted,
                                                    const std::function<bool(const ItemLiveData_New& item)>& fits) {
    // Without a `fits` of the caller, being wanted is enough.
    return Search(wanted,
                  [&](const ItemLiveData_New& item) { return wanted.Contains(item.index) && (!fits || fits(item)); });
}

void UICon_MiniInven::Open_For_Index(const List<int>& Lst_ItemIndex, Delegate_Confirm_MiniInven dele) {
    Show("UI.MINIINVEN.TITLE", Place::WideMiddle, SearchAmong(Lst_ItemIndex), std::move(dele));
}

void UICon_MiniInven::Open_For_DetailType(const List<int>& Lst_DetailType, Delegate_Confirm_MiniInven dele) {
    const auto fits = [&](const ItemLiveData_New& item) {
        return Lst_DetailType.Contains(Items().Find(item.index)->iItem_DetailType);
    };
    // No index is wanted by itself, so nothing is listed as missing. If no carried item fits, Show
    // closes the window.
    Show("UI.MINIINVEN.TITLE", Place::WideMiddle, Search({}, fits), std::move(dele));
}

void UICon_MiniInven::Open_For_Unique(const List<uint64_t>& uniques, Delegate_Confirm_MiniInven dele, Explanation use) {
    // Uniques that are no longer in the bag drop out here without a trace in the list.
    Offer offer = Search({}, [&](const ItemLiveData_New& item) { return uniques.Contains(item.unique); });
    offer.Explain = std::move(use);
    Show("UI.MINIINVEN.TITLE", Place::WideMiddle, std::move(offer), std::move(dele));
}

// --- Showing them

void UICon_MiniInven::Show(const char* title, Place place, Offer offer, Delegate_Confirm_MiniInven_Unique dele,
                           uint64_t chosen) {
    // Wraps the callback so that it gets the item's unique, and leaves the rest to the other Show.
    Show(
        title, place, std::move(offer), [dele = std::move(dele)](const Item& item) { dele(item->unique); }, chosen);
}
void UICon_MiniInven::Show(const char* title, Place place, Offer offer, Delegate_Confirm_MiniInven dele,
                           uint64_t chosen) {
    _Text_Title->SetText(Words(title));
    Lay(place);
    picked = std::move(dele);
    // Sorting by index brings stacks of the same item together, unless the offer asks to keep the
    // order of the bag.
    if (!offer.IsAsCarried) offer.Owned.Sort([](const Item& a, const Item& b) { return a->index < b->index; });
    _lst_Show_Unique.Clear();
    // Only the uniques are kept, so each item is looked up in the bag again when it is shown or
    // confirmed.
    for (const Item& item : offer.Owned) _lst_Show_Unique.Add(item->unique);
    _lst_Show_Index = std::move(offer.Missing);
    explain = std::move(offer.Explain);
    // With nothing to show the window closes, and the callback isn't called.
    if (_lst_Show_Unique.Empty() && _lst_Show_Index.Empty()) return Close();
    Open();
    Object().SetAsLastSibling();
    // A single carried item is chosen at once, so the player only has to confirm, even if missing
    // ones are listed below it. Among several, the caller's choice counts only if it is on offer.
    if (_lst_Show_Unique.Count() == 1)
        SeletedId = _lst_Show_Unique[0];
    else
        SeletedId = _lst_Show_Unique.Contains(chosen) ? chosen : 0;
    _infinitScroll->ScrollListSet(_lst_Show_Unique.Count() + _lst_Show_Index.Count());
    ShowChoice();
}

void UICon_MiniInven::Renew() {
    // Items are only taken away here; those that came into the bag since the opening don't join
    // the list. This precedes the test of SeletedId, so that a chosen item that is gone can't stay
    // chosen.
    _lst_Show_Unique.RemoveAll([](uint64_t unique) { return !Game().inventoryItems_New.Contains(unique); });
    if (!_lst_Show_Unique.Contains(SeletedId)) SeletedId = 0;
    _infinitScroll->ChangeDataCnt(_lst_Show_Unique.Count() + _lst_Show_Index.Count());
    ShowChoice();
}

void UICon_MiniInven::Lay(Place place) {
    const bool isBeside = place == Place::Beside;
    UIRect->SetAnchor({0.5f, 0.5f});
    // Beside another window the pivot is the upper left corner, so the position below places that
    // corner. In the middle the pivot is the centre, and the position is zero.
    UIRect->SetPivot(isBeside ? Vector2{0, 1} : Vector2{0.5f, 0.5f});
    UIRect->SetMeasuredSize(place == Place::WideMiddle ? Vector2{700, 600} : Vector2{560, 640});
    UIRect->SetAnchoredPosition(isBeside ? Vector2{222, 340} : Vector2());
}

UseNote UICon_MiniInven::UseOf(int item, int held) const {
    const _TextData_ItemInfo_New* row = TextDataHolder::GetTextData_ItemInfo().Find(item);
    return row && explain ? explain(*row, held) : UseNote();
}
void UICon_MiniInven::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto row = listItem.As<ListItem_MiniInven>();
    if (!row) return;
    row->ListArr = listArr;
    // Below 0 for a carried item, otherwise the place in _lst_Show_Index. With 3 carried items,
    // row 2 gives -1 and row 4 gives 1, the second missing one.
    const int missing = listArr - _lst_Show_Unique.Count();
    if (const Item item = missing < 0 ? Game().inventoryItems_New.Get(_lst_Show_Unique[listArr]) : nullptr) {
        // A worn item counts as one held, whatever its qtx says.
        row->SetListItem(item, UseOf(item->index, Game().IsEquip(item->index) ? 1 : item->qtx));
    } else {
        const int index = _lst_Show_Index.Has(missing) ? _lst_Show_Index[missing] : 0;
        row->SetListItem(index, UseOf(index, 0));
    }
    row->Check_On_Off(row->Holds(SeletedId));
}

void UICon_MiniInven::ClickListItem(const Ref<SceneObject>& listItem) {
    const auto row = listItem ? listItem->GetComponent<ListItem_MiniInven>() : nullptr;
    if (!row) return;
    // Rows of missing items have no LiveData. A press on one only shows a message, and the former
    // choice stays.
    if (!row->_ItemIcon->LiveData) return ToastWords("UI.PC.ERROR.MSG.15");
    SeletedId = row->_ItemIcon->LiveData->unique;
    ShowChoice();
}
void UICon_MiniInven::ShowChoice() {
    for (const Ref<ListItem>& listItem : _infinitScroll->list_ListItem)
        if (const auto row = listItem.As<ListItem_MiniInven>()) row->Check_On_Off(row->Holds(SeletedId));
    SetUsable(_Button_Confirm, SeletedId != 0);
}

void UICon_MiniInven::ClickSelectItem() {
    // The item may have left the bag since it was chosen; then the press does nothing and the
    // window stays open.
    const Item item = Game().inventoryItems_New.Get(SeletedId);
    if (!item) return;
    const Delegate_Confirm_MiniInven answer = picked; // a copy: the answer may open this window again
    SeletedId = 0;
    // The base class closes the window here, because this class's own Close would play the sound
    // for cancelling. The answer comes last, so that a window it opens again isn't closed by this.
    UICon::Close();
    Game().SoundEffect("Sound_UI_Confirm");
    if (answer) answer(item);
}
void UICon_MiniInven::Close() {
    SeletedId = 0;
    UICon::Close();
    Game().SoundEffect("Sound_UI_Cancle");
}
