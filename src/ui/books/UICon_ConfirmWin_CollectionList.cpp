/*
 * Finds the collections that have a place for one item and lists them, with ways on to enhancing
 * and to the item book. Open looks up the item, keeps its live data and table row, and stores the
 * sets in sujibIndex, from which SetListItem fills the rows. The title and both buttons read what
 * Open has kept, so they need it to have run with a known item. Each button opens its target and
 * then closes the details of the item, which takes this window along.
 */
#include "ui/books/UICon_ConfirmWin_CollectionList.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Button.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "game/texts/Words.h"
#include "protocol/enums/Items.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_SuJibInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/books/ListItem_Book_Item.h"
#include "ui/books/UICon_ItemBook.h"
#include "ui/framework/ButtonLook.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/OpenWindows.h"
#include "ui/items/detail/ItemDetailCon_Base.h"

COMPONENT(UICon_ConfirmWin_CollectionList, UICon, FIELDS(_Text_Title, _Btn_Upgrade, _Btn_Sujib, infinitScroll),
          ACTIONS(ClickUpgradeButton, ClickSujibButton))

static const int endsWithDetails = ItemDetailCon_Base::AllClosed.Add([](const ItemDetailCon_Base&) {
    // Runs whenever the details close, also when this window is not on show; Visible then gives
    // nothing to close.
    if (const auto window = Visible<UICon>(enum_UICon::UICon_ConfirmWin_CollectionList)) window->Close();
});

// The sets that have a place for this item.
static List<int> SetsWith(int item) {
    const auto* places = TextDataHolder::GetTextData_SuJibInfo_Item().m_dicMapping_Item.Find(item);
    if (!places) return {};
    List<int> sets;
    for (const auto& [index, set] : TextDataHolder::GetTextData_SuJibInfo().m_dicTextData_SuJibInfo) {
        const List<int>& placesOfSet = set->List_SuJibItem;
        const auto isOfSet = [&placesOfSet](const _TextData_SuJibInfo_Item* place) {
            return placesOfSet.Contains(place->iSuJibItem_Index);
        };
        // One match is enough, so a set is listed once even if it has two places for the item.
        if (std::any_of(places->begin(), places->end(), isOfSet)) sets.Add(index);
    }
    return sets;
}
void UICon_ConfirmWin_CollectionList::Open(const std::shared_ptr<ItemLiveData_New>& itemData) {
    const auto* item = itemData ? TextDataHolder::GetTextData_ItemInfo().Find(itemData->index) : nullptr;
    // With no item, or one that the table does not know, the window does not open and keeps what
    // it had.
    if (!item) return;
    _LiveData = itemData;
    _itemInfo = item;
    UICon::Open();
    SetTitle();
    SetUsable(_Btn_Upgrade, item->IsEquipment());

    // Stored before the list is told its length, since SetListItem reads the rows from it. An item
    // without sets gives a length of 0.
    sujibIndex = SetsWith(item->iItem_Index);
    infinitScroll->ScrollListSet(sujibIndex.Count());
}
void UICon_ConfirmWin_CollectionList::SetTitle() {
    // The colour of the rank is closed right after the name, so the words that follow keep the
    // normal colour.
    _Text_Title->SetText(TextData_ItemInfo::GetItemHexColorCodes(_itemInfo->iItem_ItemRank) +
                         _itemInfo->GetName(_LiveData->boundType) + "</color>" +
                         GameMain::GetAutoTranslate("UICon_ConfirmWin_CollectionList.SetTitle.70.25"));
}

void UICon_ConfirmWin_CollectionList::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto row = listItem.As<ListItem_Book_Item>();
    // Row numbers outside the present list are passed over.
    if (row && sujibIndex.Has(listArr)) row->ShowWithoutButtons(listArr, sujibIndex[listArr]);
}

// Closing the details of the item also closes this window.
void UICon_ConfirmWin_CollectionList::ClickUpgradeButton() {
    // A locked item ends the click here, with both windows still open.
    if (_LiveData->TellIfLocked()) return;
    UIManager::instance->UIOpen_Upgrade(_LiveData->unique);
    UIManager::instance->UIClose(enum_UICon::UICon_Item_Detail);
}
// The page of the item book for collections of such items; empty if they are on several pages or tabs.
static std::optional<int> PageOfSetsWith(const _TextData_ItemInfo_New& item) {
    switch (static_cast<ItemDetailType>(item.iItem_DetailType)) {
    // Shares the result of the next case: both kinds lead to the page of materials.
    case ItemDetailType::ETC:
    case ItemDetailType::Coin: return UICon_ItemBook::Materials;
    case ItemDetailType::Event_Event: return UICon_ItemBook::Events;
    default: return {};
    }
}
void UICon_ConfirmWin_CollectionList::ClickSujibButton() {
    if (_LiveData->TellIfLocked()) return;
    const int first = sujibIndex.Empty() ? 0 : sujibIndex.First(); // the first set that has a place for the item
    // The callback takes copies of the table pointer and the set instead of this window, which may
    // be closed by the time it runs.
    UIManager::instance->UIOpen(enum_UICon::UICon_New_ItemBook, [item = _itemInfo, first](enum_UICon kind) {
        const auto book = UIManager::instance->Find<UICon_ItemBook>(kind);
        if (!book) return;
        const std::optional<int> page = PageOfSetsWith(*item);
        // Without a page of its own, the item leads to its first set. Otherwise the page is opened
        // first and then its first sub tab.
        if (!page) return book->ShowSet(first);
        book->ClickInnerCon(*page);
        book->ItemSujib->ClickSubTab(0);
    });
    UIManager::instance->UIClose(enum_UICon::UICon_Item_Detail);
}
