// The items that the player owns.
#pragma once

#include "engine/Containers.h"
#include "engine/Handlers.h"

#include <span>

class ItemLiveData_New;
struct ItemInfo_New;
enum class ItemDetailType : int32_t;
enum class ItemEquipPos_New : int32_t;
enum class MainItemIndex : int32_t;

class ItemRules {
public:
    // --- Finding and counting them (ItemRules_Lookups.cpp)
    uint64_t GetItemUnique(int idx);
    int GetMainItemInvenCnt_AmountItem(int iIndex);
    int GetInvenItemCount(int index);
    int GetItemInvenCnt(int iIndex, bool bCheckLock);
    int GetItemInvenCnt(ItemDetailType itemDetailType);
    int GetInvenItemCountLock(int index);
    bool CheckInvenItem(int index);
    uint64_t CheckInvenItemUniuqe(int index);
    List<uint64_t> CheckAllInvenItemUniuqe(int index);
    std::shared_ptr<ItemLiveData_New> FindInvenItemIndex(int index);
    int64_t FindTotalInvenCount(int itemIndex, std::shared_ptr<ItemLiveData_New>& anyLiveData);
    bool GetMiniMumQTXItemUnique_With_ItemIndex_On_Inven(int i32FindItemIndex, uint64_t& ItemUniqe);
    bool Check_inventoty_Storage_UniqueOverLap(const std::string& From);

    // --- What is worn, and what may be (ItemRules_Equipment.cpp)
    bool IsEquip(int itemIndex);
    bool CheckEquipItem(uint64_t unique);
    bool CheckEquipItemCurPreset(int index);
    bool CheckEquipItem(ItemEquipPos_New equipLoc, bool bConvert_SecondPosTo_Own);
    bool CheckEquipItem(ItemEquipPos_New equipLoc, bool bConvert_SecondPosTo_Own, uint64_t& unique);
    bool CheckEquipItem(uint64_t Uniqe, bool& bHasCurruntEquip);
    int GetEquipItemCount(int itemIndex, int reinforcement, bool checkUnlocked, bool checkEquip,
                          bool checkReinforcement);
    bool CheckQuickSetItem(uint64_t unique);
    bool CheckItemRegistLevel(int id);
    bool CheckItemUseLevel(int id);
    bool CheckItemJob_New(int id);

    // --- Weight, slots and quantities (ItemRules_Limits.cpp)
    void ApplyWeightLimit(); // after the strength or the places of the bag have changed
    int GetInvenTotalWeight();
    float GetInvenWeight(int AdjustWeight); // 1 is full
    bool InvenWeightCheck();
    bool CheckInvenCnt();
    bool CheckInvenWeight(int addWeight);
    int GetMaxNum_BaseOnLimit(int ProductId, bool needLimit);
    int GetMaxNum_BaseOnWeight(float itemWeight, int extraWeight, bool ConsiderMaxWeightPer);
    bool CheckItemUseInventoryCnt_New(int id, int _Count);
    static bool IsStoryReadyFor(int index); // some items belong to a step of it
    bool CheckQuestItemUse(int index);      // false also tells the player

    // --- Changes of the inventory and the storage (ItemRules_Changes.cpp)
    void UpdateItem();                   // tells everybody; of a burst of changes only once, if the defines say so
    void UpdateItemProcess();            // the same at once
    static Handlers<> ItemsUpdated;      // all who hear of Refresh::Items have been told
    static Handlers<uint64_t> ItemComes; // one that is new, or of which there will be more
    static Handlers<> InventoryCame;     // all of it was told anew
    static Handlers<uint64_t> ItemGone;
    void InvenItemUpdate_New(std::span<const ItemInfo_New> ItemLiveData);
    void InventoryOrganize();
    void RemoveItem(uint64_t itemUid, bool NeedUpdate = true); // from the inventory and all that is worn
    void ItemDelete_Update();
    void ItemDelete_Wherehouse(uint64_t itemUid);

private:
    int _i32_UseUpdateItemProcessUse = -1;
};
