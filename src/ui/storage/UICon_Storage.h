// The storage beside the inventory.
#pragma once

#include "ui/framework/UICon.h"

#include <span>

struct ItemInfo_New;

class ItemLiveData_New;

class UICon_Storage : public UICon {
public:
    void InventoryReset(); // the side of the inventory
    void ItemDataReset();
    void UpdateStorage(bool IsScrollUpdate, bool IsUpdateByClickTap);
    void ClickDealItem(int ListArrNum); // takes it out of the deal
    void WarehouseTradeResult(int iResult, int iType, std::span<const ItemInfo_New> items);
    void ChangeStorageState(bool bState);                       // false: what is gathered will be put in
    void DeadItemAdd(int iAddType, int index, uint64_t unique); // gathers that many of an item
    // 0 puts some of an item in, 1 takes them out.
    void Storage_Single(const std::shared_ptr<ItemLiveData_New>& itemLiveData_New, int qtx, int type);
};
