// Packet records of the inventory: equipment, use, storage, enhancement and crafting.
#pragma once

#include "protocol/Limits.h"
#include "protocol/PacketRecord.h"
#include "protocol/Structures.h"
#include "protocol/enums/GrowthLimits.h"

namespace PROTOCOL {
constexpr uint16_t CM_EQUIP = 29;
constexpr uint16_t SM_EQUIP = 30;
constexpr uint16_t CM_DEQUIP = 31;
constexpr uint16_t SM_DEQUIP = 32;
constexpr uint16_t CM_QUICKSLOT = 60;
constexpr uint16_t SM_QUICKSLOT = 61;
constexpr uint16_t SM_MYEQUIP = 62;
constexpr uint16_t SM_MYDEQUIP = 63;
constexpr uint16_t CM_EQUIP_SET = 66;
constexpr uint16_t SM_EQUIP_SET = 67;
constexpr uint16_t CM_ITEM_SORT = 68;
constexpr uint16_t SM_ITEM_SORT = 69;
constexpr uint16_t CM_ITEM_DEL = 70;
constexpr uint16_t SM_ITEM_DEL = 71;
constexpr uint16_t CM_ITEM_LOCK = 72;
constexpr uint16_t SM_ITEM_LOCK = 73;
constexpr uint16_t SM_ITEM = 81;
constexpr uint16_t SM_FIELD_ITEM_APPEAR = 82;
constexpr uint16_t SM_FIELD_ITEM_DISAPPEAR = 83;
constexpr uint16_t CM_FIELD_ITEM_PICKUP = 84;
constexpr uint16_t SM_FIELD_ITEM_PICKUP = 85;
constexpr uint16_t SM_FIELD_ITEM_CREATE = 90;
constexpr uint16_t SM_ALL_EQUIP = 101;
constexpr uint16_t CM_ITEM_USE = 102;
constexpr uint16_t SM_ITEM_USE = 103;
constexpr uint16_t SM_ITEM_USE_APPEAR = 104;
constexpr uint16_t CM_ITEMENCHAN = 116;
constexpr uint16_t SM_ITEMENCHANT = 117;
constexpr uint16_t CM_STORAGE_TRADE_MANY = 123;
constexpr uint16_t SM_STORAGE_TRADE_MANY = 124;
constexpr uint16_t CM_STORAGE_SORT = 125;
constexpr uint16_t SM_STORAGE_SORT = 126;
constexpr uint16_t CM_QUICKSLOT_AUTO = 133;
constexpr uint16_t SM_QUICKSLOT_AUTO = 134;
constexpr uint16_t SM_ITEMENCHANT_SUCCESS = 136;
constexpr uint16_t CM_MAKE_ITEM = 148;
constexpr uint16_t SM_MAKE_ITEM = 149;
constexpr uint16_t SM_ITEM_INVEN = 150;
constexpr uint16_t CM_BUJEOG_AUTO = 239;
constexpr uint16_t SM_BUJEOG_AUTO = 240;
constexpr uint16_t CM_ITEM_DEL_BUNDLE = 267;
constexpr uint16_t CM_POTION_REGIST = 275;
constexpr uint16_t SM_POTION_REGIST = 276;
constexpr uint16_t SM_BUJEOG_BUFF = 415;
constexpr uint16_t CM_ITEMMULTIENCHAN = 462;
constexpr uint16_t SM_ITEMMULTIENCHAN = 463;
constexpr uint16_t CM_STORAGE_TRADE = 496;
constexpr uint16_t SM_STORAGE_TRADE = 497;
constexpr uint16_t CM_FIVE_ELEMENT_ENCHANT = 498;
constexpr uint16_t SM_FIVE_ELEMENT_ENCHANT = 499;
constexpr uint16_t CM_ELEMENT_ENCHANT = 500;
constexpr uint16_t SM_ELEMENT_ENCHANT = 501;
constexpr uint16_t CM_RING_ENCHANT = 502;
constexpr uint16_t SM_RING_ENCHANT = 503;
constexpr uint16_t CM_ITEM_DECOMP = 568;
constexpr uint16_t SM_ITEM_DECOMP = 569;
constexpr uint16_t CM_SELECTITEMBOXUSE = 591;
constexpr uint16_t SM_SELECTITEMBOXUSE = 592;
constexpr uint16_t CM_ITEM_REFORGE = 857;
constexpr uint16_t SM_ITEM_REFORGE = 858;
constexpr uint16_t CM_ITEM_CHECK_PROTECTED = 910;
constexpr uint16_t SM_ITEM_CHECK_PROTECTED = 911;
constexpr uint16_t CM_ALCHEMY_ITEM = 938;
constexpr uint16_t SM_ALCHEMY_ITEM = 939;
constexpr uint16_t SM_ALCHEMY_ITEM_LIST = 940;
constexpr uint16_t CM_UPGRADE_ITEM = 1085;
constexpr uint16_t SM_UPGRADE_ITEM = 1086;
constexpr uint16_t CM_MAKE_ITEM_COUNT_REFRESH = 1222;
constexpr uint16_t SM_MAKE_ITEM_COUNT_REFRESH = 1223;
constexpr uint16_t CM_WOUND_ITEM_REPAIR = 1224;
constexpr uint16_t SM_WOUND_ITEM_REPAIR = 1225;
} // namespace PROTOCOL

#pragma pack(push, 4)

struct ItemStorageSlot {
    int iItemIndex = 0;
    int iItemCnt = 0; // how many of it to move
    uint64_t u64ItemUnique = 0;
};

struct PC_Info {
    WText<21> name;
    WireGap<2> gap42;
    int sex = 0;
    int job = 0;
    // What the character wears: cap, upper part, trousers, shoes, weapon, shield, pauldrons and gloves.
    WireArray<ItemInfo, 8> ItemLiveData;
    WireGap<8> MoveType;
    Character_Info _Character_Info;
    Munpa_Info _Munpa_Info;
};

struct stMakeCountData {       // of a recipe
    uint16_t ui16Count = 0;    // for recipes with a limit: how much of it is used up
    uint16_t ui16BuyLimit = 0; // 1: the player knows the recipe
};

struct SP_AllEquip : PacketRecord<PROTOCOL::SM_ALL_EQUIP> {
    PC_Info _PcInfo;
    uint32_t uFieldUnique = 0; // while the player chooses a character: the number of one of them
};

// Clients ignore this message.
struct SP_Equip : PacketRecord<PROTOCOL::SM_EQUIP> {
    uint32_t dwFieldUnique = 0;
    int iIndex = 0;
};

struct SP_Dequip : PacketRecord<PROTOCOL::SM_DEQUIP> {
    uint32_t dwFieldUnique = 0;
    int iIndex = 0; // the item that was taken off
};

struct SP_ItemUse_Appear : PacketRecord<PROTOCOL::SM_ITEM_USE_APPEAR> {
    uint32_t uFieldUnique = 0;
    int iItemID = 0; // the item that somebody has used
};

struct CP_Equip : PacketRecord<PROTOCOL::CM_EQUIP, PROTOCOL::SM_MYEQUIP> {
    int iIndex = 0;
    uint64_t u64ItemUnique = 0;
};

struct SP_myEquip : PacketRecord<PROTOCOL::SM_MYEQUIP> {
    int iEquipPos = 0; // an ItemEquipPos_New
    BalanceInfo balanceInfo;
    uint64_t u64ItemUnique = 0;
    int i32Result = 0; // result code
    WireGap<4> gap356;
};

struct CP_Dequip : PacketRecord<PROTOCOL::CM_DEQUIP, PROTOCOL::SM_MYDEQUIP> {
    int iIndex = 0;
    uint64_t u64ItemUnique = 0;
};

struct SP_myDequip : PacketRecord<PROTOCOL::SM_MYDEQUIP> {
    int16_t padding = 0;
    WireGap<2> gap14;
    BalanceInfo balanceInfo;
    uint64_t u64ItemUnique = 0;
};

struct CP_Equip_Set : PacketRecord<PROTOCOL::CM_EQUIP_SET, PROTOCOL::SM_EQUIP_SET> {
    int iSetNum = 0; // the equipment set to switch to, counted from 0
};

struct SP_Equip_Set : PacketRecord<PROTOCOL::SM_EQUIP_SET> {
    int iResult = 0; // result code
    int iSetNum = 0;
    int Padding = 0;
    BalanceInfo balanceInfo;
};

struct CP_QuickSlot : PacketRecord<PROTOCOL::CM_QUICKSLOT, PROTOCOL::SM_QUICKSLOT> {
    int type = 0;    // a CP_QuickSlot_Type
    int Index = 0;   // the item or skill
    int SlotNum = 0; // counted from 0; SkillBars tells the places beyond the usual slots
    uint64_t u64ItemUnique = 0;
};

struct SP_QuickSlot : PacketRecord<PROTOCOL::SM_QUICKSLOT> {
    int iResult = 0; // result code
    int type = 0;    // as in the request
    int Index = 0;
    int SlotNum = 0;
    WireGap<4> gap28;
    uint64_t u64ItemUnique = 0;
};

struct CP_QuickSlot_Auto : PacketRecord<PROTOCOL::CM_QUICKSLOT_AUTO, PROTOCOL::SM_QUICKSLOT_AUTO> {
    int iType = 0;           // an SP_QuickSlot_Auto_Type
    int iQuickSlotIndex = 0; // counted from 0
};

struct SP_QuickSlot_Auto : PacketRecord<PROTOCOL::SM_QUICKSLOT_AUTO> {
    int iResult = 0; // result code
    int iType = 0;   // as in the request
    int iQuickSlotIndex = 0;
};

struct SP_Item_Inven : PacketRecord<PROTOCOL::SM_ITEM_INVEN> {
    int notdata = 0;
    WireArray<ItemInfo_New, 400> ItemLiveData;
};

struct SP_Item : PacketRecord<PROTOCOL::SM_ITEM> {
    int iType = 0;     // an ItemNews
    ItemInfo_New item; // the item as it is now
};

struct CP_Item_Sort : PacketRecord<PROTOCOL::CM_ITEM_SORT, PROTOCOL::SM_ITEM_SORT> {};

struct SP_Item_Sort : PacketRecord<PROTOCOL::SM_ITEM_SORT> {
    int iResult = 0;                        // result code
    WireArray<uint64_t, 400> u64ItemUnique; // the inventory's item uniques in the sorted order
};

struct CP_Item_Del : PacketRecord<PROTOCOL::CM_ITEM_DEL, PROTOCOL::SM_ITEM_DEL> {
    int iType = 0; // an ItemPlace
    int iItemIndex = 0;
    WireGap<4> gap20;
    uint64_t u64ItemUnique = 0;
    int i32Item_Count = 0; // how many of it to delete
    WireGap<4> gap36;
};

struct SP_Item_Del : PacketRecord<PROTOCOL::SM_ITEM_DEL> {
    int iResult = 0; // result code
    int iType = 0;   // an ItemPlace
    int iItemIndex = 0;
    uint64_t u64ItemUnique = 0;
    int i32Count = 0; // how many are left; 0: the whole item is gone
    WireGap<4> gap36;
};

struct CP_Item_Lock : PacketRecord<PROTOCOL::CM_ITEM_LOCK, PROTOCOL::SM_ITEM_LOCK> {
    int notdata = 0;
    uint64_t u64ItemUnique = 0; // the item that is locked, or unlocked if it was
};

struct SP_Item_Lock : PacketRecord<PROTOCOL::SM_ITEM_LOCK> {
    int iResult = 0; // not a result code: 1 if the item is locked now, 0 if not
    uint64_t u64ItemUnique = 0;
};

struct CP_ItemUse : PacketRecord<PROTOCOL::CM_ITEM_USE, PROTOCOL::SM_ITEM_USE> {
    int ItemIndex = 0; // the item id
    uint64_t u64ItemUnique = 0;
    int ItemCount = 0; // the count to use
    int padding = 0;   // for a charm that leads away: the place to which the player goes
};

struct SP_ItemUse : PacketRecord<PROTOCOL::SM_ITEM_USE> {
    static constexpr int Gone = 2; // the server has no such item any more
    int iResult = 0;               // Gone or a result code
    // When the item's buff ends. For incense and passes: the seconds or entries that a dungeon now has beside the usual
    // ones; not only what this item has added.
    uint32_t uBuffEndTimeStamp = 0;
    WireGap<4> gap20;
    ItemInfo_New itemInfo;
};

struct CP_ItemEnchant : PacketRecord<PROTOCOL::CM_ITEMENCHAN, PROTOCOL::SM_ITEMENCHANT> {
    int bProtected = 0;                  // 1: a protection is used
    uint64_t u64ItemUnique_Target = 0;   // the item to enchant
    uint64_t u64ItemUnique_Material = 0; // the material item
};

struct SP_ItemEnchant : PacketRecord<PROTOCOL::SM_ITEMENCHANT> {
    // From this result on nothing was tried, but for some failures with higher codes, which AttemptEnd::Of lists.
    static constexpr int LeastRefusal = 111;
    int iResult = 0; // result code
    int iDetail = 0; // the item's new step of enhancement
};

// Clients ignore this message.
struct SP_ItemEnchant_Succes : PacketRecord<PROTOCOL::SM_ITEMENCHANT_SUCCESS> {
    WText<21> name;
    WireGap<2> gap54;
    int iItemIndex = 0;
    int iEnchant = 0;
};

struct CP_Make_Item : PacketRecord<PROTOCOL::CM_MAKE_ITEM, PROTOCOL::SM_MAKE_ITEM> {
    int iIndex = 0;                      // the recipe
    int iCount = 0;                      // how many to make
    WireArray<int, 6> _i32MaterialIndex; // the items that are used up; unused entries are 0
};

struct SP_Make_Item : PacketRecord<PROTOCOL::SM_MAKE_ITEM> {
    int iResult = 0; // result code
    int iIndex = 0;
    int _i32SuccessCount = 0;
    int _i32FailCount = 0;
    int _i32PerpectCount = 0; // how many turned out better than usual
};

struct SP_FieldItem_Appear : PacketRecord<PROTOCOL::SM_FIELD_ITEM_APPEAR> {
    uint32_t _position = 0; // tile position (packed)
    int itemIndex = 0;      // the item id
    uint32_t uFieldUnique = 0;
    uint32_t uOwnerUnique = 0; // the character who may pick the item up
};

struct SP_FieldItem_Create : PacketRecord<PROTOCOL::SM_FIELD_ITEM_CREATE> {
    uint32_t _position = 0; // tile position (packed)
    int itemIndex = 0;      // the item id
    uint32_t uFieldUnique = 0;
    uint32_t _position2 = 0;    // the tile of whoever dropped the item (packed)
    uint32_t uFieldUnique2 = 0; // who dropped the item; clients ignore this value
    uint32_t uOwnerUnique = 0;  // the character who may pick the item up
};

struct SP_FieldItem_DisAppear : PacketRecord<PROTOCOL::SM_FIELD_ITEM_DISAPPEAR> {
    uint32_t uFieldUnique = 0;
};

struct CP_FieldItem_Pickup : PacketRecord<PROTOCOL::CM_FIELD_ITEM_PICKUP> {
    uint32_t uFieldUnique = 0; // the field item
};

struct SP_FieldItem_Pickup : PacketRecord<PROTOCOL::SM_FIELD_ITEM_PICKUP> {
    int iResult = 0; // result code
    int iItemIndex = 0;
    uint32_t uFieldUnique = 0;
};

struct CP_STORAGE_TRADE_MANY : PacketRecord<PROTOCOL::CM_STORAGE_TRADE_MANY, PROTOCOL::SM_STORAGE_TRADE_MANY> {
    int iType = 0; // bits of StorageMove
    // The items to move. Unused entries stay 0.
    WireArray<ItemStorageSlot, 400> itemStorageSlot;
};

struct SP_STORAGE_TRADE_MANY : PacketRecord<PROTOCOL::SM_STORAGE_TRADE_MANY> {
    int iType = 0;   // as in the request
    int iResult = 0; // result code
    WireGap<4> gap20;
    WireArray<ItemInfo_New, 400> stStorageInfo; // what the storage holds now; clients only read it after putting in
};

struct CP_Storage_Sort : PacketRecord<PROTOCOL::CM_STORAGE_SORT, PROTOCOL::SM_STORAGE_SORT> {};

struct SP_Storage_Sort : PacketRecord<PROTOCOL::SM_STORAGE_SORT> {
    int iResult = 0;                        // result code
    WireArray<uint64_t, 150> u64ItemUnique; // the storage's item uniques in the sorted order
    static_assert(Limits::StoragePlaces <= decltype(u64ItemUnique)::Count(), "things would be missing in this list");
};

struct CP_Item_Del_Bundle : PacketRecord<PROTOCOL::CM_ITEM_DEL_BUNDLE, PROTOCOL::SM_ITEM_DEL> {
    struct ItemDel {
        uint64_t ui64DelUnique = 0;
        int i32DelCount = 0;
        WireGap<4> gap12;
    };

    int iType = 0;                   // an ItemPlace
    WireArray<ItemDel, 400> itemDel; // the items to delete; unused entries stay 0
};

struct CP_BujeogAuto : PacketRecord<PROTOCOL::CM_BUJEOG_AUTO, PROTOCOL::SM_BUJEOG_AUTO> {
    int iOnOff = 0; // 1: when a talisman ends, the next one is used by itself
};

struct SP_BujeogAuto : PacketRecord<PROTOCOL::SM_BUJEOG_AUTO> {
    int iOnOff = 0; // as in the request
};

struct SP_Bujeog_Buff : PacketRecord<PROTOCOL::SM_BUJEOG_BUFF> {
    enum : int { Talisman, Short }; // a new short buff replaces the one before
    int iType = 0;                  // one of these values
    int iItemIndex = 0;
    uint32_t dwRemainSecond = 0; // 0: the buff is over
};

struct CP_Posion_Regist : PacketRecord<PROTOCOL::CM_POTION_REGIST, PROTOCOL::SM_POTION_REGIST> {
    int iItemIndex = 0; // the potion's item id
};

struct SP_Posion_Regist : PacketRecord<PROTOCOL::SM_POTION_REGIST> {
    int iResult = 0;
    WireArray<int, 2> iPosionQuick; // the main potions for life and for energy
};

struct CP_ITEMMULTIENCHANT : PacketRecord<PROTOCOL::CM_ITEMMULTIENCHAN, PROTOCOL::SM_ITEMMULTIENCHAN> {
    Bool32 bProtected; // a protection is used
    // The items to enhance, in the order that the player has chosen; unused entries are 0.
    WireArray<uint64_t, 18> u64ItemUniques;
    uint64_t u64ItemUnique_Material = 0; // the material item
};

struct SP_ITEMMULTIENCHANT : PacketRecord<PROTOCOL::SM_ITEMMULTIENCHAN> {
    static constexpr int LeastRefusal = 6; // from this result on, the whole request is refused and nothing was tried
    int iResult = 0;
    WireArray<uint64_t, 18> u64ItemUniques;
    WireArray<int, 18> iResults; // a result code for each item
    WireArray<int, 18> iDetails; // the new step of each item
};

struct CP_Storage_Trade : PacketRecord<PROTOCOL::CM_STORAGE_TRADE, PROTOCOL::SM_STORAGE_TRADE> {
    int iType = 0; // bits of StorageMove
    ::ItemStorageSlot ItemStorageSlot;
};

// When the pieces have come to several stacks, there is an answer for each.
struct SP_Storage_Trade : PacketRecord<PROTOCOL::SM_STORAGE_TRADE> {
    int iType = 0;   // as in the request
    int iResult = 0; // result code
    WireGap<4> gap20;
    ItemInfo_New ItemInfo; // the stack as it is now
};

struct CP_FIVE_ELEMENT_ENCHANT : PacketRecord<PROTOCOL::CM_FIVE_ELEMENT_ENCHANT, PROTOCOL::SM_FIVE_ELEMENT_ENCHANT> {
    int _i32TargetPlace = 0;        // the socket of the equipment, counted from 1
    int64_t _i64Materialunique = 0; // the stone
    int64_t _i64Equipunique = 0;
};

struct SP_FIVE_ELEMENT_ENCHANT : PacketRecord<PROTOCOL::SM_FIVE_ELEMENT_ENCHANT> {
    int _i32Result = 0;       // result code
    ItemInfo_New _stSaveInfo; // the equipment after the attempt
};

struct CP_ELEMENT_ENCHANT : PacketRecord<PROTOCOL::CM_ELEMENT_ENCHANT, PROTOCOL::SM_ELEMENT_ENCHANT> {
    int iPadding = 0; // always 0
    int64_t i64EquipmentUnique = 0;
    int64_t i64ConsumptionUnique = 0; // the stone that is used up
};

struct SP_ELEMENT_ENCHANT : PacketRecord<PROTOCOL::SM_ELEMENT_ENCHANT> {
    int _i32Result = 0;       // result code
    ItemInfo_New _stSaveInfo; // the equipment after the attempt
};

struct CP_RING_ENCHANT : PacketRecord<PROTOCOL::CM_RING_ENCHANT, PROTOCOL::SM_RING_ENCHANT> {
    int iPadding = 0; // always 0
    int64_t i64EquipmentUnique = 0;
    int64_t i64ConsumptionUnique = 0; // the stone that is used up
};

struct SP_RING_ENCHANT : PacketRecord<PROTOCOL::SM_RING_ENCHANT> {
    int _i32Result = 0;       // result code
    ItemInfo_New _stSaveInfo; // the ring after the attempt
};

struct CP_Item_Scrap_Bundle : PacketRecord<PROTOCOL::CM_ITEM_DECOMP, PROTOCOL::SM_ITEM_DECOMP> {
    int type = 0; // a ScrapBy
    WireArray<uint64_t, 400> u64ItemUnique;
    WireArray<int, 400> i32ItemCount; // how many of each
};

struct SP_Item_Scrap_Bundle : PacketRecord<PROTOCOL::SM_ITEM_DECOMP> {
    int iResult = 0;       // result code
    int iSkillBookExp = 0; // the experience for skills that this has brought
    int iType = 0;         // as in the request
    WireArray<int, 10> ScrapResult_ItemID;
    WireArray<int, 10> ScrapResult_ItemCount;
    WireArray<uint64_t, 400> u64_Removed_Unique; // items removed from the inventory
};

struct CP_SelectItemBoxUse : PacketRecord<PROTOCOL::CM_SELECTITEMBOXUSE, PROTOCOL::SM_SELECTITEMBOXUSE> {
    int _i32ItemCount = 0;       // boxes to open
    int _i32SelectItemIndex = 0; // the item chosen from the box
    WireGap<4> gap20;
    uint64_t _ui64ItemUnique = 0; // the box
};

struct SP_SelectItemBoxUse : PacketRecord<PROTOCOL::SM_SELECTITEMBOXUSE> {
    int iResult = 0; // result code
    int _i32ItemCount = 0;
    int _i32SelectItemIndex = 0;
    int _i32BoundType = 0; // other than 0: the received item is bound to the character
};

struct CP_ITEM_REFORGE : PacketRecord<PROTOCOL::CM_ITEM_REFORGE, PROTOCOL::SM_ITEM_REFORGE> {
    int iPadding = 0;
    int64_t i64EquipmentUnique = 0;
    int64_t i64ConsumptionUnique = 0; // the stone that is used up
};

struct SP_ITEM_REFORGE : PacketRecord<PROTOCOL::SM_ITEM_REFORGE> {
    int i32Result = 0;
    int i32Detail = 0; // how often the item has been reforged
};

// Asks whether enough charms are there to protect these items when they are enhanced.
struct CP_ITEM_CHECK_PROTECTED : PacketRecord<PROTOCOL::CM_ITEM_CHECK_PROTECTED, PROTOCOL::SM_ITEM_CHECK_PROTECTED> {
    int i32ItemCount = 0;
    uint64_t u64MaterialUniques = 0;        // the stone with which they are enhanced
    WireArray<uint64_t, 18> u64ItemUniques; // unused entries are 0
};

struct SP_ITEM_CHECK_PROTECTED : PacketRecord<PROTOCOL::SM_ITEM_CHECK_PROTECTED> {
    int i32Result = 0;
};

struct CP_ALCHEMY_ITEM
    : PacketRecord<PROTOCOL::CM_ALCHEMY_ITEM, PROTOCOL::SM_ALCHEMY_ITEM, PROTOCOL::SM_ALCHEMY_ITEM_LIST> {
    int i32RequestType = 0;               // a JarAction
    uint64_t i64UseItemUnique = 0;        // the lid, if the action takes one
    WireArray<uint64_t, 5> i64ItemUnique; // the items that are shut in; unused entries are 0
    static_assert(Limits::JarItems <= decltype(i64ItemUnique)::Count(), "items would be missing here");
};

struct SP_ALCHEMY_ITEM : PacketRecord<PROTOCOL::SM_ALCHEMY_ITEM> {
    int i32Result = 0;
    int i32ItemIndex = 0;   // what has come out
    int i32ResultIndex = 0; // clients ignore this value
};

struct SP_ALCHEMY_ITEM_LIST : PacketRecord<PROTOCOL::SM_ALCHEMY_ITEM_LIST> {
    int i32RequestType = 0; // as in the request
    int i32Result = 0;
    WireArray<int, 5> i32ItemList;             // the items that can come out
    WireArray<ItemInfo_New, 5> MatterItemList; // the items in the jar
};

struct CP_UPGRADE_ITEM : PacketRecord<PROTOCOL::CM_UPGRADE_ITEM, PROTOCOL::SM_UPGRADE_ITEM> {
    int _i32SuccessIndex = 0; // the recipe
    int64_t _i64MainItemUnique = 0;
    WireArray<int64_t, 2> _i64SubItemUnique; // the two material items
};

struct SP_UPGRADE_ITEM : PacketRecord<PROTOCOL::SM_UPGRADE_ITEM> {
    static constexpr int NoLuck = -1; // it was tried, and has failed
    int _i32Result = 0;               // 0, NoLuck or a result code, which means that nothing was tried
    int64_t _i64MainItemUnique = 0;
    WireArray<int64_t, 2> _i64SubItemUnique;
    int64_t _i64ResultItemUnique = 0; // the better item
};

struct CP_WOUND_ITEM_REPAIR : PacketRecord<PROTOCOL::CM_WOUND_ITEM_REPAIR, PROTOCOL::SM_WOUND_ITEM_REPAIR> {
    int i32Padding = 0;
    uint64_t i64RestoreUnique = 0; // the damaged item; below, the stone that is used up
    uint64_t i64MaterialUnique = 0;
};

struct SP_WOUND_ITEM_REPAIR : PacketRecord<PROTOCOL::SM_WOUND_ITEM_REPAIR> {
    int i32Result = 0;
    uint64_t i64RestoreUnique = 0;
};

struct CP_MAKE_ITEM_COUNT_REFRESH
    : PacketRecord<PROTOCOL::CM_MAKE_ITEM_COUNT_REFRESH, PROTOCOL::SM_MAKE_ITEM_COUNT_REFRESH> {};

struct SP_MAKE_ITEM_COUNT_REFRESH : PacketRecord<PROTOCOL::SM_MAKE_ITEM_COUNT_REFRESH> {
    WireArray<stMakeCountData, 1000> stMakeItemCountList;
};

#pragma pack(pop)
