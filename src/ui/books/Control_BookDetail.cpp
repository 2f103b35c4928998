#include "ui/books/Control_BookDetail.h"

#include "engine/ClassInfo.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_ItemSources.h"
#include "tables/quests/TextData_NPCInfo.h"
#include "ui/framework/InfinitScroll.h"
#include "ui/framework/ShowPart.h"
#include "ui/framework/UIManager.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ListItem_Item_S.h"

COMPONENT(Control_BookDetail, UICon, FIELDS(InfinitScroll_BookDetail), ACTIONS(Close))
COMPONENT(DropItem_NpcBook, Control_BookDetail, FIELDS(), ACTIONS())

static const auto& DropLists() {
    return TextDataHolder::GetTextData_DropListInfo().m_dicTextData_DropListInfo;
}

void Control_BookDetail::DetailSetting(int npc) {
    UICon::Open();
    if (const auto* row = TextDataHolder::GetTextData_NPCInfo().Find(npc)) DetailOpen(row->iNPC_DropIndex);
}
void Control_BookDetail::DetailOpen(int dropList) {
    const auto* drops = DropLists().Find(dropList);
    if (!drops) return;
    list_DropID.Clear();
    for (const _TextData_DropListInfo* drop : *drops)
        if (drop->iItemIndex != 0) list_DropID.Add(drop->iItemIndex);
    InfinitScroll_BookDetail->ScrollListSet(list_DropID.Count(), true, true);
}
void DropItem_NpcBook::DetailOpen(int dropList) {
    if (!DropLists().Contains(dropList)) return Close();
    Control_BookDetail::DetailOpen(dropList);
}

void Control_BookDetail::SetListItem(int listArr, const Ref<ListItem>& listItem, bool, int) {
    const auto cell = listItem.As<ListItem_Item_S>();
    if (!cell || !list_DropID.Has(listArr)) return;
    cell->ListArr = listArr;
    cell->DataKey = list_DropID[listArr];
    if (TextDataHolder::GetTextData_ItemInfo().Find(cell->DataKey))
        cell->itemIcon->SetItemIcon(cell->DataKey, cell->itemIcon->boundType, 0, true, enum_ItemIcon_Type::Basic);
}
