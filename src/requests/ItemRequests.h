// The player's requests about items.
#pragma once

#include "engine/Containers.h"
#include "engine/Routine.h"
#include "protocol/Forward.h"

#include <span>

class ItemLiveData_New;

class ItemRequests {
public:
    // --- Keeping items
    void ItemLock(uint64_t uid); // locks the item, or unlocks it
    // Moves items to the storage, or to the bag. iType: bits of StorageMove.
    void WarehouseTrade(int iType, const List<::ItemStorageSlot>& ItemStorageSlot);
    void WarehouseTrade(int iType, const ::ItemStorageSlot& ItemStorageSlot);
    void MainPotionRegist(int id); // chooses the main potion for life or for energy
    // Lets a quick slot (from 0) be used automatically, or no longer. iType: an SP_QuickSlot_Auto_Type.
    void QuickSlotAuto(int iType, int iQuickSlotIndex);
    void WeightCheck_Loop(); // hunts on automatically as soon as the bag has room again
    void SendItemSort();
    void SendStorageSort();
    // Deletes items for good. itype: an ItemPlace; the counts tell how many of each.
    void SendItemDelete(int itype, int index, uint64_t unique, int i32Count);
    void SendItemDeleteBundle(int itype, std::span<const uint64_t> unique, std::span<const int> i32DelCount);
    // Takes items apart. A count of 0 stands for the whole stack. type: a ScrapBy.
    void SendItemScrapBundle(std::span<const uint64_t> unique, std::span<const int> count, int type);

    // --- Using items: the checks, the question to the player, and the request (ItemRequests_Use.cpp)
    // i32SelectCount: the item that the player has chosen from a box; others than such boxes don't need it.
    void SendItemUse_New(int index, uint64_t unique, bool boundType, int count = 1, int i32SelectCount = 1);
    // The request for such a box. SendItemUse_New makes it once its own checks are done.
    void SendItemSelectBox_New(int index, uint64_t unique, int count, int SelectedItemIndex);
    uint64_t usedBox = 0; // the last box that the player has chosen from
    // Uses an item without a press by the player, such as a potion while he hunts. The input isn't locked meanwhile, so
    // that none of his presses is lost.
    void UseAutomatically(const ItemLiveData_New& item);
    // An item that raises stats is being used, so another one has to wait. That ends by itself after 5 seconds of game
    // time.
    bool IsRaisingStats() const;
    void SetRaisingStats(bool on);

    // --- Wearing items, and quick slots
    void SendEquip(int index, uint64_t Unique);
    bool SendDequip_New(int index, uint64_t unique); // false: it isn't sent, for instance since he is stunned
    void SendEquipSetChange(int iset);               // wears that equipment set, counted from 0, unless it is worn
    void SendPreset(int PresetNumber);               // the same, with its quick slots and zodiac stones
    void SendPresetOpen();                           // buys a further set
    // type: a CP_QuickSlot_Type; index: the item or skill; slot: counted from 0.
    void SendRegistQuickSlot(int index, int slot, uint64_t unique, int type);
    // Puts the stack `unique` into all quick slots where the last one of the item `index` is used up. Their bar calls
    // it (QuickSlotUIContainer).
    void QuickSlotCheck(uint64_t unique, int index);

    // --- Improving items: first the item, then the stone that is used up (ItemRequests_Enhancement.cpp)
    void ItemUpgrade(uint64_t targetUnique, uint64_t materialUnique, bool bProtected); // bProtected: uses charms
    void ItemMultiUpgrade(const List<uint64_t>& keyUniques, uint64_t materialUnique, bool bProtected);
    // Asks whether there are enough charms to protect these items.
    void CheckItemProtect(const List<uint64_t>& EnchantUniqueArray, uint64_t uMaterialUnique);
    void ItemElementEnchant(int64_t targetUnique, int64_t materialUnique);
    // Puts a stone into a socket of the item, counted from 1.
    void ItemFIVE_ELEMENT_ENCHANT(int64_t targetUnique, int64_t materialUnique, int targetSlot);
    void Item_RingUpgrade(int64_t targetUnique, int64_t materialUnique);
    void ItemReforgeTry(int64_t targetUnique, int64_t materialUnique);
    void SendItemRepair(uint64_t uRestoreUnique, uint64_t uMaterialUnique);
    // Makes a better item of three. TranscendenceIndex: the recipe; the others are the items themselves.
    void SendTranscendenceItem(int TranscendenceIndex, uint64_t MainIndex, uint64_t MaterialIndex1,
                               uint64_t MaterialIndex2);
    // The options of an item are drawn anew, and the player then chooses which ones stay.
    void SendStatChange_Init(); // asks whether a result still waits for his choice
    // iType: an OptionDraw; iLockArray: the lines that stay, counted from 0, at most two.
    void SendStatChange_Result(int iType, uint64_t itemUnique, uint64_t materialUnique,
                               std::span<const int> iLockArray);
    void SendStatChange_Choice(int iType, uint64_t unique); // iType: an OptionChoice

    // --- Making items (ItemRequests_Enhancement.cpp)
    void ItemMake(int idx, int cnt, const List<int>& Material_List); // idx: the recipe; Material_List: kinds of items
    void SendMakeItemCountList(); // asks which recipes the player knows, and how much of their limits is used up
    // The goblin jar. iType: a JarAction; uItemUnique: its lid; uItemMatter: what is shut in.
    void SendAlchemyItem(int iType, uint64_t uItemUnique, const List<uint64_t>& uItemMatter);

private:
    float nextItemUseTime = 0; // the game time from which the next item that raises stats can be used; 0: at once
    Routine IE_WeightCheck();
    RunningRoutine waitForRoom;
};
