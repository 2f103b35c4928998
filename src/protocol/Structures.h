// Structures that records of several topics carry.
#pragma once

#include "protocol/WireTypes.h"

class ItemLiveData_New;
class _TextData_EmblemOption;
enum class EMBLEM_RANK : int32_t;
enum class EMBLEM_SHAPE_TYPE : int32_t;
enum class PC_Info_New_Bit_Value : int32_t;

#pragma pack(push, 4)

struct ItemInfo_New {
    int iIndex = 0;
    uint32_t _ui32Identity = 0; // its options, and parts of ItemDetail
    int _ui32Count = 0;
    int _i32BoundType = 0;         // 1 when it belongs to the player for good
    uint32_t dwDetail = 0;         // its first two emblems
    uint32_t dwDetailTwo = 0;      // ItemDetail
    uint32_t _ui32DetailThree = 0; // the others, or each SocketStone
    uint32_t endTimeStamp = 0;
    uint64_t i64unique = 0;

    ItemInfo_New() = default;
    // An item known only by its row in the item table and one number.
    ItemInfo_New(int ItemIndex, int UporCount);
    explicit ItemInfo_New(const ItemLiveData_New& LiveData);

    // An emblem carries four slots of 16 bits: the option's sub-index, the shape and the rank.
    int GetEmblemValue(int slotIdx, uint32_t bitSize, int prevShift, int nextShift) const;
    int GetEmblemOptionSubIdx(int slotIdx) const;
    EMBLEM_SHAPE_TYPE GetEmblemShape(int slotIdx) const;
    EMBLEM_RANK GetEmblemRank(int slotIdx) const;
    // iSubIndex must be the slot's present sub-index.
    void SetEmblemChangeType(int slotIdx, int iSubIndex, int iChangeIndex);
    bool AnyEmblemOpened() const;
    // Ranks of closed slots count, too.
    EMBLEM_RANK GetMaxRank() const;
    const _TextData_EmblemOption* GetOptionInfo(int slotIdx) const;
    bool IsValidEmblemData() const;
};

struct ItemInfo {
    int index = 0;
    int qtx = 0;
    int durability = 0;
    int reinforcement = 0;
    uint32_t delTimeStemp = 0;
    int itemLock = 0;
    uint64_t u64ItemUnique = 0;
};

struct RestoreItem {
    ItemInfo_New ItemInfo;
    uint32_t limitTime = 0; // until when it can be had back
    int CashCost = 0;
    int CoinCost = 0;
    uint32_t dwItemLimitSecond = 0; // the same of an item that lasts only for a time
};

struct NpcShopInfo_Limit {
    int NSIDX = 0; // goods of a store
    int iBuyCount = 0;
};

struct QuickSlotServerInfo {
    uint64_t u64ItemUnique = 0;
    int iAutoUse = 0;
    int iSkill_Index = 0;
    int iType = 0; // a SlotContent
    int ipadding = 0;
};

struct Character_Info {
    int currentHP = 0;
    int currentMP = 0;
};

struct stMunpaSymbolInfo {
    WText<21> _wMunpaCustum; // the name of a picture of the clan's own; without it, the numbers below make the mark
    int16_t _sPadding = 0;
    int _i32Padding = 0;
    int _i32SymbolIndex = 0;
    int _i32borderIndex = 0;
    int _i32Color = 0;
    int _i32borderColor = 0;
};

struct Munpa_Info {
    uint32_t munpaUnique = 0;
    WText<21> munpaName;
    int16_t padding = 0;
    int iclass = 0; // a MunpaMemberClass
    stMunpaSymbolInfo _stMunpaSYMBOLInfo;
};

struct PC_Info_New {
    WText<21> name;
    WireGap<2> gap42;
    Bool32 _bVillain;
    uint32_t _uCastleWarpDelayTime = 0;
    uint32_t _ServerIdx = 0;
    uint32_t dwDetail = 0; // PersonDetail, as those that follow
    uint32_t dwDetail2 = 0;
    uint32_t dwDetail3 = 0;
    Character_Info _Character_Info;
    Munpa_Info _Munpa_Info;
    uint32_t dwDetail4 = 0;
    int _iDetail5 = 0; // the tablet whose mount is ridden; 0 on foot
    uint32_t _iDetail6 = 0;

    using Bit_Value = PC_Info_New_Bit_Value;
    uint32_t GetValue_Bit(Bit_Value bit_Value) const;
    int GetOriginPCIndex() const;
    // A character of another server is shown as "Name[Server]".
    std::string GetNameWithServer() const;
};

struct BalanceInfo {
    WireArray<int64_t, 2> _i64PartsArray;
    WireArray<int, 72> _i32PartsArray;
    WireArray<int16_t, 12> _i16PartsArray;
};

#pragma pack(pop)
