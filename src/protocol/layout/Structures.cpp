// Records are sent just as they lie in memory, so a field that moves breaks the connection.
#include "protocol/Structures.h"

static_assert(sizeof(ItemInfo_New) == 40 && offsetof(ItemInfo_New, iIndex) == 0 &&
              offsetof(ItemInfo_New, _ui32Identity) == 4 && offsetof(ItemInfo_New, _ui32Count) == 8 &&
              offsetof(ItemInfo_New, _i32BoundType) == 12 && offsetof(ItemInfo_New, dwDetail) == 16 &&
              offsetof(ItemInfo_New, dwDetailTwo) == 20 && offsetof(ItemInfo_New, _ui32DetailThree) == 24 &&
              offsetof(ItemInfo_New, endTimeStamp) == 28 && offsetof(ItemInfo_New, i64unique) == 32);
static_assert(sizeof(ItemInfo) == 32 && offsetof(ItemInfo, index) == 0 && offsetof(ItemInfo, qtx) == 4 &&
              offsetof(ItemInfo, durability) == 8 && offsetof(ItemInfo, reinforcement) == 12 &&
              offsetof(ItemInfo, delTimeStemp) == 16 && offsetof(ItemInfo, itemLock) == 20 &&
              offsetof(ItemInfo, u64ItemUnique) == 24);
static_assert(sizeof(RestoreItem) == 56 && offsetof(RestoreItem, ItemInfo) == 0 &&
              offsetof(RestoreItem, limitTime) == 40 && offsetof(RestoreItem, CashCost) == 44 &&
              offsetof(RestoreItem, CoinCost) == 48 && offsetof(RestoreItem, dwItemLimitSecond) == 52);
static_assert(sizeof(NpcShopInfo_Limit) == 8 && offsetof(NpcShopInfo_Limit, NSIDX) == 0 &&
              offsetof(NpcShopInfo_Limit, iBuyCount) == 4);
static_assert(sizeof(QuickSlotServerInfo) == 24 && offsetof(QuickSlotServerInfo, u64ItemUnique) == 0 &&
              offsetof(QuickSlotServerInfo, iAutoUse) == 8 && offsetof(QuickSlotServerInfo, iSkill_Index) == 12 &&
              offsetof(QuickSlotServerInfo, iType) == 16 && offsetof(QuickSlotServerInfo, ipadding) == 20);
static_assert(sizeof(PC_Info_New) == 204 && offsetof(PC_Info_New, name) == 0 &&
              offsetof(PC_Info_New, _bVillain) == 44 && offsetof(PC_Info_New, _uCastleWarpDelayTime) == 48 &&
              offsetof(PC_Info_New, _ServerIdx) == 52 && offsetof(PC_Info_New, dwDetail) == 56 &&
              offsetof(PC_Info_New, dwDetail2) == 60 && offsetof(PC_Info_New, dwDetail3) == 64 &&
              offsetof(PC_Info_New, _Character_Info) == 68 && offsetof(PC_Info_New, _Munpa_Info) == 76 &&
              offsetof(PC_Info_New, dwDetail4) == 192 && offsetof(PC_Info_New, _iDetail5) == 196 &&
              offsetof(PC_Info_New, _iDetail6) == 200);
static_assert(sizeof(Character_Info) == 8 && offsetof(Character_Info, currentHP) == 0 &&
              offsetof(Character_Info, currentMP) == 4);
static_assert(sizeof(BalanceInfo) == 328 && offsetof(BalanceInfo, _i64PartsArray) == 0 &&
              offsetof(BalanceInfo, _i32PartsArray) == 16 && offsetof(BalanceInfo, _i16PartsArray) == 304);
static_assert(sizeof(Munpa_Info) == 116 && offsetof(Munpa_Info, munpaUnique) == 0 &&
              offsetof(Munpa_Info, munpaName) == 4 && offsetof(Munpa_Info, padding) == 46 &&
              offsetof(Munpa_Info, iclass) == 48 && offsetof(Munpa_Info, _stMunpaSYMBOLInfo) == 52);
static_assert(sizeof(stMunpaSymbolInfo) == 64 && offsetof(stMunpaSymbolInfo, _wMunpaCustum) == 0 &&
              offsetof(stMunpaSymbolInfo, _sPadding) == 42 && offsetof(stMunpaSymbolInfo, _i32Padding) == 44 &&
              offsetof(stMunpaSymbolInfo, _i32SymbolIndex) == 48 &&
              offsetof(stMunpaSymbolInfo, _i32borderIndex) == 52 && offsetof(stMunpaSymbolInfo, _i32Color) == 56 &&
              offsetof(stMunpaSymbolInfo, _i32borderColor) == 60);
