/*
 * Shows an item's picture, count and number in a row, or clears all three when there is nothing to
 * show.
 */
#include "ui/clones/ListItem_CloneInventory.h"

#include "engine/ClassInfo.h"
#include "engine/ui/Image.h"
#include "engine/ui/ShowPart.h"
#include "engine/ui/Text.h"
#include "tables/TextDataHolder.h"
#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/UIManager.h"

COMPONENT(ListItem_CloneInventory, Component, FIELDS(_imgItem, _txtItemCount, _txtItemIndex), ACTIONS())

void ListItem_CloneInventory::SetImageItem(int i32Cnt, int i32Index) {
    // A count of 0 skips the lookup, so it ends in the same null as an unknown item.
    const auto* item = i32Cnt != 0 ? TextDataHolder::GetTextData_ItemInfo().Find(i32Index) : nullptr;
    _imgItem->SetSprite(item ? UIManager::instance->GetSprite(*item) : nullptr);
    ShowPart(_imgItem, item != nullptr);
    _txtItemCount->SetText(item ? std::to_string(i32Cnt) : "");
    _txtItemIndex->SetText(item ? std::to_string(i32Index) : "");
}
