/*
 * Fills a grid of squares with what the character picks up and names an item when its square is
 * pressed. The squares are a pool: the first getItemCnt entries of the list are in use. HideItems
 * only hides them and sets that count to 0, so GetItem uses old squares again before
 * CreateListItem copies another.
 */
#include "ui/settings/SaveModeItems.h"

#include "engine/ui/ShowPart.h"
#include "game/GameMain.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/settings/SaveModeCon.h"

COMPONENT(ListItem_SaveModeItem, Component, FIELDS(_ItemIcon), ACTIONS())
COMPONENT(Panel_BG_SaveMode, Component, FIELDS(GridLayoutGroup_Item, Template), ACTIONS())

// --- One item

const Ref<SaveModeCon>& ListItem_SaveModeItem::_Owner() {
    // Searched for at the first press and then kept. While no owner is found, each call searches
    // again.
    if (!_owner) _owner = Object().GetComponentInParent<SaveModeCon>();
    return _owner;
}
void ListItem_SaveModeItem::OnPointerClick(PointerData&) {
    if (_Owner() && _ItemIcon->itemInfo) _Owner()->ClickItem(&Object(), _ItemIcon->itemInfo->GetName());
}

// --- All items

void SaveModeItems::GetItem(int index, bool boundType) {
    const _TextData_ItemInfo_New* item = TextDataHolder::GetTextData_ItemInfo().Find(index);
    if (!item) return;
    auto show = [&](ListItem_SaveModeItem& row, int count) { row._ItemIcon->SetItemIcon(index, boundType, count); };
    const bool isEquipment = item->IsEquipment();
    // Equipment skips this search and takes a new square each time. Hidden squares have to be
    // passed over, because HideItems leaves the old index in their icons.
    for (const Ref<ListItem_SaveModeItem>& row : list_ListItem_SaveModeItem)
        if (!isEquipment && IsShown(row) && row->_ItemIcon->index == index)
            return show(*row, row->_ItemIcon->UpOrCnt + 1);
    // A copy is added at the end of the list, so it becomes the entry needed here: with 5 squares
    // all in use, Has(5) fails, the copy becomes entry 5 and the count rises to 6.
    if (!list_ListItem_SaveModeItem.Has(getItemCnt)) CreateListItem();
    ListItem_SaveModeItem& next = *list_ListItem_SaveModeItem[getItemCnt++];
    next.Object().SetActive(true);
    show(next, isEquipment ? 0 : 1);
}

Ref<SceneObject> SaveModeItems::CreateListItem() {
    // Without a Template the list must already hold a square.
    const ListItem_SaveModeItem& model = Template ? *Template : *list_ListItem_SaveModeItem[0];
    const Ref<SceneObject> made = SceneObject::Copy(&model.Object(), GridLayoutGroup_Item);
    made->SetLocalScale(Vector3::One);
    list_ListItem_SaveModeItem.Add(made->GetComponent<ListItem_SaveModeItem>());
    return made;
}

void SaveModeItems::HideItems() {
    for (const Ref<ListItem_SaveModeItem>& row : list_ListItem_SaveModeItem) ShowPart(row, false);
    getItemCnt = 0;
}
