/*
 * Hands a key taken from the item's table row, with its equipment type, to the UIManager's window.
 */
#include "ui/inventory/ScrapYield.h"

#include "tables/items/TextData_ItemInfo.h"
#include "tables/items/TextData_ItemSources.h"
#include "ui/framework/UIManager.h"

void ShowScrapYield(const _TextData_ItemInfo_New& item) {
    UIManager::instance->Confirm_ScrapAttainItem(TextData_ItemDisassembleInfo::RankOrItem(item), item.iItem_EquipType);
}
