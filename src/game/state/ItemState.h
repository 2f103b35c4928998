// What the player carries and stores: items, equipment, presets, quick slots and their counters. An item has a number
// of its own, its unique, and an index, the row of the item table that tells what it is.
#pragma once

#include "engine/Containers.h"

class ItemLiveData_New;
struct QuickSlot_Info;
struct stMakeCountData;
enum class Item_Option : int32_t;
enum class ItemEquipPos_New : int32_t;

struct ItemState {
    // --- Inventory and storage
    Dictionary<uint64_t, std::shared_ptr<ItemLiveData_New>> inventoryItems_New, warehouseItems_New; // by unique
    int inventoryCnt = 120, wherehouseCnt = 20;                                                     // places of each
    int inventoryLimitWeight = 24000;
    Dictionary<int, std::shared_ptr<ItemLiveData_New>> Dic_AlchemyInven; // what lies in the jar, by place
    List<int> tradeFavorite, worldtradeFavorite; // indexes that the player watches in the market of this server, of all

    // --- Equipment and presets
    Dictionary<uint64_t, ItemEquipPos_New> equipedItem;                     // what is worn now: by unique, where
    Dictionary<int, Dictionary<uint64_t, ItemEquipPos_New>> equipedSet_New; // the same of each preset
    int applyingItemSet = 0;                                                // the preset in use
    int iBuffIndex = 0;                                                     // the buff item that was used last
    bool isChangeEquipment = false;           // one thing was taken off, and another is about to take its place
    Array<int, 24> equipAndFortunePresetData; // the pages of fortunes that go with each preset

    // --- The highest steps of enhancement, of found items and of those out of the cash shop
    int itemEnchantMax = 0, cashEnchantMax = 0;

    // --- Quick slots, potions and auto-use
    Dictionary<int, std::shared_ptr<QuickSlot_Info>> quickSlotItem; // by place, see HeldSkills::Put
    int selectedQuickSlot_Skill = 0;                                // the page of the skill bar, from 0
    Dictionary<int, int> quickSlotPassiveSkill;                     // by place: skills that are always on
    int selectedQuickSlot_PassiveSkill = 0;                         // their set, from 0
    int i32_ToBeUsedAtkSID = 0;                                     // the attack skill that waits for its turn
    int mainHpIndex = 0, mainMpIndex = 0;                           // the potions on the main screen
    // When items can be used again, in game time: those that share a cool-down by its number, others by index.
    Dictionary<int, float> ItemTypeCoolTimeDic, SingleItemTypeCoolTimeDic;

    // --- Shops, recipes and draws
    Dictionary<int, int> dic_NpcShopInfo_Limit;         // how often limited goods were bought
    Dictionary<int, stMakeCountData> dic_ItemMakeCount; // how often recipes were used
    Array<uint32_t, 50> functionCnts;                   // uses of each group of recoveries that NPCs sell
    // The cash shop opens for the goods that another window has offered.
    bool bOpenCashShopFromContents = false;
    int iitemIndexOpenCashShopFromContents = 0;
    // The box that the last draw came out of, so that the next one can follow.
    int isaveSummonindex = 0;
    uint64_t isaveSummonUnique = 0;
    bool bSaveSummonBoundType = false;
};
