// Structures that are part of records of several topics.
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
    uint32_t _ui32Identity = 0; // the item's options, and some numbers of ItemDetail
    int _ui32Count = 0;
    int _i32BoundType = 0;    // 1: the item is bound to the player
    uint32_t dwDetail = 0;    // the first two slots of the item's emblem
    uint32_t dwDetailTwo = 0; // packed as ItemDetail says
    // The last two slots of the emblem, or the stones in the item's sockets (SocketStone).
    uint32_t _ui32DetailThree = 0;
    uint32_t endTimeStamp = 0; // when the item vanishes; 0: never
    uint64_t i64unique = 0;

    ItemInfo_New() = default;
    // An item of which only the row of the item table and its count or step are known.
    ItemInfo_New(int ItemIndex, int UporCount);
    explicit ItemInfo_New(const ItemLiveData_New& LiveData); // for links in the chat (game/items/LinkedItem.cpp)

    // An emblem has four slots (from 0) of 16 bits, each with an option, a shape and a rank. The shifts are the value's
    // lowest bit for even and for odd slots.
    int GetEmblemValue(int slotIdx, uint32_t bitSize, int prevShift, int nextShift) const;
    int GetEmblemOptionSubIdx(int slotIdx) const;
    EMBLEM_SHAPE_TYPE GetEmblemShape(int slotIdx) const;
    EMBLEM_RANK GetEmblemRank(int slotIdx) const;
    // Replaces the slot's option. iSubIndex must be its present option.
    void SetEmblemChangeType(int slotIdx, int iSubIndex, int iChangeIndex);
    bool AnyEmblemOpened() const;
    // The highest rank of all four slots. Closed ones hold no emblem.
    EMBLEM_RANK GetMaxRank() const;
    const _TextData_EmblemOption* GetOptionInfo(int slotIdx) const;
    bool IsValidEmblemData() const;
};

// An item as older messages have it.
struct ItemInfo {
    int index = 0;             // the kind of item
    int qtx = 0;               // how many
    int durability = 0;        // clients ignore this value
    int reinforcement = 0;     // the step of enhancement
    uint32_t delTimeStemp = 0; // as ItemInfo_New::endTimeStamp
    int itemLock = 0;          // clients ignore this value
    uint64_t u64ItemUnique = 0;
};

struct RestoreItem {
    ItemInfo_New ItemInfo;
    uint32_t limitTime = 0; // until when the item can be brought back
    int CashCost = 0;       // the price in diamonds; below, that in coins
    int CoinCost = 0;
    uint32_t dwItemLimitSecond = 0; // for an item that exists only for a time, this counts instead of limitTime
};

struct NpcShopInfo_Limit {
    int NSIDX = 0;     // the goods: a row of the NPC shops' table
    int iBuyCount = 0; // how many the player has bought
};

struct QuickSlotServerInfo {
    uint64_t u64ItemUnique = 0; // for an item
    int iAutoUse = 0;           // 1: it is used automatically
    int iSkill_Index = 0;       // the item or skill
    int iType = 0;              // a SlotContent
    int ipadding = 0;
};

struct Character_Info {
    int currentHP = 0;
    int currentMP = 0;
};

struct stMunpaSymbolInfo {
    // The name of a picture that the clan has drawn itself; if empty, the numbers below make the mark.
    WText<21> _wMunpaCustum;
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
    int iclass = 0; // the character's rank in the clan: a MunpaMemberClass
    stMunpaSymbolInfo _stMunpaSYMBOLInfo;
};

struct PC_Info_New {
    WText<21> name;
    WireGap<2> gap42;
    Bool32 _bVillain;                   // he has become a villain
    uint32_t _uCastleWarpDelayTime = 0; // milliseconds until the player can warp in a siege again
    uint32_t _ServerIdx = 0;            // the character's server
    uint32_t dwDetail = 0;              // packed as PersonDetail says, like dwDetail2 to _iDetail6
    uint32_t dwDetail2 = 0;
    uint32_t dwDetail3 = 0;
    Character_Info _Character_Info;
    Munpa_Info _Munpa_Info;
    uint32_t dwDetail4 = 0;
    int _iDetail5 = 0; // the tablet whose mount the character rides; 0: he is on foot
    uint32_t _iDetail6 = 0;

    using Bit_Value = PC_Info_New_Bit_Value;
    uint32_t GetValue_Bit(Bit_Value bit_Value) const;
    int GetOriginPCIndex() const;
    // The name, and for a character of another server "Name[Server]".
    std::string GetNameWithServer() const;
};

struct BalanceInfo {
    // All stats of a character. BALANCE_POWER_PARTS64, 32 and 16 name the entries.
    WireArray<int64_t, 2> _i64PartsArray;
    WireArray<int, 72> _i32PartsArray;
    WireArray<int16_t, 12> _i16PartsArray;
};

#pragma pack(pop)
