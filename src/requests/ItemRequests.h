// What the player asks to do with items.
#pragma once

#include "engine/Containers.h"
#include "engine/Routine.h"
#include "protocol/Forward.h"

class ItemRequests {
public:
    // --- Keeping them
    void ItemLock(uint64_t uid);
    void WarehouseTrade(int iType, const List<::ItemStorageSlot>& ItemStorageSlot);
    void MainPotionRegist(int id);
    void QuickSlotAuto(int iType, int iQuickSlotIndex);
    void WeightCheck_Loop();

    // --- Making them better
    void ItemUpgrade(uint64_t targetUnique, uint64_t materialUnique, int bProtected);
    void ItemMultiUpgrade(const List<uint64_t>& keyUniques, uint64_t materialUnique, bool bProtected);
    void CheckItemProtect(const List<uint64_t>& EnchantUniqueArray, int itemCount, uint64_t uMaterialUnique);
    void ItemElementEnchant(int64_t targetUnique, int64_t materialUnique);
    void ItemFIVE_ELEMENT_ENCHANT(int64_t targetUnique, int64_t materialUnique, int targetSlot);
    void Item_RingUpgrade(int64_t targetUnique, int64_t materialUnique);
    void ItemReforgeTry(int64_t targetUnique, int64_t materialUnique);
    void SendItemRepair(uint64_t uRestoreUnique, uint64_t uMaterialUnique);

    // --- Making new ones
    void ItemMake(int idx, int cnt, const List<int>& Material_List); // item ids
    void SendMakeItemCountList();
    void SendAlchemyItem(int iType, uint64_t uItemUnique, const List<uint64_t>& uItemMatter);

private:
    Routine IE_WeightCheck();
    RunningRoutine waitForRoom;
};
