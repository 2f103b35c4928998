/*
 * Fills a cell with an item's icon, or sets the icon to item 0 for an empty place, and keeps the
 * icon shown in both cases.
 */
#include "ui/clones/ListItem_CloneInvenItem.h"

#include "engine/ui/ShowPart.h"
#include "game/items/ItemLiveData_New.h"
#include "ui/items/ItemIcon_New.h"

COMPONENT(ListItem_CloneInvenItem, ListItem, FIELDS(_ItemIcon), ACTIONS())

void ListItem_CloneInvenItem::SetListItem(int iListArr, const std::shared_ptr<ItemLiveData_New>& Info) {
    ListArr = iListArr;
    ShowPart(_ItemIcon, true);
    if (Info)
        _ItemIcon->SetItemIcon(Info);
    else
        _ItemIcon->SetItemIcon(0);
}
