// The player's requests about items.
#pragma once

#include "engine/Containers.h"
#include "engine/Routine.h"
#include "protocol/Forward.h"

#include <span>

class ItemRequests {
public:
    // --- Keeping items
    void ItemLock(uint64_t uid);
    void WarehouseTrade(int iType, const List<::ItemStorageSlot>& ItemStorageSlot); // bits of StorageMove
    void WarehouseTrade(int iType, const ::ItemStorageSlot& ItemStorageSlot);       // bits of StorageMove
    void MainPotionRegist(int id);
    void QuickSlotAuto(int iType, int iQuickSlotIndex); // an SP_QuickSlot_Auto_Type
    void WeightCheck_Loop();
    void SendItemSort();
    void SendStorageSort();
    void SendItemDelete(int itype, int index, uint64_t unique, int i32Count); // itype: an ItemPlace
    void SendItemDeleteBundle(int itype, std::span<const uint64_t> unique, std::span<const int> i32DelCount);
    // Takes items apart. A count of 0 stands for the whole stack. type: a ScrapBy.
    void SendItemScrapBundle(std::span<const uint64_t> unique, std::span<const int> count, int type);

    // --- Using items: the checks, the question to the player, and the request (ItemRequests_Use.cpp)
    // i32SelectCount: for a box from which the player chooses, the chosen item.
    void SendItemUse_New(int index, uint64_t unique, bool boundType, int count = 1, int i32SelectCount = 1);
    void SendItemSelectBox_New(int index, uint64_t unique, int count, int SelectedItemIndex);
    // An item that raises stats is being used; stays true for at most 5 seconds of game time.
    bool IsRaisingStats() const;
    void SetItemLock(bool on);
    uint64_t usedBox = 0; // the last box that the player has chosen from

    // --- Wearing items, and quick slots
    void SendEquip(int index, uint64_t Unique);
    void SendDequip_New(int index, uint64_t unique);
    void SendEquipSetChange(int iset);
    void SendPreset(int PresetNumber);
    void SendPresetOpen();
    void SendRegistQuickSlot(int index, int slot, uint64_t unique, int type); // type: a CP_QuickSlot_Type
    void QuickSlotCheck(uint64_t unique, int index); // fills a quick slot that waits for this item
    void SendCharStatUp(int iSTR, int iDEX, int iINT, int iCON, int iWIS, int iCHA, int iAllAddedStat);

    // --- Improving items (ItemRequests_Enhancement.cpp)
    void ItemUpgrade(uint64_t targetUnique, uint64_t materialUnique, int bProtected);
    void ItemMultiUpgrade(const List<uint64_t>& keyUniques, uint64_t materialUnique, bool bProtected);
    void CheckItemProtect(const List<uint64_t>& EnchantUniqueArray, int itemCount, uint64_t uMaterialUnique);
    void ItemElementEnchant(int64_t targetUnique, int64_t materialUnique);
    void ItemFIVE_ELEMENT_ENCHANT(int64_t targetUnique, int64_t materialUnique, int targetSlot);
    void Item_RingUpgrade(int64_t targetUnique, int64_t materialUnique);
    void ItemReforgeTry(int64_t targetUnique, int64_t materialUnique);
    void SendItemRepair(uint64_t uRestoreUnique, uint64_t uMaterialUnique);
    void SendTranscendenceItem(int TranscendenceIndex, uint64_t MainIndex, uint64_t MaterialIndex1,
                               uint64_t MaterialIndex2);
    void SendStatChange_Init();
    void SendStatChange_Result(int iType, uint64_t itemUnique, uint64_t materialUnique,
                               std::span<const int> iLockArray);
    void SendStatChange_Choice(int iType, uint64_t unique); // an OptionChoice

    // --- Making items (ItemRequests_Enhancement.cpp)
    void ItemMake(int idx, int cnt, const List<int>& Material_List); // Material_List: the numbers of the items to use
    void SendMakeItemCountList();
    void SendAlchemyItem(int iType, uint64_t uItemUnique, const List<uint64_t>& uItemMatter); // a JarAction

private:
    static constexpr float LongAgo = -5;
    float nextItemUseTime = LongAgo;
    Routine IE_WeightCheck();
    RunningRoutine waitForRoom;
};
