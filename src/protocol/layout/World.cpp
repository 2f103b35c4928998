// Records are sent just as they lie in memory, so a field that moves breaks the connection.
#include "protocol/World.h"

// Seven pairs, Per before Lv, take four bytes a field, so 14 * 4 = 56 leaves no gap. The size
// alone wouldn't notice two swapped fields, since the sum stays the same; the offsets do. A field
// added at the end moves no offset, but the size gives it away. A mismatch stops the build, and
// nothing is left to check at run time.
static_assert(sizeof(BalanceInfoEtc) == 56 && offsetof(BalanceInfoEtc, iBulmokPer) == 0 &&
              offsetof(BalanceInfoEtc, iBulmokLv) == 4 && offsetof(BalanceInfoEtc, iChaegwangPer) == 8 &&
              offsetof(BalanceInfoEtc, iChaegwangLv) == 12 && offsetof(BalanceInfoEtc, iSuryupPer) == 16 &&
              offsetof(BalanceInfoEtc, iSuryupLv) == 20 && offsetof(BalanceInfoEtc, iYakchoPer) == 24 &&
              offsetof(BalanceInfoEtc, iYakchoLv) == 28 && offsetof(BalanceInfoEtc, iNongkyungPer) == 32 &&
              offsetof(BalanceInfoEtc, iNongkyungLv) == 36 && offsetof(BalanceInfoEtc, iFishingPer) == 40 &&
              offsetof(BalanceInfoEtc, iFishinLv) == 44 && offsetof(BalanceInfoEtc, iBalgoolPer) == 48 &&
              offsetof(BalanceInfoEtc, iBalgoolLv) == 52);
// The name starts at 8 and has the remaining 28 bytes of the 36. SP_CASH_ITEM_WARP_LIST holds a
// row of these records, so one byte more here would shift every record after the first.
static_assert(sizeof(struct_PersonalWarpInfo) == 36 && offsetof(struct_PersonalWarpInfo, _i32MapIndex) == 0 &&
              offsetof(struct_PersonalWarpInfo, _ui32Position) == 4 &&
              offsetof(struct_PersonalWarpInfo, m_wszName) == 8);
// Five fields of four bytes come first, which leaves 64 - 20 = 44 bytes for the name and whatever
// fills up its end. SP_DebugMapInfo repeats this record many times, so its size counts there as a
// stride.
static_assert(sizeof(_tileInfo) == 64 && offsetof(_tileInfo, x) == 0 && offsetof(_tileInfo, y) == 4 &&
              offsetof(_tileInfo, tileType) == 8 && offsetof(_tileInfo, unittype) == 12 &&
              offsetof(_tileInfo, dwCharUnique) == 16 && offsetof(_tileInfo, name) == 20);
// In this message, as in the others below, the first field of its own lies at 12, behind the 12
// bytes that messages begin with. If that beginning grew, these checks would fail together.
static_assert(sizeof(CP_Debuging) == 24 && offsetof(CP_Debuging, iType) == 12 && offsetof(CP_Debuging, X) == 16 &&
              offsetof(CP_Debuging, Y) == 20);
// The tiles begin at 16, and 6416 - 16 = 6400 bytes is room for 100 records of 64 bytes. The size
// is fixed, so iCnt has to tell how many of them are filled.
static_assert(sizeof(SP_DebugMapInfo) == 6416 && offsetof(SP_DebugMapInfo, iCnt) == 12 &&
              offsetof(SP_DebugMapInfo, tileInfo) == 16);
static_assert(sizeof(CP_Move) == 20 && offsetof(CP_Move, _position) == 12 && offsetof(CP_Move, _TargetPoition) == 16);
// serverTm has the eight bytes from 16 to 24. It starts at a multiple of eight, so a 64-bit value
// needs no filler before it. Another four-byte field placed ahead of it could open a gap and move
// all that follows.
static_assert(sizeof(SP_Move) == 40 && offsetof(SP_Move, dwFieldUnique) == 12 && offsetof(SP_Move, serverTm) == 16 &&
              offsetof(SP_Move, _poition) == 24 && offsetof(SP_Move, _result) == 28 &&
              offsetof(SP_Move, _TargetPoition) == 32 && offsetof(SP_Move, _i32Type) == 36);
// Not a shorter SP_Move: there is no server time, and _NpcIndex stands before the position. The
// position is therefore at 20 here and at 24 there, and code can't read one message through the
// type of the other.
static_assert(sizeof(SP_NPCMove) == 32 && offsetof(SP_NPCMove, dwFieldUnique) == 12 &&
              offsetof(SP_NPCMove, _NpcIndex) == 16 && offsetof(SP_NPCMove, _position) == 20 &&
              offsetof(SP_NPCMove, _NpcState) == 24 && offsetof(SP_NPCMove, _i32Type) == 28);
static_assert(sizeof(SP_MyAppear) == 36 && offsetof(SP_MyAppear, _mapIndex) == 12 &&
              offsetof(SP_MyAppear, _position) == 16 && offsetof(SP_MyAppear, _worldTeam) == 20 &&
              offsetof(SP_MyAppear, _dwdetail2) == 24 && offsetof(SP_MyAppear, _i32Detail3) == 28 &&
              offsetof(SP_MyAppear, exConvictCnt) == 32);
// _PC_Info fills 16 to 220, which is 204 bytes. A change to that nested type moves the position
// and the four fields after it, although nothing in SP_Appear itself was touched.
static_assert(sizeof(SP_Appear) == 240 && offsetof(SP_Appear, dwFieldUnique) == 12 &&
              offsetof(SP_Appear, _PC_Info) == 16 && offsetof(SP_Appear, _position) == 220 &&
              offsetof(SP_Appear, _detail) == 224 && offsetof(SP_Appear, _detail2) == 228 &&
              offsetof(SP_Appear, _detail3) == 232 && offsetof(SP_Appear, _AttakSpeed) == 236);
static_assert(sizeof(SP_DisAppear) == 20 && offsetof(SP_DisAppear, dwFieldUnique) == 12 &&
              offsetof(SP_DisAppear, _detail) == 16);
static_assert(sizeof(SP_NPCAppear) == 40 && offsetof(SP_NPCAppear, dwFieldUnique) == 12 &&
              offsetof(SP_NPCAppear, _NpcIndex) == 16 && offsetof(SP_NPCAppear, _position) == 20 &&
              offsetof(SP_NPCAppear, _detail) == 24 && offsetof(SP_NPCAppear, _uOwner) == 28 &&
              offsetof(SP_NPCAppear, _uHPPer) == 32 && offsetof(SP_NPCAppear, _AttackSpeed) == 36);
static_assert(sizeof(SP_NPCDisAppear) == 20 && offsetof(SP_NPCDisAppear, dwFieldUnique) == 12 &&
              offsetof(SP_NPCDisAppear, _NpcIndex) == 16);
// From iCurExp to the end there are 24 - 16 = 8 bytes, twice the room of iType. Narrowing it to
// four bytes would keep both offsets and show up in the size only.
static_assert(sizeof(SP_Exp) == 24 && offsetof(SP_Exp, iType) == 12 && offsetof(SP_Exp, iCurExp) == 16);
static_assert(sizeof(SP_LevelUp) == 24 && offsetof(SP_LevelUp, iType) == 12 && offsetof(SP_LevelUp, iLevel) == 16 &&
              offsetof(SP_LevelUp, _TargetFieldUnique) == 20);
// Padding fills the four bytes at 12, so that balanceInfo starts at 16, a multiple of eight, and
// keeps 344 - 16 = 328 bytes. SP_CharStatUp has its result in that place, and so balanceInfo lies
// at the same offset in both.
static_assert(sizeof(SP_CharStat) == 344 && offsetof(SP_CharStat, Padding) == 12 &&
              offsetof(SP_CharStat, balanceInfo) == 16);
// Seven values of four bytes follow each other: 12 + 7 * 4 = 40. _iINT comes before _iCON, and
// sorting them differently would give the points to another stat without changing the size.
static_assert(sizeof(CP_CharStatUp) == 40 && offsetof(CP_CharStatUp, _iSTR) == 12 &&
              offsetof(CP_CharStatUp, _iDEX) == 16 && offsetof(CP_CharStatUp, _iINT) == 20 &&
              offsetof(CP_CharStatUp, _iCON) == 24 && offsetof(CP_CharStatUp, _iWIS) == 28 &&
              offsetof(CP_CharStatUp, _iCHA) == 32 && offsetof(CP_CharStatUp, _iAddStat) == 36);
static_assert(sizeof(SP_CharStatUp) == 344 && offsetof(SP_CharStatUp, iResult) == 12 &&
              offsetof(SP_CharStatUp, balanceInfo) == 16);
static_assert(sizeof(SP_Field_Owner) == 20 && offsetof(SP_Field_Owner, uNPCUnique) == 12 &&
              offsetof(SP_Field_Owner, uOwnerUnique) == 16);
static_assert(sizeof(CP_Ride) == 16 && offsetof(CP_Ride, iType) == 12);
static_assert(sizeof(SP_MyRide) == 24 && offsetof(SP_MyRide, iResult) == 12 && offsetof(SP_MyRide, iType) == 16 &&
              offsetof(SP_MyRide, iCoolTime) == 20);
static_assert(sizeof(SP_Ride) == 32 && offsetof(SP_Ride, uFieldUnique) == 12 && offsetof(SP_Ride, iIndex) == 16 &&
              offsetof(SP_Ride, i32HorseIndex) == 20 && offsetof(SP_Ride, iSkinIndex) == 24 &&
              offsetof(SP_Ride, i32HorseFlag) == 28);
static_assert(sizeof(CP_Warp) == 16 && offsetof(CP_Warp, iWarpIndex) == 12);
static_assert(sizeof(SP_Warp) == 16 && offsetof(SP_Warp, iResult) == 12);
static_assert(sizeof(SP_Dangun) == 16 && offsetof(SP_Dangun, iDangun) == 12);
static_assert(sizeof(SP_TempBlock) == 16 && offsetof(SP_TempBlock, _poition) == 12);
static_assert(sizeof(SP_Schedule) == 20 && offsetof(SP_Schedule, npcID) == 12 &&
              offsetof(SP_Schedule, dwScheduleTS) == 16);
static_assert(sizeof(SP_UPDATE_APPEAR) == 24 && offsetof(SP_UPDATE_APPEAR, iType) == 12 &&
              offsetof(SP_UPDATE_APPEAR, _dwFieldunique) == 16 && offsetof(SP_UPDATE_APPEAR, _dwDetail) == 20);
static_assert(sizeof(SP_TILE_APPEAR) == 24 && offsetof(SP_TILE_APPEAR, iX) == 12 &&
              offsetof(SP_TILE_APPEAR, iY) == 16 && offsetof(SP_TILE_APPEAR, iTileType) == 20);
// The item's 64-bit number sits at 16, a multiple of eight. Both names have 42 bytes, 24 to 66 and
// 66 to 108. The second one ends at a multiple of four, so iResult follows without a gap and
// closes the 112 bytes.
static_assert(sizeof(CP_ChangeName) == 112 && offsetof(CP_ChangeName, iItemIdx) == 12 &&
              offsetof(CP_ChangeName, i64ItemUnique) == 16 && offsetof(CP_ChangeName, m_strMyName) == 24 &&
              offsetof(CP_ChangeName, m_strChangeName) == 66 && offsetof(CP_ChangeName, iResult) == 108);
// The name of 42 bytes ends at 62. The two bytes up to 64 are a named field, so that they belong
// to the message's declared content rather than being left to the compiler.
static_assert(sizeof(SP_ChangeName) == 64 && offsetof(SP_ChangeName, iResult) == 12 &&
              offsetof(SP_ChangeName, iNextTimeStamp) == 16 && offsetof(SP_ChangeName, m_strChangeName) == 20 &&
              offsetof(SP_ChangeName, padding) == 62);
static_assert(sizeof(SP_ChangeUserAppear) == 64 && offsetof(SP_ChangeUserAppear, m_dwFieldUnique) == 12 &&
              offsetof(SP_ChangeUserAppear, m_dwCharUnique) == 16 &&
              offsetof(SP_ChangeUserAppear, m_strChangeName) == 20);
// BalanceInfoEtc follows the first 12 bytes directly: 12 + 56 = 68. A new field in it must be
// matched here too, and on the server.
static_assert(sizeof(SP_ETC_STAT) == 68 && offsetof(SP_ETC_STAT, stBalanceInfoEtc) == 12);
static_assert(sizeof(CP_LIFE_ACTION) == 24 && offsetof(CP_LIFE_ACTION, _i32FishingMaterialIndex) == 12 &&
              offsetof(CP_LIFE_ACTION, _i32Direction) == 16 && offsetof(CP_LIFE_ACTION, _i32Type) == 20);
// The direction is at 16 as in CP_LIFE_ACTION, but _ui32FieldUnique comes in between and pushes
// _i32Type from 20 to 24.
static_assert(sizeof(SP_LIFE_ACTION) == 28 && offsetof(SP_LIFE_ACTION, _i32Result) == 12 &&
              offsetof(SP_LIFE_ACTION, _i32Direction) == 16 && offsetof(SP_LIFE_ACTION, _ui32FieldUnique) == 20 &&
              offsetof(SP_LIFE_ACTION, _i32Type) == 24);
static_assert(sizeof(SP_LIFE_ACTION_PROCESS) == 24 && offsetof(SP_LIFE_ACTION_PROCESS, i32Type) == 12 &&
              offsetof(SP_LIFE_ACTION_PROCESS, i32ResultItemIndex) == 16 &&
              offsetof(SP_LIFE_ACTION_PROCESS, ui32_FieldUnique) == 20);
static_assert(sizeof(SP_NPC_CHANGE) == 20 && offsetof(SP_NPC_CHANGE, dwFieldUnique) == 12 &&
              offsetof(SP_NPC_CHANGE, _NpcIndex) == 16);
// The name has 48 - 20 = 28 bytes, as much as in struct_PersonalWarpInfo.
static_assert(sizeof(CP_CASH_ITEM_WARP) == 48 && offsetof(CP_CASH_ITEM_WARP, _i32Type) == 12 &&
              offsetof(CP_CASH_ITEM_WARP, _i32Index) == 16 && offsetof(CP_CASH_ITEM_WARP, m_wszName) == 20);
static_assert(sizeof(SP_CASH_ITEM_WARP) == 20 && offsetof(SP_CASH_ITEM_WARP, _i32Type) == 12 &&
              offsetof(SP_CASH_ITEM_WARP, _i32Result) == 16);
static_assert(sizeof(SP_MoveSpeed) == 20 && offsetof(SP_MoveSpeed, uFieldUnique) == 12 &&
              offsetof(SP_MoveSpeed, iDetail) == 16);
// The list takes 376 - 16 = 360 bytes, exactly ten struct_PersonalWarpInfo of 36 bytes.
static_assert(sizeof(SP_CASH_ITEM_WARP_LIST) == 376 && offsetof(SP_CASH_ITEM_WARP_LIST, _i32Type) == 12 &&
              offsetof(SP_CASH_ITEM_WARP_LIST, _st_WarpList) == 16);
static_assert(sizeof(CP_HORSE_FLAG) == 16 && offsetof(CP_HORSE_FLAG, _i32Type) == 12);
static_assert(sizeof(SP_HORSE_FLAG) == 20 && offsetof(SP_HORSE_FLAG, _i32Type) == 12 &&
              offsetof(SP_HORSE_FLAG, _i32Result) == 16);
// _i32Type is at 16 here and at 12 in SP_HORSE_FLAG, because this message first says whom it is
// about.
static_assert(sizeof(SP_HORSE_FLAG_APPEAR) == 20 && offsetof(SP_HORSE_FLAG_APPEAR, _dwFieldUnique) == 12 &&
              offsetof(SP_HORSE_FLAG_APPEAR, _i32Type) == 16);
