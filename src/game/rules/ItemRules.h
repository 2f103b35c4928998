// The items that the player owns: how many there are, which are worn, what still fits into the inventory.
#pragma once

#include "engine/Containers.h"
#include "engine/Handlers.h"
#include "protocol/MostCarried.h"

#include <optional>
#include <span>

class ItemLiveData_New;
class _TextData_ItemInfo_New;
struct ItemInfo_New;
struct StackRoom;
enum class ItemDetailType : int32_t;
enum class ItemEquipPos_New : int32_t;
enum class MainItemIndex : int32_t;

class ItemRules {
public:
    // --- How many of an item the inventory holds (ItemRules_Lookups.cpp)
    int CountToSpend(int index); // with how many he can pay: the server takes no locked ones; 0 for equipment
    int GetMainItemInvenCnt_AmountItem(MainItemIndex item) { return CountToSpend(static_cast<int>(item)); }
    int GetInvenItemCount(int index) { return CountItems(index, {.WithLocked = true, .WithWorn = true}); } // all
    int GetInvenItemCountLock(int index) { return CountItems(index, {}); } // those that are neither locked nor worn
    int GetItemInvenCnt(ItemDetailType itemDetailType);                    // of all items of this kind
    int FindTotalInvenCount(int itemIndex); // how many of a stackable item collections would take
    // For equipment, and for all who mean only some of them.
    struct ItemsMeant {
        std::optional<int> Step = std::nullopt; // the step of enhancement that equipment must have; empty: any
        bool WithLocked = false, WithWorn = false;
    };
    int CountItems(int index, const ItemsMeant& meant);
    int GetEquipItemCount(int itemIndex, const ItemsMeant& meant);                      // 0 for anything but equipment
    List<std::shared_ptr<ItemLiveData_New>> Stacks(int index, const ItemsMeant& meant); // in the order of the inventory
    List<std::shared_ptr<ItemLiveData_New>> StacksToSpend(int index); // those that CountToSpend counts

    // --- One item of an index; 0 or null if there is none (ItemRules_Lookups.cpp)
    bool CheckInvenItem(int index);                                  // whether there is one
    uint64_t GetItemUnique(int idx);                                 // prefers an item that isn't locked
    std::shared_ptr<ItemLiveData_New> FindInvenItemIndex(int index); // one that isn't worn now
    std::shared_ptr<ItemLiveData_New> FindForCollection(int index);  // one that FindTotalInvenCount counts
    uint64_t CheckInvenItemUniuqe(int index);                        // the unique id of FindInvenItemIndex
    List<uint64_t> CheckAllInvenItemUniuqe(int index);               // the unique ids of all that aren't worn now
    uint64_t GetMiniMumQTXItemUnique_With_ItemIndex_On_Inven(int i32FindItemIndex); // the smallest stack
    // The last ones that have come, the newest first: the inventory keeps new items at its end.
    List<std::shared_ptr<ItemLiveData_New>> LastArrived(int index, int count);
    // Whether an item is in the inventory and in the storage at once, which is a fault. If so, tells the server's log.
    bool Check_inventoty_Storage_UniqueOverLap(const std::string& From);

    // --- Which items are worn or can be worn (ItemRules_Equipment.cpp)
    bool IsEquip(int itemIndex);          // whether the item is a piece of equipment
    bool CheckEquipItem(uint64_t unique); // whether any preset wears it
    // The same without a look into the inventory. bHasCurruntEquip: whether the present preset wears it.
    bool CheckEquipItem(uint64_t Uniqe, bool& bHasCurruntEquip);
    bool CheckEquipItemCurPreset(int index);    // whether such an item is worn now
    uint64_t WornAt(ItemEquipPos_New equipLoc); // what is worn in this place now; 0: nothing
    bool CheckQuickSetItem(uint64_t unique);    // whether it's on the shortcut bar
    // Whether the own level or class allows the item. If not, the player is told.
    bool CheckItemRegistLevel(int id);
    bool CheckItemUseLevel(int id);
    bool CheckItemJob_New(int id);

    // --- Weight, slots and quantities (ItemRules_Limits.cpp)
    void ApplyWeightLimit(); // called when strength or the number of places has changed
    // What so many of an item weigh, 0 for an unknown one. Everything that adds up weights asks this.
    static int64_t WeightOf(const _TextData_ItemInfo_New* item, int count);
    // What an NPC's store pays for so many pieces of the player's item, or of a kind; 0 if stores don't take it. All
    // windows ask this. The rule is in protocol/StoreTerms.h, for the server, too.
    static int64_t SoldFor(const ItemLiveData_New& item, int count);
    static int64_t SoldFor(const _TextData_ItemInfo_New& kind, int count = 1);
    int GetInvenTotalWeight();              // of everything in the inventory
    float GetInvenWeight(int AdjustWeight); // how full the inventory is by weight; 1 is full
    float BagWith(int64_t weight);          // the same for sums of many items, which may not fit into an int
    bool InvenWeightCheck(); // whether auto-hunting may go on: the player chooses how full the inventory may get
    static float FullestBag(uint32_t choice); // that is in percent, for a value of Settings::DropItemGet_WeightLimit
    bool IsLightEnoughToFight();
    // How many places of the bag are taken, and how many are left. Everything that fills it, and all windows, ask these
    // two, so what takes a place is decided here; the server goes by Belongings::FreePlaces.
    int TakenPlaces() const;
    int FreePlaces() const;
    bool HasFreePlace() const;
    // For how many more pieces of an item the bag has room, by protocol/StackRoom.h: on the stacks that are there, and
    // in free places. Whatever offers the player more of an item asks this. isBound: whether he can't pass them on
    StackRoom RoomFor(const _TextData_ItemInfo_New& item, bool isBound = false) const;
    // These also tell the player if not.
    static constexpr int ToFight = 0;
    bool CheckInvenWeight(int addWeight); // whether so much more still fits; with ToFight: IsLightEnoughToFight
    bool CheckInvenCnt();                 // whether there is a free place
    // Tells the player that his bag is too heavy to fight, or else that it's full. False if it's neither.
    bool TellIfTooFullToFight();
    // How many goods can still be bought: by their limit (-1 if they aren't sold), or by their weight. Unlimited: as
    // many as one likes.
    static constexpr int Unlimited = AnyNumber;
    int GetMaxNum_BaseOnLimit(int ProductId);
    int GetMaxNum_BaseOnWeight(float itemWeight, int extraWeight, bool ConsiderMaxWeightPer);
    // How many more pieces of this item the player can carry beside so much other weight, by protocol/MostCarried.h.
    // All windows ask this, and so does the hunt before it picks something up. staysStrong: only so many that their
    // weight doesn't hinder him in fights
    int MostToCarry(const _TextData_ItemInfo_New* item, int64_t beside = 0, bool staysStrong = false);
    // Whether _Count more of it fit in; for packages, also their contents.
    bool CheckItemUseInventoryCnt_New(int id, int _Count);

    // --- Items that belong to a story quest (ItemRules_Story.cpp)
    static bool IsStoryReadyFor(int index);
    bool CheckQuestItemUse(int index); // if false, the player is told why

    // --- Changes of the inventory and the storage (ItemRules_Changes.cpp)
    void UpdateItem(); // announces a change; the define table can delay this, so that many changes are announced once
    void UpdateItemProcess();               // announces the change at once
    static Handlers<> ItemsUpdated;         // raised after everybody has heard Refresh::Items
    static Handlers<uint64_t> ItemComes;    // raised before a new item arrives, or more of an old one
    static Handlers<> InventoryCame;        // raised after the server has sent the whole inventory
    static Handlers<uint64_t> ItemGone;     // raised after an item has left the inventory, by RemoveItem
    static Handlers<int> ItemUsed;          // raised after the player has used an item, with its index
    void QuickSlotDelete(uint64_t unique);  // empties the shortcuts to an item that is gone
    static Handlers<int> ShortcutIsEmptied; // raised for the place of each
    // A stack of the inventory, or of the storage, has so many pieces now. One without any is removed. Everybody is
    // told; with NeedUpdate false the caller does so after several changes, by UpdateItem. Returns false if there is no
    // such stack. Whatever changes a count does it here, so that nobody forgets a part of it.
    bool SetItemCount(uint64_t itemUid, int count, bool NeedUpdate = true);
    bool SetStoredCount(uint64_t itemUid, int count, bool NeedUpdate = true);
    void InvenItemUpdate_New(std::span<const ItemInfo_New> ItemLiveData);
    void InventoryOrganize();                                  // removes an entry without a unique id
    void RemoveItem(uint64_t itemUid, bool NeedUpdate = true); // from the inventory and from all presets
    void ItemDelete_Update();                                  // call it after several RemoveItem without NeedUpdate
    void ItemDelete_Wherehouse(uint64_t itemUid);              // from the storage

private:
    int GetItemInvenCnt(int iIndex, bool bCheckLock); // 0 for equipment; bCheckLock: locked ones don't count
};
