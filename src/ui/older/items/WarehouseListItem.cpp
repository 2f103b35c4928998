/*
 * Fills or empties one row of the list: the unique key is looked up in the game's storage, and the
 * row takes its icon, cover and texts from the item and its table row.
 */
#include "ui/older/items/WarehouseListItem.h"

#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData_New.h"
#include "protocol/ItemRights.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/older/items/ItemIcon.h"
#include "ui/older/items/OlderItems.h"

COMPONENT(WarehouseListItem, Component, FIELDS(ItemIcon, ActiveCon, Image_InActive, Text_Name, Text_Coin), ACTIONS())

void WarehouseListItem::ItemInit() {
    KeyUnique = 0;
    ObjArray = 0;
    ItemIcon->Init();
    ShowPart(Image_InActive, false);
    ShowPart(ActiveCon, false);
}

void WarehouseListItem::SetListItem(int objArrayNum, uint64_t keyUnique, bool invenType) {
    const auto item = Game().warehouseItems_New.Get(keyUnique);
    const OlderItems::Row* row = item ? OlderItems::RowOf(item->index) : nullptr;
    // When the item or its table row isn't found, the row stays as it was, so only an earlier
    // ItemInit makes it look empty.
    if (!ItemIcon || !row) return;
    ShowPart(Image_InActive, !MayDeal(item->AsDealt(), ItemDeal::Store));
    ShowPart(ActiveCon, true);
    ItemIcon->SetItemIcon(item);
    KeyUnique = keyUnique;
    ObjArray = objArrayNum;
    if (invenType) return;
    WriteText(Text_Name, row->GetName(false));
    WriteText(Text_Coin, "500"); // the same for all items
}
