// The items that the player owns.
#pragma once

#include "engine/Containers.h"
#include "engine/Handlers.h"

#include <optional>
#include <span>

class ItemLiveData_New;
struct ItemInfo_New;
enum class ItemDetailType : int32_t;
enum class ItemEquipPos_New : int32_t;
enum class MainItemIndex : int32_t;

class ItemRules {
public:
    // --- How many of an index lie in the bag (ItemRules_Lookups.cpp). For a price take the second, with true
    int GetInvenItemCount(int index);                 // all
    int GetItemInvenCnt(int iIndex, bool bCheckLock); // none for equipment; with the flag without locked ones
    int GetItemInvenCnt(ItemDetailType itemDetailType);
    int GetInvenItemCountLock(int index);           // neither locked nor worn
    int GetMainItemInvenCnt_AmountItem(int iIndex); // in the first stack
    // What collections would take: neither bound nor locked, and no equipment. Also gives one of them.
    int64_t FindTotalInvenCount(int itemIndex, std::shared_ptr<ItemLiveData_New>& anyLiveData);

    // --- One of that index; 0 or none without any (ItemRules_Lookups.cpp)
    bool CheckInvenItem(int index);
    uint64_t GetItemUnique(int idx);                                 // rather one that isn't locked
    std::shared_ptr<ItemLiveData_New> FindInvenItemIndex(int index); // that isn't worn now
    uint64_t CheckInvenItemUniuqe(int index);                        // the unique of that one
    List<uint64_t> CheckAllInvenItemUniuqe(int index);
    bool GetMiniMumQTXItemUnique_With_ItemIndex_On_Inven(int i32FindItemIndex, uint64_t& ItemUniqe); // smallest stack
    // Something lies in the bag and in the storage at once, which the server's log is told.
    bool Check_inventoty_Storage_UniqueOverLap(const std::string& From);

    // --- What is worn, and what may be (ItemRules_Equipment.cpp)
    bool IsEquip(int itemIndex);                                 // it is a piece of equipment
    bool CheckEquipItem(uint64_t unique);                        // worn in any preset
    bool CheckEquipItem(uint64_t Uniqe, bool& bHasCurruntEquip); // also tells whether in this one
    bool CheckEquipItemCurPreset(int index);
    bool CheckEquipItem(ItemEquipPos_New equipLoc); // something is worn there
    bool CheckEquipItem(ItemEquipPos_New equipLoc, uint64_t& unique);
    struct EquipmentMeant {
        std::optional<int> Step = std::nullopt; // of enhancement; none for any
        bool WithLocked = false, WithWorn = false;
    };
    int GetEquipItemCount(int itemIndex, const EquipmentMeant& meant);
    bool CheckQuickSetItem(uint64_t unique); // it lies on the bar of shortcuts
    // The own level or class allows it; else the player is told.
    bool CheckItemRegistLevel(int id);
    bool CheckItemUseLevel(int id);
    bool CheckItemJob_New(int id);

    // --- Weight, slots and quantities (ItemRules_Limits.cpp)
    void ApplyWeightLimit(); // after the strength or the places of the bag have changed
    int GetInvenTotalWeight();
    float GetInvenWeight(int AdjustWeight); // 1 is full
    bool InvenWeightCheck();                // hunting by itself may go on, as full as the player lets the bag become
    bool CheckInvenWeight(int addWeight);   // 0: not too full to fight. False also tells the player, as the next does
    bool CheckInvenCnt();                   // there is a place left
    // How many goods can still be bought: by their limit, -1 for what isn't sold, and by their weight.
    int GetMaxNum_BaseOnLimit(int ProductId);
    int GetMaxNum_BaseOnWeight(float itemWeight, int extraWeight, bool ConsiderMaxWeightPer);
    bool CheckItemUseInventoryCnt_New(int id, int _Count); // so many more of it find places, with what a package holds

    // --- Items that belong to a quest of the story (ItemRules_Story.cpp)
    static bool IsStoryReadyFor(int index);
    bool CheckQuestItemUse(int index); // false also tells the player

    // --- Changes of the inventory and the storage (ItemRules_Changes.cpp)
    void UpdateItem();                   // tells everybody; of a burst of changes only once, if the defines say so
    void UpdateItemProcess();            // the same at once
    static Handlers<> ItemsUpdated;      // all who hear of Refresh::Items have been told
    static Handlers<uint64_t> ItemComes; // one that is new, or of which there will be more
    static Handlers<> InventoryCame;     // all of it was told anew
    static Handlers<uint64_t> ItemGone;
    void InvenItemUpdate_New(std::span<const ItemInfo_New> ItemLiveData);
    void InventoryOrganize();                                  // drops an entry without a number
    void RemoveItem(uint64_t itemUid, bool NeedUpdate = true); // from the inventory and all that is worn
    void ItemDelete_Update();                                  // after several that were removed without it
    void ItemDelete_Wherehouse(uint64_t itemUid);

private:
    int _i32_UseUpdateItemProcessUse = -1; // what the defines say of bursts; -1 before they were asked
};
