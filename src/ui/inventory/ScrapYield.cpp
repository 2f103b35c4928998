#include "ui/inventory/ScrapYield.h"

#include "tables/items/TextData_ItemInfo.h"
#include "ui/framework/UIManager.h"

void ShowScrapYield(const _TextData_ItemInfo_New& item) {
    // Things to wear and to use yield by their rank, all others each their own.
    const bool byRank = item.IsEquipment() || item.iItem_EquipType == ToInt(enum_Item_EquipType::Consumable);
    UIManager::instance->Confirm_ScrapAttainItem(byRank ? item.iItem_ItemRank : item.iItem_Index, item.iItem_EquipType);
}
