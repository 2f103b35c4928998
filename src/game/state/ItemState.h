// What the player carries and stores: items, equipment, presets, quick slots and their counters.
#pragma once

#include "engine/Containers.h"

class ItemLiveData_New;
struct QuickSlot_Info;
struct stMakeCountData;
enum class Item_Option : int32_t;
enum class ItemEquipPos_New : int32_t;

struct ItemState {
    // --- Inventory and storage
    // The inventory: owned items by item unique.
    Dictionary<uint64_t, std::shared_ptr<ItemLiveData_New>> inventoryItems_New;
    // The storage: stored items by item unique.
    Dictionary<uint64_t, std::shared_ptr<ItemLiveData_New>> warehouseItems_New;
    int inventoryCnt = 120; // open inventory slots
    int wherehouseCnt = 20; // open storage slots
    int inventoryLimitWeight = 24000;
    Dictionary<int, std::shared_ptr<ItemLiveData_New>> Dic_AlchemyInven; // items put into the alchemy window, by slot
    List<int> tradeFavorite;                                             // favourite item ids of the player market
    List<int> worldtradeFavorite;                                        // favourite item ids of the world market

    // --- Equipment and presets
    Dictionary<uint64_t, ItemEquipPos_New> equipedItem;
    // Equipment sets: set number to (item unique to equip position).
    Dictionary<int, Dictionary<uint64_t, ItemEquipPos_New>> equipedSet_New;
    int iBuffIndex = 0;             // the buff item that was used last
    int applyingItemSet = 0;        // number of the equipment set in use
    bool isChangeEquipment = false; // one thing was taken off, and another is about to take its place
    Array<int, 24> equipAndFortunePresetData;

    // --- Enhancement limits
    int itemEnchantMax = 0; // highest enhancement step
    int cashEnchantMax = 0; // highest enhancement step of shop items

    // --- Quick slots, potions and auto-use
    Dictionary<int, std::shared_ptr<QuickSlot_Info>> quickSlotItem;
    int selectedQuickSlot_Skill = 0;
    Dictionary<int, int> quickSlotPassiveSkill;
    int selectedQuickSlot_PassiveSkill = 0;
    int i32_ToBeUsedAtkSID = 0; // skill id chosen for the next attack
    int mainHpIndex = 0;        // item id of the main HP potion
    int mainMpIndex = 0;        // item id of the main MP potion
    Dictionary<int, float> ItemTypeCoolTimeDic, SingleItemTypeCoolTimeDic;

    // --- Shop, crafting and summon counters
    Dictionary<int, int> dic_NpcShopInfo_Limit;         // purchases made of limited NPC-shop goods, by goods id
    Dictionary<int, stMakeCountData> dic_ItemMakeCount; // crafting counts by recipe id
    Array<uint32_t, 50> functionCnts;                   // uses of each group of recoveries that NPCs sell
    bool bOpenCashShopFromContents = false;
    int iitemIndexOpenCashShopFromContents = 0;
    bool bSaveSummonBoundType = false;
    int isaveSummonindex = 0;       // index of the kept summon (draw) result
    uint64_t isaveSummonUnique = 0; // item unique of the kept summon result
};
