/*
 * Fills and empties a row for a stored item. SetListItem finds the item by its unique key, then
 * its table row by the item's index, and draws from both; ItemInit puts the row back to empty,
 * with key 0.
 */
#include "ui/older/WarehouseListItem.h"

#include "engine/Numbers.h"
#include "engine/ui/Text.h"
#include "game/GameMain.h"
#include "game/items/ItemLiveData.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/ShowPart.h"
#include "ui/older/ItemIcon.h"

COMPONENT(WarehouseListItem, Component, FIELDS(ItemIcon, ActiveCon, Image_InActive, Text_Name, Text_Coin), ACTIONS())

void WarehouseListItem::ItemInit() {
    KeyUnique = 0;
    ObjArray = 0;
    ItemIcon->Init();
    ShowPart(Image_InActive, false);
    ShowPart(ActiveCon, false);
}

void WarehouseListItem::SetListItem(int objArrayNum, uint64_t keyUnique, bool invenType) {
    constexpr int canBeStored = 4;
    const auto item = Game().warehouseItems.Get(keyUnique);
    const _TextData_ItemInfo* row =
        item ? TextDataHolder::GetTextData_ItemInfo().m_dicTextData_ItemInfo.Get(item->index) : nullptr;
    // An unknown item leaves the row just as it was, including its key.
    if (!ItemIcon || !row) return;
    // The deal type is a set of bits: 6 contains 4, so the cover is hidden; 3 doesn't, so it is
    // shown.
    ShowPart(Image_InActive, (row->iItem_DealType & canBeStored) == 0);
    ShowPart(ActiveCon, true);
    ItemIcon->SetItemIcon(item, 0, false);
    KeyUnique = keyUnique;
    ObjArray = objArrayNum;
    if (invenType) return;
    Text_Name->SetText(row->strItem_Name);
    Text_Coin->SetText(ToText(row->iItem_SellingPrice));
}
