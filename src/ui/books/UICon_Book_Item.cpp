/*
 * Lists the sets of one main tab, narrowed by the type of list, with those first that have a place
 * to fill now. A click on a tab or a type repaints the tabs and ends in SetList, which rebuilds
 * list_BookID and tells the scroll list its length. SetListItem then fills single rows from
 * list_BookID by their position. Reflesh goes the same way when badges change.
 */
#include "ui/books/UICon_Book_Item.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Button.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "protocol/enums/Collections.h"
#include "tables/TextDataHolder.h"
#include "tables/books/TextData_SuJibInfo.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/books/ItemSujib.h"
#include "ui/books/ListItem_Book_Item.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/Tabs.h"
#include "ui/framework/UIManager.h"
#include "ui/framework/WindowKinds.h"
#include "ui/framework/WindowRules.h"

COMPONENT(UICon_Book_Item, UICon, FIELDS(Text_MainTab, Text_ListType, Check_ListType, Badge_ListType, InfinitScroll),
          ACTIONS(ClickMainTab, ClickListType, ClickAllability))

static const bool listOfSetsFollows = WindowKinds::RefreshesWith<UICon_Book_Item>(
    Refresh::Badges, enum_UICon::UICon_Book_Item, [](UICon_Book_Item& window) { window.Reflesh(); });

void UICon_Book_Item::Open() {
    if (IsHiddenByServer(enum_UICon::UICon_Book_Item)) return;
    UICon::Open();
    // Set directly and not through ClickListType, so that the list is filled just once, by
    // ClickMainTab below.
    ItemBookListType = ItemBookListType::All;
    PaintTabs(Text_ListType, Check_ListType, ToInt(ItemBookListType));
    ClickMainTab(ToInt(ItemBookListTab::Equip));
}
void UICon_Book_Item::ClickMainTab(int tab) {
    PaintTabs(Text_MainTab, List<Ref<SceneObject>>(), tab);
    ItemBookListTab = static_cast<::ItemBookListTab>(tab);
    SetList(false);
}
void UICon_Book_Item::ClickListType(int type) {
    ItemBookListType = static_cast<::ItemBookListType>(type);
    PaintTabs(Text_ListType, Check_ListType, type);
    SetList(false);
}

void UICon_Book_Item::SetList(bool bReflesh) {
    std::set<int> fillable, tabs; // the sets with a place that can be filled now, and their tabs
    for (const _TextData_SuJibInfo* set : FillableSets()) {
        fillable.insert(set->iSuJib_Index);
        tabs.insert(set->iSuJib_Tab);
    }
    list_BookID.Clear();
    for (const auto& [index, set] : TextDataHolder::GetTextData_SuJibInfo().m_dicTextData_SuJibInfo)
        if (set->iSuJib_Tab == ToInt(ItemBookListTab) && IsInList(ItemBookListType, *set)) list_BookID.Add(index);
    // false sorts before true, so fillable sets come first, and within both parts the index
    // decides: of 3, 5 and 8 with only 8 fillable, the order is 8, 3, 5.
    std::sort(list_BookID.begin(), list_BookID.end(),
              [&](int a, int b) { return std::pair(!fillable.contains(a), a) < std::pair(!fillable.contains(b), b); });
    // list_BookID must be complete and sorted by now, since SetListItem reads the rows from it.
    if (bReflesh)
        InfinitScroll->ChangeDataCnt(list_BookID.Count());
    else
        InfinitScroll->ScrollListSet(list_BookID.Count());
    // Takes in the fillable sets of all tabs and types, so a badge can also point to a tab that
    // isn't open.
    for (int i = 0; i < Badge_ListType.Count(); ++i) ShowPart(Badge_ListType[i], tabs.contains(i));
}

void UICon_Book_Item::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto row = listItem.As<ListItem_Book_Item>();
    if (row && list_BookID.Has(listArr)) row->Show(listArr, list_BookID[listArr]);
}

void UICon_Book_Item::ClickAllability() {
    ItemSujib::TellStats(GameMain::GetAutoTranslate("UICon_Book_Item.ClickAllability.322.50"),
                         ItemSujib::StatsOfCompleteSets(Game().LocalNow()));
}
