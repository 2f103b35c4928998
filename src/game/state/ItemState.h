// What the player carries and stores: items, equipment, presets and quick slots. Each item has a unique id (`unique`),
// and an `index`, which is its row in the item table.
#pragma once

#include "engine/Containers.h"
#include "protocol/Limits.h"

class ItemLiveData_New;
struct QuickSlot_Info;
struct stMakeCountData;
enum class Item_Option : int32_t;
enum class ItemEquipPos_New : int32_t;

struct ItemState {
    // --- Inventory and storage
    Dictionary<uint64_t, std::shared_ptr<ItemLiveData_New>> inventoryItems_New, warehouseItems_New; // by unique id
    int inventoryCnt = 120, wherehouseCnt = 20; // how many places the inventory and the storage have
    int inventoryLimitWeight = 24000;
    Dictionary<int, std::shared_ptr<ItemLiveData_New>> Dic_AlchemyInven; // the contents of the alchemy jar, by place
    // Item indexes that the player watches on the market: of this server, and of all servers.
    List<int> tradeFavorite, worldtradeFavorite;

    // --- Equipment and presets
    Dictionary<uint64_t, ItemEquipPos_New> equipedItem;                     // what is worn now: the place of each item
    Dictionary<int, Dictionary<uint64_t, ItemEquipPos_New>> equipedSet_New; // the same for each preset
    int applyingItemSet = 0;                                                // the preset in use
    int iBuffIndex = 0;                                                     // the buff item that was used last
    // Equipment is being exchanged: the old piece was taken off, the new one isn't worn yet.
    bool isChangeEquipment = false;
    // The fortune pages that belong to each preset.
    Array<int, Limits::FortuneTabs * Limits::Presets> equipAndFortunePresetData;

    // --- Quick slots, potions and auto-use
    Dictionary<int, std::shared_ptr<QuickSlot_Info>> quickSlotItem; // skills from SkillBars::FirstPlace on
    int selectedQuickSlot_Skill = 0;                                // the page of the skill bar, from 0
    Dictionary<int, int> quickSlotPassiveSkill;                     // passive skills, by their place
    int selectedQuickSlot_PassiveSkill = 0;                         // the set of passive skills in use, from 0
    int i32_ToBeUsedAtkSID = 0;                                     // the queued attack skill; 0: none
    int mainHpIndex = 0, mainMpIndex = 0;                           // the potions on the main screen
    // The game time when items can be used again: by the number of a shared cool-down, and by item index.
    Dictionary<int, float> ItemTypeCoolTimeDic, SingleItemTypeCoolTimeDic;

    // --- Shops, recipes and draws
    Dictionary<int, int> dic_NpcShopInfo_Limit;         // how often each limited product was bought
    Dictionary<int, stMakeCountData> dic_ItemMakeCount; // how often each recipe was used
    Array<uint32_t, 50> functionCnts;                   // how often each group of recoveries was bought from NPCs
    // The goods that the cash shop shows first when another window has opened it; 0: it begins as usual.
    int iitemIndexOpenCashShopFromContents = 0;
    // The box that the last draw came from, so that the player can open the next one. 0: it came from none.
    int isaveSummonindex = 0;
    uint64_t isaveSummonUnique = 0;
    bool bSaveSummonBoundType = false;
    void ForgetSummonBox() {
        isaveSummonindex = 0;
        isaveSummonUnique = 0;
        bSaveSummonBoundType = false;
    }
};
