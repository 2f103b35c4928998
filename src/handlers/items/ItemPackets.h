// Messages about items (owning, wearing, using and improving them) and about the stats of the own character.
#pragma once

#include "engine/Containers.h"
#include "protocol/Forward.h"

struct ItemInfo_New;

class ItemPackets {
public:
    // --- Data of the own character (CharacterInfo.cpp)
    void ReceiveMyCharacterInfo(const SP_MyCharacterInfo_New& packet);
    void ReceiveMyCharacterSubInfo(const SP_MYCHARACTERINFO_SUB& packet);
    void ReceiveCharacterUpgrade(const SP_CHARACTER_UPGRADE& packet);
    void ReceiveIncreaceInventory(const SP_Increace_Inventory& packet);
    void ReceivePosionRegist(const SP_Posion_Regist& packet);
    void ReceiveChangeName(const SP_ChangeName& packet);
    void ReceiveChangeUserAppear(const SP_ChangeUserAppear& packet);
    void ReceiveLifeActionProcess(const SP_LIFE_ACTION_PROCESS& packet);
    void ReceiveContentsPower(const SP_USER_CONTENTS_POWER& packet);

    // --- Stats and experience (Stats.cpp)
    void StatUpdate(const BalanceInfo& balanceInfo); // also lowers life and energy to their new maximum
    void ReceiveCharStat(const SP_CharStat& packet);
    void ReceiveCharStatUp(const SP_CharStatUp& packet);
    void ReceiveEXP(const SP_Exp& packet);
    void UpdateExp(int64_t exp); // a negative value means that the character can't gain any more experience

    // --- A new level. LevelUp_New is called a moment after the message (LevelUp.cpp)
    void ReceiveLevelUp(const SP_LevelUp& packet);
    void LevelUp_New(int level);

    // --- Currencies. Each message contains the new amount (Currencies.cpp)
    void ReceiveMoney(const SP_Money& packet);
    void ReceiveRuby(const SP_Ruby& packet);
    void ReceiveSilver(const SP_Silver& packet);
    void ReceiveMileage(const SP_MILEAGE& packet);
    void ReceiveDangun(const SP_Dangun& packet);

    // --- Changes of items in the inventory and the storage. Counts are the new number (ItemStore.cpp)
    void ReceiveItem(const SP_Item& packet);
    void ItemProcess_New(int type, const ItemInfo_New& itemInfo); // type: a value of ItemNews
    void ReceiveItemDel(const SP_Item_Del& packet);
    void ReceiveItemInven(const SP_Item_Inven& packet);

    // --- Sorting, locking, taking apart and moving items (Upkeep.cpp)
    void ReceiveItemLock(const SP_Item_Lock& packet);
    void ReceiveSrorageTradeMany(const SP_STORAGE_TRADE_MANY& packet);
    void ReceiveItemSort(const SP_Item_Sort& packet);
    void ReceiveStorageSort(const SP_Storage_Sort& packet);
    void ReceiveItemScrapBundle(const SP_Item_Scrap_Bundle& packet);
    // Shows what the player gets for the items, and removes them.
    void Item_Scrap_Bunddle(const SP_Item_Scrap_Bundle& packet);

    // --- Results of using an item (UseAnswer.cpp)
    void ReceiveItemUse(const SP_ItemUse& packet);
    void ItemUseProcess(uint64_t ui64Unique, int NewQtx);     // the item was used, and so many of it are left
    void ItemUse_NewFail(int i32Result, uint64_t ui64Unique); // i32Result: as in SP_ItemUse
    void ReceiveItemUseAppear(const SP_ItemUse_Appear& packet);
    void ReceiveSelectItemBoxUse(const SP_SelectItemBoxUse& packet);

    // --- Shortcuts of the main screen (QuickSlots.cpp)
    void ReceiveQuickSlotAuto(const SP_QuickSlot_Auto& packet);

    // --- Equipment of the own character (Equipment.cpp)
    void RecieveMyEquip(const SP_myEquip& packet);
    void ReceiveMyDequip(const SP_myDequip& packet);
    void ReceiveEquipSet(const SP_Equip_Set& packet);
    void ReceiveAllEquip(const SP_AllEquip& packet);
    void ReceiveDequip(const SP_Dequip& packet);

    // --- Presets: shortcuts, zodiac stones and equipment that change together (Presets.cpp)
    // The player has turned a page of the bar for skills (iType is SkillBars::PageOfBar) or of passive skills. iPreset:
    // the new page.
    void SetSkillPreset(int iResult, int iType, int iPreset);
    void ReceivePreset(const SP_USER_PRESET& packet);
    void EquipSet(int number); // the player now uses that preset; puts on its equipment
    void ReceivePresetOpen(const SP_USER_PRESET_OPEN& packet);

    // --- Attempts to improve items (Enhancement.cpp)
    void ReceiveItemEnchant(const SP_ItemEnchant& packet);
    void ReceiveItemMultiEnchant(const SP_ITEMMULTIENCHANT& packet);
    void ReceiveFiveElementEnchant(const SP_FIVE_ELEMENT_ENCHANT& packet);
    void ReceiveElementEnchant(const SP_ELEMENT_ENCHANT& packet);
    void ReceiveRingEnchant(const SP_RING_ENCHANT& packet);
    void ReceiveItemReforge(const SP_ITEM_REFORGE& packet);
    void ReceiveFiveElementalCombine(const SP_FIVE_ELEMENTAL_COMBINE& packet);
    void ReceiveItemCheckProtected(const SP_ITEM_CHECK_PROTECTED& packet);
    void ReceiveItemRepair(const SP_WOUND_ITEM_REPAIR& packet);
    void ReceiveTranscendenceItem(const SP_UPGRADE_ITEM& packet);
    void ReceiveStatChangeResult(const SP_StatChange_Result& packet);
    void ReceiveStatChangeChoice(const SP_StatChange_Choice& packet);

    // --- Making items (Making.cpp)
    void ReceiveMakeItem(const SP_Make_Item& packet);
    void ReceiveMakeItemCountList(const SP_MAKE_ITEM_COUNT_REFRESH& packet);

    // --- Gems and emblems (Gems.cpp)
    void ReceiveEmblemList(const SP_EMBLEM_LIST& packet);
    void ReceiveEmblem(const SP_EMBLEM& packet);
    void ReceiveEmblemSlotOpen(const SP_EMBLEM_SLOT_OPEN& packet);
    void ReceiveEmblemOptionGacha(const SP_EMBLEM_OPTION_GACHA& packet);
    void ReceiveEmblemCombine(const SP_EMBLEM_COMBINE& packet);
    void ReceiveEmblemSuccession(const SP_EMBLEM_SUCCESSION& packet);
    void ReceiveGemGet(const SP_GEM_GET& packet);
    void ReceiveGemList(const SP_GEM_LIST& packet);
    void ReceiveGemEquip(const SP_GEM_EQUIP& packet);
    void ReceiveGemCombine(const SP_GEM_COMBINE& packet);
    void ReceiveGemLock(const SP_GEM_LOCK& packet);

    // --- Zodiac stones and eight stones (Stones.cpp)
    void ReceiveZodiacStone(const SP_ZODIACSTONE& packet);
    void ReceiveZodiacSynthesisResult(const SP_ZODIACSTONE_COMBINE& packet);
    void ReceiveZodiacEquip(const SP_EQUIP_ZODIACSTONE& packet);
    void ReceiveZodiacStoneAllAutoEquip(const SP_ALL_EQUIP_ZODIACSTONE& packet);
    void ReceiveZodiacSlotUpgrade(const SP_ZODIAC_UPGRADE& packet);
    void ReceiveEightStone(const SP_EightStone& packet);
    void ReceiveEightStoneCombine(const SP_EightStone_Combine& packet);
    void ReceiveEightStoneRegist(const SP_EightStone_Regist& packet);
    void ReceiveEightStoneSet(const SP_EightStone_Set& packet);

    // --- Draws that can be repeated, and the counts of failed syntheses (Redraws.cpp)
    void ReceiveRandom(const SP_Random& packet);
    void ReceiveRedraw(const SP_REDRAW& packet);
    void ReceiveRedrawList(const SP_REDRAWLIST& packet);
    void ReceiveSynthesisFullstackRequset(const SP_SYNTHESIS_FULLSTACK_REQUSET& packet);
    void ReceiveSynthesisFullstackCount(const SP_SYNTHESIS_FULLSTACK_COUNT& packet);
};
