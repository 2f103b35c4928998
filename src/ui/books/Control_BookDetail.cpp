/*
 * Turns a monster into its drop list and that into a flat list of items, which the scroll shows as
 * icons. DetailSetting opens and empties the panel, DetailOpen gathers the items, and Show stores
 * them and tells the scroll their number. SetListItem then fills a cell from the stored list.
 */
#include "ui/books/Control_BookDetail.h"

#include "engine/ClassInfo.h"
#include "engine/template/Optional.h"
#include "engine/ui/ShowPart.h"
#include "protocol/enums/Items.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_ItemSources.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(ListItem_BookDrop, ListItem_Item_S, FIELDS(), ACTIONS())
COMPONENT(Control_BookDetail, UICon, FIELDS(InfinitScroll_BookDetail), ACTIONS(Close))
COMPONENT(DropItem_NpcBook, Control_BookDetail, FIELDS(), ACTIONS(DetailOpen))
OPTIONAL(DropItem_NpcBook, DetailOpen)

void ListItem_BookDrop::ClickListItem() {
    itemIcon->OpenDetail();
}

static const auto& DropLists() {
    return TextDataHolder::GetTextData_DropListInfo().m_dicTextData_DropListInfo;
}

void Control_BookDetail::DetailSetting(int npc) {
    UICon::Open();
    Show({}); // or a monster without drops would show those of the one before
    // DetailOpen is virtual: for a monster with an unknown drop list this panel stays open and
    // empty, while a DropItem_NpcBook closes.
    if (const auto* row = TextDataHolder::GetTextData_NPCInfo().Find(npc)) DetailOpen(row->iNPC_DropIndex);
}
void Control_BookDetail::DetailOpen(int dropList) {
    const auto* drops = DropLists().Find(dropList);
    if (!drops) return;
    List<int> items;
    for (const _TextData_DropListInfo* drop : *drops)
        for (const int item : drop->Items())
            if (TextDataHolder::GetTextData_ItemInfo().Find(item)) items.Add(item);
    Show(std::move(items));
}
void DropItem_NpcBook::DetailOpen(int dropList) {
    // Tested here because the base method returns without a sign when the list is unknown.
    if (!DropLists().Contains(dropList)) return Close();
    Control_BookDetail::DetailOpen(dropList);
}

void Control_BookDetail::Show(List<int> items) {
    // The list is stored before the scroll hears of its length, because SetListItem reads it.
    list_DropID = std::move(items);
    InfinitScroll_BookDetail->ScrollListSet(list_DropID.Count());
}
void Control_BookDetail::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto cell = listItem.As<ListItem_Item_S>();
    // With five items, place 5 is past the end and its cell is hidden.
    const bool isThere = cell && list_DropID.Has(listArr);
    // Also runs for filled cells, so one that was hidden earlier appears again.
    ShowPart(listItem, isThere);
    if (!isThere) return;
    cell->ListArr = listArr;
    cell->DataKey = list_DropID[listArr];
    cell->itemIcon->OpensAs = enum_UICon_Item_DetailOpenType::MonsterDogam;
    cell->itemIcon->SetItemIcon(cell->DataKey, cell->itemIcon->boundType);
}
