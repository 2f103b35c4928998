// The storage beside the inventory.
#pragma once

#include "ui/framework/UICon.h"

#include <span>

struct ItemInfo_New;

class UICon_Storage : public UICon {
public:
    void InventoryReset(); // the side of the inventory
    void ItemDataReset();
    void UpdateStorage(bool IsScrollUpdate, bool IsUpdateByClickTap);
    void ClickDealItem(int ListArrNum); // takes it out of the deal
    void WarehouseTradeResult(int iResult, int iType, std::span<const ItemInfo_New> items);
};
