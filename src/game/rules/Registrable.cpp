/*
 * Works out which items in the bag can go into a collection or the item book. Update empties two
 * shared lists, walks through the inventory once and fills both, then tells the badges of the two
 * windows. IsAny, CanRegister and CountTogether read those lists and are only as fresh as the last
 * Update, while CanGive and IsHeld look straight into the bag. The last line ties Update to
 * Refresh::Items.
 */
#include "game/rules/Registrable.h"

#include "game/GameMain.h"
#include "game/News.h"
#include "game/items/ItemLiveData_New.h"
#include "game/items/Wearable.h"
#include "protocol/BookItems.h"
#include "protocol/enums/Interface.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_ItemDogam.h"
#include "tables/books/TextData_SuJibInfo.h"
#include "tables/items/TextData_ItemInfo.h"

#include <algorithm>
#include <set>

namespace {
const _TextData_ItemInfo_New* RowOfHeld(int index) {
    return TextDataHolder::GetTextData_ItemInfo().Find(index);
}
void AddOnce(List<int>& all, int index) {
    if (!all.Contains(index)) all.Add(index);
}

// True only if the item has a row in the item table, so callers may read that row without a test
// of their own after this.
bool CanBeGivenAway(const ItemLiveData_New& item) {
    return RowOfHeld(item.index) && IsForBook(item);
}

// Equipment needs the right enhancement step, other items the right number.
bool IsEnough(const ItemLiveData_New& item, int wanted) {
    const _TextData_ItemInfo_New* row = RowOfHeld(item.index);
    // Equipment must have exactly the wanted step: one at 5 doesn't fill a place that wants 3. For
    // other items the count is asked by index, not for this one stack.
    if (row && row->IsEquipment()) return item.reinforcement == wanted;
    return Game().FindTotalInvenCount(item.index) >= wanted;
}
// Whether the item can be registered in this place of a collection.
bool Fills(const _TextData_SuJibInfo_Item& place, const ItemLiveData_New& item) {
    // The two lists run side by side: entry i of one names the item, entry i of the other its step
    // or number. One matching entry is enough.
    for (int i = 0; i < place.List_iSuJibItem_ItemIndex.Count(); ++i)
        if (place.List_iSuJibItem_ItemIndex[i] == item.index && IsEnough(item, place.List_iSuJibItem_Var[i]))
            return true;
    return false;
}
bool IsOpen(const _TextData_SuJibInfo_Item& place) {
    // A place is closed if its collection isn't in the table, if the collection has ended, or if
    // the place is already filled.
    const auto* set = TextDataHolder::GetTextData_SuJibInfo().m_dicTextData_SuJibInfo.Get(place.iSuJibItem_SID);
    return set && !set->HasEnded(Game().GetTImestampNowRealTime()) &&
           !Game().listSuJibAttain_Item.Contains(place.iSuJibItem_Index);
}

void SetSuJibRegisterable_Item(const ItemLiveData_New& item) {
    const auto* wanting = TextDataHolder::GetTextData_SuJibInfo_Item().m_dicMapping_Item.Find(item.index);
    // CanBeGivenAway has to come before the row is read, because it is what rules out a missing
    // row.
    if (!wanting || !CanBeGivenAway(item) || RowOfHeld(item.index)->iItem_UseSuJib == 0) return;
    for (const _TextData_SuJibInfo_Item* place : *wanting)
        if (IsOpen(*place) && Fills(*place, item)) AddOnce(Game().listSuJibRegisterable_Item, place->iSuJibItem_Index);
}
void SetDogamRegisterable_Item(const ItemLiveData_New& item) {
    TextData_ItemDogam& book = TextDataHolder::GetTextData_ItemDogam();
    // Null means that the book has no such item, false that it can still be registered. Only the
    // second case may go on the list.
    const bool* isRegistered = book.dic_AttainItemDogam.Find(item.index);
    if (isRegistered && !*isRegistered && CanBeGivenAway(item)) AddOnce(book.list_CanRegist_DogamItemIndex, item.index);
}
} // namespace

void Registrable::Update() {
    // The helpers below only add, so without clearing, items that have left the bag would stay
    // registrable.
    Game().listSuJibRegisterable_Item.Clear();
    TextDataHolder::GetTextData_ItemDogam().list_CanRegist_DogamItemIndex.Clear();
    for (const auto& [unique, item] : Game().inventoryItems_New) {
        SetSuJibRegisterable_Item(*item);
        SetDogamRegisterable_Item(*item);
    }
    // Sent once both lists are complete, and also when they have become empty, so that a badge can
    // go out again.
    for (enum_UICon window : {enum_UICon::UICon_New_ItemBook, enum_UICon::UICon_Book_Item})
        News::Tell(Refresh::Badges, window);
}
bool Registrable::IsAny() {
    return !Game().listSuJibRegisterable_Item.Empty() ||
           !TextDataHolder::GetTextData_ItemDogam().list_CanRegist_DogamItemIndex.Empty();
}

bool Registrable::CanRegister(const _TextData_ItemDogam& entry) {
    const TextData_ItemDogam& book = TextDataHolder::GetTextData_ItemDogam();
    // The two checks use different numbers: the entry's own index tells whether it is registered,
    // and its item's index whether the bag has something for it.
    return !book.dic_AttainDogam.Get(entry.iIndex) && book.list_CanRegist_DogamItemIndex.Contains(entry.iItemIndex);
}

bool Registrable::CanGive(int index, int wanted) {
    // Looks on after a piece that doesn't fit, since another with the same index may have the
    // right step or be free to give.
    for (const auto& [unique, item] : Game().inventoryItems_New)
        if (item->index == index && CanBeGivenAway(*item) && IsEnough(*item, wanted)) return true;
    return false;
}

bool Registrable::IsHeld(int index) {
    return std::ranges::any_of(Game().inventoryItems_New.Values(),
                               [index](const auto& item) { return item->index == index && CanBeGivenAway(*item); });
}

int Registrable::CountTogether() {
    // A set, so that several copies of an item count once. If items 7 and 9 are on the list, and
    // the bag has two of 7 that IsTakenWithAll accepts but only a 9 that it refuses, the result is
    // 1.
    std::set<int> plain;
    for (const auto& [unique, item] : Game().inventoryItems_New)
        if (IsTakenWithAll(item->reinforcement) && CanBeGivenAway(*item)) plain.insert(item->index);
    const List<int>& items = TextDataHolder::GetTextData_ItemDogam().list_CanRegist_DogamItemIndex;
    return static_cast<int>(std::ranges::count_if(items, [&](int item) { return plain.contains(item); }));
}

// Initializing this constant is what subscribes Update, so it must stay even though nothing here
// reads its value.
static const bool registrableFollowsBag = News::Hears(Refresh::Items, &Registrable::Update);
