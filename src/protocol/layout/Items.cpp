// Records are sent just as they lie in memory, so a field that moves breaks the connection.
#include "protocol/Items.h"

#include "protocol/PackedDetails.h"
#include "protocol/enums/GrowthLimits.h"

static_assert(ItemDetail::Step.In(ItemDetail::Step.Of(Limits::EnhancementSteps)) == Limits::EnhancementSteps,
              "the highest step of enhancement needs more bits");
static_assert(sizeof(ItemStorageSlot) == 16 && offsetof(ItemStorageSlot, iItemIndex) == 0 &&
              offsetof(ItemStorageSlot, iItemCnt) == 4 && offsetof(ItemStorageSlot, u64ItemUnique) == 8);
static_assert(sizeof(CP_Item_Del_Bundle::ItemDel) == 16 && offsetof(CP_Item_Del_Bundle::ItemDel, ui64DelUnique) == 0 &&
              offsetof(CP_Item_Del_Bundle::ItemDel, i32DelCount) == 8);
static_assert(sizeof(PC_Info) == 440 && offsetof(PC_Info, name) == 0 && offsetof(PC_Info, sex) == 44 &&
              offsetof(PC_Info, job) == 48 && offsetof(PC_Info, ItemLiveData) == 52 &&
              offsetof(PC_Info, MoveType) == 308 && offsetof(PC_Info, _Character_Info) == 316 &&
              offsetof(PC_Info, _Munpa_Info) == 324);
static_assert(sizeof(stMakeCountData) == 4 && offsetof(stMakeCountData, ui16Count) == 0 &&
              offsetof(stMakeCountData, ui16BuyLimit) == 2);
static_assert(sizeof(SP_AllEquip) == 456 && offsetof(SP_AllEquip, _PcInfo) == 12 &&
              offsetof(SP_AllEquip, uFieldUnique) == 452);
static_assert(sizeof(SP_Equip) == 20 && offsetof(SP_Equip, dwFieldUnique) == 12 && offsetof(SP_Equip, iIndex) == 16);
static_assert(sizeof(SP_Dequip) == 20 && offsetof(SP_Dequip, dwFieldUnique) == 12 && offsetof(SP_Dequip, iIndex) == 16);
static_assert(sizeof(SP_ItemUse_Appear) == 20 && offsetof(SP_ItemUse_Appear, uFieldUnique) == 12 &&
              offsetof(SP_ItemUse_Appear, iItemID) == 16);
static_assert(sizeof(CP_Equip) == 24 && offsetof(CP_Equip, iIndex) == 12 && offsetof(CP_Equip, u64ItemUnique) == 16);
static_assert(sizeof(SP_myEquip) == 360 && offsetof(SP_myEquip, iEquipPos) == 12 &&
              offsetof(SP_myEquip, balanceInfo) == 16 && offsetof(SP_myEquip, u64ItemUnique) == 344 &&
              offsetof(SP_myEquip, i32Result) == 352);
static_assert(sizeof(CP_Dequip) == 24 && offsetof(CP_Dequip, iIndex) == 12 && offsetof(CP_Dequip, u64ItemUnique) == 16);
static_assert(sizeof(SP_myDequip) == 352 && offsetof(SP_myDequip, padding) == 12 &&
              offsetof(SP_myDequip, balanceInfo) == 16 && offsetof(SP_myDequip, u64ItemUnique) == 344);
static_assert(sizeof(CP_Equip_Set) == 16 && offsetof(CP_Equip_Set, iSetNum) == 12);
static_assert(sizeof(SP_Equip_Set) == 352 && offsetof(SP_Equip_Set, iResult) == 12 &&
              offsetof(SP_Equip_Set, iSetNum) == 16 && offsetof(SP_Equip_Set, Padding) == 20 &&
              offsetof(SP_Equip_Set, balanceInfo) == 24);
static_assert(sizeof(CP_QuickSlot) == 32 && offsetof(CP_QuickSlot, type) == 12 && offsetof(CP_QuickSlot, Index) == 16 &&
              offsetof(CP_QuickSlot, SlotNum) == 20 && offsetof(CP_QuickSlot, u64ItemUnique) == 24);
static_assert(sizeof(SP_QuickSlot) == 40 && offsetof(SP_QuickSlot, iResult) == 12 &&
              offsetof(SP_QuickSlot, type) == 16 && offsetof(SP_QuickSlot, Index) == 20 &&
              offsetof(SP_QuickSlot, SlotNum) == 24 && offsetof(SP_QuickSlot, u64ItemUnique) == 32);
static_assert(sizeof(CP_QuickSlot_Auto) == 20 && offsetof(CP_QuickSlot_Auto, iType) == 12 &&
              offsetof(CP_QuickSlot_Auto, iQuickSlotIndex) == 16);
static_assert(sizeof(SP_QuickSlot_Auto) == 24 && offsetof(SP_QuickSlot_Auto, iResult) == 12 &&
              offsetof(SP_QuickSlot_Auto, iType) == 16 && offsetof(SP_QuickSlot_Auto, iQuickSlotIndex) == 20);
static_assert(sizeof(SP_Item_Inven) == 16016 && offsetof(SP_Item_Inven, notdata) == 12 &&
              offsetof(SP_Item_Inven, ItemLiveData) == 16);
static_assert(sizeof(SP_Item) == 56 && offsetof(SP_Item, iType) == 12 && offsetof(SP_Item, item) == 16);
static_assert(sizeof(CP_Item_Sort) == 12);
static_assert(sizeof(SP_Item_Sort) == 3216 && offsetof(SP_Item_Sort, iResult) == 12 &&
              offsetof(SP_Item_Sort, u64ItemUnique) == 16);
static_assert(sizeof(CP_Item_Del) == 40 && offsetof(CP_Item_Del, iType) == 12 &&
              offsetof(CP_Item_Del, iItemIndex) == 16 && offsetof(CP_Item_Del, u64ItemUnique) == 24 &&
              offsetof(CP_Item_Del, i32Item_Count) == 32);
static_assert(sizeof(SP_Item_Del) == 40 && offsetof(SP_Item_Del, iResult) == 12 && offsetof(SP_Item_Del, iType) == 16 &&
              offsetof(SP_Item_Del, iItemIndex) == 20 && offsetof(SP_Item_Del, u64ItemUnique) == 24 &&
              offsetof(SP_Item_Del, i32Count) == 32);
static_assert(sizeof(CP_Item_Lock) == 24 && offsetof(CP_Item_Lock, notdata) == 12 &&
              offsetof(CP_Item_Lock, u64ItemUnique) == 16);
static_assert(sizeof(SP_Item_Lock) == 24 && offsetof(SP_Item_Lock, iResult) == 12 &&
              offsetof(SP_Item_Lock, u64ItemUnique) == 16);
static_assert(sizeof(CP_ItemUse) == 32 && offsetof(CP_ItemUse, ItemIndex) == 12 &&
              offsetof(CP_ItemUse, u64ItemUnique) == 16 && offsetof(CP_ItemUse, ItemCount) == 24 &&
              offsetof(CP_ItemUse, padding) == 28);
static_assert(sizeof(SP_ItemUse) == 64 && offsetof(SP_ItemUse, iResult) == 12 &&
              offsetof(SP_ItemUse, uBuffEndTimeStamp) == 16 && offsetof(SP_ItemUse, itemInfo) == 24);
static_assert(sizeof(CP_ItemEnchant) == 32 && offsetof(CP_ItemEnchant, bProtected) == 12 &&
              offsetof(CP_ItemEnchant, u64ItemUnique_Target) == 16 &&
              offsetof(CP_ItemEnchant, u64ItemUnique_Material) == 24);
static_assert(sizeof(SP_ItemEnchant) == 20 && offsetof(SP_ItemEnchant, iResult) == 12 &&
              offsetof(SP_ItemEnchant, iDetail) == 16);
static_assert(sizeof(SP_ItemEnchant_Succes) == 64 && offsetof(SP_ItemEnchant_Succes, name) == 12 &&
              offsetof(SP_ItemEnchant_Succes, iItemIndex) == 56 && offsetof(SP_ItemEnchant_Succes, iEnchant) == 60);
static_assert(sizeof(CP_Make_Item) == 44 && offsetof(CP_Make_Item, iIndex) == 12 &&
              offsetof(CP_Make_Item, iCount) == 16 && offsetof(CP_Make_Item, _i32MaterialIndex) == 20);
static_assert(sizeof(SP_Make_Item) == 32 && offsetof(SP_Make_Item, iResult) == 12 &&
              offsetof(SP_Make_Item, iIndex) == 16 && offsetof(SP_Make_Item, _i32SuccessCount) == 20 &&
              offsetof(SP_Make_Item, _i32FailCount) == 24 && offsetof(SP_Make_Item, _i32PerpectCount) == 28);
static_assert(sizeof(SP_FieldItem_Appear) == 28 && offsetof(SP_FieldItem_Appear, _position) == 12 &&
              offsetof(SP_FieldItem_Appear, itemIndex) == 16 && offsetof(SP_FieldItem_Appear, uFieldUnique) == 20 &&
              offsetof(SP_FieldItem_Appear, uOwnerUnique) == 24);
static_assert(sizeof(SP_FieldItem_Create) == 36 && offsetof(SP_FieldItem_Create, _position) == 12 &&
              offsetof(SP_FieldItem_Create, itemIndex) == 16 && offsetof(SP_FieldItem_Create, uFieldUnique) == 20 &&
              offsetof(SP_FieldItem_Create, _position2) == 24 && offsetof(SP_FieldItem_Create, uFieldUnique2) == 28 &&
              offsetof(SP_FieldItem_Create, uOwnerUnique) == 32);
static_assert(sizeof(SP_FieldItem_DisAppear) == 16 && offsetof(SP_FieldItem_DisAppear, uFieldUnique) == 12);
static_assert(sizeof(CP_FieldItem_Pickup) == 16 && offsetof(CP_FieldItem_Pickup, uFieldUnique) == 12);
static_assert(sizeof(SP_FieldItem_Pickup) == 24 && offsetof(SP_FieldItem_Pickup, iResult) == 12 &&
              offsetof(SP_FieldItem_Pickup, iItemIndex) == 16 && offsetof(SP_FieldItem_Pickup, uFieldUnique) == 20);
static_assert(sizeof(CP_STORAGE_TRADE_MANY) == 6416 && offsetof(CP_STORAGE_TRADE_MANY, iType) == 12 &&
              offsetof(CP_STORAGE_TRADE_MANY, itemStorageSlot) == 16);
static_assert(sizeof(SP_STORAGE_TRADE_MANY) == 16024 && offsetof(SP_STORAGE_TRADE_MANY, iType) == 12 &&
              offsetof(SP_STORAGE_TRADE_MANY, iResult) == 16 && offsetof(SP_STORAGE_TRADE_MANY, stStorageInfo) == 24);
static_assert(sizeof(CP_Storage_Sort) == 12);
static_assert(sizeof(SP_Storage_Sort) == 1216 && offsetof(SP_Storage_Sort, iResult) == 12 &&
              offsetof(SP_Storage_Sort, u64ItemUnique) == 16);
static_assert(sizeof(CP_Item_Del_Bundle) == 6416 && offsetof(CP_Item_Del_Bundle, iType) == 12 &&
              offsetof(CP_Item_Del_Bundle, itemDel) == 16);
static_assert(sizeof(CP_BujeogAuto) == 16 && offsetof(CP_BujeogAuto, iOnOff) == 12);
static_assert(sizeof(SP_BujeogAuto) == 16 && offsetof(SP_BujeogAuto, iOnOff) == 12);
static_assert(sizeof(SP_Bujeog_Buff) == 24 && offsetof(SP_Bujeog_Buff, iType) == 12 &&
              offsetof(SP_Bujeog_Buff, iItemIndex) == 16 && offsetof(SP_Bujeog_Buff, dwRemainSecond) == 20);
static_assert(sizeof(CP_Posion_Regist) == 16 && offsetof(CP_Posion_Regist, iItemIndex) == 12);
static_assert(sizeof(SP_Posion_Regist) == 24 && offsetof(SP_Posion_Regist, iResult) == 12 &&
              offsetof(SP_Posion_Regist, iPosionQuick) == 16);
static_assert(sizeof(CP_ITEMMULTIENCHANT) == 168 && offsetof(CP_ITEMMULTIENCHANT, bProtected) == 12 &&
              offsetof(CP_ITEMMULTIENCHANT, u64ItemUniques) == 16 &&
              offsetof(CP_ITEMMULTIENCHANT, u64ItemUnique_Material) == 160);
static_assert(sizeof(SP_ITEMMULTIENCHANT) == 304 && offsetof(SP_ITEMMULTIENCHANT, iResult) == 12 &&
              offsetof(SP_ITEMMULTIENCHANT, u64ItemUniques) == 16 && offsetof(SP_ITEMMULTIENCHANT, iResults) == 160 &&
              offsetof(SP_ITEMMULTIENCHANT, iDetails) == 232);
static_assert(sizeof(CP_Storage_Trade) == 32 && offsetof(CP_Storage_Trade, iType) == 12 &&
              offsetof(CP_Storage_Trade, ItemStorageSlot) == 16);
static_assert(sizeof(SP_Storage_Trade) == 64 && offsetof(SP_Storage_Trade, iType) == 12 &&
              offsetof(SP_Storage_Trade, iResult) == 16 && offsetof(SP_Storage_Trade, ItemInfo) == 24);
static_assert(sizeof(CP_FIVE_ELEMENT_ENCHANT) == 32 && offsetof(CP_FIVE_ELEMENT_ENCHANT, _i32TargetPlace) == 12 &&
              offsetof(CP_FIVE_ELEMENT_ENCHANT, _i64Materialunique) == 16 &&
              offsetof(CP_FIVE_ELEMENT_ENCHANT, _i64Equipunique) == 24);
static_assert(sizeof(SP_FIVE_ELEMENT_ENCHANT) == 56 && offsetof(SP_FIVE_ELEMENT_ENCHANT, _i32Result) == 12 &&
              offsetof(SP_FIVE_ELEMENT_ENCHANT, _stSaveInfo) == 16);
static_assert(sizeof(CP_ELEMENT_ENCHANT) == 32 && offsetof(CP_ELEMENT_ENCHANT, iPadding) == 12 &&
              offsetof(CP_ELEMENT_ENCHANT, i64EquipmentUnique) == 16 &&
              offsetof(CP_ELEMENT_ENCHANT, i64ConsumptionUnique) == 24);
static_assert(sizeof(SP_ELEMENT_ENCHANT) == 56 && offsetof(SP_ELEMENT_ENCHANT, _i32Result) == 12 &&
              offsetof(SP_ELEMENT_ENCHANT, _stSaveInfo) == 16);
static_assert(sizeof(CP_RING_ENCHANT) == 32 && offsetof(CP_RING_ENCHANT, iPadding) == 12 &&
              offsetof(CP_RING_ENCHANT, i64EquipmentUnique) == 16 &&
              offsetof(CP_RING_ENCHANT, i64ConsumptionUnique) == 24);
static_assert(sizeof(SP_RING_ENCHANT) == 56 && offsetof(SP_RING_ENCHANT, _i32Result) == 12 &&
              offsetof(SP_RING_ENCHANT, _stSaveInfo) == 16);
static_assert(sizeof(CP_Item_Scrap_Bundle) == 4816 && offsetof(CP_Item_Scrap_Bundle, type) == 12 &&
              offsetof(CP_Item_Scrap_Bundle, u64ItemUnique) == 16 &&
              offsetof(CP_Item_Scrap_Bundle, i32ItemCount) == 3216);
static_assert(sizeof(SP_Item_Scrap_Bundle) == 3304 && offsetof(SP_Item_Scrap_Bundle, iResult) == 12 &&
              offsetof(SP_Item_Scrap_Bundle, iSkillBookExp) == 16 && offsetof(SP_Item_Scrap_Bundle, iType) == 20 &&
              offsetof(SP_Item_Scrap_Bundle, ScrapResult_ItemID) == 24 &&
              offsetof(SP_Item_Scrap_Bundle, ScrapResult_ItemCount) == 64 &&
              offsetof(SP_Item_Scrap_Bundle, u64_Removed_Unique) == 104);
static_assert(sizeof(CP_SelectItemBoxUse) == 32 && offsetof(CP_SelectItemBoxUse, _i32ItemCount) == 12 &&
              offsetof(CP_SelectItemBoxUse, _i32SelectItemIndex) == 16 &&
              offsetof(CP_SelectItemBoxUse, _ui64ItemUnique) == 24);
static_assert(sizeof(SP_SelectItemBoxUse) == 28 && offsetof(SP_SelectItemBoxUse, iResult) == 12 &&
              offsetof(SP_SelectItemBoxUse, _i32ItemCount) == 16 &&
              offsetof(SP_SelectItemBoxUse, _i32SelectItemIndex) == 20 &&
              offsetof(SP_SelectItemBoxUse, _i32BoundType) == 24);
static_assert(sizeof(CP_ITEM_REFORGE) == 32 && offsetof(CP_ITEM_REFORGE, iPadding) == 12 &&
              offsetof(CP_ITEM_REFORGE, i64EquipmentUnique) == 16 &&
              offsetof(CP_ITEM_REFORGE, i64ConsumptionUnique) == 24);
static_assert(sizeof(SP_ITEM_REFORGE) == 20 && offsetof(SP_ITEM_REFORGE, i32Result) == 12 &&
              offsetof(SP_ITEM_REFORGE, i32Detail) == 16);
static_assert(sizeof(CP_ITEM_CHECK_PROTECTED) == 168 && offsetof(CP_ITEM_CHECK_PROTECTED, i32ItemCount) == 12 &&
              offsetof(CP_ITEM_CHECK_PROTECTED, u64MaterialUniques) == 16 &&
              offsetof(CP_ITEM_CHECK_PROTECTED, u64ItemUniques) == 24);
static_assert(sizeof(SP_ITEM_CHECK_PROTECTED) == 16 && offsetof(SP_ITEM_CHECK_PROTECTED, i32Result) == 12);
static_assert(sizeof(CP_ALCHEMY_ITEM) == 64 && offsetof(CP_ALCHEMY_ITEM, i32RequestType) == 12 &&
              offsetof(CP_ALCHEMY_ITEM, i64UseItemUnique) == 16 && offsetof(CP_ALCHEMY_ITEM, i64ItemUnique) == 24);
static_assert(sizeof(SP_ALCHEMY_ITEM) == 24 && offsetof(SP_ALCHEMY_ITEM, i32Result) == 12 &&
              offsetof(SP_ALCHEMY_ITEM, i32ItemIndex) == 16 && offsetof(SP_ALCHEMY_ITEM, i32ResultIndex) == 20);
static_assert(sizeof(SP_ALCHEMY_ITEM_LIST) == 240 && offsetof(SP_ALCHEMY_ITEM_LIST, i32RequestType) == 12 &&
              offsetof(SP_ALCHEMY_ITEM_LIST, i32Result) == 16 && offsetof(SP_ALCHEMY_ITEM_LIST, i32ItemList) == 20 &&
              offsetof(SP_ALCHEMY_ITEM_LIST, MatterItemList) == 40);
static_assert(sizeof(CP_UPGRADE_ITEM) == 40 && offsetof(CP_UPGRADE_ITEM, _i32SuccessIndex) == 12 &&
              offsetof(CP_UPGRADE_ITEM, _i64MainItemUnique) == 16 &&
              offsetof(CP_UPGRADE_ITEM, _i64SubItemUnique) == 24);
static_assert(sizeof(SP_UPGRADE_ITEM) == 48 && offsetof(SP_UPGRADE_ITEM, _i32Result) == 12 &&
              offsetof(SP_UPGRADE_ITEM, _i64MainItemUnique) == 16 &&
              offsetof(SP_UPGRADE_ITEM, _i64SubItemUnique) == 24 &&
              offsetof(SP_UPGRADE_ITEM, _i64ResultItemUnique) == 40);
static_assert(sizeof(CP_WOUND_ITEM_REPAIR) == 32 && offsetof(CP_WOUND_ITEM_REPAIR, i32Padding) == 12 &&
              offsetof(CP_WOUND_ITEM_REPAIR, i64RestoreUnique) == 16 &&
              offsetof(CP_WOUND_ITEM_REPAIR, i64MaterialUnique) == 24);
static_assert(sizeof(SP_WOUND_ITEM_REPAIR) == 24 && offsetof(SP_WOUND_ITEM_REPAIR, i32Result) == 12 &&
              offsetof(SP_WOUND_ITEM_REPAIR, i64RestoreUnique) == 16);
static_assert(sizeof(CP_MAKE_ITEM_COUNT_REFRESH) == 12);
static_assert(sizeof(SP_MAKE_ITEM_COUNT_REFRESH) == 4012 &&
              offsetof(SP_MAKE_ITEM_COUNT_REFRESH, stMakeItemCountList) == 12);
