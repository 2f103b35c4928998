// Marks items in the bag that are better than what the character wears.
#include "tables/items/TextData_ItemInfo.h"
#include "ui/inventory/UICon_Inven.h"
#include "ui/items/ItemIcon_New.h"
#include "ui/items/ListItem_Item_S.h"
#include "ui/items/NewMark.h"

void UICon_Inven::ShowBadges() {
    for (const Ref<ListItem_Item_S>& cell : list_itemList)
        if (const auto* row = cell->itemIcon ? cell->itemIcon->itemInfo : nullptr; row && row->IsEquipment())
            SetBadge(cell);
}

void UICon_Inven::SetBadge(const Ref<ListItem_Item_S>& _listitem) {
    if (_listitem && _listitem->itemIcon && _listitem->itemIcon->itemInfo)
        ShowWearMark(_listitem->_image_Badge, _listitem->itemIcon->LiveData);
}
